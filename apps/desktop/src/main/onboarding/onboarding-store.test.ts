/*
 * Tests of the onboarding store across launches of the app. setUp keeps one folder and one machine
 * object; each launch builds a new store on them and begins a session, so what it knows of earlier
 * launches comes from the file. A new session returns an unfinished flow to the welcome and
 * remembers in resumeFrom where it was left.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import type { OnboardingStep } from "@quillfield/validators/onboarding";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createFileStorage } from "../core/key-file";
import { createOnboardingStore } from "./onboarding-store";

const NOW = Date.UTC(2026, 0, 5);
const welcome = { version: 1, step: "welcome", goal: null, completedAt: null, resumeFrom: null };
const STEPS = ["usageData", "signIn", "keyboardGoal", "notifications", "warmUp"] as const;

function setUp({ existing = false } = {}) {
  const folder = temporaryFolder();
  // Shared by the stores of one setup, so a test can change it while a store runs. existingInstall
  // reads answered, and a reset clears it.
  const machine = { notificationsPrimer: true, answered: existing };
  /** The store as the next launch of the app has it. */
  const launch = () => {
    const store = createOnboardingStore({
      storage: createFileStorage(folder, "onboarding.json"),
      flags: () => machine,
      existingInstall: () => machine.answered,
      resettable: [{ clear: () => Object.assign(machine, { answered: false }) }],
      now: () => NOW,
    });
    store.beginSession();
    return store;
  };
  const launchAt = (step: OnboardingStep) => {
    const store = launch();
    // For signIn, at index 1, the slice holds usageData and signIn.
    for (const next of STEPS.slice(0, STEPS.indexOf(step as never) + 1)) store.setStep(next);
    expect(store.read().step).toBe(step);
    return store;
  };
  return { machine, launch, launchAt, file: join(folder, "onboarding.json") };
}

test("a new machine starts with the welcome, one that was in use before has nothing to do", () => {
  const { launch, file } = setUp();
  expect(launch().read()).toEqual(welcome);
  // The state is a string of JSON inside the JSON of the file, under its key.
  expect(readFileSync(file, "utf8")).toBe(JSON.stringify({ state: JSON.stringify(welcome) }));
  expect(setUp({ existing: true }).launch().read()).toEqual({
    ...welcome,
    step: "done",
    completedAt: "2026-01-05T00:00:00.000Z",
  });
});

test.each(STEPS)("a flow left on %s goes on there after the next welcome", (step) => {
  const { launch, launchAt } = setUp();
  launchAt(step);
  expect(launch().read()).toMatchObject({ step: "welcome", resumeFrom: step });
  // This launch finds the flow on the welcome and must keep the earlier resumeFrom, not replace it
  // with the welcome.
  const store = launch();
  expect(store.read()).toMatchObject({ step: "welcome", resumeFrom: step });
  expect(store.setStep(step)).toMatchObject({ step, resumeFrom: null });
});

test("the notifications' step goes when the system shows none", () => {
  const { machine, launch, launchAt } = setUp();
  const running = launchAt("notifications");
  machine.notificationsPrimer = false;
  // Reading alone moves the flow on, without a call of setStep.
  expect(running.read().step).toBe("warmUp");

  const later = setUp();
  later.launchAt("notifications");
  const store = later.launch();
  later.machine.notificationsPrimer = false;
  // The step to resume is gone, so the call leaves the flow on the welcome, from where it can
  // still begin with usageData.
  expect(store.setStep("notifications")).toMatchObject({ step: "welcome" });
  expect(store.setStep("usageData")).toMatchObject({ step: "usageData", resumeFrom: null });
  expect(launch().read().step).toBe("welcome");
});

test("only the last step can be finished, once", () => {
  const { launch, launchAt } = setUp();
  const store = launchAt("keyboardGoal");
  // A step back is ignored, as are a finish before the last step and a setStep to done below.
  expect(store.setStep("signIn").step).toBe("keyboardGoal");
  expect(store.complete().step).toBe("keyboardGoal");
  store.setStep("notifications");
  store.setStep("warmUp");
  expect(store.setStep("done").step).toBe("warmUp");
  const finished = store.complete();
  expect(finished).toMatchObject({ step: "done", completedAt: "2026-01-05T00:00:00.000Z" });
  expect(store.complete()).toEqual(finished);
  // A finished flow takes no more steps, yet its goal can still change, and both outlast a launch.
  expect(store.setStep("warmUp")).toEqual(finished);
  expect(store.setGoal("comfort")).toEqual({ ...finished, goal: "comfort" });
  expect(launch().read()).toEqual({ ...finished, goal: "comfort" });
});

test("a restart keeps the answer about usage data, a reset forgets it first", () => {
  const { machine, launch } = setUp({ existing: true });
  const store = launch();
  // The restart gives the welcome even though existingInstall still answers true.
  expect(store.restart()).toEqual(welcome);
  expect(machine.answered).toBe(true);
  expect(store.reset()).toEqual(welcome);
  expect(machine.answered).toBe(false);
});
