/*
 * Plays whole games through the client against a server board, with latency, conditions, bots,
 * taps and disturbances chosen by chance from the seed. Time moves in beats; after each one the
 * test decides whether the client has caught up, and if so compares the screen with the server's
 * state during the move phase. Between the comparisons it taps something on offer or disturbs the
 * game. When the server's game is over, the ranking in the popup must match too, and the lobby
 * must come back.
 */
import { expect } from "vitest";
import { beAway, noteCases } from "client/games/RoomGame/testing";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Chance } from "server/chance";
import { Board } from "server/features/diziVive/board";
import { stageLobby } from "server/features/diziVive/testing";
import { play, type TestGame } from "testing";
import { soak } from "testing/soak";
import { getHomeGridOfSeatNum } from "./Scripts/Define/rules";
import { cardDescriptions, getCardDes, getRandomEventDesc } from "./Scripts/Define/VEzevEnum";
import { rankingOf, shownOn, shownRanking, truthOf, viewOf } from "./testing";

const BEAT_MS = 500;
/** The longest that the screen may be behind the server, while it is connected and in view. */
const PATIENCE_MS = 90_000;
const ANSWERS = [
  "确认",
  "确认升级",
  "不升级",
  "拆除",
  "不拆除",
  "投掷炸弹",
  "发射炸弹",
  "获取喵币",
  "开始移动",
];

/**
 * The names in `wanted` and those returned by `of` have to be the same texts, since a case is
 * recognised by its name.
 */
const cardsAndEvents = {
  wanted: [
    ...Object.values(cardDescriptions),
    ...[1, 2, 3].map(getRandomEventDesc),
    "partner repeats",
  ] as string[],
  of({ cardInfo, gameInfo, targetGridId, coinChange }: Partial<tmproom.PushBCMove & tmproom.PushBCPlayCard>) {
    // On other players' bombs the grid's event has to wait.
    const grid = gameInfo?.skillType
      ? undefined
      : gameInfo?.grids.find(({ gridId }) => gridId === targetGridId);
    // A missing skill or event counts as 0, and empty names are filtered out, so a message may
    // stand for no case at all.
    return [
      getCardDes(cardInfo?.skillType ?? 0),
      getRandomEventDesc(grid?.gridEvent ?? 0),
      coinChange?.changeArray_2.length ? "partner repeats" : "",
    ].filter(Boolean);
  },
};

soak(
  "a whole game keeps up with the server through cuts, a hidden tab and leavers",
  async (seed, meta) => {
    const chance = new Chance(seed);
    const game = await play({ seed, latency: chance.between(0, 150) });
    const condition = {
      maxRound: chance.pick([5, 10]),
      maxCoin: chance.pick([15_000, 50_000]),
      baseLevel: chance.between(1, 5),
    };
    // The 3 is listed twice to make the fullest table come up more often.
    const room = stageLobby(game.world, game.uid, { bots: chance.pick([1, 2, 3, 3]) });
    const board = room.part(Board);
    // A room has no music to resume when its tab comes back.
    game.allowError(/resume bgm failed/);
    await game.open("Party", { rid: room.rid });
    const { BCGameMgr } = await import("./Scripts/Global/BCGameMgr");
    noteCases(viewOf(game), meta, cardsAndEvents);
    // The condition changes while the lobby is already open. Waiting for its text proves that the
    // client has received it before the game starts.
    board.setCondition(condition);
    await game.until(`初始基地等级：${condition.baseLevel}`);
    await game.tap("开始游戏");
    // The table is read after the start has been tapped. The loop keeps this one state object and
    // sees the server's changes through it.
    const { state } = board.table!;

    // Counts the time since the last comparison, in beats; time spent inside a disturbance is not
    // added. With 500 ms a beat, the limit is hit 180 beats after a match.
    for (let behind = 0; !state.isOver; behind += BEAT_MS) {
      await game.advance(BEAT_MS);
      // An idle queue alone could mean that news is still on its way, so the client's end time
      // must also equal the server's clock.
      const isAtRest =
        viewOf(game).queue.isIdle && BCGameMgr.ins.gameInfo?.stateEndTimeMs === state.clock?.endsAt;
      expect(behind).toBeLessThan(PATIENCE_MS);
      if (isAtRest && state.phase === "move") {
        behind = 0;
        expect(shownOn(game)).toEqual(truthOf(state, game.uid));
      }
      // The last seconds are disturbed more often: the ranking must come all the same.
      if (chance.happens(state.phase === "won" ? 0.1 : 0.004)) await disturb(game, board, chance);
      else if (isAtRest && chance.happens(0.5)) await doSomething(game, chance);
    }

    await game.until(() => game.top === "VEzevGameOverPopup", { within: PATIENCE_MS });
    expect(shownRanking(game)).toEqual(rankingOf(state));
    await game.tap("确定");
    await game.until("开始游戏");
  },
  { seeds: 100, always: 2 },
);

/** Any tap that the screen offers, wise or not. */
async function doSomething(game: TestGame, chance: Chance): Promise<void> {
  // Picks among the nodes of all targets together, and does nothing if there are none. A target
  // named twice weighs double: with one node each, "confirm", "confirm", "cancel" confirms two
  // times out of three.
  const tapAny = async (...targets: string[]) => {
    const nodes = targets.flatMap((target) => game.findAll(target));
    if (!nodes.length) return;
    const { x, y, width, height } = chance.pick(nodes).worldBox;
    await game.tapAt({ x: x + width / 2, y: y + height / 2 });
  };
  if (game.top === "VEzevBindPopup") {
    await tapAny("layout/item");
    await tapAny("confirm", "confirm", "cancel");
  } else if (game.shows("使用卡牌") && game.top === "Party" && chance.happens(0.6)) {
    await tapAny("cardRoot/VEzevCard");
    await tapAny("使用卡牌");
  } else await tapAny(...ANSWERS.filter((text) => game.texts().includes(text)));
}

/**
 * Two times out of three the player goes away for a while. Otherwise a random seat leaves, which
 * may be the player's own; if the player has already left, that seat is joined again at its home
 * grid. Other seats that have left stay empty.
 */
async function disturb(game: TestGame, board: Board, chance: Chance): Promise<void> {
  if (chance.happens(2 / 3)) return beAway(game, chance, chance.between(500, 40_000));
  if (!board.table) return;
  const { uid, hasLeft, seatNum } = chance.pick(board.table.state.seats);
  if (!hasLeft) board.leave(uid);
  else if (uid === game.uid) board.join(uid, getHomeGridOfSeatNum(seatNum));
}
