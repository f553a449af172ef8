import { getApi } from "./bridge";

/** Copies a text; answers whether it has reached the clipboard. */
export async function copyText(text: string): Promise<boolean> {
  try {
    return await getApi().clipboard.writeText(text);
  } catch {
    return copyByPage(text);
  }
}

async function copyByPage(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
}
