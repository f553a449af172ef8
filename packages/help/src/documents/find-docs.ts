/*
 * Picks documents from a given list by platform, slug or common question.
 */
import type { HelpDocRecord, HelpPlatform } from "./help-doc";

type Docs = readonly HelpDocRecord[];

/**
 * A document that names no platforms is for all of them.
 */
export const docsForPlatform = (docs: Docs, platform: HelpPlatform): HelpDocRecord[] =>
  docs.filter(({ platforms }) => !platforms || platforms.includes(platform));

/**
 * A null slug gives null, as an unknown one does.
 */
export const helpDocBySlug = (docs: Docs, slug: string | null): HelpDocRecord | null =>
  docs.find((doc) => doc.slug === slug) ?? null;

/** The common questions, in their order. */
export const faqDocs = (docs: Docs): HelpDocRecord[] =>
  docs.filter(({ faq }) => faq).sort((one, other) => (one.faqOrder ?? 0) - (other.faqOrder ?? 0));
