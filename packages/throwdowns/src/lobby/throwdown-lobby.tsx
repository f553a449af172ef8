import { AnalyticsControl } from "@quillfield/analytics";
import { getApi, useLoaded, useNewView } from "@quillfield/app-state";
import { Button, Icon } from "@quillfield/design-system";
import { countOf, specialCharacters } from "@quillfield/validators/text";
import type { ThrowdownDetail } from "@quillfield/validators/throwdowns";
import { useShallow } from "zustand/react/shallow";
import { attemptsPerPlayer, type RaceState } from "../race/race-state";
import { useOwnId } from "../race/use-own-id";
import { useThrowdown } from "../race/use-throwdown";
import { Arrivals } from "./arrivals";
import { describeMode } from "./describe-mode";
import { LobbyControls } from "./lobby-controls";
import { LobbyRoom } from "./lobby-room";
import { EST_READING_WPM, liveStateOf } from "./player";
import { StartBlock } from "./start-block";
import { useCopy } from "./use-copy";

/**
 * Without an active race this resolves to null and sends no request.
 */
const readDetail = async (throwdownId: string | null): Promise<ThrowdownDetail | null> =>
  throwdownId === null ? null : getApi().throwdown.detail({ throwdownId });

/** The room of the race, before its start and for those who aren't on the track. */
export function ThrowdownLobby() {
  useNewView("lobby");
  const loaded = useLoaded(
    readDetail,
    useThrowdown((state) => state.activeId),
  );
  // Loading and failure look alike from here on: no public notice, "…" for the code with its
  // button disabled, and words counted from the text itself.
  const detail = loaded.status === "ready" ? loaded.value : null;
  const isRacing = useThrowdown((state) => state.status === "racing");
  // Selects the number and not the filtered list: a new list would differ after every frame,
  // whereas an equal count causes no new render.
  const connected = useThrowdown(({ players }) => players.filter((one) => one.connected).length);
  const maxPlayers = useThrowdown((state) => state.maxPlayers);
  const mode = useThrowdown((state) => state.mode);
  const raceDurationMs = useThrowdown((state) => state.raceDurationMs);
  return (
    <section
      aria-label="Lobby"
      className="m-auto flex w-full max-w-5xl flex-col gap-6 rounded-2xl border bg-card p-8"
    >
      <header className="flex flex-wrap items-center gap-x-6 gap-y-2">
        <div className="flex-1">
          <h2 className="font-display font-extrabold text-2xl tracking-tight">Lobby</h2>
          {detail?.isPublic && (
            <p className="mt-1 text-muted-foreground text-sm">
              This race is public — anyone with the code can join.
            </p>
          )}
        </div>
        <LobbyCode code={detail?.joinCode ?? null} />
      </header>
      <RaceText wordCount={detail?.wordCount ?? null} />
      {!isRacing && <StartBlock connected={connected} />}
      <Room isRacing={isRacing} />
      <Arrivals />
      <p className="text-center text-muted-foreground text-sm">
        {connected}/{maxPlayers} here · {describeMode(mode, raceDurationMs)}
      </p>
      {isRacing && <AccentHint />}
      <LobbyControls />
    </section>
  );
}

/**
 * Shows the code and copies it. The button stays disabled until the code is known, and the click
 * handler checks again for the type's sake.
 */
function LobbyCode({ code }: { code: string | null }) {
  // `copied` can also hold "failed", so it has to be compared with "code" below; a mere check for
  // a value would show a failed copy as done.
  const { copied, hasFailed, copy } = useCopy<"code">();
  return (
    <div className="flex items-center gap-3">
      <p role="status" className="text-destructive text-sm">
        {hasFailed && "Copy failed"}
      </p>
      <span className="font-semibold font-typing text-2xl tracking-wider">{code ?? "…"}</span>
      <Button
        variant="outline"
        size="sm"
        disabled={code === null}
        analyticsId={AnalyticsControl.ThrowdownLobbyCopyCode}
        onClick={() => code !== null && void copy("code", code)}
      >
        <Icon name={copied === "code" ? "check" : "copy"} size="sm" />
        {copied === "code" ? "Copied!" : "Copy code"}
      </Button>
    </div>
  );
}

function RaceText({ wordCount }: { wordCount: number | null }) {
  const text = useThrowdown((state) => state.textBody);
  // The loaded count wins, even when it is 0. Until it arrives, runs of non-blank characters are
  // counted: "so be it" gives 3. An empty text matches nothing, and the null becomes 0.
  const words = wordCount ?? text.match(/\S+/g)?.length ?? 0;
  // Rounded to whole minutes but at least 1, so 0.4 minutes and an empty text both show as 1, and
  // 2.5 as 3.
  const minutes = Math.max(1, Math.round(words / EST_READING_WPM));
  return (
    <div className="rounded-xl bg-muted px-5 py-4">
      <p className="line-clamp-2 font-typing text-sm leading-relaxed">{text || "…"}</p>
      <p className="mt-2 flex gap-4 text-muted-foreground text-xs">
        <span>{countOf(words, "word")}</span>
        <span>~{minutes} min</span>
      </p>
    </div>
  );
}

/**
 * Gives one state per player, in the order of `players`, since the room joins the two lists by
 * index. It builds a new array at each call, so it must be used with a shallow comparison; without
 * one, every call would count as a change.
 */
const liveStates = ({ players, live }: RaceState) =>
  players.map((player) => {
    // Nobody has a bar until progress has been told since the last start. A bar that isn't typing
    // may still hold the place of an ended attempt, so both cases count as index 0.
    const bar = live.get(player.userId);
    return liveStateOf({ ...player, charIndex: bar?.typing ? bar.charIndex : 0 });
  });

function Room({ isRacing }: { isRacing: boolean }) {
  const players = useThrowdown((state) => state.players);
  // Somebody moves all the time, but seldom from one state to another.
  const states = useThrowdown(useShallow(liveStates));
  const maxPlayers = useThrowdown((state) => state.maxPlayers);
  const hostId = useThrowdown((state) => state.hostId);
  // Decides with `isRacing` whether empty seats are shown as open: before the start they are in
  // every mode, during the race only in "open_join".
  const mode = useThrowdown((state) => state.mode);
  // Falls back from the attempts of the start to those the race was made with, then to 1: with 0
  // and 3 it gives 3.
  const totalAttempts = useThrowdown(attemptsPerPlayer);
  const myId = useOwnId();
  return (
    <LobbyRoom
      players={players.map((player, index) => ({ ...player, live: states[index] ?? "waiting" }))}
      maxPlayers={maxPlayers}
      hostId={hostId}
      myId={myId}
      racing={isRacing}
      totalAttempts={totalAttempts}
      seatsOpen={!isRacing || mode === "open_join"}
    />
  );
}

/** Named in time: not every keyboard types them as easily. */
function AccentHint() {
  const text = useThrowdown((state) => state.textBody);
  // Undefined for somebody who has no player entry of their own, which counts as not done, so they
  // see the hint too.
  const isDone = useThrowdown((state) => state.you?.done);
  const characters = specialCharacters(text);
  if (isDone || characters.length === 0) return null;
  return (
    <p className="text-muted-foreground text-sm">
      Uses accented characters: {characters.join(" ")}. Type them with your keyboard’s accent input
      — dead keys, AltGr, or a matching layout.
    </p>
  );
}
