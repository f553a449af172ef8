import type { CallChannel } from "@quillfield/validators/ipc";
import { type IpcMainInvokeEvent, ipcMain } from "electron";
import { z } from "zod";
import { UnfitSegmentError } from "./api-path";
import { ownPages } from "./own-pages";
import { getMainWindow } from "./window/main-window";

/** A schema that takes what the contract lets the page send: any other would refuse each call. */
type SchemaFor<Payload, Schema> = Schema &
  ([Payload] extends [z.input<Schema>] ? unknown : { accepts: Payload });

type Work<Input, Answer> = (input: Input, event: IpcMainInvokeEvent) => Answer | Promise<Answer>;

/** Only the app's own pages may call: a game's frame or a web page gets an error, never an answer. */
export function assertOwnedFrame(event: Pick<IpcMainInvokeEvent, "senderFrame">): void {
  const url = event.senderFrame?.url ?? "";
  if (!ownPages.owns(url)) throw new Error(`[ipc] forbidden sender frame: ${url}`);
}

/**
 * Answers a call of the app's pages. A payload that fails `input`, or has an id that can't be part
 * of a path, gets `empty`; any other failure of the work is logged and rejects the call.
 */
export function handle<Payload, Answer, Schema extends z.ZodType>(
  channel: CallChannel<Payload, Answer>,
  options: { input: SchemaFor<Payload, Schema>; empty: NoInfer<Answer> },
  work: Work<z.output<Schema>, NoInfer<Answer>>,
): void {
  answerCalls(channel, async (payload, event) => {
    const input = options.input.safeParse(payload);
    if (!input.success) return options.empty;
    try {
      return await work(input.data, event);
    } catch (error) {
      if (error instanceof UnfitSegmentError) return options.empty;
      throw error;
    }
  });
}

/** Answers a call that carries no payload. */
export function handleRequest<Answer>(
  channel: CallChannel<undefined, Answer>,
  work: (event: IpcMainInvokeEvent) => Answer | Promise<Answer>,
): void {
  answerCalls(channel, (_payload, event) => work(event));
}

/**
 * Answers a call that the main window alone may make: the debug window runs the same page. A call
 * from there, or with a payload that fails `input`, gets `otherwise()` and changes nothing.
 */
export function handleMainWindow<Payload, Answer, Schema extends z.ZodType>(
  channel: CallChannel<Payload, Answer>,
  options: {
    input: SchemaFor<Payload, Schema>;
    otherwise: () => NoInfer<Answer> | Promise<NoInfer<Answer>>;
  },
  work: (input: z.output<Schema>) => NoInfer<Answer> | Promise<NoInfer<Answer>>,
): void {
  answerCalls(channel, (payload, { sender }) => {
    const input = options.input.safeParse(payload);
    const window = getMainWindow();
    const isMainWindow = window !== null && !window.isDestroyed() && window.webContents === sender;
    return input.success && isMainWindow ? work(input.data) : options.otherwise();
  });
}

/** The same for a call that carries no payload. */
export function handleMainWindowRequest<Answer>(
  channel: CallChannel<undefined, Answer>,
  otherwise: () => NoInfer<Answer> | Promise<NoInfer<Answer>>,
  work: () => NoInfer<Answer> | Promise<NoInfer<Answer>>,
): void {
  handleMainWindow(channel, { input: z.unknown(), otherwise }, work);
}

function answerCalls(channel: string, answer: Work<unknown, unknown>): void {
  ipcMain.handle(channel, async (event, payload: unknown) => {
    assertOwnedFrame(event);
    try {
      return await answer(payload, event);
    } catch (error) {
      console.error(`[ipc] ${channel} failed`, error);
      throw error;
    }
  });
}
