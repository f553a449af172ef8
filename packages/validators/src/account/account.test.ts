/*
 * Parses whole accounts to pin which email addresses are let through: doubled dots, punycode and
 * Unicode domains are, a text without an @ isn't.
 */
import { expect, test } from "vitest";
import { MeResult } from ".";

test.each([
  ["ada@example.com", true],
  ["ada..l@docomo.ne.jp", true],
  ["ada@example.xn--p1ai", true],
  ["jürgen@bücher.example", true],
  ["ada", false],
])("the account of %s can be read: %s", (email, passes) => {
  const user = { id: "1", email, name: "Ada", emailVerified: true };
  const me = { user, activeOrganizationId: null, organizations: [] };
  expect(MeResult.safeParse(me).success).toBe(passes);
});
