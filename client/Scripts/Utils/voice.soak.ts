/*
 * Plays random sequences of events on a simulated game and server, and checks the voice state
 * after each. One list holds events that may open the microphone, the other those that must not.
 * Every turn notes whether the player is heard, runs one event, lets time pass, and then looks for
 * voice faults and for a microphone that opened without him.
 */
import { expect } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { Chance } from "server/chance";
import { stageClassic } from "server/features/classic/testing";
import { Teams } from "server/features/match/teams";
import { Rooms } from "server/features/party/rooms";
import { stageRoom } from "server/features/party/testing";
import { play } from "testing";
import { soak } from "testing/soak";
import { voiceFaults } from "testing/voice";

const [HOST, SEAT] = [10_000_002, 2];
const EVENTS = 25;
const { Diru } = GamePlayType;
const { Team3v3 } = MatchType;

soak(
  "between a party room and a team only the player himself opens his microphone",
  async (seed) => {
    // Latency and events are drawn from this one generator, so an additional draw anywhere changes
    // the run that a seed leads to.
    const chance = new Chance(seed);
    const game = await play({ seed, latency: chance.pick([0, 100]) });
    game.allowError(/resume bgm failed|^http\.error/);
    const { uid, world } = game;
    const room = stageRoom(world, HOST);
    // The room of an absent owner closes after a while.
    await game.other(HOST);
    const isInRoom = () => world.part(Rooms).of(uid) === room;
    const isSeated = () => !!room.seatOf(uid);
    const teamId = () => world.whereabouts(uid).team_info.tid;
    // Leaves the player in the room with its page closed, so that he can go on to a lobby or a
    // table.
    const enterRoom = async () => {
      await game.open("Party", { rid: room.rid });
      game.services.uiManager.back();
    };
    /** A question of the table may cover the button. */
    const tap = (button: string) => game.shows(button) && game.tap(button).catch(() => undefined);

    /** What the player does, and what befalls him. */
    const own: (() => unknown)[] = [
      () => isInRoom() && !isSeated() && room.sit(uid, SEAT),
      () => isSeated() && room.changeSeat(SEAT, { isForbidSpeak: false }),
      () => tap("MicNode"),
      () => tap("游戏语音频道"),
      () => tap("派对语音频道"),
      () => tap("Match/back"),
      () => game.scene === "Home" && !isInRoom() && !teamId() && enterRoom(),
      async () => {
        const { createTeam } = await import("client/Scripts/Store/teamLobby");
        // Checked after the import, since the scene or the team may have changed while it was
        // awaited.
        if (game.scene === "Home" && !teamId()) await game.finish(createTeam(Diru, Team3v3, 2));
      },
      async () => {
        if (game.scene !== "Home") return;
        stageClassic(world, [uid], { matchType: Team3v3, puppets: true });
        await game.until(() => game.scene === "Game");
      },
    ];
    const others: (() => unknown)[] = [
      () => isSeated() && room.changeSeat(SEAT, { isForbidSpeak: true }),
      () => isSeated() && room.stand(uid),
      () => isInRoom() && room.leave(uid, "tmproom.PushKickUser"),
      () => {
        const teams = world.part(Teams);
        if (!teamId() || game.scene !== "Home") return;
        // Two steps make up a kick: the server's team loses the player, then the push tells his
        // client.
        teams.leave(teams.get(teamId()), uid);
        world.push(uid, "kmatch.PushKickUser", { teamInfo: { tid: 0 }, kickUid: uid });
      },
      async () => {
        game.cut();
        await game.advance(chance.pick([300, 12_000]));
        await game.mend();
      },
      async () => {
        game.hide();
        await game.advance(chance.pick([300, 5000]));
        await game.show();
      },
    ];

    // Reads the current state by subscribing and unsubscribing at once. This works only if the
    // callback runs during the subscription; otherwise the answer would stay false.
    const isHeard = () => {
      let heard = false;
      const hear = game.services.voip.onStateChange(
        ({ rid, isMicOn, isMicDisabled }) => (heard = !!rid && isMicOn && !isMicDisabled),
      );
      hear.unsubscribe();
      return heard;
    };
    await enterRoom();
    for (let count = 0; count < EVENTS; count++) {
      const wasHeard = isHeard();
      // An event whose condition does not hold does nothing, but still uses up one of the turns.
      const event = chance.pick([...own, ...others]);
      await event();
      await game.advance(15_000);
      expect(await voiceFaults(game), `after ${String(event)}`).toEqual([]);
      // Falling silent or staying heard is fine here; only the change from unheard to heard fails.
      if (others.includes(event)) expect(isHeard() && !wasHeard, `opened by ${String(event)}`).toBe(false);
    }
  },
  { seeds: 200, always: 1 },
);
