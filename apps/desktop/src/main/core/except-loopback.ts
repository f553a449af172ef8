/**
 * Keeps requests to this machine off the proxy that the user's environment may name, and that Node
 * would take them to: the proxy looks for our service on its own machine.
 */
export function exceptLoopback(env = process.env): void {
  const name = env.no_proxy === undefined ? "NO_PROXY" : "no_proxy";
  const excepted = env[name];
  if (excepted === "*") return;
  env[name] = [excepted, "localhost", "127.0.0.1", "[::1]"].filter(Boolean).join();
}
