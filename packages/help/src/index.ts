export { HelpScreen } from "./home/help-screen";
