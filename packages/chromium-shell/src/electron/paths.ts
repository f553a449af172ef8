/*
 * Finds the app's name and version, and from the name the folders it may use. createPaths looks a
 * path up on each call: one the app has set wins over the system's default, and a name with
 * neither throws.
 */
import { existsSync, readFileSync } from "node:fs";
import { homedir, tmpdir } from "node:os";
import { dirname, join, resolve } from "node:path";

type PathName = Parameters<Electron.App["getPath"]>[0];

/** What the package.json nearest to the started program says of the app. */
interface AppPackage {
  folder: string;
  name: string;
  version: string;
}

export function readAppPackage(program = process.argv[1]): AppPackage {
  const start = program ? dirname(resolve(program)) : process.cwd();
  for (let folder = start; ; folder = dirname(folder)) {
    const file = join(folder, "package.json");
    if (existsSync(file)) {
      const { productName, name, version } = JSON.parse(readFileSync(file, "utf8"));
      // A package.json with neither name is passed over and the search goes on upwards. One that
      // isn't valid JSON throws.
      if (productName ?? name) return { folder, name: productName ?? name, version: version ?? "" };
    }
    // The root is its own parent, which ends the climb.
    if (dirname(folder) === folder) return { folder: start, name: "app", version: "" };
  }
}

/** The folders that the system gives to an app, and those the app has set for itself. */
export function createPaths(appPackage: AppPackage) {
  const home = homedir();
  const chosen = new Map<PathName, string>();

  const appData = () => {
    if (process.platform === "darwin") return join(home, "Library", "Application Support");
    if (process.platform === "win32")
      return process.env.APPDATA ?? join(home, "AppData", "Roaming");
    // An empty variable counts as unset here, hence || and not ??.
    return process.env.XDG_CONFIG_HOME || join(home, ".config");
  };

  const known: Partial<Record<PathName, () => string>> = {
    home: () => home,
    appData,
    userData: () => join(appData(), appPackage.name),
    // Goes through get, so it follows a userData folder that the app has set.
    sessionData: () => get("userData"),
    temp: tmpdir,
    exe: () => process.execPath,
    desktop: () => userFolder("DESKTOP", "Desktop"),
    documents: () => userFolder("DOCUMENTS", "Documents"),
    downloads: () => userFolder("DOWNLOAD", "Downloads"),
    music: () => userFolder("MUSIC", "Music"),
    pictures: () => userFolder("PICTURES", "Pictures"),
    videos: () => userFolder("VIDEOS", "Videos"),
  };

  function get(name: PathName): string {
    const path = chosen.get(name) ?? known[name]?.();
    if (!path) throw new Error(`Failed to get '${name}' path`);
    return path;
  }

  return { get, set: (name: PathName, path: string) => void chosen.set(name, path) };
}

/** On Linux users may name these folders in their own language: their desktop keeps a list. */
function userFolder(key: string, name: string): string {
  const fallback = join(homedir(), name);
  if (process.platform !== "linux") return fallback;
  const config = process.env.XDG_CONFIG_HOME || join(homedir(), ".config");
  try {
    const list = readFileSync(join(config, "user-dirs.dirs"), "utf8");
    // For DOWNLOAD, the line XDG_DOWNLOAD_DIR="$HOME/Téléchargements" gives
    // /home/user/Téléchargements when that is the home folder. A missing file or line leads to the
    // English name.
    const value = list.match(new RegExp(`^XDG_${key}_DIR="(.+)"$`, "m"))?.[1];
    return value ? value.replace("$HOME", homedir()) : fallback;
  } catch {
    return fallback;
  }
}
