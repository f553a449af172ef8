let answer: boolean | undefined;

/**
 * Whether the page is drawn by graphics hardware. Without it a blurred backdrop takes a tenth of a
 * second for every frame that is drawn over it.
 */
export function hasFastGraphics(): boolean {
  answer ??= probe();
  return answer;
}

const SOFTWARE_RENDERER = /swiftshader|llvmpipe|softpipe|basic render/i;

function probe(): boolean {
  if (typeof WebGLRenderingContext === "undefined") return false;
  const context = document.createElement("canvas").getContext("webgl");
  const names = context?.getExtension("WEBGL_debug_renderer_info");
  if (!context || !names) return false;
  const renderer = String(context.getParameter(names.UNMASKED_RENDERER_WEBGL));
  context.getExtension("WEBGL_lose_context")?.loseContext();
  return !SOFTWARE_RENDERER.test(renderer);
}
