/*
 * Seeds a database that already holds an inactive French row and checks that the row is brought up
 * to date.
 */
import { language, openDatabase } from "@quillfield/db";
import { eq } from "drizzle-orm";
import { expect, test } from "vitest";
import type { FeatureContext } from "../feature";
import { createLanguages } from "./languages";

test("a language that was typed here before it was offered is offered like any other", () => {
  const { db, raw } = openDatabase(":memory:");
  const row = { id: "language-fr", code: "fr", name: "fr", active: false };
  db.insert(language).values(row).run();
  createLanguages({ database: db } as FeatureContext).seed?.();
  const french = db.select().from(language).where(eq(language.code, "fr")).get();
  // The seed's upsert finds the row by its code. The order is 3 because French comes fourth in the
  // list, counted from 0.
  expect(french).toMatchObject({ id: "language-fr", name: "Français", active: true, sortOrder: 3 });
  raw.close();
});
