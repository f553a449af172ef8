import { join } from "node:path";
import tailwindcss from "@tailwindcss/vite";
import react from "@vitejs/plugin-react";
import type { InlineConfig, Plugin } from "vite";
import { unbundled } from "./electron-package.ts";
import { gameBundles } from "./game-bundles.ts";
import { helpDocuments } from "./help-documents.ts";
import { root } from "./root.ts";
import {
  buildSettings,
  buildVersion,
  type EnvironmentName,
  type Ga4BuildSettings,
  ga4Settings,
} from "./settings.ts";

export type Target = "main" | "bridge" | "renderer" | "service";

export interface BuildOptions {
  outFolder: string;
  environment: EnvironmentName;
  ga4?: Ga4BuildSettings;
  /** Leaves `electron` to the real runtime instead of the Chromium shell. */
  electron?: boolean;
}

function constants({ environment }: BuildOptions) {
  return {
    __QF_ENV_NAME__: JSON.stringify(environment),
    __QF_CONFIG__: JSON.stringify(buildSettings(environment)),
    __QF_VERSION__: JSON.stringify(buildVersion()),
  };
}

function nodeProgram(entry: string, name: string, options: BuildOptions): InlineConfig {
  return {
    root,
    configFile: false,
    logLevel: "warn",
    define: constants(options),
    plugins: [documents(options)],
    ssr: {
      noExternal: true,
      external: [...unbundled, ...(options.electron ? ["electron"] : [])],
      target: "node",
    },
    build: {
      ssr: join(root, entry),
      outDir: join(options.outFolder, name),
      emptyOutDir: true,
      sourcemap: true,
      target: "node24",
      rolldownOptions: { output: { entryFileNames: `${name}.js` } },
    },
  };
}

const documents = ({ environment }: BuildOptions) =>
  helpDocuments({ drafts: environment !== "production" });

const shell = { electron: "@quillfield/chromium-shell" };

/** Holds the first paint back until the page has drawn itself, in the user's theme. */
const paintWhenDrawn: Plugin = {
  name: "paint-when-drawn",
  transformIndexHtml: {
    order: "post",
    handler: (html) => html.replaceAll("<script", '<script blocking="render"'),
  },
};

/** Files of a like size for the first screen's script: they are read and compiled side by side. */
const firstFiles = [
  { name: "react", test: /node_modules[\\/](react|react-dom|scheduler)[\\/]/ },
  { name: "controls", test: /node_modules[\\/](@base-ui|@floating-ui|sonner|tailwind-merge)[\\/]/ },
  // The app's own line on zod has to run before the first schema is built, in whichever file.
  { name: "libraries", test: /node_modules[\\/]|zod-without-eval/ },
].map((group) => ({ ...group, tags: ["$initial" as const] }));

export function rendererConfig(options: BuildOptions): InlineConfig {
  return {
    root: join(root, "apps/desktop/src/renderer"),
    configFile: false,
    base: "./",
    logLevel: "warn",
    define: constants(options),
    plugins: [react(), tailwindcss(), documents(options), paintWhenDrawn],
    build: {
      outDir: join(options.outFolder, "renderer"),
      emptyOutDir: true,
      target: "chrome130",
      // The page's policy allows data: fonts and images, but a file each loads faster than a larger script.
      assetsInlineLimit: 0,
      chunkSizeWarningLimit: 4_000,
      rolldownOptions: { output: { codeSplitting: { groups: firstFiles } } },
    },
    worker: { format: "es", plugins: () => [documents(options)] },
  };
}

export function targetConfig(target: Target, options: BuildOptions): InlineConfig {
  switch (target) {
    case "main":
      return {
        ...nodeProgram("apps/desktop/src/main/main.ts", "main", options),
        // The only program that may hold the secret.
        define: { ...constants(options), __QF_GA4__: JSON.stringify(options.ga4 ?? ga4Settings()) },
        resolve: options.electron ? {} : { alias: shell },
      };
    case "service":
      return {
        ...nodeProgram("apps/service/src/main.ts", "service", options),
        plugins: [gameBundles()],
      };
    case "bridge":
      // The bridge runs in a sandbox that loads one plain script and nothing else.
      return {
        root,
        configFile: false,
        logLevel: "warn",
        define: { ...constants(options), "process.env.NODE_ENV": '"production"' },
        resolve: options.electron ? {} : { alias: { electron: `${shell.electron}/bridge` } },
        build: {
          outDir: join(options.outFolder, "bridge"),
          emptyOutDir: true,
          target: "chrome130",
          lib: {
            entry: join(root, "apps/desktop/src/bridge/bridge.ts"),
            formats: [options.electron ? "cjs" : "iife"],
            name: "quillfieldBridge",
            fileName: () => "bridge.js",
          },
          rolldownOptions: { external: options.electron ? ["electron"] : [] },
        },
      };
    case "renderer":
      return rendererConfig(options);
  }
}
