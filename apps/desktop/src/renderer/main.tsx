import "@quillfield/design-system/styles.css";

const root = document.getElementById("root");
if (!root) throw new Error("[renderer] #root not found in index.html");
root.textContent = "Quillfield";
