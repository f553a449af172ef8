import { app } from "electron";
import { ENV_NAME } from "../shared/environment";
import { onAppReady } from "./start";

// Before anything reads the folder: builds of different environments must never share their data.
app.setPath("userData", `${app.getPath("userData")}-${ENV_NAME}`);

app
  .whenReady()
  .then(onAppReady)
  .catch((error: unknown) => {
    console.error("[main] startup failed", error);
    app.exit(1);
  });

app.on("window-all-closed", () => {
  if (process.platform !== "darwin") app.quit();
});
