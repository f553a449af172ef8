/*
 * Turns the browser's download events into Electron's "will-download" and "done". The browser
 * writes each file into a private folder under its guid; a map ties that guid to the item the
 * listeners were given. When a download completes, save moves the file to the path a listener has
 * set, or asks the user. The temporary file is removed at the end, whatever the outcome.
 */
import { EventEmitter } from "node:events";
import { existsSync } from "node:fs";
import { copyFile, mkdir, rename, rm } from "node:fs/promises";
import { basename, dirname, join, parse } from "node:path";
import type { Protocol } from "devtools-protocol";
import type Electron from "electron";
import type { DevtoolsSession } from "../chromium/devtools-pipe";
import { askWhereToSave } from "../system/save-dialog";
import { paths } from "./runtime";
import { defaultSession } from "./session";
import { shell } from "./shell";

type Outcome = "completed" | "cancelled" | "interrupted";

class DownloadItem
  extends EventEmitter<{ done: [event: object, state: Outcome] }>
  implements Pick<Electron.DownloadItem, "getFilename" | "getSavePath" | "getURL" | "setSavePath">
{
  #savePath = "";
  readonly #url: string;
  readonly #name: string;

  constructor({ url, suggestedFilename }: Protocol.Browser.DownloadWillBeginEvent) {
    super();
    this.#url = url;
    // The name is the page's choice: no part of it may lead out of the folder it is saved in.
    this.#name = basename(suggestedFilename) || "download";
  }
  getURL = (): string => this.#url;
  getFilename = (): string => this.#name;
  getSavePath = (): string => this.#savePath;
  setSavePath(path: string): void {
    this.#savePath = path;
  }
}

/** Reports the pages' downloads to the session's listeners, and saves them where they say. */
export function handleDownloads(browser: DevtoolsSession): void {
  const folder = join(paths.get("userData"), "chromium", "unfinished-downloads");
  const items = new Map<string, DownloadItem>();

  browser.on("Browser.downloadWillBegin", (download) => {
    const item = new DownloadItem(download);
    let refused = false;
    const preventDefault = () => {
      refused = true;
    };
    defaultSession.emit("will-download", { preventDefault }, item, null);
    // A refused item never enters the map, so later progress reports for its guid are ignored.
    if (refused) browser.send("Browser.cancelDownload", { guid: download.guid });
    else items.set(download.guid, item);
  });

  browser.on("Browser.downloadProgress", async ({ guid, state }) => {
    const item = items.get(guid);
    if (!item || state === "inProgress") return;
    // Removed before the first await, so a repeated final report can't save the file twice.
    items.delete(guid);
    const file = join(folder, guid);
    try {
      const outcome = state === "completed" ? await save(file, item) : "interrupted";
      item.emit("done", {}, outcome);
    } catch (error) {
      console.error(`${item.getFilename()} could not be saved:`, error);
      item.emit("done", {}, "interrupted");
    } finally {
      // After a rename nothing is left here, which force tolerates; after a copy, a cancelled
      // dialog or a failure the file may still be there.
      await rm(file, { force: true });
    }
  });

  browser.send("Browser.setDownloadBehavior", {
    behavior: "allowAndName",
    downloadPath: folder,
    eventsEnabled: true,
  });
}

async function save(file: string, item: DownloadItem): Promise<Outcome> {
  // Read only on completion, so a listener may set the path at any time while the download runs.
  if (item.getSavePath()) {
    await move(file, item.getSavePath());
    return "completed";
  }
  const folder = paths.get("downloads");
  try {
    const chosen = await askWhereToSave(folder, item.getFilename());
    if (!chosen) return "cancelled";
    item.setSavePath(chosen);
    await move(file, chosen);
  } catch {
    // Reached when the dialog fails and also when the move to the chosen path does. The file then
    // goes to the downloads folder and is shown there, since the user didn't pick that place.
    item.setSavePath(freePath(folder, item.getFilename()));
    await move(file, item.getSavePath());
    shell.showItemInFolder(item.getSavePath());
  }
  return "completed";
}

async function move(from: string, to: string): Promise<void> {
  await mkdir(dirname(to), { recursive: true });
  try {
    await rename(from, to);
  } catch {
    // The two folders may be on different disks.
    await copyFile(from, to);
  }
}

function freePath(folder: string, fileName: string): string {
  const { name, ext } = parse(fileName);
  let path = join(folder, fileName);
  // If report.pdf and report (1).pdf exist, the result is report (2).pdf.
  for (let copy = 1; existsSync(path); copy++) path = join(folder, `${name} (${copy})${ext}`);
  return path;
}
