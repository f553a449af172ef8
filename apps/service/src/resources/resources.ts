/*
 * Serves printable sheets as PDF files, which are typeset on demand and kept in the data folder.
 * Both routes get their file through fileOf, which remembers one promise for each sheet and leaves
 * the work to typeset, which reuses a file already on disk. The size, hash and date in the list
 * are read from that same file.
 */
import { existsSync, mkdirSync, readFileSync, renameSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { setImmediate as othersTurn } from "node:timers/promises";
import type { ResourceListResponse, ResourceSummary } from "@quillfield/validators/resources";
import type { Feature, FeatureContext } from "../feature";
import { hashOf } from "../hash-of";
import { route } from "../http/route";
import { ServiceError } from "../http/service-error";
import { SHEETS, type Sheet } from "./sheets/sheets";

export function createResources({ dataFolder }: FeatureContext): Feature {
  const folder = join(dataFolder, "resources");
  // Holds promises rather than paths, so requests that arrive during typesetting wait for the same
  // run instead of starting another.
  const files = new Map<string, Promise<string>>();

  /** The sheet's file, typeset when it is first asked for and again when its content has changed. */
  function fileOf(sheet: Sheet): Promise<string> {
    const file = files.get(sheet.id) ?? typeset(sheet);
    files.set(sheet.id, file);
    // A failed run is forgotten, so the next request tries again. Those already waiting still get
    // the error from the promise itself.
    file.catch(() => files.delete(sheet.id));
    return file;
  }

  async function typeset({ id, document }: Sheet): Promise<string> {
    const content = document();
    // The hash of the content is part of the name, so changed content leads to a path that doesn't
    // exist yet and is typeset anew.
    const path = join(folder, `${id}-${hashOf(JSON.stringify(content))}.pdf`);
    if (existsSync(path)) return path;
    const { renderPdf } = await import("./sheets/render-pdf");
    // Lets waiting work have its turn between loading the renderer and using it.
    await othersTurn();
    const bytes = await renderPdf(content);
    mkdirSync(folder, { recursive: true });
    // A file that a crash cut short must not stand in for a whole one.
    writeFileSync(`${path}.unfinished`, bytes);
    renameSync(`${path}.unfinished`, path);
    return path;
  }

  async function summaryOf(sheet: Sheet): Promise<ResourceSummary> {
    const path = await fileOf(sheet);
    const bytes = readFileSync(path);
    return {
      id: sheet.id,
      title: sheet.title,
      description: sheet.description,
      fileName: `quillfield-${sheet.id}.pdf`,
      mimeType: "application/pdf",
      sizeBytes: bytes.length,
      hash: hashOf(bytes),
      updatedAt: Math.floor(statSync(path).mtimeMs),
    };
  }

  return {
    routes: [
      route("GET", "/api/resources", async () => {
        const resources: ResourceSummary[] = [];
        // One after the other, so a first listing doesn't typeset all sheets at once.
        for (const sheet of SHEETS) resources.push(await summaryOf(sheet));
        return Response.json({ resources } satisfies ResourceListResponse);
      }),

      route("GET", "/api/resources/:id/file", async ({ params }) => {
        // The id from the request is only compared with those of the sheets; the path is built
        // from the sheet's own id.
        const sheet = SHEETS.find(({ id }) => id === params.id);
        if (!sheet) throw new ServiceError(404, "not_found");
        return new Response(readFileSync(await fileOf(sheet)), {
          headers: { "content-type": "application/pdf" },
        });
      }),
    ],
  };
}
