import type { KeystrokeLog, SessionAnalysis, SessionRecord } from "@quillfield/engine";
import type { SavedCustomText } from "@quillfield/validators/custom-texts";
import type { SessionReview } from "@quillfield/validators/sessions";
import type { TextProvider } from "../texts/text-provider";
import type { TypingUiPrefs } from "./typing-ui-prefs";

/** A finished run, as the store hands it over for filing. */
export interface CompletedSession {
  record: SessionRecord;
  log: KeystrokeLog;
  sourceText: string;
  analysis: SessionAnalysis;
  modeVariant: string;
  challengeId?: string;
}

export interface ResultsSink {
  /** Starts the filing and answers at once; nobody waits for the outcome here. */
  complete(session: CompletedSession): { sessionId: string } | undefined;
}

interface TypingPreferencesPort {
  get(): TypingUiPrefs;
  subscribe(listener: (prefs: TypingUiPrefs) => void): () => void;
  set?<K extends keyof TypingUiPrefs>(key: K, value: TypingUiPrefs[K]): void;
}

export type AiReviewState =
  | { status: "none" | "pending" | "error" }
  | { status: "ready"; review: SessionReview; generatedAt: number | null }
  | { status: "failed"; canRetry: boolean }
  | { status: "rate_limited"; retryAfterMs: number | null };

/** Reads and requests the AI review of a filed run; neither call rejects. */
export interface SessionReviewPort {
  get(sessionId: string): Promise<AiReviewState>;
  request(sessionId: string): Promise<AiReviewState>;
  onTryRoadmap?(): void;
  suggestRoadmap?(): boolean;
}

/** The user's own saved texts; no call rejects. */
export interface CustomTextPort {
  /** Null when they can't be read. */
  list(): Promise<SavedCustomText[] | null>;
  remember(text: string): Promise<void>;
  remove(id: string): Promise<boolean>;
}

/** All that a typing store reaches outside the engine, supplied by its host. */
export interface TypingPorts {
  textProvider: TextProvider;
  /** Milliseconds that never run backwards: a step back invalidates the run. */
  clock: { now(): number };
  sound: {
    /** Called before a run is armed, when opening the audio output disturbs nobody. */
    prepare?(): void;
    click(): void;
    error(): void;
  };
  fullscreen: { enter(): Promise<unknown>; exit(): Promise<unknown> };
  preferences: TypingPreferencesPort;
  resultsSink: ResultsSink;
  sessionReview?: SessionReviewPort;
  customTexts?: CustomTextPort;
}
