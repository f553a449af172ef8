declare const types: unique symbol;

/** A channel's string that remembers, for the compiler alone, what crosses on it. */
export type CallChannel<Payload, Answer> = string & {
  readonly [types]: { kind: "call"; payload: Payload; answer: Answer };
};
export type PushChannel<Payload> = string & {
  readonly [types]: { kind: "push"; payload: Payload };
};

export interface Call<Parameters extends unknown[], Payload, Answer> {
  readonly kind: "call";
  readonly channel: CallChannel<Payload, Answer>;
  readonly toPayload: (...parameters: Parameters) => Payload;
}

export interface Push<Payload> {
  readonly kind: "push" | "signal";
  readonly channel: PushChannel<Payload>;
}

/** A call without a payload. */
export const request = <Answer>(channel: string): Call<[], void, Answer> => ({
  kind: "call",
  channel: channel as CallChannel<void, Answer>,
  toPayload: () => undefined,
});

/** A call with one record, or with parameters that `toPayload` turns into it. */
export function call<Payload, Answer>(channel: string): Call<[input: Payload], Payload, Answer>;
export function call<Payload, Answer, Parameters extends unknown[]>(
  channel: string,
  toPayload: (...parameters: Parameters) => Payload,
): Call<Parameters, Payload, Answer>;
export function call<Payload, Answer>(
  channel: string,
  toPayload: (input: Payload) => Payload = (input) => input,
): Call<[input: Payload], Payload, Answer> {
  return { kind: "call", channel: channel as CallChannel<Payload, Answer>, toPayload };
}

export const push = <Payload>(channel: string): Push<Payload> => ({
  kind: "push",
  channel: channel as PushChannel<Payload>,
});

/** A push that carries nothing: its listeners are called without an argument. */
export const signal = (channel: string): Push<void> => ({
  kind: "signal",
  channel: channel as PushChannel<void>,
});
