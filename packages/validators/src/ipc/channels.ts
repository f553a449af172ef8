declare const types: unique symbol;

/** The channel of a call: a string that remembers, for the compiler alone, what crosses on it. */
export type CallChannel<Payload, Answer> = string & {
  readonly [types]: { kind: "call"; payload: Payload; answer: Answer };
};
/** The channel of a push. */
export type PushChannel<Payload> = string & {
  readonly [types]: { kind: "push"; payload: Payload };
};

export interface CallEntry<Parameters extends unknown[], Payload, Answer> {
  readonly kind: "call";
  readonly channel: CallChannel<Payload, Answer>;
  readonly toPayload: (...parameters: Parameters) => Payload;
}

export interface PushEntry<Payload> {
  readonly kind: "push" | "signal";
  readonly channel: PushChannel<Payload>;
}

/** A call without a payload. */
export const request = <Answer>(channel: string): CallEntry<[], undefined, Answer> => ({
  kind: "call",
  channel: channel as CallChannel<undefined, Answer>,
  toPayload: () => undefined,
});

/** A call with one record, or with parameters that `toPayload` turns into it. */
export function call<Payload, Answer>(
  channel: string,
): CallEntry<[input: Payload], Payload, Answer>;
export function call<Payload, Answer, Parameters extends unknown[]>(
  channel: string,
  toPayload: (...parameters: Parameters) => Payload,
): CallEntry<Parameters, Payload, Answer>;
export function call<Payload, Answer>(
  channel: string,
  toPayload: (input: Payload) => Payload = (input) => input,
): CallEntry<[input: Payload], Payload, Answer> {
  return { kind: "call", channel: channel as CallChannel<Payload, Answer>, toPayload };
}

export const push = <Payload>(channel: string): PushEntry<Payload> => ({
  kind: "push",
  channel: channel as PushChannel<Payload>,
});

/** A push that carries nothing: its listeners are called without an argument. */
export const signal = (channel: string): PushEntry<undefined> => ({
  kind: "signal",
  channel: channel as PushChannel<undefined>,
});
