/*
 * Replays small handmade records through the real manager, parser and push filter on a simulated
 * game clock, and checks which events come out. `action` builds one recorded entry, and `replay`
 * starts the manager on a list of them and collects what it emits. The three cases cover pace and
 * pausing, the choice of pushes for one player, and seeking.
 */
import { expect, test } from "vitest";
import type { RecordedAction } from "client/Scripts/Service/classicWire";
import { GamerState, PushEvent } from "client/Scripts/Service/Enums";
import { play } from "testing";

const { TakeCard, GiveCard, GameOver, MateDefZado, MateGetZado, MateHandCards, MateXRay } = PushEvent;
const [TARGET, MATE, OPPONENT] = [1, 2, 3];
const FIRST_IN_MS = 1_761_721_751;

/**
 * Without `table` the entry has no snapshot. With one, each card id tells its owner and time: uid
 * 1 at time 40 holds card 140. A `dead` key marks only the target as dead.
 */
function action(time: number, action_type: PushEvent, message = {}, table?: object): RecordedAction {
  const gamers = [TARGET, MATE, OPPONENT].map((uid) => ({
    uid,
    party_id: uid === OPPONENT ? 1 : 0,
    state: table && "dead" in table && uid === TARGET ? GamerState.Dead : GamerState.Gaming,
    cards: [{ id: uid * 100 + (time % 100) }],
  }));
  return {
    time,
    action_type,
    action_data: JSON.stringify(message),
    game_info: table ? JSON.stringify({ gamers, ...table }) : "",
  };
}

/** The manager alone, on the home page: what it emits goes into `played`. */
async function replay(action_array: RecordedAction[]) {
  const game = await play();
  const { QuarrowRecordMgr } = await import("./QuarrowRecordMgr");
  const { ZozEmitter } = await import("client/Scripts/ZozAdaptor/ZozEmitter");
  const played: { event: number; message: unknown }[] = [];
  ZozEmitter.on("quarrow_game_ction", (event, message) => void played.push({ event, message }), {});
  // The cast to `object` hides the private `playbackInfo` from the type check; otherwise the
  // intersection of a private and a public field would become `never`.
  const manager = Object.assign(QuarrowRecordMgr.ins, {
    targetUid: TARGET,
    playbackInfo: { action_array, skin_array: [] },
  } as object);
  manager.start();
  return { game, manager, played, events: () => played.map(({ event }) => event) };
}

test.each([
  ["seconds", FIRST_IN_MS - 1, 1],
  ["milliseconds", FIRST_IN_MS, 1000],
])(
  "a record in %s keeps its pace, doubles it, and stands still while the app is hidden",
  async (_, start, unit) => {
    const { game, manager, played } = await replay(
      [0, 2, 6].map((second) => action(start + second * unit, TakeCard)),
    );
    await game.advance(1900);
    expect(played).toHaveLength(1);
    game.hide();
    await game.advance(5000);
    await game.show();
    expect(played).toHaveLength(2);
    manager.setSpeed(2);
    await game.advance(1900);
    expect([played.length, manager.progress]).toEqual([3, 1]);
    manager.clear();
    expect(game.engine.stage.timeScale).toBe(1);
  },
);

test("the target hears only their own team, and a broken action is passed over", async () => {
  const { game, played, events } = await replay([
    action(1, MateGetZado, {}, { current_gamer: OPPONENT }),
    action(1, MateXRay, {}, { current_gamer: TARGET }),
    action(1, MateHandCards, { party_uid: MATE }, {}),
    action(1, MateDefZado, { dismantle_uid: OPPONENT }, {}),
    { ...action(1, GiveCard), action_data: "{" },
    action(1, MateGetZado, {}, { current_gamer: MATE }),
    action(1, MateDefZado, { dismantle_uid: TARGET }, {}),
    action(1, MateHandCards, { party_uid: MATE }, { dead: true }),
  ]);
  // Eight actions share one time and at most one plays per frame, so they need several frames to
  // come out.
  await game.advance(500);
  expect(events()).toEqual([MateGetZado, MateDefZado, MateHandCards]);
  expect(played[0]!.message).toEqual({ my_cards: [{ id: 101 }] });
});

test("a seek lands on the last snapshot before its goal, never on the last action", async () => {
  const { game, manager, events } = await replay([
    action(10, TakeCard),
    action(20, TakeCard, {}, {}),
    action(30, GiveCard),
    action(40, TakeCard, {}, {}),
    action(50, GameOver, {}, {}),
  ]);
  // The record runs from 10 to 50. Progress 0.1 means 14, before any snapshot, and 0.6 means 34,
  // so the snapshot at 20 is taken.
  const landings = [0, 0.1, 1, 0.6].map((progress) => manager.setToProgress(progress)?.my_cards?.[0]?.id);
  expect(landings).toEqual([undefined, undefined, 140, 120]);
  // The clock stands at 20 after the last seek, so 10.2 seconds reach the action at 30 but not the
  // one at 40.
  await game.advance(10_200);
  expect(events()).toEqual([GiveCard]);
});
