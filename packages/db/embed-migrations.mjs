// Writes the migrations into a module, so that they travel inside every bundle that opens a database.
import { readFileSync, writeFileSync } from "node:fs";

const folder = new URL("./migrations/", import.meta.url);
const { entries } = JSON.parse(readFileSync(new URL("meta/_journal.json", folder), "utf8"));
const migrations = entries.map(({ tag }) => ({
  name: tag,
  sql: readFileSync(new URL(`${tag}.sql`, folder), "utf8"),
}));

writeFileSync(
  new URL("./src/migrations.generated.ts", import.meta.url),
  `// Written by embed-migrations.mjs. Change the schema and run "npm run generate" instead.
export const migrations: { name: string; sql: string }[] = ${JSON.stringify(migrations, null, 2)};
`,
);
