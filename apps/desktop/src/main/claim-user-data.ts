import { app } from "electron";
import { ENV_NAME } from "../shared/environment";
import { endWithMessage } from "./end-with-message";

// From here on, also for what the rest of the program throws while it loads.
process.once("uncaughtException", (error) => {
  console.error("[main] uncaught exception", error);
  endWithMessage(error);
});

// Before anything reads the folder: builds of different environments must never share their data.
app.setPath("userData", `${app.getPath("userData")}-${ENV_NAME}`);
// Claimed ahead of the rest of the program, whose loading the start of the window needn't wait for.
// A second instance has handed over its link by now, and would do so again each time it asks.
if (!app.requestSingleInstanceLock()) process.exit(0);
