/** Calls `fn` of the other world and answers what it answered. */
interface Call {
  kind: "call";
  fn: number;
  args: Parcel;
}
type Message =
  | Call
  | { kind: "returned"; ok: boolean; value: Parcel }
  | { kind: "settled"; promise: number; ok: boolean; value: Parcel }
  | { kind: "forget"; fn: number }
  | { kind: "expose"; name: string; value: Parcel };

/** Data as the browser clones it, and where functions and promises stood in it. */
interface Parcel {
  data: unknown;
  /**
   * The path leads from the top of the data to the gap: for { a: [1, fn] } the data is { a: [1,
   * undefined] } and the path ["a", "1"].
   */
  links: { path: string[]; kind: "function" | "promise"; id: number }[];
}

/**
 * One end of the link between a page and the isolated world of its bridge script. The two share an
 * event target and nothing else: data crosses as a copy, a function as one that calls back.
 *
 * The page's end runs from this function's own source text, so it uses nothing from outside itself.
 */
export function createWorldLink(
  port: EventTarget,
  ends: { send: string; receive: string },
  onExpose: (name: string, value: unknown) => void,
) {
  // Functions of this end that the other may call. They are held strongly until the other end
  // sends "forget" for their id.
  const functions = new Map<number, (...args: unknown[]) => unknown>();
  // Gives a function the same id each time it crosses while it lives, so that the other end can
  // recognize it.
  const functionIds = new WeakMap<object, number>();
  const proxies = new Map<number, WeakRef<object>>();
  const waiting = new Map<number, [(value: unknown) => void, (reason: unknown) => void]>();
  let lastId = 0;
  // Where the listener below leaves the reply to a call. Dispatching an event runs its listeners
  // before it returns, so a proxy finds the reply here right after sending.
  let returned: Extract<Message, { kind: "returned" }> | null = null;

  const collected = new FinalizationRegistry<number>((id) => {
    // A new proxy for the same id may have been made before this callback ran. The function is
    // then still in use and must not be forgotten.
    if (proxies.get(id)?.deref()) return;
    proxies.delete(id);
    send({ kind: "forget", fn: id });
  });

  const send = (message: Message) =>
    port.dispatchEvent(new CustomEvent(ends.send, { detail: message }));

  function pack(value: unknown): Parcel {
    const links: Parcel["links"] = [];
    const copy = (inner: unknown, path: string[]): unknown => {
      if (typeof inner === "function") {
        links.push({ path, kind: "function", id: idOf(inner as () => unknown) });
        return undefined;
      }
      if (typeof inner !== "object" || inner === null) return inner;
      if (inner instanceof Promise) {
        links.push({ path, kind: "promise", id: follow(inner) });
        return undefined;
      }
      if (Array.isArray(inner))
        return inner.map((item, index) => copy(item, [...path, `${index}`]));
      const prototype = Object.getPrototypeOf(inner);
      // Instances of other types, such as a Map, a Date or a byte array, go whole for the browser
      // to clone. Functions inside them aren't looked for.
      if (prototype !== null && prototype !== Object.prototype) return inner;
      // Not by assignment, which would take "__proto__" for the prototype.
      return Object.fromEntries(
        Object.entries(inner).map(([key, item]) => [key, copy(item, [...path, key])]),
      );
    };
    return { data: copy(value, []), links };
  }

  function idOf(fn: (...args: unknown[]) => unknown): number {
    const id = functionIds.get(fn) ?? ++lastId;
    functionIds.set(fn, id);
    // Entered again even for a known id, since a "forget" may have removed the function in the
    // meantime.
    functions.set(id, fn);
    return id;
  }

  function follow(promise: Promise<unknown>): number {
    const id = ++lastId;
    const settle = (ok: boolean) => (value: unknown) =>
      void send({ kind: "settled", promise: id, ok, value: pack(value) });
    // These handlers run no sooner than the next microtask. The parcel with this id is sent and
    // unpacked synchronously before that, so the other end is already waiting when "settled"
    // arrives.
    promise.then(settle(true), settle(false));
    return id;
  }

  function unpack({ data, links }: Parcel): unknown {
    // The wrapper gives even the topmost value a holder: a bare function has an empty path and is
    // put at root.value.
    const root = { value: data };
    for (const { path, kind, id } of links) {
      const keys = ["value", ...path];
      const last = keys.pop() as string;
      let holder = root as Record<string, unknown>;
      for (const key of keys) holder = holder[key] as Record<string, unknown>;
      holder[last] = kind === "function" ? proxyOf(id) : promiseOf(id);
    }
    return root.value;
  }

  function proxyOf(id: number) {
    // The same function has to come back as the same proxy, or code that compares listeners to
    // remove one wouldn't find it.
    const known = proxies.get(id)?.deref();
    if (known) return known;
    const proxy = (...args: unknown[]) => {
      returned = null;
      send({ kind: "call", fn: id, args: pack(args) });
      // Calls made while this one ran have ended by now, and its own reply came last, so this is
      // the right one. Null means that no reply came back.
      const answer = returned as Extract<Message, { kind: "returned" }> | null;
      returned = null;
      if (!answer) throw new Error("An object could not be cloned.");
      // Unpacked in either case, because a thrown value crosses as a parcel just like a result.
      const value = unpack(answer.value);
      if (answer.ok) return value;
      throw value;
    };
    proxies.set(id, new WeakRef(proxy));
    collected.register(proxy, id);
    return proxy;
  }

  const promiseOf = (id: number) =>
    new Promise((resolve, reject) => void waiting.set(id, [resolve, reject]));

  function answer({ fn, args }: Call): void {
    let reply: Extract<Message, { kind: "returned" }>;
    try {
      // For an id that is no longer known, the answer is undefined rather than an error.
      const value = functions.get(fn)?.(...(unpack(args) as unknown[]));
      // Packing stays inside the try, so that a getter that throws also reaches the caller as a
      // failure.
      reply = { kind: "returned", ok: true, value: pack(value) };
    } catch (error) {
      reply = { kind: "returned", ok: false, value: pack(error) };
    }
    send(reply);
  }

  port.addEventListener(ends.receive, (event) => {
    // A message without content matches no case below and is ignored.
    const message = (event as CustomEvent<Message | null>).detail;
    switch (message?.kind) {
      case "call":
        return answer(message);
      case "returned":
        returned = message;
        return;
      case "settled": {
        const [resolve, reject] = waiting.get(message.promise) ?? [];
        // A promise settles once, so its entry can go.
        waiting.delete(message.promise);
        return (message.ok ? resolve : reject)?.(unpack(message.value));
      }
      case "forget":
        functions.delete(message.fn);
        return;
      case "expose":
        return onExpose(message.name, unpack(message.value));
    }
  });

  return {
    expose: (name: string, value: unknown) =>
      void send({ kind: "expose", name, value: pack(value) }),
  };
}
