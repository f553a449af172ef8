/*
 * Describes downloadable resources: the file's data, the list that readers get, the outcome of a
 * download, and the bodies and rows for administering them. The file schema is the shared part,
 * spread flat into a summary but nested in an administration row.
 */
import { z } from "zod";
import { boundedText, Id } from "../fields";

/**
 * 25 MiB, or 26,214,400 bytes. No schema here applies it: `sizeBytes` is only checked to be a
 * whole number from 0 up.
 */
export const RESOURCE_MAX_BYTES = 25 * 1024 * 1024;

export const ResourceMimeType = z.enum([
  "application/pdf",
  "application/zip",
  "image/png",
  "image/jpeg",
]);
export type ResourceMimeType = z.infer<typeof ResourceMimeType>;

export const ResourceFile = z.object({
  fileName: z.string(),
  mimeType: ResourceMimeType,
  sizeBytes: z.int().min(0),
  hash: z.string(),
});
export type ResourceFile = z.infer<typeof ResourceFile>;

/**
 * Every file field is required here, so a resource without a file can't be a summary; the
 * administration row allows a null `file` instead.
 */
export const ResourceSummary = z.object({
  id: z.string(),
  title: z.string(),
  description: z.string(),
  ...ResourceFile.shape,
  updatedAt: z.int(),
});
export type ResourceSummary = z.infer<typeof ResourceSummary>;

export const ResourceListResponse = z.object({ resources: z.array(ResourceSummary) });
export type ResourceListResponse = z.infer<typeof ResourceListResponse>;

export const ResourceIdInput = z.object({ id: Id });
export type ResourceIdInput = z.infer<typeof ResourceIdInput>;

/**
 * Narrow on `ok` first: `path` exists only on success and `code` only on failure.
 */
export const ResourceDownloadResult = z.discriminatedUnion("ok", [
  z.object({ ok: z.literal(true), path: z.string(), fromCache: z.boolean() }),
  z.object({ ok: z.literal(false), code: z.enum(["not_found", "network", "write_failed"]) }),
]);
export type ResourceDownloadResult = z.infer<typeof ResourceDownloadResult>;

// Only the web service's administration uses the rest: nothing in this project does.

const Title = boundedText(0, 120, z.string().trim().min(1, "A title is required"));
/**
 * May be empty after trimming, unlike the title, which needs at least one character left.
 */
const Description = boundedText(0, 500, z.string().trim());

/**
 * On creation a description left out becomes the empty string.
 */
export const ResourceCreateBody = z.object({ title: Title, description: Description.default("") });
export type ResourceCreateBody = z.infer<typeof ResourceCreateBody>;

/**
 * Built from the plain fields, not from the create body, whose default could fill in a description
 * that the caller left out. Here an absent field stays absent and can be told from one set to
 * empty.
 */
export const ResourceUpdateBody = z.object({ title: Title, description: Description }).partial();
export type ResourceUpdateBody = z.infer<typeof ResourceUpdateBody>;

export const ResourceAdminRow = z.object({
  id: z.string(),
  title: z.string(),
  description: z.string(),
  file: ResourceFile.nullable(),
  updatedAt: z.int(),
  createdAt: z.int(),
});
export type ResourceAdminRow = z.infer<typeof ResourceAdminRow>;

export const ResourceAdminListResponse = z.object({ resources: z.array(ResourceAdminRow) });
export type ResourceAdminListResponse = z.infer<typeof ResourceAdminListResponse>;

export const ResourceAdminResponse = z.object({ resource: ResourceAdminRow });
export type ResourceAdminResponse = z.infer<typeof ResourceAdminResponse>;
