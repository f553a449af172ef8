import { join } from "node:path";
import { run, runPowerShell } from "./run";

/**
 * Asks the user where to save a file: the chosen path, null when they cancelled. Rejects where the
 * system has no program to ask with.
 */
export async function askWhereToSave(folder: string, name: string): Promise<string | null> {
  const path = join(folder, name);
  for (const ask of dialogs(folder, name, path)) {
    try {
      return (await ask()).trim() || null;
    } catch (error) {
      // No such program: try the next. Any other failure is how they report a refusal.
      if ((error as NodeJS.ErrnoException).code !== "ENOENT") return null;
    }
  }
  throw new Error("No program to ask with");
}

function dialogs(folder: string, name: string, path: string): (() => Promise<string>)[] {
  switch (process.platform) {
    case "darwin": {
      const script = `on run {theName, theFolder}
        POSIX path of (choose file name default name theName default location POSIX file theFolder)
      end run`;
      return [() => run("osascript", ["-e", script, name, folder])];
    }
    case "win32": {
      const script = `Add-Type -AssemblyName System.Windows.Forms
        $dialog = [System.Windows.Forms.SaveFileDialog]::new()
        $dialog.InitialDirectory = $content.folder
        $dialog.FileName = $content.name
        if ($dialog.ShowDialog() -eq 'OK') { $dialog.FileName }`;
      return [() => runPowerShell(script, { folder, name })];
    }
    default:
      return [
        () =>
          run("zenity", [
            ...["--file-selection", "--save", "--confirm-overwrite"],
            `--filename=${path}`,
          ]),
        () => run("kdialog", ["--getsavefilename", path]),
      ];
  }
}
