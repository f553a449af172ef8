import { ThemeProvider, TooltipProvider } from "@quillfield/design-system";
import { createRoot } from "react-dom/client";
import "@quillfield/design-system/styles.css";
import { SessionToolbar } from "../session/session-toolbar";
import { SessionView } from "../session/session-view";
import { createTypingStore } from "../store/create-typing-store";
import { TypingStoreProvider } from "../store/typing-store-context";
import { createGalleryPorts } from "./gallery-ports";

/** `?config={"mode":"code"}&prefs={"showOnScreenKeyboard":true}` opens a run as asked. */
const query = new URLSearchParams(location.search);
const read = (name: string) => JSON.parse(query.get(name) ?? "{}");

const store = createTypingStore(createGalleryPorts(read("prefs")));
await store.getState().launch(read("config"));
Object.assign(window, { typingStore: store });

const root = document.getElementById("root");
if (root) {
  createRoot(root).render(
    <ThemeProvider>
      <TooltipProvider>
        <TypingStoreProvider store={store}>
          <div className="relative flex h-dvh flex-col">
            <div className="absolute top-4 right-4 z-10">
              <SessionToolbar onClose={() => location.reload()} />
            </div>
            <SessionView />
          </div>
        </TypingStoreProvider>
      </TooltipProvider>
    </ThemeProvider>,
  );
}
