import { execFileSync } from "node:child_process";

/** What `npm start` needs beside the app: npm itself, and the copy of the web service. */
const BESIDE = /^npm |^sh -c|service\.js/;

/** Megabytes that a process and all it has started hold, added up as a task manager shows them. */
export function readMemory(pid: number): number {
  const list = execFileSync("ps", ["-eo", "pid=,ppid=,rss=,args="], { encoding: "utf8" });
  const processes = new Map(
    list.split("\n").map((line) => {
      const [id, parent, size, ...args] = line.trim().split(/\s+/);
      return [Number(id), { parent: Number(parent), size: Number(size), command: args.join(" ") }];
    }),
  );
  const belongs = (id: number): boolean =>
    id === pid || (processes.has(id) && belongs(processes.get(id)?.parent ?? 0));
  let kilobytes = 0;
  for (const [id, { size, command }] of processes) {
    if (belongs(id) && !BESIDE.test(command)) kilobytes += size;
  }
  return kilobytes / 1_000;
}
