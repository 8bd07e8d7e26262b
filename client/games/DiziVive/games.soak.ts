import { afterAll, expect } from "vitest";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Chance } from "server/chance";
import { Board } from "server/features/diziVive/board";
import { stageLobby } from "server/features/diziVive/testing";
import { play } from "testing";
import { soak } from "testing/soak";
import { getHomeGridOfSeatNum } from "./Scripts/Define/rules";
import { shownOn, truthOf, viewOf } from "./testing";

type TestGame = Awaited<ReturnType<typeof play>>;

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

/** What has been pushed, played and triggered in all games of this run. */
const seen = new Set<string>();
let games = 0;

soak(
  "a whole game keeps up with the server through cuts, a hidden tab and leavers",
  async (seed) => {
    const chance = new Chance(seed);
    const game = await play({ seed, latency: chance.between(0, 150) });
    const condition = {
      maxRound: chance.pick([5, 10]),
      maxCoin: chance.pick([15_000, 50_000]),
      baseLevel: chance.between(1, 5),
    };
    const room = stageLobby(game.world, game.uid, { bots: chance.pick([1, 2, 3, 3]), ...condition });
    const board = room.part(Board);
    // A room has no music to resume when its tab comes back.
    game.allowError(/resume bgm failed/);
    await game.open("Party", { rid: room.rid });
    const { BCGameMgr } = await import("./Scripts/Global/BCGameMgr");
    notePushes(game);
    await game.tap("开始游戏");
    const { state } = board.table!;

    for (let behind = 0; !state.isOver; behind += BEAT_MS) {
      await game.advance(BEAT_MS);
      const isAtRest =
        viewOf(game).queue.isIdle && BCGameMgr.ins.gameInfo?.stateEndTimeMs === state.clock?.endsAt;
      expect(behind).toBeLessThan(PATIENCE_MS);
      if (isAtRest && state.phase === "move") {
        behind = 0;
        expect(shownOn(game)).toEqual(truthOf(state, game.uid));
      }
      if (chance.happens(0.004)) await disturb(game, board, chance);
      else if (isAtRest && chance.happens(0.5)) await doSomething(game, chance);
    }

    // A player who was cut off at the end finds the lobby without a ranking.
    await game.until(() => game.top === "VEzevGameOverPopup" || game.shows("开始游戏"), {
      within: PATIENCE_MS,
    });
    if (game.top === "VEzevGameOverPopup") {
      await game.settle();
      const coins = game
        .findAll("lab_coin", { in: "VEzevGameOverPopup" })
        .map((node) => Number(game.texts(node)));
      expect(coins).toEqual(state.seats.map(({ curCoin }) => curCoin).toSorted((a, b) => b - a));
      await game.tap("确定");
    }
    await game.until("开始游戏");
    games++;
  },
  { seeds: 100, always: 2 },
);

afterAll(() => {
  if (games < 10) return;
  const pushes =
    "SyncGame GameExtraUpdate GameStart StateChange NextGamer PlayCard Move RandZadoCount RandZadoPosition ChooseBindUser GatherCoin UpgradeBase DealZado GameOver";
  const wanted = [
    ...pushes.split(" "),
    "card 1",
    "card 2",
    "card 3",
    "card 5",
    "card 6",
    "event 1",
    "event 2",
    "rampage",
  ];
  expect(wanted.filter((one) => !seen.has(one))).toEqual([]);
});

function notePushes({ world }: TestGame): void {
  const { push } = world;
  world.push = (uid, name, message) => {
    const { cardInfo, zadoChange, rampageTriggerInfo } = message as Partial<
      tmproom.PushBCMove & tmproom.PushBCPlayCard
    >;
    seen
      .add(name.replace("tmproom.PushBC", ""))
      .add(`card ${cardInfo?.skillType}`)
      .add(`event ${zadoChange?.changeType}`);
    if (rampageTriggerInfo) seen.add("rampage");
    push(uid, name, message);
  };
}

/** Any tap that the screen offers, wise or not. */
async function doSomething(game: TestGame, chance: Chance): Promise<void> {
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

async function disturb(game: TestGame, board: Board, chance: Chance): Promise<void> {
  const trouble = chance.pick(["cut", "cut", "hide", "hide", "leave", "leave"]);
  if (trouble === "leave") {
    if (!board.table) return;
    const { uid, hasLeft, seatNum } = chance.pick(board.table.state.seats);
    if (!hasLeft) board.leave(uid);
    else if (uid === game.uid) board.join(uid, getHomeGridOfSeatNum(seatNum));
    return;
  }
  if (trouble === "cut") game.cut();
  else game.hide();
  await game.advance(chance.between(500, 40_000));
  await (trouble === "cut" ? game.mend() : game.show());
}
