/*
 * Plays seeded games in which the player does five random things, and fails when no text he saw
 * ends with the net change of his coins. One loop, `watch`, moves the clock, collects the screen's
 * texts and dismisses notices; the deeds run between its calls. The coins are noted before the
 * start and compared after the room has stopped gaming and the player has had time to read the
 * result.
 */
import { Chance } from "server/chance";
import { Refusal } from "server/feature";
import { stageRodUro } from "server/features/rodUro/testing";
import { play, type TestGame } from "testing";
import { leaveApp } from "testing/disturb";
import type { Other } from "testing/Other";
import { soak } from "testing/soak";

const OWNER = 10_000_003;
/** Milliseconds between two looks at the screen. */
const LOOK = 500;
/** What closes a result or a notice. */
const ANSWERS = /^(我知道了|确定)$/;

/** What the player does in the middle of his game, and what happens to him. */
const deeds: Record<string, (game: TestGame, owner: Other) => unknown> = {
  "goes home": (game) => game.shows("Header/icon_back") && game.tap("Header/icon_back"),
  "comes back": ({ services }) => services.uiManager.openWhenFree("Party", { rid: services.partyStore.rid }),
  "opens a page": ({ services }) => services.uiManager.openWhenFree("Vip"),
  "looks at another app": (game) => leaveApp(game, 30),
  async "is cut off"(game) {
    game.cut();
    await game.advance(30_000);
    await game.mend();
  },
  "starts anew": (game) => game.reload({ upTo: "greeted" }),
  async "leaves the room"(game) {
    if (!game.shows("DragNode")) return;
    // Moves the node to a world height of 100 wherever it hangs: from 700 it is dragged by -600.
    await game.drag("DragNode", { by: { y: 100 - game.find("DragNode").worldPosition.y } });
    if (game.top === "PartyUnsitConfirm") await game.tap("PartyUnsitConfirm/confirm");
  },
  "is thrown out": ({ uid }, owner) => owner.ask("tmproom.KickUserReq", { uidList: [uid] }),
  "loses the room": (_, owner) => owner.ask("tmproom.ExitRoomReq", {}),
};

soak(
  "whatever happens during a game, its player reads what it has cost or brought him",
  async (seed) => {
    const chance = new Chance(seed);
    const game = await play({ seed });
    game.allowError(/resume bgm failed/);
    const owner = await game.other(OWNER);
    const { room, cardRoom } = stageRodUro(game.world, OWNER, [OWNER, game.uid]);
    owner.rid = room.rid;
    // Copied as a number before the start, so that the stake counts in the change.
    const { coin } = game.me;
    const read = new Set<string>();
    const watch = async (ms: number) => {
      for (let passed = 0; passed < ms; passed += LOOK) {
        await game.advance(LOOK);
        // Texts are gathered before the tap below, which may take them off the screen.
        for (const text of game.texts()) read.add(text);
        // A notice may just be coming over the result.
        if (game.shows(ANSWERS)) await game.tap(ANSWERS);
      }
    };

    await game.open("Party", { rid: room.rid });
    cardRoom.start(OWNER);
    await watch(15_000);
    // A seat left with just its live wire is out at its next cut, which shortens the game.
    for (const seat of cardRoom.table!.state.seats) if (chance.happens(0.7)) seat.wireIds = [seat.liveWire];
    const trail: string[] = [];
    for (let deed = 0; deed < 5; deed++) {
      const [name, act] = chance.pick(Object.entries(deeds));
      trail.push(name);
      try {
        await act(game, owner);
      } catch (error) {
        // Deeds are picked blindly, so the server may refuse one that no longer fits; any other
        // error fails the run.
        if (!(error instanceof Refusal)) throw error;
      }
      await watch(chance.between(1000, 40_000));
    }
    while (room.isGaming) await watch(30_000);
    // Without a room id there is no page to return to; otherwise the result may still have to be
    // shown there.
    const { rid } = game.services.partyStore;
    if (rid) await game.finish(game.services.uiManager.openWhenFree("Party", { rid }));
    await watch(30_000);

    const change = game.me.coin - coin;
    // The figure must stand alone at the end: 50 is found in "+50" but not in "150" or "-50".
    const figure = new RegExp(`(^|[^\\d-])${change}$`);
    if (![...read].some((text) => figure.test(text)))
      throw new Error(`${change} coins without a word: ${trail.join(", ")}`);
  },
  { seeds: 100, always: 1, timeout: 300_000 },
);
