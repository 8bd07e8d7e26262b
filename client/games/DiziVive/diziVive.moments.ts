/*
 * Plays chosen scenes of the game in a test world and takes named pictures on the way. Most scenes
 * seat the user through sitDown with a staging function, make a move with a given roll, wait for a
 * text or node, and then advance the clock by some milliseconds into an animation. Those times
 * depend on the length of the animations, so a change there can make a picture show another
 * moment. midGame is the common starting position, and its grids, cards and bombs explain the
 * rolls used below.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import { Wardrobes } from "server/economy";
import { Board } from "server/features/diziVive/board";
import { stageLobby, type StagedGame } from "server/features/diziVive/testing";
import { Rooms } from "server/features/party/rooms";
import { moments } from "testing/moments";
import { sitDown, tapCard } from "./testing";

const { BCSkillType: Card, BCGridEventType: Event } = tmproom;
/**
 * The item that seat 2 wears in the rampage scene.
 */
const COUNTDOWN_EFFECT = 13_002;

/** Some rounds into a game. */
function midGame(staged: StagedGame): void {
  // The round matters to scenes that run into the next one, where a special event can follow.
  staged.state.round = 4;
  // Seats count from one, hence the added 1. Seats 2 and 3 share grid 8 and seat 3 has a negative
  // balance, so the pictures also show crowded grids and debts.
  for (const [index, [gridId, baseLevel, curCoin]] of (
    [
      [1, 2, 6400],
      [8, 3, 11_800],
      [8, 5, -800],
      [14, 4, 9200],
    ] as const
  ).entries())
    Object.assign(staged.seat(index + 1), { gridId, baseLevel, curCoin });
  // The order counts, because tapCard picks by position from zero: 1 is the card that binds a
  // partner, and 2 the one that throws bombs.
  staged.give(1, Card.BCDismantle, Card.BCBindUser, Card.BCRandZado, Card.BCUpgradeZado);
  staged.give(2, Card.BCBigNumber);
  // Each row is grid, owner and level. Grid 4 holds a bomb of each seat, and a 3 takes the user
  // there from grid 1. The last argument of mine is true for levels above 4, here 5, 6 and 9.
  for (const [gridId, seat, level] of [
    [4, 2, 2],
    [4, 3, 6],
    [4, 4, 1],
    [4, 1, 3],
    [7, 1, 2],
    [10, 4, 5],
    [11, 1, 4],
    [11, 2, 9],
    [14, 3, 2],
  ] as const)
    staged.mine(gridId, seat, level, level > 4);
}

/** The event of the grid after the first base. */
const eventAhead = (event: number) => (staged: StagedGame) => {
  // Grids are stored from zero, so index 1 is grid 2. The user stands on grid 1 and reaches it
  // with a roll of 1.
  midGame(staged);
  staged.state.grids[1]!.gridEvent = event;
};

/**
 * Each key names a scene, and the pictures taken in it carry their own shorter names.
 */
export default moments({
  async "DiziVive lobby"(game, picture) {
    await game.open("Party", { rid: game.world.part(Rooms).list(tmproom.RoomType.DiziVive)[0]!.rid });
    await game.advance(5000);
    await picture("guest");
    await game.tap("加入对局");
    await picture("joined");
  },

  async VEzevSettingPopup(game, picture) {
    const room = stageLobby(game.world, game.uid, { bots: 1 });
    // The user gives up the seat but stays in the room as its owner, so the settings can be
    // reached.
    room.part(Board).leave(game.uid);
    await game.open("Party", { rid: room.rid });
    await picture("owner");
    await game.tap("设置");
    await game.tap("maxCoin/item");
    await picture("open");
  },

  async VEzevGameStartPopup(game, picture) {
    await game.open("Party", { rid: stageLobby(game.world, game.uid).rid });
    await game.tap("开始游戏");
    // The first picture falls 1600 ms after the start, the second 2600 ms later, in the draw.
    // After that the scene waits for texts and nodes.
    await game.advance(1600);
    await picture("countdown");
    await game.advance(2600);
    await picture("draw");
    await game.until(/方先行/);
    await game.advance(500);
    await picture("first");
    await game.until("VEzevDealCardCenter");
    await game.advance(1100);
    await picture("deal");
  },

  async VEzevMoveTipPopup(game) {
    // The staged hand still holds cards, so the touch on the move button brings up the warning,
    // and the scene ends with it open.
    await sitDown(game, midGame);
    await game.tap("开始移动");
  },

  async VEzevBindPopup(game, picture) {
    const staged = await sitDown(game, midGame);
    await tapCard(game, 1);
    await picture("preview");
    await game.tap("使用卡牌");
    await game.tap("layout/item");
    await picture("choice");
    await game.tap("确认");
    await game.advance(400);
    await picture("bound");
    await game.until("开始移动");
    await picture("turn");
    // A 4 leads from grid 1 to grid 5, where no bomb is staged, so the picture shows the partner
    // being drawn in without a blast.
    staged.act({ do: "move" }, 4);
    await game.until("VEzevBindTrigger");
    await game.advance(400);
    await picture("partner");
  },

  async "DiziVive bombs"(game, picture) {
    const staged = await sitDown(game, midGame);
    staged.act({ do: "move" }, 3);
    await game.advance(2700);
    await picture("walk");
    await game.until("不拆除");
    await game.advance(400);
    await picture("question");
    // The tap must not let the animations run out, or the blast would be over before its picture.
    await game.tap("不拆除", { settle: false });
    await game.advance(400);
    await picture("blast");
    await game.advance(1200);
    await picture("paying");
    await game.until(/张卡牌/);
    await game.advance(400);
    await picture("cards");
  },

  async "DiziVive shovel"(game, picture) {
    // The same roll as in the bombs scene, but the question is answered with the dismantling card
    // that midGame deals.
    (await sitDown(game, midGame)).act({ do: "move" }, 3);
    await game.tap("btnConfirm", { settle: false });
    await game.until("VEzevShovel");
    await game.advance(300);
    await picture("digging");
  },

  async "DiziVive turret"(game, picture) {
    const staged = await sitDown(game, midGame);
    // The dice are loaded before the card is played, so the count and the landing places do not
    // depend on chance.
    staged.load(5, 1, 3, 6, 3, 5);
    await tapCard(game, 2);
    await game.tap("使用卡牌");
    await game.until("投掷炸弹");
    await picture("card");
    await game.tap("投掷炸弹");
    await game.advance(600);
    await picture("count");
    await game.tap("发射炸弹");
    await game.advance(600);
    await picture("dice");
    await game.until("炸弹落地为");
    await game.advance(2000);
    await picture("fire");
  },

  async "DiziVive coins"(game, picture) {
    (await sitDown(game, eventAhead(Event.BCGE_GatherCoin))).act({ do: "move" }, 1);
    await game.until(/随机事件/);
    await game.advance(400);
    await picture("event");
    await game.until("获取喵币");
    await game.advance(400);
    await picture("offer");
    await game.tap("获取喵币");
    // The amount is left open, so the scene does not depend on how much the event pays.
    await game.until(/获得\d+喵币/);
    await game.advance(900);
    await picture("gain");
  },

  async "DiziVive fire"(game, picture) {
    (await sitDown(game, eventAhead(Event.BCGE_DoubleDamage))).act({ do: "move" }, 1);
    await game.until("VEzevDealRandomEventCenter");
    await game.advance(600);
    await picture("coming down");
  },

  async "DiziVive rampage"(game, picture) {
    // The staging function takes its own parameter, because the outer constant has no value until
    // sitDown has finished.
    const staged = await sitDown(game, (staged) => {
      eventAhead(Event.BCGE_Rampage)(staged);
      const wardrobe = game.world.part(Wardrobes).of(staged.seat(2).uid);
      wardrobe.add(COUNTDOWN_EFFECT);
      wardrobe.putOn(COUNTDOWN_EFFECT);
      staged.seat(2).zado = { uid: staged.seat(2).uid, zadoLevel: 3, doubleDamage: true, zadoId: 99 };
    });
    staged.act({ do: "move" }, 1);
    await game.until("VEzevDealRandomEventCenter");
    await game.advance(500);
    await picture("lifted");
    await game.advance(1000);
    await picture("carried");
    await game.until(/的回合/);
    // In another player's turn a tap on a card shows its text above the hand. The second tap below
    // takes the selection back before the next move.
    await tapCard(game, 1);
    await picture("another's turn");
    await tapCard(game, 1);
    // A 6 leads from grid 8 to grid 14, where seat 4 stands.
    staged.act({ do: "move" }, 6);
    await game.until("VEzevTriggerRampageCenter");
    await game.advance(350);
    await picture("hit");
  },

  async "DiziVive base"(game, picture) {
    const staged = await sitDown(game, (staged) => {
      midGame(staged);
      // The ring has 16 grids, so a roll of 1 brings the user round to the own base on grid 1, and
      // with it the offer to upgrade.
      staged.seat(1).gridId = 16;
      // With seat 2 as first player, the round ends after the user's turn, and the next one opens
      // with its special event.
      staged.state.first = staged.seat(2);
    });
    staged.act({ do: "move" }, 1);
    await game.until("确认升级");
    await game.advance(400);
    await picture("offer");
    await game.tap("确认升级");
    await game.advance(250);
    await picture("upgrade");
    await game.until("回合特殊事件");
    await game.advance(2800);
    await picture("special round");
  },

  async "DiziVive watching"(game, picture) {
    const staged = await sitDown(game, (staged) => {
      midGame(staged);
      Object.assign(staged.state, { round: 2, first: staged.seat(2) });
      Object.assign(staged.seat(3), { isAuto: true, isBigNumberState: true });
    });
    staged.act({ do: "move" }, 2);
    // The user leaves after the move has been made, so the rest of it is seen as a spectator.
    staged.room.part(Board).leave(game.uid);
    await game.until(/踩到了炮塔/);
    await game.advance(600);
    await picture("left");
    await game.until("回合特殊事件");
    await game.advance(1000);
    await picture("cards for all");
  },

  async VEzevGameOverPopup(game, picture) {
    const staged = await sitDown(game, (staged) => {
      midGame(staged);
      // The user's roll of 4 ends on seat 2's base at grid 5. The payment due there lifts seat 2
      // from 18,400 over the winning amount.
      staged.seat(2).curCoin = 18_400;
    });
    staged.act({ do: "move" }, 4);
    await game.until(/获胜喵币数，游戏结束/);
    await game.advance(900);
    await picture("winner");
    await game.until("确定");
    await game.advance(1200);
    await picture("ranking");
  },
});
