/*
 * Plays whole races against a room whose time is a plain number, so that hours pass at once and no
 * timer is involved. `openRoom` builds the room, collects what it tells and announces, and returns
 * helpers that share one `now`. `pass` moves that time and wakes the room; the other helpers act
 * at the current time, and `type` moves it along without waking. Most tests enter some racers, let
 * the host start, pass the five seconds of lead-in, and then look at the state or the last frame
 * of a type.
 */
import type {
  ThrowdownClientMessage,
  ThrowdownServerMessage,
} from "@quillfield/validators/throwdowns";
import { expect, test } from "vitest";
import { createRaceRoom } from "./race-room";
import { newRoomState, type Race } from "./room-state";

const SECOND = 1_000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
/**
 * It has 61 characters with the space at its end. The numbers below rest on that: position 30 is
 * 49 percent, and ten seconds for the whole make 73 WPM.
 */
const TEXT = "a text of sixty keys, which takes a good typist ten seconds. ";

function openRoom(
  changes: Partial<Race> = {},
  resumed?: { state: ReturnType<typeof newRoomState> },
) {
  // Milliseconds, while the race's own `createdAt` and `scheduledStartAt` are in seconds.
  let now = 1_000_000 * SECOND;
  const race = {
    id: "race",
    creatorId: "host",
    textBody: TEXT,
    maxPlayers: 4,
    attempts: 1,
    startBehaviour: "manual",
    startPolicy: null,
    scheduledStartAt: null,
    mode: "wait_for_all",
    roundDurationMs: null,
    createdAt: now / SECOND,
    ...changes,
  } as Race;
  // Holds frames to the whole room and to named users alike. What a newcomer gets as a reply isn't
  // among them.
  const told: ThrowdownServerMessage[] = [];
  const announced: [string[], number][] = [];
  const room = createRaceRoom(
    race,
    resumed?.state ?? newRoomState(),
    {
      tell: (frame) => void told.push(frame),
      announce: (...announcement) => void announced.push(announcement),
      onChanged() {},
    },
    resumed && now,
  );
  const send = (userId: string, frame: ThrowdownClientMessage) => room.receive(userId, frame, now);
  return {
    room,
    announced,
    last: (type: ThrowdownServerMessage["type"]) => told.findLast((frame) => frame.type === type),
    status: () => room.state.status,
    enter: (...userIds: string[]) => {
      for (const userId of userIds) room.enter({ userId, displayName: userId }, () => {}, now);
    },
    lose: (userId: string) => room.lose(userId, now),
    send,
    // Jumps in one step: whatever came due in between is handled with the time at the end of the
    // jump.
    pass(ms: number) {
      now += ms;
      room.wake(now);
    },
    /** Types the whole text in so many seconds, reporting as the app does. */
    type(userId: string, seconds: number, claimed = TEXT.length / 5 / (seconds / 60)) {
      // Ten seconds make 20 reports, at positions 0, 3, 6 and so on up to 57. The end of the text
      // is told by the finish alone.
      const ticks = seconds * 2;
      for (let tick = 0; tick < ticks; tick++) {
        const charIndex = Math.floor((tick / ticks) * TEXT.length);
        send(userId, { type: "progress", charIndex, wpm: 0 });
        now += SECOND / 2;
      }
      // A finish names its attempt, counted from 1, so the number has to follow the tries already
      // used.
      const attempt = 1 + (room.state.racers.find((r) => r.userId === userId)?.attemptsUsed ?? 0);
      send(userId, { type: "finish", attempt, wpm: claimed, accuracy: 100 });
    },
  };
}

const inTenMinutes = { startBehaviour: "scheduled", scheduledStartAt: 1_000_600 } as const;

// Each row has the policy, how many racers are here, the status at the appointed time and, if the
// race still waits then, the status after the grace.
test.each([
  ["exact", 1, "racing", null],
  ["grace_then_start", 1, "waiting", "racing"],
  ["require_players", 1, "waiting", "cancelled"],
  ["require_players", 2, "racing", null],
] as const)("at its time, a race that is to start %s with %i here is %s, then %s", (...row) => {
  const [startPolicy, count, atOnce, afterGrace] = row;
  const { enter, pass, status, last, announced } = openRoom({ ...inTenMinutes, startPolicy });
  enter(...["ada", "ben"].slice(0, count));
  pass(5 * MINUTE);
  // The host is told as well, though not in the room.
  expect(announced).toEqual([[["host", "ada", "ben"].slice(0, 1 + count), 5 * MINUTE]]);
  pass(5 * MINUTE);
  expect(status()).toBe(atOnce);
  if (!afterGrace) return;
  // The start was due at second 1,000,600, and five minutes of grace are 300 more.
  expect(last("lobby")).toMatchObject({ waitingRetryAt: 1_000_900 * SECOND });
  pass(5 * MINUTE);
  expect(status()).toBe(afterGrace);
});

test("a race that is to start when full does so with everybody here", () => {
  const { enter, lose, send, status } = openRoom({
    startBehaviour: "auto_when_full",
    maxPlayers: 2,
  });
  enter("host");
  // Has no effect: in such a race the host can't start by hand.
  send("host", { type: "start" });
  // A lost racer keeps the seat. With ada both seats are taken, but only one racer is here, so the
  // race waits until the host is back.
  lose("host");
  enter("ada");
  expect(status()).toBe("waiting");
  enter("host");
  expect(status()).toBe("racing");
});

test("a lobby that nobody can start is closed, and one that nobody starts expires", () => {
  const stranded = openRoom();
  stranded.enter("host", "ada");
  // Ada is still here and can't start the race, so it is cancelled at once. Below, the host leaves
  // an empty lobby, which stays open until it expires.
  stranded.send("host", { type: "leave" });
  expect(stranded.last("cancelled")).toMatchObject({ reason: "host_left" });

  const forgotten = openRoom();
  forgotten.enter("host");
  forgotten.send("host", { type: "leave" });
  expect(forgotten.status()).toBe("waiting");
  forgotten.pass(24 * HOUR);
  expect(forgotten.status()).toBe("expired");
});

test("the best of a racer's tries counts, and the others don't wait for whoever went", () => {
  const { enter, send, pass, lose, type, status, last } = openRoom({ attempts: 2 });
  enter("host", "ada", "ben", "cy");
  // Ada isn't the host, so her start is ignored.
  send("ada", { type: "start" });
  expect(status()).toBe("waiting");
  send("host", { type: "start" });
  pass(5 * SECOND);
  type("host", 10);
  type("ada", 8);
  type("ada", 20);
  // Cy hasn't typed a key and loses the seat, which is why the standings have three racers. Ben
  // has typed and stays in them, unranked.
  send("cy", { type: "leave" });
  send("ben", { type: "progress", charIndex: 30, wpm: 0 });
  lose("ben");
  send("host", { type: "done" });
  // Ben is merely absent. The race goes on until his absence has lasted long enough for him to
  // count as given up.
  expect(status()).toBe("racing");
  pass(5 * MINUTE);
  expect(last("results")).toMatchObject({
    endedEarly: false,
    standings: [
      { userId: "ada", finishRank: 1, attemptsUsed: 2, completion: 100 },
      { userId: "host", finishRank: 2, attemptsUsed: 1 },
      { userId: "ben", finishRank: null, completion: 49 },
    ],
  });
});

test("of two equal results, the earlier wins", () => {
  const { enter, send, pass, type, last } = openRoom();
  enter("host", "ada");
  send("host", { type: "start" });
  pass(5 * SECOND);
  // Ada ends ten seconds before the host, who took a seat first: the time of the result decides,
  // not the order of the seats.
  type("ada", 10);
  type("host", 10);
  const standings = [
    { userId: "ada", wpm: 73 },
    { userId: "host", wpm: 73 },
  ];
  expect(last("results")).toMatchObject({ standings });
});

test("what can't have been typed doesn't count, and no claim beats the room's clock", () => {
  const { room, enter, send, pass, type, last } = openRoom({ attempts: 3 });
  enter("host", "ada");
  send("host", { type: "start" });
  // Sent during the lead-in, before any attempt is open.
  send("ada", { type: "progress", charIndex: 5, wpm: 90 });
  pass(5 * SECOND);
  // The lead-in has ended this very moment, and nobody types 59 keys in no time. Neither the
  // position nor the finish may leave a trace.
  send("ada", { type: "progress", charIndex: 59, wpm: 90 });
  send("ada", { type: "finish", attempt: 1, wpm: 90, accuracy: 100 });
  expect(room.state.racers[1]).toMatchObject({ charIndex: 0, attemptsUsed: 0 });

  pass(10 * SECOND);
  // A finish that stops at key 12 uses up no try here, as this race has no time limit.
  send("ada", { type: "finish", attempt: 1, wpm: 900, accuracy: 100, charIndex: 12 });
  expect(room.state.racers[1]?.attemptsUsed).toBe(0);
  type("ada", 12, 900);
  const honest = TEXT.length / 5 / (12 / 60);
  // The room's clock starts with the first position past 0, half a second in, and 750 ms of doubt
  // come off the end: 61 keys in 10.75 seconds allow about 68 WPM, where 61 would be exact.
  expect(room.state.racers[1]?.best?.wpm).toBeGreaterThan(honest);
  expect(room.state.racers[1]?.best?.wpm).toBeLessThan(honest * 1.15);

  const finish = { type: "finish", attempt: 1, wpm: 60, accuracy: 100 } as const;
  // Enough time for another attempt, so that the repeated finish can fail by its number alone.
  pass(MINUTE);
  send("ada", finish);
  expect(last("player_attempt")).toMatchObject({ userId: "ada", attemptsUsed: 1 });
  // Counts, although no position was reported for this attempt.
  send("ada", { ...finish, attempt: 2 });
  expect(last("player_attempt")).toMatchObject({ userId: "ada", attemptsUsed: 2 });
});

// Each row has a way to report the caret, the claimed accuracy and the WPM that the result has to
// stay below. Going back and low accuracy both raise the limit, as keys typed again count towards
// speed. However often the caret goes back, no more than 2 × 61 + 25 = 147 keys are granted, about
// 78 WPM here.
test.each([
  ["where it is", (caret: number) => caret, 100, 33],
  ["where it is, and slips that nobody saw", (caret: number) => caret, 84, 45],
  ["where it is, and hardly a key right", (caret: number) => caret, 1, 45],
  ["at the end and back", (caret: number, tick: number) => (tick % 2 ? 60 : caret), 100, 80],
  ["going back and forth", (caret: number, tick: number) => caret + (tick % 2) * 20, 84, 80],
  ["back at the start at last", (caret: number, tick: number) => (tick < 47 ? caret : 0), 100, 63],
  ["at the start until the end", () => 0, 100, 33],
])("who types 30 WPM can't claim 300 with a caret %s", (_, tell, accuracy, most) => {
  const { room, enter, send, pass } = openRoom();
  enter("host");
  send("host", { type: "start" });
  pass(5 * SECOND);
  // 48 half seconds are 24 seconds, in which 61 keys make 30.5 WPM: an honest claim has to fit in
  // as well.
  const ticks = 48;
  for (let tick = 0; tick < ticks; tick++) {
    const charIndex = tell(Math.floor((tick / ticks) * TEXT.length), tick);
    send("host", { type: "progress", charIndex, wpm: 300 });
    pass(SECOND / 2);
  }
  send("host", { type: "finish", attempt: 1, wpm: 300, accuracy });
  expect(room.state.racers[0]?.best?.wpm).toBeGreaterThan(30);
  expect(room.state.racers[0]?.best?.wpm).toBeLessThan(most);
});

test("the others see the speed of a racer who has stopped fall to nothing", () => {
  const { enter, send, pass, last } = openRoom();
  enter("host", "ada");
  send("host", { type: "start" });
  pass(5 * SECOND);
  // The caret stops at 8 after four seconds. From 13.5 seconds on, the ten-second window holds no
  // earlier position, and the speed is 0.
  for (let tick = 0; tick < 30; tick++) {
    send("ada", { type: "progress", charIndex: Math.min(tick, 8), wpm: 0 });
    pass(SECOND / 2);
  }
  expect(last("progress")).toMatchObject({ userId: "ada", charIndex: 8, wpm: 0 });
});

test("who comes back with an untouched text can't have ended it at once", () => {
  const { room, enter, send, pass } = openRoom();
  enter("host");
  send("host", { type: "start" });
  pass(29 * SECOND);
  enter("host");
  // Moves the time of the untouched text but not that of the opening. The whole text can't follow
  // at once, so the finish is timed from the opening 24 seconds ago: about 31 WPM.
  send("host", { type: "progress", charIndex: 0, wpm: 0 });
  enter("host");
  send("host", { type: "finish", attempt: 1, wpm: 300, accuracy: 100 });
  expect(room.state.racers[0]?.best?.wpm).toBeLessThan(33);
});

/** Types at an even pace: a slip every so often, noticed a few keys later and mended. */
function* typeWithSlips(keyMs: number, slipEvery: number, noticedAfter: number) {
  let [at, caret, correct, slips] = [0, 0, 0, 0];
  while (caret < TEXT.length) {
    at += keyMs;
    caret++;
    correct++;
    // The count of slips keeps the same key from going wrong again when it is retyped. With a slip
    // in 10, caret 10 fails once, as 0 < 1, and passes the second time, as 1 < 1 is false.
    if (caret % slipEvery === 0 && slips < caret / slipEvery) {
      slips++;
      correct--;
      const wrong = caret - 1;
      for (let key = 0; key < noticedAfter && caret < TEXT.length; key++) {
        at += keyMs;
        caret++;
        correct++;
        yield { at, caret, correct, slips };
      }
      // Each step back takes 80 ms and isn't a correct key. A slip noticed three keys later takes
      // four steps, 320 ms.
      for (; caret > wrong; caret--) at += 80;
    }
    yield { at, caret, correct, slips };
  }
}

test.each([
  [48, 10, 3],
  [48, 30, 14],
  [60, 12, 0],
  [60, 20, 4],
  [110, 12, 5],
  [110, 25, 14],
  [200, 15, 6],
  [400, 30, 12],
])("mended slips cost no speed: a key each %i ms, a slip in %i, seen %i later", (...row) => {
  // Exactly 1: the claim has to count in full, whether or not the connection breaks on the way.
  for (const isCutOff of [false, true]) expect(typeInRoom(row, isCutOff)).toBe(1);
});

/** Answers which part of the racer's speed counts. */
function typeInRoom(row: [number, number, number], isCutOff: boolean) {
  const { room, enter, send, pass } = openRoom({ attempts: 2 });
  enter("host");
  send("host", { type: "start" });
  pass(5 * SECOND);
  send("host", { type: "progress", charIndex: 0, wpm: 0 });
  let [now, reported] = [0, 0];
  let last = { at: 0, caret: 0, correct: 0, slips: 0 };
  for (const step of typeWithSlips(...row)) {
    // Reports that fall due before this step tell the caret of the step before it.
    for (; reported + SECOND / 2 <= step.at; reported += SECOND / 2) {
      pass(SECOND / 2);
      now += SECOND / 2;
      // Coming in again marks the clock as broken, and no position is told in the middle of the
      // text.
      if (isCutOff && last.caret > 10 && last.caret < 45) enter("host");
      else send("host", { type: "progress", charIndex: last.caret, wpm: 0 });
    }
    last = step;
  }
  pass(last.at - now);
  // The run's own clock starts with its first key.
  const wpm = last.correct / 5 / ((last.at - row[0]) / MINUTE);
  const accuracy = (100 * last.correct) / (last.correct + last.slips);
  send("host", { type: "finish", attempt: 1, wpm, accuracy });
  return (room.state.racers[0]?.best?.wpm ?? 0) / wpm;
}

test("an attempt begun afresh, as after a restart of the app, is timed from its own first key", () => {
  const { room, enter, lose, pass, send, type } = openRoom();
  enter("host");
  send("host", { type: "start" });
  pass(5 * SECOND);
  for (const charIndex of [0, 10, 20]) {
    send("host", { type: "progress", charIndex, wpm: 0 });
    pass(10 * SECOND);
  }
  lose("host");
  pass(10 * SECOND);
  // The clock is broken now, so the position 0 that `type` reports first begins the attempt
  // afresh. Otherwise the time before the loss would count and push the result below the claim.
  enter("host");
  type("host", 8);
  expect(room.state.racers[0]?.best?.wpm).toBe(TEXT.length / 5 / (8 / 60));
});

/** The network is gone for a while; the service may not have noticed. */
test.each([true, false])(
  "what was typed without a network counts in full (noticed: %s)",
  (isNoticed) => {
    const { room, enter, lose, send, pass, type } = openRoom({ attempts: 4 });
    const returnAfter = (ms: number) => {
      // If the loss goes unnoticed, the room sees no more than a second entry.
      if (isNoticed) lose("host");
      pass(ms);
      enter("host");
    };
    const finish = { type: "finish", accuracy: 100 } as const;
    const best = () => room.state.racers[0]?.best?.wpm;
    enter("host");
    send("host", { type: "start" });
    pass(5 * SECOND);

    // Ended the text, and waited for the network.
    send("host", { type: "progress", charIndex: 30, wpm: 0 });
    // The text may have ended at any moment since the last sign of the racer. That leaves no time
    // to hold against the claim, so 60 stands.
    returnAfter(40 * SECOND);
    send("host", { ...finish, attempt: 1, wpm: 60 });
    expect(best()).toBe(60);
    // Was at the end of the next try by then.
    send("host", { type: "progress", charIndex: 55, wpm: 0 });
    // After an attempt that ended unseen, the next counts as open since soon after that one began.
    // Position 55 is therefore believed, though the first finish came in just now.
    pass(SECOND);
    send("host", { ...finish, attempt: 2, wpm: 70 });
    expect(best()).toBe(70);
    // Began late.
    send("host", { type: "progress", charIndex: 0, wpm: 0 });
    returnAfter(30 * SECOND);
    // The first position after the absence starts the clock. Counted from the untouched text 30
    // seconds earlier, 80 WPM would be refused.
    send("host", { type: "progress", charIndex: 30, wpm: 0 });
    pass(5 * SECOND);
    send("host", { ...finish, attempt: 3, wpm: 80 });
    expect(best()).toBe(80);
    // Watched again, nobody gets more than they type.
    type("host", 12, 900);
    // Twelve seconds bear out about 68 WPM, too little to replace the 80.
    expect(best()).toBe(80);
  },
);

test("a race against the clock waits a moment for who can't report, and no longer", () => {
  const { enter, send, pass, lose, status, last } = openRoom({
    mode: "timed",
    roundDurationMs: 15 * SECOND,
  });
  enter("host", "ada");
  send("host", { type: "start" });
  pass(6 * SECOND);
  for (const racer of ["host", "ada"]) send(racer, { type: "progress", charIndex: 10, wpm: 0 });
  // Exactly the deadline: 5 seconds of lead-in and 15 of racing.
  pass(14 * SECOND);
  lose("host");
  send("ada", { type: "finish", attempt: 1, wpm: 50, accuracy: 100 });
  pass(10 * SECOND);
  expect(status()).toBe("racing");
  enter("host");
  // The last open attempt is used up, so the results come at once.
  send("host", { type: "finish", attempt: 1, wpm: 60, accuracy: 100 });
  expect(last("results")).toMatchObject({ standings: [{ wpm: 60 }, { wpm: 50 }] });
});

test("a race against the clock ends with it, whoever is still typing", () => {
  const { enter, send, pass, type, status, last } = openRoom({
    mode: "timed",
    roundDurationMs: 15 * SECOND,
  });
  enter("host", "ada");
  send("host", { type: "start" });
  expect(last("race_start")).toMatchObject({ raceDeadlineAt: 1_000_020 * SECOND });
  pass(5 * SECOND);
  type("ada", 10);
  send("host", { type: "progress", charIndex: 30, wpm: 0 });
  pass(5 * SECOND);
  // Comes at the deadline with part of the text: the race is over, and the host stays unranked.
  send("host", { type: "finish", attempt: 1, wpm: 40, accuracy: 90, charIndex: 30 });
  expect(status()).toBe("complete");
  expect(last("results")).toMatchObject({
    standings: [{ userId: "ada" }, { userId: "host", finishRank: null, completion: 49 }],
  });
});

test("an open race takes newcomers until its seats are taken and everybody has finished", () => {
  const { enter, send, pass, type, status } = openRoom({ mode: "open_join", maxPlayers: 2 });
  enter("host");
  send("host", { type: "start" });
  pass(5 * SECOND);
  type("host", 10);
  // The host is done, but a free seat keeps the race open.
  expect(status()).toBe("racing");
  // The first takes the last seat, the second gets none and looks on.
  enter("late", "too late");
  type("late", 10);
  expect(status()).toBe("complete");
});

test("after a restart the racers get time to return before the clock decides", () => {
  const before = openRoom({ mode: "timed", roundDurationMs: 15 * SECOND });
  before.enter("host", "ada");
  before.send("host", { type: "start" });
  before.pass(5 * SECOND);
  before.type("ada", 5, 0);
  before.send("host", { type: "progress", charIndex: 20, wpm: 0 });

  // A copy, so that the changes below leave the first room alone.
  const state = structuredClone(before.room.state);
  // Start and deadline move back by 30 seconds, which puts the deadline 10 seconds before the
  // resumed room's time begins.
  state.deadlineAt = 999_990 * SECOND;
  state.startedAt = 999_975 * SECOND;
  for (const racer of state.racers) racer.clock.openedAt = state.startedAt;
  const { enter, lose, send, pass, status, last } = openRoom({}, { state });
  lose("host");
  lose("ada");
  pass(20 * SECOND);
  // The deadline is 30 seconds past, yet the racers may still return.
  expect(status()).toBe("racing");
  enter("host");
  send("host", { type: "finish", attempt: 1, wpm: 70, accuracy: 98 });
  expect(last("results")).toMatchObject({ standings: [{ userId: "host", wpm: 70 }, {}] });
});
