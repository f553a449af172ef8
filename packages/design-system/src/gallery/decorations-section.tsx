/*
 * Shows each scribble of the scribble table in turn, followed by the sample Lottie animation, with
 * a button in the card's header that fires confetti.
 */
import { Button } from "../controls/button";
import { burstConfetti } from "../decorations/confetti";
import { Lottie } from "../decorations/lottie";
import { Scribble } from "../decorations/scribble";
import { type ScribbleName, scribbles } from "../decorations/scribbles";
import { SectionCard } from "../widgets/section-card";
import { sampleAnimation } from "./sample-animation";

export function DecorationsSection() {
  // The list's text-primary class sets the text colour that its items inherit. Object.keys answers
  // plain strings, hence the cast to ScribbleName; a scribble added to the table appears without a
  // change here.
  return (
    <SectionCard
      title="Decorations"
      action={
        <Button variant="outline" size="xs" onClick={burstConfetti}>
          Confetti
        </Button>
      }
    >
      <ul className="flex flex-wrap items-center gap-8 text-primary">
        {(Object.keys(scribbles) as ScribbleName[]).map((name) => (
          <li key={name} title={name}>
            <Scribble name={name} className="w-24" />
          </li>
        ))}
        <li title="Lottie">
          <Lottie data={sampleAnimation} className="size-24" />
        </li>
      </ul>
    </SectionCard>
  );
}
