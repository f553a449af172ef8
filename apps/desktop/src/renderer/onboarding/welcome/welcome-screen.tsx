/*
 * Opens the onboarding with a title that appears word by word over the ripple backdrop, followed
 * by a short text and the button that leads on. The delays set the order, from 250 ms for the
 * first word to 1300 ms for the button, so a new element needs a delay that fits between its
 * neighbours.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { KeyMark } from "../parts/key-mark";
import { KeycapButton } from "../parts/keycap-button";
import { Rise } from "../parts/rise";
import { useOnboarding } from "../use-onboarding";
import { RippleBackdrop } from "./ripple-backdrop";

/**
 * The explicit spaces between the title's spans keep its words apart when it is read as text.
 * "better." is positioned relative so that the underline spans that word alone. The font size
 * follows the window between two limits: at 1000 px wide, 6.4vw gives 64 px.
 */
export function WelcomeScreen({ titleId }: { titleId: string }) {
  // The button has autoFocus, so Enter triggers this step from the start, as the ↵ on it suggests.
  const next = useOnboarding((state) => state.next);
  return (
    <div className="relative grid size-full place-items-center">
      <RippleBackdrop />
      <div className="relative flex flex-col items-center px-8 pb-8 text-center">
        {/* A low window has room for the title and the way on. */}
        <Rise className="flex flex-col items-center gap-5 [@media(max-height:560px)]:hidden">
          <KeyMark size={76} brand pressing />
          <p className="font-semibold text-muted-foreground text-xs uppercase tracking-[0.32em]">
            Quillfield
          </p>
        </Rise>
        <h1
          id={titleId}
          className="mt-9 [@media(max-height:560px)]:mt-0 font-display font-semibold text-[clamp(3.5rem,6.4vw,5.75rem)] leading-[1.02] tracking-[-0.035em]"
        >
          <span className="block">
            <Rise as="span" delay={250}>
              Type
            </Rise>{" "}
            <Rise as="span" delay={400}>
              faster.
            </Rise>
          </span>{" "}
          <span className="block">
            <Rise as="span" delay={750}>
              Type
            </Rise>{" "}
            <Rise as="span" delay={900} className="relative">
              better.
              <span
                aria-hidden="true"
                className="title-underline absolute inset-x-0 -bottom-1 h-[0.085em] rounded-full bg-brand"
              />
            </Rise>
            <span
              aria-hidden="true"
              className="title-caret ms-[0.12em] inline-block h-[0.82em] w-[0.055em] translate-y-[0.1em] rounded-full bg-brand"
            />
          </span>
        </h1>
        <Rise
          as="p"
          delay={1100}
          className="mt-8 max-w-[34rem] text-balance text-lg text-muted-foreground leading-relaxed"
        >
          Quillfield coaches your hands with drills, games and live races. Two minutes of setup,
          then you’re typing.
        </Rise>
        <Rise delay={1300} className="mt-9">
          <KeycapButton
            autoFocus
            analyticsId={AnalyticsControl.OnboardingGetStarted}
            className="h-14 px-8 text-lg"
            onClick={() => void next()}
          >
            Get started
            <span aria-hidden="true" className="opacity-60">
              ↵
            </span>
          </KeycapButton>
        </Rise>
      </div>
    </div>
  );
}
