// Renders the music behind the games. The result is in the repository: run this after a change of
// the scores, on a machine with ffmpeg.
import { spawnSync } from "node:child_process";
import { join } from "node:path";
import { composeFirstPost } from "./music/first-post.ts";
import { composeLamplitThreshold } from "./music/lamplit-threshold.ts";
import { composeNebulaVector } from "./music/nebula-vector.ts";
import { toWav } from "./music/synth.ts";
import { root } from "./root.ts";

const tracks = {
  "nebula-vector": composeNebulaVector,
  "lamplit-threshold": composeLamplitThreshold,
  "first-post": composeFirstPost,
};

for (const [name, compose] of Object.entries(tracks)) {
  const file = join(root, "packages", "games", "src", "music", `${name}.m4a`);
  const options = ["-c:a", "aac", "-b:a", "128k", "-map_metadata", "-1", "-movflags", "+faststart"];
  const { status, stderr } = spawnSync(
    "ffmpeg",
    ["-y", "-loglevel", "error", "-f", "wav", "-i", "-", "-bitexact", ...options, file],
    { input: toWav(compose()), encoding: "utf8" },
  );
  if (status !== 0) throw new Error(`ffmpeg could not encode ${name}: ${stderr}`);
  console.log(file);
}
