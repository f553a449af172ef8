/*
 * Runs a short multiple-choice check and then shows its result. The answers, the position and the
 * scored flag together decide what is on screen: a question until the last one is confirmed, then
 * the result, from which a retake clears all three. Choosing an option only stores it and reveals
 * the explanation; the button then leads on. The parent hears when asking starts and stops, and
 * hears of a score only if the run passes. Focus moves from the first option to the button and on
 * to the next question, so the check can be done by keyboard alone.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { useNewView } from "@quillfield/app-state";
import { Button, cn, Icon, moveRadioFocus, signal, tint } from "@quillfield/design-system";
import { useLayoutEffect, useState } from "react";
import { Slide } from "../runner/slide";
import { takeFocus } from "../runner/take-focus";
import type { QuizQuestion } from "../theory/book-types";
import { quizPassed } from "../theory/quiz-passed";

interface QuizCheckProps {
  questions: readonly QuizQuestion[];
  accent: string;
  /** Called when the questions begin and when they end. */
  onAsking?: ((isAsking: boolean) => void) | undefined;
  /** Called when a run through the questions has passed. */
  onPassed: (correct: number, total: number) => void;
}

/**
 * From question id to the index of the chosen option. A question without an entry has not been
 * answered.
 */
type Answers = ReadonlyMap<string, number>;

/**
 * An unanswered question gives undefined here, which matches no index and so counts as wrong.
 */
const isRight = ({ id, answerIndex }: QuizQuestion, answers: Answers): boolean =>
  answers.get(id) === answerIndex;

/** Asks the questions of a section, one at a time. The first answer to each counts. */
export function QuizCheck({ questions, accent, onAsking, onPassed }: QuizCheckProps) {
  const [answers, setAnswers] = useState<Answers>(new Map());
  const [index, setIndex] = useState(0);
  const [scored, setScored] = useState(false);
  // The value differs for each view: 0, 1, 2 and then true for three questions, and 0 again after
  // a retake.
  useNewView(scored || index);
  // Before the first frame: the button that leads on would change its look in sight.
  useLayoutEffect(() => {
    // Scoring reports false and a retake reports true again, since both change the scored flag.
    onAsking?.(!scored);
    // Covers leaving in the middle of a check, when no score ever ends the asking. It also runs
    // before each repeat of the effect, so the callback should keep its identity between renders,
    // as a state setter does.
    return () => onAsking?.(false);
  }, [scored, onAsking]);
  // An empty list has no first question and draws nothing. Once scored, the index still points at
  // the last question, so this does not get in the way of the result.
  const question = questions[index];
  if (!question) return null;

  if (scored) {
    // All three have to be reset together: old answers would show the questions as already
    // decided, and an old index would start at the end.
    const retake = () => {
      setAnswers(new Map());
      setIndex(0);
      setScored(false);
    };
    return <QuizResult questions={questions} answers={answers} onRetake={retake} />;
  }

  const isLast = index === questions.length - 1;
  // Reached only through a button that is disabled until the question is answered, so the answers
  // of this render already include the last one.
  const goOn = () => {
    if (!isLast) {
      setIndex(index + 1);
      return;
    }
    setScored(true);
    const correct = questions.filter((each) => isRight(each, answers)).length;
    // Called from the click and not from an effect, so a run reports once at most. With three
    // questions, two right answers are reported and one is not.
    if (quizPassed(correct, questions.length)) onPassed(correct, questions.length);
  };
  const chosen = answers.get(question.id);
  // Compared with undefined because option 0 is a valid choice. The button is keyed by this flag,
  // so answering mounts a new one, and its ref brings the focus there.
  const isAnswered = chosen !== undefined;
  return (
    <Slide
      wide
      accent={accent}
      eyebrow={`Quick check · ${index + 1} of ${questions.length}`}
      headline={question.prompt}
      mark="sparkle"
    >
      <div className="flex max-w-3xl flex-col gap-5">
        <Options
          key={question.id}
          question={question}
          chosen={chosen}
          onChoose={(option) => setAnswers(new Map(answers).set(question.id, option))}
        />
        <div role="status">
          {isAnswered && (
            <p
              className="rounded-xl px-5 py-4 leading-relaxed"
              style={{
                backgroundColor: tint(isRight(question, answers) ? signal.emerald : signal.amber),
              }}
            >
              <span className="sr-only">
                {isRight(question, answers) ? "Right. " : `Not right. ${answerOf(question)} `}
              </span>
              {question.explanation}
            </p>
          )}
        </div>
        <div className="flex items-center justify-between gap-4">
          <div aria-hidden="true" className="flex gap-2">
            {questions.map(({ id }) => (
              <span
                key={id}
                className={cn(
                  "size-2.5 rounded-full",
                  id !== question.id && !answers.has(id) && "border border-muted-foreground/60",
                )}
                style={{ backgroundColor: dotColor(id, question.id, answers, accent) }}
              />
            ))}
          </div>
          <Button
            key={String(isAnswered)}
            ref={isAnswered ? takeFocus : undefined}
            disabled={!isAnswered}
            // Above the runner's own footer, which stays in place.
            className="scroll-mb-24"
            analyticsId={AnalyticsControl.AcademyQuizNext}
            onClick={goOn}
          >
            {goOnLabel(isAnswered, isLast)}
          </Button>
        </div>
      </div>
    </Slide>
  );
}

/**
 * Spoken to screen readers after a wrong choice; on screen the marked option shows the same.
 */
const answerOf = ({ options, answerIndex }: QuizQuestion): string =>
  `The answer is: ${options[answerIndex]}.`;

function goOnLabel(isAnswered: boolean, isLast: boolean): string {
  if (!isAnswered) return "Pick an answer";
  return isLast ? "See how you did" : "Next question";
}

/**
 * On the second of three questions, the first dot is a tint of the accent, the second the full
 * accent and the third muted. The current question comes first, so its dot does not change when it
 * is answered.
 */
function dotColor(id: string, current: string, answers: Answers, accent: string): string {
  if (id === current) return accent;
  return answers.has(id) ? tint(accent, 45, "var(--muted)") : "var(--muted)";
}

interface OptionsProps {
  question: QuizQuestion;
  chosen: number | undefined;
  onChoose: (option: number) => void;
}

/**
 * The radios are controlled by the chosen index and disabled as soon as there is one, which is
 * what makes the first choice final. The parent keys this component by question, so each question
 * mounts new inputs and the first takes the focus. The option texts serve as keys and must differ
 * within a question.
 */
function Options({ question, chosen, onChoose }: OptionsProps) {
  const isAnswered = chosen !== undefined;
  return (
    <div
      role="radiogroup"
      aria-label={question.prompt}
      className="grid gap-3 [@media(max-height:860px)]:grid-cols-2"
      // An arrow key would choose the option that it reaches, and the first choice is final.
      onKeyDown={moveRadioFocus}
    >
      {question.options.map((option, at) => (
        <label
          key={option}
          className={cn(
            "flex items-start gap-3 rounded-xl border bg-card px-5 py-3.5 leading-snug transition-[border-color,background-color,opacity] duration-fast",
            "has-focus-visible:outline-2 has-focus-visible:outline-ring has-focus-visible:outline-offset-2",
            isAnswered ? optionLook(question, chosen, at) : "cursor-pointer hover:bg-accent/50",
          )}
        >
          <input
            ref={at === 0 ? takeFocus : undefined}
            type="radio"
            name={question.id}
            checked={chosen === at}
            disabled={isAnswered}
            onChange={() => onChoose(at)}
            className="mt-0.5 size-4 shrink-0 accent-foreground outline-none"
          />
          <span className="flex-1">{option}</span>
          {isAnswered && <Mark isRight={at === question.answerIndex} isChosen={at === chosen} />}
        </label>
      ))}
    </div>
  );
}

/** Says without colour which option was right. */
function Mark({ isRight, isChosen }: { isRight: boolean; isChosen: boolean }) {
  // If B is right and D was chosen, B gets the tick and D the cross, while A and C stay unmarked.
  // A right choice leaves a single tick.
  if (!isRight && !isChosen) return null;
  return (
    <span className={isRight ? "text-signal-emerald" : "text-signal-red"}>
      <Icon name={isRight ? "check" : "close"} size="sm" strokeWidth={3} className="mt-0.5" />
      <span className="sr-only">{isRight ? "Right answer" : "Not this one"}</span>
    </span>
  );
}

function optionLook({ answerIndex }: QuizQuestion, chosen: number, at: number): string {
  // Tested before the choice, so a chosen right option is green, and the right one is shown even
  // when another was picked.
  if (at === answerIndex) return "border-signal-emerald bg-signal-emerald/10";
  return at === chosen ? "border-signal-red bg-signal-red/10" : "opacity-55";
}

interface QuizResultProps {
  questions: readonly QuizQuestion[];
  answers: Answers;
  onRetake: () => void;
}

function QuizResult({ questions, answers, onRetake }: QuizResultProps) {
  const total = questions.length;
  // Counted again from the answers with the same two helpers as the report to the parent, so the
  // headline and the report cannot disagree.
  const correct = questions.filter((question) => isRight(question, answers)).length;
  const passed = quizPassed(correct, total);
  const color = passed ? signal.emerald : signal.amber;
  return (
    <Slide accent={color} eyebrow="Quick check" {...verdict(correct === total, passed)}>
      <div className="flex flex-col gap-6">
        <p className="font-display font-extrabold text-8xl tabular-nums leading-none tracking-tight">
          <span className="sr-only">
            {correct} out of {total} correct
          </span>
          <span aria-hidden="true" className={passed ? "text-signal-emerald" : "text-signal-amber"}>
            {correct}
            <span className="text-4xl text-muted-foreground">/{total}</span>
          </span>
        </p>
        <ul className="flex flex-col gap-3">
          {questions.map((question) => {
            // Decides the icon, the colour and the hidden word together. The list names every
            // question, and a retake is offered whenever one was missed, even after a pass.
            const right = isRight(question, answers);
            return (
              <li
                key={question.id}
                className={cn("flex gap-3", right ? "text-muted-foreground" : "font-medium")}
              >
                <Icon
                  name={right ? "check" : "close"}
                  size="sm"
                  strokeWidth={3}
                  className={cn("mt-1", right ? "text-signal-emerald" : "text-signal-amber")}
                />
                <span>
                  <span className="sr-only">{right ? "Correct: " : "Missed: "}</span>
                  {question.prompt}
                </span>
              </li>
            );
          })}
        </ul>
        {correct < total && (
          <Button
            variant="outline"
            className="w-fit"
            analyticsId={AnalyticsControl.AcademyQuizRetake}
            onClick={onRetake}
          >
            <Icon name="refresh" size="sm" />
            Retake the check
          </Button>
        )}
      </div>
    </Slide>
  );
}

/**
 * Full marks are tested first, because they would otherwise fall under the plain pass. With three
 * questions, 3 right gives the first text, 2 the second and 1 the last. The result is spread into
 * the slide's props, and the constant assertions keep each mark a literal type.
 */
function verdict(perfect: boolean, passed: boolean) {
  if (perfect) {
    return {
      headline: "Full marks.",
      standfirst: "Every one. On to the next section.",
      mark: "star",
    } as const;
  }
  if (passed) {
    return {
      headline: "Got it.",
      standfirst: "Enough to move on — though one got away. It is marked below.",
      mark: "star",
    } as const;
  }
  return {
    headline: "Worth another read.",
    standfirst: "The explanations said where it went. Nothing is locked — take it again.",
    mark: "loop",
  } as const;
}
