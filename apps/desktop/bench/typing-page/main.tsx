import "@quillfield/design-system/styles.css";
import { usePreferences } from "@quillfield/app-state";
import { ThemeProvider, TooltipProvider } from "@quillfield/design-system";
import {
  createDesktopTypingPorts,
  createTypingStore,
  TypingScreen,
  TypingStoreProvider,
} from "@quillfield/typing-ui";
import { createRoot } from "react-dom/client";

// Opens a run of `?words=1000`, with the live keyboard for `&keyboard=true`, as the app would but
// without a main process behind it.
const query = new URLSearchParams(location.search);

const nothing = async () => {};
Object.assign(window, {
  api: {
    window: { isFullscreen: nothing, setFullscreen: nothing },
    app: { preferencesSet: nothing },
  },
});
usePreferences.setState({
  soundClick: "pop",
  showOnScreenKeyboard: query.get("keyboard") === "true",
});
const store = createTypingStore(createDesktopTypingPorts());
await store.getState().launch({ mode: "word_count", wordCount: Number(query.get("words")) });

createRoot(document.getElementById("root") as HTMLElement).render(
  <ThemeProvider>
    <TooltipProvider>
      <TypingStoreProvider store={store}>
        <div className="h-dvh">
          <TypingScreen />
        </div>
      </TypingStoreProvider>
    </TooltipProvider>
  </ThemeProvider>,
);
