import { HelpScreen } from "@quillfield/help";
import { mountScreen } from "../mount-screen";

// The help's home, as the app would show it but without a main process. `times` gets how long each
// key took to have its answer on the page.
const times: number[] = [];
let pressedAt = 0;
addEventListener("keydown", ({ timeStamp }) => {
  pressedAt = timeStamp;
});
// Its message arrives once the page has been changed by the answer.
const drawn = new MessageChannel();
drawn.port1.onmessage = () => times.push(performance.now() - pressedAt);

class WatchedWorker extends Worker {
  constructor(...options: ConstructorParameters<typeof Worker>) {
    super(...options);
    this.addEventListener("message", () => drawn.port2.postMessage(null));
  }
}
Object.assign(window, {
  times,
  Worker: WatchedWorker,
  api: { help: { videosRefresh: async () => false }, platform: { os: "linux" } },
});

mountScreen(<HelpScreen />);
