/*
 * Builds the app from the command line: reads the arguments, has stale targets built into a folder
 * under `dist`, and completes that folder for Electron.
 */
import { join } from "node:path";
import { readBuildArguments } from "./build-arguments.ts";
import { buildChanged, targets } from "./build-changed.ts";
import { writeElectronPackage } from "./electron-package.ts";
import { root } from "./root.ts";

function readArguments() {
  try {
    return readBuildArguments(process.argv.slice(2));
  } catch (error) {
    console.error((error as Error).message);
    process.exit(1);
  }
}

const { environment, electron, wanted } = readArguments();
const outFolder = join(root, "dist", electron ? `electron-${environment}` : "app");
/**
 * Only the default: targets named in the arguments replace this list altogether.
 */
const parts = electron ? targets.filter((target) => target !== "service") : targets;
await buildChanged({ outFolder, environment, electron }, wanted.length > 0 ? wanted : parts);
if (electron) writeElectronPackage(outFolder);
