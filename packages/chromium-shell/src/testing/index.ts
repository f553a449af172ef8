export { openDisplay, type TestDisplay } from "./display";
export { openPage } from "./open-page";
