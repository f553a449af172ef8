/*
 * Shows the catalog as a list of cards and opens the chosen game over it. Catalog, installed
 * versions and ranks come from hooks, and each card's state is derived from them on every render.
 * A tap either opens the game at once or installs it first, reads the catalog again and then opens
 * it. The open game is held in one state value, which also pauses automatic updates, hides the
 * list and removes the backdrop.
 */
import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { useAccount } from "@quillfield/app-state";
import { Alert, AlertTitle, cn, Skeleton } from "@quillfield/design-system";
import { useEffect, useRef, useState } from "react";
import { EmptyOrbit } from "../art/empty-orbit";
import { GameModal } from "../host/game-modal";
import { deriveCardState, type GameEntry } from "./card-state";
import { CatalogMessage } from "./catalog-message";
import { cardId, GameCard } from "./game-card";
import { GamesBackdrop } from "./games-backdrop";
import { useGameInstalls } from "./use-game-installs";
import { useGames } from "./use-games";
import { useRanks } from "./use-ranks";

/** The games on offer, each a tap away from being played. */
export function GamesScreen() {
  const accountLoaded = useAccount((state) => state.loaded);
  const games = useGames();
  const { status, isStale, installed, refresh } = games;
  const [playing, setPlaying] = useState<GameEntry | null>(null);
  const [error, setError] = useState<string | null>(null);
  // The account counts too: until it is loaded the placeholders stay and no automatic update
  // begins, even if the catalog is there.
  const isReady = status === "ready" && accountLoaded;
  const { busyId, install } = useGameInstalls({ ...games, isReady, isPlaying: playing !== null });
  const ranks = useRanks(games.games);
  // A ref, because select goes on after its awaits with the values of the render it was tapped in.
  // The playing it sees there may be out of date.
  const mayOpen = useRef(true);
  useEffect(() => {
    mayOpen.current = playing === null;
    // Runs on unmount and before each change of playing. In the second case the effect sets the
    // right value again straight away.
    return () => {
      mayOpen.current = false;
    };
  }, [playing]);

  const stateOf = (game: GameEntry) => deriveCardState(game, installed.get(game.id), isStale);

  async function select(game: GameEntry) {
    // Covers "update" as well as "download": an outdated game is brought up to date before it
    // opens. An "offline" card can't get here, as its button is disabled.
    if (stateOf(game) !== "play") {
      setError(null);
      // A download that throws comes back as an answer with ok false, so it ends in the alert
      // below like a refused one.
      const answer = await install(game);
      if (!answer.ok) {
        setError(`Couldn't install ${game.title}: ${answer.error}`);
        return;
      }
      // Brings in the new installed version, so the card already says "Play" when the player comes
      // back to it.
      await refresh();
      // The player has left the screen meanwhile, or is in another game.
      if (!mayOpen.current) return;
    }
    // Reached only when the game really opens. A failed install, or one that finished too late to
    // open, is not counted.
    analytics.track(AnalyticsEvent.GameStarted, { gameId: game.id });
    setPlaying(game);
  }

  function closeFlooding() {
    setPlaying(null);
    // playing still holds the game here, since setPlaying takes effect with the next render.
    setError(`${playing?.title} was closed: it sent more messages than a game needs.`);
  }

  // False while loading as well, so the extra height for scrolling comes only with real cards.
  const hasGames = isReady && games.games.length > 0;
  return (
    <>
      {/* Covered by the game, but in its place: the list is found again as it was left. */}
      <div
        className={cn(
          "relative isolate flex flex-1 flex-col",
          hasGames && "min-h-[160vh]",
          playing && "invisible",
        )}
      >
        {!playing && <GamesBackdrop />}
        <div
          className={cn(
            "@container mx-auto flex w-full max-w-[1440px] flex-col gap-6 px-8 pt-2 pb-10",
            // The last card stays while the scene moves on: nobody scrolls into an empty sky.
            hasGames ? "sticky bottom-0 mt-auto min-h-[calc(100vh-4rem)]" : "flex-1",
          )}
        >
          {error && (
            <Alert variant="destructive">
              <AlertTitle>{error}</AlertTitle>
            </Alert>
          )}
          {status === "unreachable" && accountLoaded ? (
            <CatalogMessage
              title="Can't reach the games catalog"
              body="You're offline, or the service is briefly unavailable. Games that are already installed still work."
            />
          ) : !isReady ? (
            <LoadingCards />
          ) : !hasGames ? (
            <CatalogMessage
              art={<EmptyOrbit className="mb-4 w-80" />}
              title="No games yet"
              body="Nothing has been published to the catalog. New games show up here automatically."
            />
          ) : (
            <ul className="flex flex-col gap-6">
              {games.games.map((game, index) => (
                <GameCard
                  key={game.id}
                  entry={game}
                  state={stateOf(game)}
                  busy={busyId === game.id}
                  index={index}
                  rank={ranks.get(game.id)}
                  onSelect={() => void select(game)}
                />
              ))}
            </ul>
          )}
        </div>
      </div>
      {playing && (
        <GameModal
          gameId={playing.id}
          title={playing.title}
          onClose={() => setPlaying(null)}
          onFlood={closeFlooding}
          focusAfter={() => document.getElementById(cardId(playing.id))}
        />
      )}
    </>
  );
}

/**
 * The banner blocks have the proportions and the two-thirds width of a real card's wide layout, so
 * little moves when the games arrive.
 */
const LoadingCards = () => (
  <div role="status" aria-busy="true" aria-label="Loading games" className="flex flex-col gap-6">
    {[0, 1, 2].map((card) => (
      <div key={card} className="flex gap-6 rounded-2xl border bg-card pe-6">
        <Skeleton className="aspect-75/28 w-2/3 rounded-2xl rounded-e-none" />
        <div className="flex flex-1 flex-col justify-center gap-3">
          <Skeleton className="h-6 w-2/3" />
          <Skeleton className="h-4 w-full" />
          <Skeleton className="h-4 w-1/2" />
        </div>
      </div>
    ))}
  </div>
);
