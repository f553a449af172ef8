/*
 * Fills the hero with buttons that start typing: a general one, the samples that the flags allow,
 * and whatever `libraryLaunch` brings. The first two kinds both call `openTyping` from the UI
 * store and differ in what they pass: nothing, or a preset with options.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { useFlag, useUi } from "@quillfield/app-state";
import { PageHero } from "@quillfield/design-system";
import { TypingLaunchCta } from "@quillfield/typing-ui";
import type { ReactNode } from "react";
import { SURFACE_HEX, surfaceTint } from "../cards/surfaces";
import { SAMPLE_LAUNCHES, visibleSampleLaunches } from "./sample-launches";

/** The ways into a run, at the top of the first screen that the user sees. */
export function WarmUpBand({ libraryLaunch }: { libraryLaunch: ReactNode }) {
  return (
    <PageHero
      eyebrow="Ready when you are"
      title="Warm up"
      mark="arrow"
      markColor={SURFACE_HEX.warmup}
      tint={surfaceTint("warmup")}
      action={
        <div className="mt-2 flex flex-wrap gap-3">
          <StartTypingCta />
          <SampleLaunchCtas />
          {libraryLaunch}
        </div>
      }
    >
      Pick a shape and go — or open setup and choose your own.
    </PageHero>
  );
}

/**
 * The arrow function around `openTyping` keeps an argument of the callback from being taken for a
 * preset, which is the first parameter.
 */
function StartTypingCta() {
  const openTyping = useUi((state) => state.openTyping);
  return (
    <TypingLaunchCta
      label="Warm up"
      size="default"
      analyticsId={AnalyticsControl.DashboardWarmUp}
      onLaunch={() => openTyping()}
    />
  );
}

/**
 * Returns a bare array, so the buttons become direct children of the band's flex row and wrap with
 * the others. All samples share one analytics control; the `id` sent as its value tells them
 * apart.
 */
function SampleLaunchCtas() {
  const openTyping = useUi((state) => state.openTyping);
  const isCodeModeAvailable = useFlag("isCodeModeAvailable");
  return visibleSampleLaunches(SAMPLE_LAUNCHES, { isCodeModeAvailable }).map(
    ({ id, label, icon, preset }) => (
      <TypingLaunchCta
        key={id}
        label={label}
        icon={icon}
        size="default"
        variant="outline"
        analyticsId={AnalyticsControl.DashboardSampleLaunch}
        analyticsValue={id}
        onLaunch={() => openTyping(preset, { autoStart: true, locked: true })}
      />
    ),
  );
}
