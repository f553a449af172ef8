/*
 * Checks how a link's text becomes a route, and then how routes reach a page. A route is either
 * held until a page asks for it or pushed to the pages once one has asked. The tests send the
 * system's events through the fake app and read what its windows received.
 */
import { IPC } from "@quillfield/validators/ipc";
import { afterEach, describe, expect, test, vi } from "vitest";
import { app, BrowserWindow } from "../../../test/electron";
import { parseDeepLink } from "./parse-deep-link";
import { setupDeepLink } from "./setup-deep-link";

const scheme = "quillfield-test";

describe("parseDeepLink", () => {
  // The id is decoded after the URL is split, so "a%2Fb" becomes "a/b" and stays one id. "%E0" is
  // an incomplete UTF-8 sequence that can't be decoded, which gives null. A missing language is
  // null, while "?lang=" gives an empty text.
  test.each([
    ["throwdown/a%2Fb", { kind: "throwdown", throwdownId: "a/b" }],
    ["throwdown", null],
    ["throwdown/%E0", null],
    ["competition/7?lang=de", { kind: "competition", competitionId: "7", language: "de" }],
    ["competition/7", { kind: "competition", competitionId: "7", language: null }],
    ["roadmap/", { kind: "roadmap", roadmapId: null }],
    ["roadmap/9", { kind: "roadmap", roadmapId: "9" }],
    ["drill/3", { kind: "drill", drillId: "3" }],
    ["library/g?lang=", { kind: "library", groupId: "g", language: "" }],
    ["elsewhere/1", null],
    ["auth/callback#token=1", null],
    ["/auth/callback#token=1", null],
    ["drill/authors", null],
  ])("%s", (link, route) => {
    expect(parseDeepLink(`${scheme}://${link}`, scheme)).toEqual(route);
  });

  test("takes no other scheme and no other text", () => {
    expect(parseDeepLink("quillfield://drill/3", scheme)).toBeNull();
    expect(parseDeepLink("--flag", scheme)).toBeNull();
  });
});

describe("setupDeepLink", () => {
  afterEach(() => {
    // Each setup adds listeners to the one shared app; left in place, they would answer the events
    // of the next test too.
    app.removeAllListeners();
    for (const window of BrowserWindow.getAllWindows()) window.destroy();
  });

  test("hands out the start's link once", () => {
    const links = setupDeepLink({ scheme, startArguments: ["app", `${scheme}://drill/1`] });
    expect(links.takePending()).toEqual({ kind: "drill", drillId: "1" });
    expect(links.takePending()).toBeNull();
  });

  test("holds the last link while no page listens", () => {
    const links = setupDeepLink({ scheme, startArguments: [] });
    const preventDefault = vi.fn();
    app.emit("open-url", { preventDefault }, `${scheme}://drill/1`);
    // This window exists but hasn't asked for a link yet, so the second link replaces the held one
    // instead of being pushed.
    const window = new BrowserWindow();
    app.emit("open-url", { preventDefault }, `${scheme}://drill/2`);
    expect(window.received).toEqual([]);
    expect(preventDefault).toHaveBeenCalledTimes(2);
    expect(links.takePending()).toEqual({ kind: "drill", drillId: "2" });
  });

  test("pushes the first link of a second launch, whatever other listeners take from its arguments", () => {
    // Registered before the setup and takes the last argument, which is the link itself in the
    // first launch below. The route is only found because the setup puts its own listener in
    // front.
    app.on("second-instance", (_event, launchArguments) => launchArguments.pop());
    const links = setupDeepLink({ scheme, startArguments: [] });
    const window = new BrowserWindow();
    // Asking once marks the open window as listening; without this the links would be held and not
    // pushed.
    links.takePending();
    app.emit("second-instance", {}, ["app", `${scheme}://drill/1`]);
    app.emit("second-instance", {}, [`${scheme}://drill/2`, `${scheme}://drill/3`]);
    expect(window.received).toEqual([
      [IPC.appOnDeepLink, { kind: "drill", drillId: "1" }],
      [IPC.appOnDeepLink, { kind: "drill", drillId: "2" }],
    ]);
    expect(links.takePending()).toBeNull();
  });

  test("leaves a sign-in that comes back to the sign-in client", () => {
    const links = setupDeepLink({ scheme, startArguments: [] });
    const preventDefault = vi.fn();
    app.emit("open-url", { preventDefault }, `${scheme}://auth/callback#token=1`);
    // With a single slash the URL has no host, so here it is the path that gives the sign-in away.
    app.emit("second-instance", {}, [`${scheme}:/auth/callback#token=1`]);
    expect(preventDefault).not.toHaveBeenCalled();
    expect(links.takePending()).toBeNull();
  });
});
