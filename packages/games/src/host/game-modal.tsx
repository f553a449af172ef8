import { AnalyticsSheet } from "@quillfield/analytics";
import { getApi, usePreferences } from "@quillfield/app-state";
import { Button, cn } from "@quillfield/design-system";
import { TypingLayer } from "@quillfield/typing-ui";
import { RELAY_HOST } from "@quillfield/validators/game-messages";
import { type Ref, useEffect, useEffectEvent, useRef, useState } from "react";
import { applyGameMusic, selectGameTrack, stopGameMusic } from "../music/game-music";
import { createHostBridge } from "./create-host-bridge";

interface GameModalProps {
  gameId: string;
  title: string;
  onClose: () => void;
  /** The game is to be closed, since it sends more messages than the window could answer. */
  onFlood: () => void;
  /** Where the focus belongs once the game has closed. */
  focusAfter: () => HTMLElement | null;
}

/** Runs a game over the whole window until the player leaves it. */
export function GameModal({ gameId, title, onClose, onFlood, focusAfter }: GameModalProps) {
  return (
    <TypingLayer
      label="Game"
      analyticsSheet={AnalyticsSheet.GamesPlay}
      onClose={onClose}
      focusAfter={focusAfter}
    >
      <GameFrame key={gameId} gameId={gameId} title={title} onClose={onClose} onFlood={onFlood} />
    </TypingLayer>
  );
}

function GameFrame({ gameId, title, onClose, onFlood }: Omit<GameModalProps, "focusAfter">) {
  const frame = useRef<HTMLIFrameElement>(null);
  const leaveButton = useRef<HTMLButtonElement>(null);
  const hasLoaded = useRef(false);
  const hasGone = useRef(false);
  const [hasAnswered, setAnswered] = useState(false);
  const close = useEffectEvent(onClose);
  const tellFlood = useEffectEvent(onFlood);
  const seeLoaded = useEffectEvent(onLoad);
  useGameMusic(gameId);
  useWindowHandedBack();

  useEffect(() => {
    if (!frame.current) return;
    const { destroy } = createHostBridge({
      iframe: frame.current,
      gameId,
      onQuit: () => close(),
      onLoad: () => seeLoaded(),
      onHello() {
        setAnswered(true);
        if (hasGone.current) frame.current?.focus();
        hasGone.current = false;
      },
      onFlood: () => tellFlood(),
    });
    return () => {
      destroy();
      void getApi().game.closed(gameId);
    };
  }, [gameId]);

  function onLoad() {
    if (!hasLoaded.current) {
      hasLoaded.current = true;
      frame.current?.focus();
      return;
    }
    // The game has gone, most likely to an error page, which would keep Escape to itself. One that
    // has only started anew says hello again.
    hasGone.current = true;
    setAnswered(false);
    leaveButton.current?.focus();
  }

  return (
    <>
      <iframe
        ref={frame}
        title={title}
        sandbox="allow-scripts"
        src={`qf-game://${RELAY_HOST}/#${gameId}`}
        className="min-h-0 w-full flex-1 border-0"
      />
      <LeaveButton ref={leaveButton} isQuiet={hasAnswered} onLeave={onClose} />
    </>
  );
}

interface LeaveButtonProps {
  /** Out of sight until the pointer reaches the window's upper edge. */
  isQuiet: boolean;
  onLeave: () => void;
  ref: Ref<HTMLButtonElement>;
}

/** The way out of a game that has none or that hangs: the keyboard is the game's. */
const LeaveButton = ({ isQuiet, onLeave, ref }: LeaveButtonProps) => (
  <div className="group absolute inset-x-0 top-0 mx-auto h-2 w-48">
    <Button
      ref={ref}
      size="sm"
      variant="secondary"
      className={cn(
        "mx-auto mt-2 flex shadow-md transition-[opacity,translate] delay-2000 duration-base starting:opacity-0",
        isQuiet &&
          "-translate-y-14 opacity-0 delay-0 focus-visible:translate-y-0 focus-visible:opacity-100 group-hover:translate-y-0 group-hover:opacity-100",
      )}
      onClick={onLeave}
    >
      Leave the game
    </Button>
  </div>
);

/** Plays the game's track by the settings of the moment for as long as the game is open. */
function useGameMusic(gameId: string): void {
  useEffect(() => {
    const apply = () => {
      const { gameMusicEnabled: enabled, gameMusicVolume: volume } = usePreferences.getState();
      void applyGameMusic({ enabled, volume });
    };
    selectGameTrack(gameId);
    apply();
    const unsubscribe = usePreferences.subscribe(apply);
    return () => {
      unsubscribe();
      stopGameMusic();
    };
  }, [gameId]);
}

/** A game may take the window into full screen; afterwards it is as it was. */
function useWindowHandedBack(): void {
  useEffect(() => {
    const { isFullscreen, setFullscreen } = getApi().window;
    let before: boolean | undefined;
    let isOver = false;
    isFullscreen().then(
      (fullscreen) => {
        if (!isOver) before = fullscreen;
      },
      () => {},
    );
    return () => {
      isOver = true;
      if (before !== undefined) void setFullscreen(before);
    };
  }, []);
}
