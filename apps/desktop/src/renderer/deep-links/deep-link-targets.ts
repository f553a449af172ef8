import type { CompetitionSummary } from "@quillfield/validators/competitions";
import type { RoadmapView } from "@quillfield/validators/roadmap";

/** What the links of one kind need of the feature that they lead into. */
export interface ThrowdownTarget {
  /** On the track, where nothing may cover the text. */
  isRacing(): boolean;
  /** On the track of this race or in its lobby. */
  isIn(throwdownId: string): boolean;
  /** The sheet would cover the lobby. */
  leaveTypingSheet(): void;
  setDeepLinkError(message: string | null): void;
  enterRace(throwdownId: string, displayName: string): unknown;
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
  practiceText(groupId: string, language: string): Promise<unknown>;
}

/** How to load each of them. */
export interface DeepLinkTargets {
  throwdown?: () => Promise<ThrowdownTarget>;
  competition?: () => Promise<CompetitionTarget>;
  roadmap?: () => Promise<RoadmapTarget>;
  library?: () => Promise<LibraryTarget>;
}
