/*
 * Collects what a roadmap is started with: four answers about the user, a language and a keyboard
 * layout. The answers gather in one partial profile, while the language and layout have defaults
 * from the start. Languages and the first-run goal load in the background, and the form can be
 * used before either arrives. Once no answer is missing, submit hands everything to onSubmit;
 * nothing is stored or sent from here.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { getApi, useLoaded, usePreferences } from "@quillfield/app-state";
import { Button } from "@quillfield/design-system";
import type { OnboardingProfile, RoadmapStartInput } from "@quillfield/validators/roadmap";
import { useState } from "react";
import { rateLimitCopy } from "../assessment/error-copy";
import { planState } from "../plan/plan-state";
import { useRoadmapPlan } from "../plan/use-roadmap-plan";
import { ENGLISH_ONLY, GOALS, LAYOUTS, MINUTES, SELF_RATED, TYPES_MOST } from "./answers";
import { Picker } from "./picker";
import { Question } from "./question";

/**
 * Defined outside the component, so useLoaded gets the same function on every render.
 */
const listLanguages = () => getApi().languages.list();
const readFirstRun = () => getApi().onboarding.get();

/** The four questions before the first passage, and what stays fixed for the roadmap. */
export function RoadmapOnboarding({ onSubmit }: { onSubmit: (input: RoadmapStartInput) => void }) {
  const [answers, setAnswers] = useState<Partial<OnboardingProfile>>({});
  // The same code as the one entry in ENGLISH_ONLY, so the picker has a matching option before the
  // list has loaded, or if it never does.
  const [language, setLanguage] = useState("en");
  // Read once, when the form mounts. A preference that changes later doesn't overwrite what was
  // picked here, and a pick here doesn't change the preference.
  const [keyboardLayout, setKeyboardLayout] = useState(
    () => usePreferences.getState().keyboardLayout,
  );
  const languages = useLoaded(listLanguages, null);
  const firstRun = useLoaded(readFirstRun, null);
  // Only used to tell a user with an active plan when that plan was made. The form stays usable
  // all the same.
  const plan = planState(useRoadmapPlan((state) => state.result));

  // The goal from the first run stands in only while this form has none. If it was "speed", that
  // card starts out checked and three answers are left; a tap on "Comfort" puts "comfort" into
  // answers, which then wins. The `|| undefined` turns a false or null goal into a missing one.
  const {
    typesMost,
    goal = (firstRun.status === "ready" && firstRun.value.state.goal) || undefined,
    minutesPerDay,
    selfRated,
  } = answers;
  // Counts the goal after its default is applied, so one known from the first run isn't asked for
  // again.
  const left = [typesMost, goal, minutesPerDay, selfRated].filter((answer) => !answer).length;
  // Makes the change handler for one field. The type parameter ties the value to that field, so a
  // goal can't end up in minutesPerDay. The updater starts from the latest answers, so two quick
  // picks don't overwrite each other.
  const answer =
    <Field extends keyof OnboardingProfile>(field: Field) =>
    (value: OnboardingProfile[Field]) =>
      setAnswers((others) => ({ ...others, [field]: value }));

  // The button is disabled while an answer is missing. The check here also narrows the types, so
  // the profile is built without undefined. It uses the goal with its default, which answers may
  // not contain.
  function submit() {
    if (!typesMost || !goal || !minutesPerDay || !selfRated) return;
    const profile = { typesMost, goal, minutesPerDay, selfRated };
    onSubmit({ profile, language, keyboardLayout });
  }

  // The language list falls back to English while it loads, when it can't be loaded and when it
  // comes back empty.
  return (
    <div className="flex w-full max-w-5xl flex-col gap-8">
      <header className="flex flex-col gap-1">
        <h2 className="font-display font-extrabold text-3xl tracking-tight">
          A few quick questions
        </h2>
        <p className="text-muted-foreground">
          Four taps, so your first passage is neither insulting nor terrifying.
        </p>
        {plan.kind === "active" && (
          <p className="text-muted-foreground">
            {rateLimitCopy(null)} Your current one is from{" "}
            {new Date(plan.roadmap.createdAt).toLocaleDateString(undefined, { dateStyle: "long" })}.
          </p>
        )}
      </header>
      <div className="grid gap-x-12 gap-y-7 lg:grid-cols-2">
        <Question
          index={1}
          label="What do you type most?"
          name="typesMost"
          options={TYPES_MOST}
          value={typesMost}
          onChange={answer("typesMost")}
        />
        <Question
          index={2}
          label="What matters more right now?"
          name="goal"
          options={GOALS}
          value={goal}
          onChange={answer("goal")}
        />
        <Question
          index={3}
          label="How long can you practise each day?"
          name="minutesPerDay"
          options={MINUTES}
          value={minutesPerDay}
          onChange={answer("minutesPerDay")}
        />
        <Question
          index={4}
          label="How would you rate yourself?"
          name="selfRated"
          options={SELF_RATED}
          value={selfRated}
          onChange={answer("selfRated")}
        />
      </div>
      <section className="flex flex-col gap-5 border-t pt-7">
        <div className="flex flex-col gap-1">
          <h3 className="font-semibold">Fixed for this roadmap</h3>
          <p className="max-w-[75ch] text-muted-foreground text-sm">
            Your roadmap is written in this language and its advice is about specific fingers, so
            they can't be changed once the roadmap exists. Neither affects your other sessions.
          </p>
        </div>
        <div className="grid gap-x-12 gap-y-5 lg:grid-cols-2">
          <Picker
            id="roadmap-language"
            label="Language"
            hint="Passages and advice are written in it."
            options={
              languages.status === "ready" && languages.value.length > 0
                ? languages.value.map(({ code, name }) => [code, name])
                : ENGLISH_ONLY
            }
            value={language}
            onChange={setLanguage}
            analyticsId={AnalyticsControl.RoadmapOnboardingLanguage}
          />
          <Picker
            id="roadmap-layout"
            label="Keyboard layout"
            hint="Defaults to your Settings layout."
            options={LAYOUTS}
            value={keyboardLayout}
            onChange={setKeyboardLayout}
            analyticsId={AnalyticsControl.RoadmapOnboardingLayout}
          />
        </div>
      </section>
      <footer className="flex items-center gap-4">
        <Button
          size="lg"
          disabled={left > 0}
          analyticsId={AnalyticsControl.RoadmapOnboardingStart}
          onClick={submit}
        >
          Start assessment
        </Button>
        {left > 0 && (
          <p role="status" className="text-muted-foreground text-sm">
            {left} left to answer
          </p>
        )}
      </footer>
    </div>
  );
}
