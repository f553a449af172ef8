import { mountOverlay } from "@quillfield/app-state";
import type { KeyboardLayout } from "@quillfield/engine";
import { create } from "zustand";

/** What one practice run types. */
export type AcademyPracticeTarget =
  | {
      kind: "lesson";
      lessonOrdinal: number;
      screenOrdinal: number;
      body: string;
      label: string;
      layout: KeyboardLayout;
    }
  | {
      kind: "passage";
      passageId: string;
      body: string;
      label: string;
      eyebrow: string;
      layout: KeyboardLayout;
    };

interface AcademyPracticeState {
  target: AcademyPracticeTarget | null;
  /** A target without text closes instead: there would be nothing to type. */
  open: (target: AcademyPracticeTarget) => void;
  close: () => void;
}

/** The course's one request to type something, which the practice overlay follows. */
export const useAcademyPractice = create<AcademyPracticeState>()((set) => ({
  target: null,
  open(target) {
    const hasText = target.body.trim() !== "";
    if (hasText) mountOverlay("academy-practice");
    set({ target: hasText ? target : null });
  },
  close: () => set({ target: null }),
}));

export const armKey = (target: AcademyPracticeTarget): string =>
  target.kind === "lesson"
    ? `lesson:${target.lessonOrdinal}:${target.screenOrdinal}`
    : `passage:${target.passageId}`;
