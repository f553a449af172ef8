import { spawn } from "node:child_process";
import { once } from "node:events";

/** A session bus with an unlocked key ring on it, as a desktop gives a user who logs in. */
export async function openKeyring(folder: string, env: NodeJS.ProcessEnv) {
  const bus = spawn("dbus-daemon", ["--session", "--nofork", "--print-address=1"], {
    env,
    stdio: ["ignore", "pipe", "ignore"],
  });
  const [address] = await once(bus.stdout, "data");
  const session = { ...env, DBUS_SESSION_BUS_ADDRESS: String(address).trim() };
  const keyring = spawn(
    "gnome-keyring-daemon",
    ["--unlock", "--foreground", "--components=secrets", `--control-directory=${folder}`],
    { env: session, stdio: ["pipe", "pipe", "ignore"] },
  );
  keyring.stdin.end("test");
  await once(keyring.stdout, "data");
  return {
    env: session,
    stop() {
      keyring.kill();
      bus.kill();
    },
  };
}
