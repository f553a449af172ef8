import { availableParallelism } from "node:os";
import { fileURLToPath } from "node:url";
import { configDefaults, defineConfig, type ViteUserConfig } from "vitest/config";
import { gameBundles } from "./scripts/game-bundles.ts";
import { helpDocuments } from "./scripts/help-documents.ts";
import { buildSettings, buildVersion } from "./scripts/settings.ts";

const PAGES = [
  "packages/!(chromium-shell)/**/*.test.{ts,tsx}",
  "apps/desktop/src/renderer/**/*.test.{ts,tsx}",
];

/** For a test. It waits for what happens, not for a time: a busy machine may take long. */
const LIMITS = { testTimeout: 300_000, hookTimeout: 300_000 };

const unit = {
  plugins: [helpDocuments(), gameBundles()],
  resolve: {
    alias: [
      {
        find: "electron",
        replacement: fileURLToPath(new URL("apps/desktop/test/electron.ts", import.meta.url)),
      },
      // Of its modules in the new format, Node reads the very long package.json again for
      // each: a second for every test file that has a database.
      {
        find: /^drizzle-orm(\/[\w-]+)?$/,
        replacement: fileURLToPath(
          new URL("node_modules/drizzle-orm$1/index.cjs", import.meta.url),
        ),
      },
    ],
  },
  define: {
    __QF_ENV_NAME__: JSON.stringify("local"),
    __QF_CONFIG__: JSON.stringify(buildSettings("local")),
    __QF_VERSION__: JSON.stringify(buildVersion()),
    __QF_GA4__: JSON.stringify({ measurementId: "", apiSecret: "", endpoint: "" }),
  },
  test: {
    ...LIMITS,
    restoreMocks: true,
    // So that it takes the same drizzle-orm.
    server: { deps: { inline: [/better-auth.*\/drizzle-adapter\//] } },
    setupFiles: "scripts/set-up-tests.ts",
    expect: { poll: { timeout: 30_000 } },
  },
} satisfies ViteUserConfig;

export default defineConfig({
  test: {
    projects: [
      {
        ...unit,
        test: {
          ...unit.test,
          name: "unit",
          // They start in half the time of processes.
          pool: "threads",
          include: ["{apps,packages,scripts}/**/*.test.{ts,tsx}"],
          exclude: [...configDefaults.exclude, ...PAGES],
        },
      },
      {
        ...unit,
        test: {
          ...unit.test,
          name: "unit-pages",
          // Each file has a context of its own in a thread that keeps the libraries' code: half
          // the work of a thread for each. Node's own programs don't all run in one.
          pool: "vmThreads",
          include: PAGES,
        },
      },
      {
        test: {
          name: "e2e",
          include: ["{apps,packages}/**/*.e2e.ts"],
          globalSetup: "apps/desktop/e2e/global-setup.ts",
          setupFiles: "apps/desktop/e2e/tell-of-failure.ts",
          ...LIMITS,
          // Each file starts machines of its own, and leaves nothing in the worker.
          isolate: false,
          // Windows on one real screen would take the focus from each other.
          maxWorkers: process.env.DISPLAY ? 1 : Math.ceil(availableParallelism() * 0.75),
          // After the unit tests: a busy machine makes windows late.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
