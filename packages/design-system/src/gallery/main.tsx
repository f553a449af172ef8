/*
 * Renders the gallery into the #root element, or does nothing when the page has none.
 */
import { createRoot } from "react-dom/client";
import "../styles.css";
import { Gallery } from "./gallery";

const root = document.getElementById("root");
if (root) createRoot(root).render(<Gallery />);
