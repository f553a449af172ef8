/*
 * Starts the typing screen in a page of its own, set up from the address. The preferences go into
 * the ports, the ports into the store, and the store to the screen through its provider.
 */
import { ThemeProvider, TooltipProvider } from "@quillfield/design-system";
import { createRoot } from "react-dom/client";
import "@quillfield/design-system/styles.css";
import { TypingScreen } from "../screen/typing-screen";
import { createTypingStore } from "../store/create-typing-store";
import { TypingStoreProvider } from "../store/typing-store-context";
import { createGalleryPorts } from "./gallery-ports";

/** `?config={"mode":"code"}&prefs={"showOnScreenKeyboard":true}` opens a run as asked. Without a config it opens the setup. */
const query = new URLSearchParams(location.search);
/**
 * An absent parameter gives an empty object. Malformed JSON throws, and the page then stops before
 * anything is drawn.
 */
const read = (name: string) => JSON.parse(query.get(name) ?? "{}");

const store = createTypingStore(createGalleryPorts(read("prefs")));
// Awaited before the first drawing, so the setup doesn't appear ahead of the requested run.
if (query.has("config")) await store.getState().launch(read("config"));
// Puts the store within reach of the browser's console and of scripts that drive the page.
Object.assign(window, { typingStore: store });

const root = document.getElementById("root");
if (root) {
  createRoot(root).render(
    <ThemeProvider>
      <TooltipProvider>
        <TypingStoreProvider store={store}>
          <div className="h-dvh">
            <TypingScreen onClose={() => store.getState().backToSetup()} />
          </div>
        </TypingStoreProvider>
      </TooltipProvider>
    </ThemeProvider>,
  );
}
