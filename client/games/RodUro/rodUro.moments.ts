/*
 * Brings the game to the moments worth a picture, from the lobby to the final ranking. Hands,
 * first seat and moves are set, so the same scene comes up again, and the waits between moves are
 * chosen to stop inside an animation. A changed animation length therefore means changed waits
 * here.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import { BOTS } from "server/bots";
import { showFace } from "server/features/party/lines";
import { Rooms } from "server/features/party/rooms";
import { CardRoom } from "server/features/rodUro/cardRoom";
import { stageRodUro } from "server/features/rodUro/testing";
import { moments } from "testing/moments";
import { begin, inLobby, nextTurn, select } from "./testing";

/**
 * One hand for each seat, the user's first.
 */
const hands = [
  [1, 1, 2, 3, 4],
  [2, 2, 3, 3, 1],
  [1, 2, 2, 3, 3],
  [1, 4, 2, 1, 3],
];

export default moments({
  async "rodUro lobby"(game, picture) {
    await inLobby(game, 2);
    await picture("leader");
    await game.tap("匹配开局");
    await game.advance(3000);
    await picture("matching");
    // The wait ends when the search has filled the table, which is when the start button comes.
    await game.until("开始游戏");
    await game.until("title/start");
    await game.advance(500);
    await picture("start");
  },

  async "rodUro round"(game, picture) {
    const { move } = await begin(game, { hands, first: 2 });
    await game.advance(3600);
    await picture("deal");
    await game.advance(3700);
    await picture("subject");
    // Seat 2 begins, so the moves of 1 and 3 cards belong to seats 2 and 3, and the turn then
    // comes to the user at seat 0.
    await nextTurn(game);
    move(1);
    await game.advance(2500);
    move(3);
    await game.advance(700);
    await picture("play");
    await game.advance(6000);
    await select(game, 0, 1);
    await picture("turn");
    // The taps in the middle of an animation do not settle, since settling would run past the
    // frame that the next picture wants.
    await game.tap("btnQuestion", { settle: false });
    await game.advance(1000);
    await picture("challenge");
    await game.advance(1300);
    await picture("verdict");
    await game.advance(2500);
    move({ cut: 2 });
    await game.advance(300);
    await picture("cut");
    await game.advance(1800);
    await picture("safe");
  },

  async "RodUroSelfSettlementPopup after a lie"(game, picture) {
    const { state, move } = await begin(game, { hands });
    // Two wires are left, so the bomb shows a gap, and the red one tapped below is the one that
    // explodes.
    state.seats[0]!.wireIds = [1, 3];
    await nextTurn(game);
    move(3);
    await game.advance(1000);
    move("challenge");
    await game.until("touchs");
    await game.advance(1500);
    await picture("bomb");
    await game.tap("touchs/red", { settle: false });
    await game.advance(2400);
    await picture("fuse");
    await game.advance(800);
    await picture("bang");
    await game.until("确定");
    await game.advance(600);
    await picture("out");
    await game.tap("确定");
    await game.advance(1000);
    // The user is out but the game goes on, so the table is seen as a watcher sees it.
    await picture("watching");
  },

  async "rodUro among bots"(game, picture) {
    // Takes a room that the world already has instead of staging one.
    const room = game.world.part(Rooms).list(tmproom.RoomType.RodUro)[0]!;
    await game.open("Party", { rid: room.rid });
    await game.advance(8000);
    await picture("lobby");
    await game.until(/的回合/, { within: 120_000 });
    // The first seat is skipped; the other three each get a state of their own to show: gone,
    // played for, and talking.
    const [, gone, asleep, talker] = room.part(CardRoom).table!.state.seats;
    gone!.hasLeft = asleep!.isAuto = true;
    await game.until("超时", { within: 20_000 });
    showFace(room, talker!.uid, 4);
    room.push("tmproom.PushSpeakerChange", { rid: room.rid, speakerUid: talker!.uid });
    await game.advance(700);
    await picture("watching");
  },

  async RodUroGameOverPopup(game) {
    const { room, cardRoom } = stageRodUro(game.world, BOTS[0]!, [game.uid]);
    await game.open("Party", { rid: room.rid });
    await game.tap("开始游戏");
    // The user makes no move here, so the game may need up to half an hour of game time.
    await game.until(() => !cardRoom.table, { within: 1_800_000 });
    await game.advance(1000);
  },
});
