// First: no schema may be built before it.
import "./zod-without-eval";
import "@quillfield/design-system/styles.css";
import { mountApp } from "./mount-app";

const root = document.getElementById("root");
if (!root) throw new Error("[renderer] #root not found in index.html");

// A built page has no such branch, and so no gallery.
if (import.meta.env.DEV && location.hash === "#gallery") {
  import("@quillfield/design-system/gallery").then(({ mountGallery }) => mountGallery(root));
} else if (location.hash === "#debug") {
  import("./debug/mount-debug")
    .then(({ mountDebug }) => mountDebug(root))
    .catch((error) => console.error("[renderer] failed to mount the debug window", error));
} else {
  mountApp(root);
}
