import { join } from "node:path";
import { run } from "./run";

/**
 * Asks the user where to save a file: the chosen path, null when they cancelled. Rejects where the
 * system has no program to ask with.
 */
export async function askWhereToSave(folder: string, name: string): Promise<string | null> {
  const path = join(folder, name);
  for (const [program, args] of dialogs(folder, name, path)) {
    try {
      return (await run(program, args)).trim() || null;
    } catch (error) {
      // No such program: try the next. Any other failure is how they report a refusal.
      if ((error as NodeJS.ErrnoException).code !== "ENOENT") return null;
    }
  }
  throw new Error("No program to ask with");
}

function dialogs(folder: string, name: string, path: string): [program: string, args: string[]][] {
  switch (process.platform) {
    case "darwin": {
      const script = `on run {theName, theFolder}
        POSIX path of (choose file name default name theName default location POSIX file theFolder)
      end run`;
      return [["osascript", ["-e", script, name, folder]]];
    }
    case "win32": {
      const quote = (text: string) => `'${text.replaceAll("'", "''")}'`;
      const script = `Add-Type -AssemblyName System.Windows.Forms
        $dialog = [System.Windows.Forms.SaveFileDialog]::new()
        $dialog.InitialDirectory = ${quote(folder)}
        $dialog.FileName = ${quote(name)}
        if ($dialog.ShowDialog() -eq 'OK') { $dialog.FileName }`;
      return [["powershell", ["-NoProfile", "-STA", "-Command", script]]];
    }
    default:
      return [
        ["zenity", ["--file-selection", "--save", "--confirm-overwrite", `--filename=${path}`]],
        ["kdialog", ["--getsavefilename", path]],
      ];
  }
}
