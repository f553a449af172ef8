import { BADGE_CATALOG } from "@quillfield/badges/catalog";
import { BadgeMedal } from "@quillfield/design-system";
import { LeaguesThrowdownsScreen } from "@quillfield/throwdowns";
import { type ComponentProps, lazy, Suspense } from "react";

const Picker = lazy(async () => ({
  default: (await import("@quillfield/library-ui")).LibraryPicker,
}));

const LibraryPicker = (props: ComponentProps<typeof Picker>) => (
  <Suspense fallback={null}>
    <Picker {...props} />
  </Suspense>
);

const { emoji, title, description } = BADGE_CATALOG.first_place;

/** Hands the races what they show of the other features. */
export const Throwdowns = () => (
  <LeaguesThrowdownsScreen
    LibraryPicker={LibraryPicker}
    winnerMedal={
      <BadgeMedal
        emoji={emoji}
        title={title}
        description={description}
        earned
        earnedLabel="First Place"
        // The moment of the screen, not one card among others.
        className="border-0 p-0 [zoom:1.5]"
      />
    }
  />
);
