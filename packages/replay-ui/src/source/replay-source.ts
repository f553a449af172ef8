import type {
  InputPolicyName,
  KeyboardLayout,
  KeystrokeLog,
  SessionAnalysis,
  SessionMode,
} from "@quillfield/engine";
import type { SessionReviewPort } from "@quillfield/typing-ui";
import type { ReplayListResult, ReplayQuery } from "@quillfield/validators/sessions";

export interface ReplaySessionDetail {
  sessionId: string;
  endedAt: number;
  mode: SessionMode;
  modeVariant: string;
  wpmNet: number;
  accuracy: number;
  durationSeconds: number;
  sourceText: string;
  inputPolicy: InputPolicyName;
  keyboardLayout: KeyboardLayout;
  analysis: SessionAnalysis;
}

/** Where the replay screens read runs. What can't be read rejects. */
export interface ReplaySource {
  list(query: ReplayQuery): Promise<ReplayListResult>;
  getSession(sessionId: string): Promise<ReplaySessionDetail>;
  getLog(sessionId: string): Promise<KeystrokeLog>;
  /** Hears of runs that come from elsewhere; answers a function that stops it. */
  onArrived?(listener: () => void): () => void;
  aiReview?: SessionReviewPort;
}
