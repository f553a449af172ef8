// @vitest-environment jsdom
import { cleanup, render, waitFor } from "@testing-library/react";
import { afterEach, describe, expect, test, vi } from "vitest";
import { Lottie } from "./lottie";
import { Scribble } from "./scribble";

/**
 * Calls to vi.mock are moved above the imports, so the mock that the factory uses has to be
 * hoisted with them.
 */
const player = vi.hoisted(() => ({ loadAnimation: vi.fn() }));
vi.mock("lottie-web/build/player/lottie_light", () => ({ default: player }));

afterEach(cleanup);

describe("Scribble", () => {
  // A rotation of 0 adds no rotate(0deg), and a transform in the style replaces the computed one
  // as a whole.
  test.each([
    [{ rotate: -12 }, "rotate(-12deg)"],
    [{ rotate: 0, flip: true }, "scaleX(-1)"],
    [{ rotate: 9, flip: true }, "rotate(9deg) scaleX(-1)"],
    [{ rotate: 9, style: { transform: "none" } }, "none"],
    [{}, ""],
  ])("%j is turned by %s", (props, transform) => {
    const { container } = render(<Scribble name="loop" {...props} />);
    expect(container.querySelector("svg")?.style.transform).toBe(transform);
  });

  // Plain objects inherit "toString", so a simple lookup would find something for it; only the
  // drawings' own names count.
  test.each(["doodle", "toString"])("draws nothing for %s", (name) => {
    expect(render(<Scribble name={name} />).container.innerHTML).toBe("");
  });
});

test("Lottie plays a copy of the document, shows its last frame when still, and cleans up", async () => {
  const animation = {
    setSpeed: vi.fn(),
    getDuration: () => 90,
    goToAndStop: vi.fn(),
    destroy: vi.fn(),
  };
  player.loadAnimation.mockReturnValue(animation);
  const data = { layers: [] };
  const { rerender, unmount } = render(<Lottie data={data} autoplay={false} />);
  // The player arrives through a dynamic import, hence the wait. Frames count from 0, so the last
  // of 90 is 89.
  await waitFor(() => expect(animation.goToAndStop).toHaveBeenCalledWith(89, true));
  const given = player.loadAnimation.mock.lastCall?.[0].animationData;
  expect(given).toEqual(data);
  expect(given).not.toBe(data);

  // The speed is a dependency of the effect: changing it destroys the animation and loads a new
  // one. That is the first destroy, and unmounting brings the second.
  rerender(<Lottie data={data} autoplay={false} speed={2} />);
  await waitFor(() => expect(animation.setSpeed).toHaveBeenLastCalledWith(2));
  expect(animation.destroy).toHaveBeenCalledTimes(1);
  unmount();
  expect(animation.destroy).toHaveBeenCalledTimes(2);
});
