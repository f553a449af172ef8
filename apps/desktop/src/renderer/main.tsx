// First: no schema may be built before it.
import "./zod-without-eval";
import "@quillfield/design-system/styles.css";
import { mountApp } from "./mount-app";

const root = document.getElementById("root");
if (!root) throw new Error("[renderer] #root not found in index.html");
mountApp(root);
