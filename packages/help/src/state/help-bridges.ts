import { getApi } from "@quillfield/app-state";
import { useEffect } from "react";
import { useHelp } from "./use-help";

/** Has the help's lists ready before its screen is opened, for as long as somebody is signed in. */
export function HelpBridges(): null {
  useEffect(() => {
    const { refreshVideos, refreshRecent, reset } = useHelp.getState();
    void refreshVideos();
    void refreshRecent();
    const unsubscribe = getApi().help.onVideosUpdated(() => void refreshVideos());
    return () => {
      unsubscribe();
      reset();
    };
  }, []);
  return null;
}
