import type { CompetitionSummary } from "@quillfield/validators/competitions";
import type { RoadmapView } from "@quillfield/validators/roadmap";
import type { ThrowdownServerMessage } from "@quillfield/validators/throwdowns";

/** What the links of one kind need of the feature that they lead into. */
export interface ThrowdownTarget {
  setDeepLinkError(message: string | null): void;
  enterRace(throwdownId: string, displayName: string): unknown;
  applyMessage(message: ThrowdownServerMessage): void;
}

export interface CompetitionTarget {
  setDeepLinkError(message: string | null): void;
  refresh(): Promise<void>;
  current(): readonly CompetitionSummary[];
  select(competitionId: string): void;
  setLanguage(language: string | null): void;
  fetchText(competitionId: string, language: string): Promise<{ body: string } | null>;
}

export interface RoadmapTarget {
  setDeepLinkError(message: string | null): void;
  /** Also clears the message. */
  refresh(): Promise<void>;
  current(): RoadmapView | null;
  openDrill(drill: RoadmapView["drills"][number], layout: RoadmapView["keyboardLayout"]): void;
}

export interface LibraryTarget {
  setNotice(notice: { message: string } | null): void;
  practiceText(groupId: string, language: string): Promise<void>;
}

export interface DeepLinkTargets {
  throwdown?: ThrowdownTarget;
  competition?: CompetitionTarget;
  roadmap?: RoadmapTarget;
  library?: LibraryTarget;
}

/** A feature that links can lead into joins by its entry. */
export const deepLinkTargets: DeepLinkTargets = {};
