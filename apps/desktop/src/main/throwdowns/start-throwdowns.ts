import { IPC } from "@quillfield/validators/ipc";
import {
  ThrowdownConnectInput,
  ThrowdownDetailInput,
  ThrowdownSendInput,
} from "@quillfield/validators/throwdowns";
import { app } from "electron";
import type { AppContext } from "../app-context";
import { apiPath } from "../core/api-path";
import { handle } from "../core/handle";
import { broadcast } from "../core/push";
import type { FeatureHooks } from "../feature";
import { mountThrowdownRestIpc, mountThrowdownsFeedIpc } from "./race-calls";
import { createThrowdownSync } from "./race-socket";

export function startThrowdowns(context: AppContext): FeatureHooks {
  mountThrowdownRestIpc(context);
  mountThrowdownsFeedIpc(context);

  const race = createThrowdownSync({
    wsUrl: (throwdownId) => context.socketUrl(apiPath`/api/throwdowns/${throwdownId}/ws`),
    getHeaders: context.signedWsHeaders,
    onFrame: (frame) => broadcast(IPC.throwdownOnMessage, frame),
  });

  // The display name stays here: the service knows who is coming.
  handle(IPC.throwdownConnect, { input: ThrowdownConnectInput, empty: false }, (input) => {
    race.connect(input.throwdownId);
    return true;
  });
  handle(IPC.throwdownDisconnect, { input: ThrowdownDetailInput, empty: false }, (input) => {
    race.disconnect(input.throwdownId);
    return true;
  });
  handle(IPC.throwdownSend, { input: ThrowdownSendInput, empty: false }, (input) =>
    race.send(input.throwdownId, input.message),
  );

  // On macOS the app lives on: the others would wait for a racer who has no window.
  app.on("window-all-closed", race.close);

  // Whoever signs in next must not land in this user's race.
  return { onSignedOut: race.close, stop: race.close };
}
