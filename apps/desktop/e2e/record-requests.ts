import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { text } from "node:stream/consumers";

export interface RecordedRequest {
  host: string;
  path: string;
  body: string;
}

/**
 * Stands between the app and the network, and writes down all that the app sends beyond this
 * machine. It ends here.
 */
export async function recordRequests() {
  const requests: RecordedRequest[] = [];

  const proxy = createServer(async (request, response) => {
    const url = new URL(request.url ?? "", `http://${request.headers.host}`);
    const body = await text(request);
    requests.push({ host: url.hostname, path: url.pathname, body });
    response.writeHead(204).end();
  });
  // A tunnel leads back here: it would hide what goes through it.
  proxy.on("connect", (request, socket) => {
    socket.write("HTTP/1.1 200 Connected\r\n\r\n");
    if (request.url?.endsWith(":443")) {
      requests.push({ host: request.url.slice(0, -4), path: "", body: "" });
      socket.destroy();
    } else {
      proxy.emit("connection", socket);
    }
  });
  await new Promise<void>((resolve) => proxy.listen(0, "127.0.0.1", resolve));

  return {
    requests,
    /** What the app needs to be told to send everything this way. */
    env: {
      NODE_USE_ENV_PROXY: "1",
      HTTP_PROXY: `http://127.0.0.1:${(proxy.address() as AddressInfo).port}`,
    },
    stop() {
      proxy.closeAllConnections();
      proxy.close();
    },
  };
}
