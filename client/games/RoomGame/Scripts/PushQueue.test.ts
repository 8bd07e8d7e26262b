/*
 * Checks the push queue on fake timers, with handlers that write to a log when a move begins and
 * ends. Each test builds its own queue through `newQueue`, pushes moves, advances the clock and
 * compares the log or the game infos. The cases cover order, failure, stopping, a vanished owner
 * and overflow.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { setReporter } from "engine";
import { PushQueue } from "./PushQueue";

const [MOVE, EXEMPT] = ["tmproom.PushBCMove", "tmproom.PushBCSyncGame"] as const;

beforeEach(() => {
  vi.useFakeTimers();
  // The returned function is run by vitest after each test and brings the real timers back.
  return () => vi.useRealTimers();
});

/** A move takes a second to show, and `randValue` milliseconds to receive. That of player 0 fails. */
function newQueue() {
  const log: string[] = [];
  const owner = { valid: true };
  const queue = new PushQueue({
    owner,
    exempt: [EXEMPT],
    onOverflow: () => log.push("overflow"),
    handlers: {
      [MOVE]: {
        immediatelyHandle: ({ randValue }, steps) => steps.yieldTime(randValue),
        async handle({ uid }, steps) {
          // Thrown before anything is logged, so a failed move shows up in the reporter alone.
          if (!uid) throw new Error("Nobody");
          log.push(`begin ${uid}`);
          await steps.yieldTime(1000);
          log.push(`end ${uid}`);
        },
      },
    },
  });
  queue.resume();
  return { queue, owner, log, move: (uid: number, randValue = 0) => queue.push(MOVE, { uid, randValue }) };
}

test("pushes play one at a time in their order, also behind a slow or a failing one", async () => {
  const { log, move } = newQueue();
  const reporter = vi.fn();
  const before = setReporter(reporter);
  move(1, 500);
  move(0);
  move(2);
  await vi.runAllTimersAsync();
  setReporter(before);
  // Move 1 takes 500 ms to receive while move 2 takes none, yet 2 must wait for it.
  expect(log).toEqual(["begin 1", "end 1", "begin 2", "end 2"]);
  expect(reporter).toHaveBeenCalledOnce();
});

test("a stop drops the running push and all others; held ones wait for the resume", async () => {
  const { queue, log, move } = newQueue();
  move(1);
  move(2, 800);
  await vi.advanceTimersByTimeAsync(100);
  queue.stop();
  move(3);
  queue.hold();
  move(4);
  await vi.runAllTimersAsync();
  // Move 1 was under way at the stop and never ends; 2 was waiting, and 3 came between the stop
  // and the hold, so both are lost.
  expect(log).toEqual(["begin 1"]);
  queue.resume();
  await vi.runAllTimersAsync();
  expect(log).toEqual(["begin 1", "begin 4", "end 4"]);
});

test("a game that is gone plays nothing more, although its end is told only later", async () => {
  const { owner, log, move } = newQueue();
  move(1);
  move(2);
  await vi.advanceTimersByTimeAsync(100);
  // Move 1 has begun but not ended; its remaining step must not resolve, and move 2 must not
  // start.
  owner.valid = false;
  await vi.runAllTimersAsync();
  expect(log).toEqual(["begin 1"]);
});

test("the queue knows the game that is being shown, and the newest one that waits", async () => {
  const { queue } = newQueue();
  const games = () => [queue.getRunningGameInfo("adopted"), queue.getLastGameInfo("adopted")];
  for (const gameInfo of ["first", "second", "third"]) queue.push(MOVE, { uid: 1, randValue: 0, gameInfo });
  queue.push(EXEMPT, {});
  expect(games()).toEqual(["first", "third"]);
  // At a second each, the first two moves are over by 2000 ms and the third runs until 3000.
  await vi.advanceTimersByTimeAsync(2500);
  expect(games()).toEqual(["third", "third"]);
  await vi.runAllTimersAsync();
  // With nothing left in the queue, the argument is handed back as the fallback.
  expect(games()).toEqual(["adopted", "adopted"]);
});

test("the fifth waiting push that counts is one too many", () => {
  const { queue, log, move } = newQueue();
  for (const uid of [1, 2, 3, 4, 5]) {
    move(uid);
    queue.push(EXEMPT, {});
  }
  // The first move is being played and four wait, so the limit is not reached, and the five exempt
  // pushes do not count. No timer has run, hence no "begin" either.
  expect(log).toEqual([]);
  move(6);
  expect(log).toEqual(["overflow"]);
});
