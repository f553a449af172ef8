/*
 * Drives the client socket against a real socket server, whose `sockets` list shows how many
 * connections arrived. Without `retry` in the options, a socket that ends stays closed, so the
 * tests that need a reconnect pass waits of 1 ms.
 */
import { once } from "node:events";
import { setTimeout as wait } from "node:timers/promises";
import { expect, onTestFinished, test, vi } from "vitest";
import { startSocketServer } from "../../../test/socket-server";
import { createReconnectingSocket, type SocketOptions } from "./reconnecting-socket";

async function setUp(options: Partial<SocketOptions> = {}) {
  const { url, sockets } = await startSocketServer();
  const onOpen = vi.fn();
  const onClose = vi.fn();
  const socket = createReconnectingSocket({
    url,
    getHeaders: () => ({ cookie: "ada" }),
    onOpen,
    onMessage: () => {},
    onClose,
    ...options,
  });
  onTestFinished(socket.close);
  return { socket, sockets, onOpen, onClose };
}

test("sends while it is open, and delivers what was sent before it closes", async () => {
  const { socket, sockets, onOpen, onClose } = await setUp();
  socket.start();
  // The second start finds a socket already there and does nothing, which is why just one arrives.
  socket.start();
  expect(socket.send("too early")).toBe(false);
  await vi.waitFor(() => expect(onOpen).toHaveBeenCalledOnce());
  await vi.waitFor(() => expect(sockets).toHaveLength(1));
  // Listens before anything is sent, so that the message can't slip by.
  const message = once(sockets[0]?.socket ?? process, "message");
  expect(socket.send("leave")).toBe(true);
  socket.close();
  expect(String((await message)[0])).toBe("leave");
  expect(socket.send("too late")).toBe(false);
  // `close` forgets the socket before closing it, so its later close event no longer counts as
  // current.
  expect(onClose).not.toHaveBeenCalled();
});

test("stays closed without a retry, until it is started again", async () => {
  const { socket, sockets, onClose } = await setUp();
  socket.start();
  await vi.waitFor(() => expect(sockets).toHaveLength(1));
  // Ends the connection without a closing handshake, as a lost network would.
  sockets[0]?.socket.terminate();
  await vi.waitFor(() => expect(onClose).toHaveBeenCalledOnce());
  await wait(50);
  expect(sockets).toHaveLength(1);
  socket.start();
  await vi.waitFor(() => expect(sockets).toHaveLength(2));
});

test("can be left while it is still connecting", async () => {
  const { socket, sockets, onOpen } = await setUp({ retry: { firstMs: 1, maxMs: 1 } });
  socket.start();
  // Gives up the socket that `start` has just begun to open. Its error and close must neither
  // throw nor schedule a retry.
  socket.rebind();
  await vi.waitFor(() => expect(onOpen).toHaveBeenCalledOnce());
  socket.close();
  await wait(50);
  expect(onOpen).toHaveBeenCalledOnce();
  // The abandoned attempt may or may not have reached the server; a third would come from a retry
  // that outlived `close`.
  expect(sockets.length).toBeLessThanOrEqual(2);
});

test("leaves a connection that has died without a word, and keeps one that lives", async () => {
  // Each probe waits for the answer to the last, however late a busy machine is with it.
  vi.useFakeTimers({ toFake: ["setInterval", "clearInterval"] });
  onTestFinished(() => void vi.useRealTimers());
  // An hour, so that no probe falls due except where the test moves the clock.
  const probeMs = 3_600_000;
  const { socket, sockets, onOpen } = await setUp({ probeMs, retry: { firstMs: 1, maxMs: 1 } });
  socket.start();
  await vi.waitFor(() => expect(onOpen).toHaveBeenCalledOnce());
  const far = sockets[0]?.socket as NonNullable<(typeof sockets)[number]>["socket"];
  for (let count = 0; count < 3; count++) {
    vi.advanceTimersByTime(probeMs);
    await once(far, "ping");
    // Answered only after the answer that went before it has arrived.
    far.ping();
    await once(far, "pong");
  }
  expect(sockets).toHaveLength(1);
  far.pause();
  // A paused side reads no ping and sends no pong. The first period sends the probe, the second
  // finds it unanswered and terminates the socket, and the retry brings the second connection.
  vi.advanceTimersByTime(2 * probeMs);
  await vi.waitFor(() => expect(sockets).toHaveLength(2));
});
