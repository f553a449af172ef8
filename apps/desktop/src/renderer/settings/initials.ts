/** The two letters that stand for a user without a picture. */
export function initials(name: string, email: string): string {
  const letters = name.split(/\s+/).map(([first = ""]) => first);
  return first(letters.join(""), 2) || first(email, 1) || "?";
}

const first = (text: string, count: number) => [...text.toUpperCase()].slice(0, count).join("");
