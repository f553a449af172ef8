import * as z from "zod";

export const LanguageCode = z.string().min(2).max(10);

export const Language = z.object({
  id: z.string(),
  code: LanguageCode,
  name: z.string().min(1),
  active: z.boolean(),
  sortOrder: z.int(),
});
export type Language = z.infer<typeof Language>;
