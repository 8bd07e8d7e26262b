import { expect, test } from "vitest";
import { Rooms } from "server/features/party/rooms";
import { puppetsOf, stageRodUro, startRigged } from "server/features/rodUro/testing";
import { game, openPage } from "./harness";

const [ANN, BOB, CLEO] = [10_000_001, 10_000_002, 10_000_003];
const BUBBLE = "Canvas/PartyHangUp/Rest/DragNode";
const VIEW = "Canvas/BaseLayer/Party/Main/RodUroGameView";

test(
  "two windows lie, challenge and cut a wire while a third one watches",
  { timeout: 240_000 },
  async () => {
    const { room, cardRoom } = stageRodUro(game.world, ANN, [ANN, BOB]);
    game.world.part(Rooms).enter(CLEO, room);
    const [ann, bob, cleo] = await Promise.all(
      [ANN, BOB, CLEO].map(async (uid) => {
        const page = await openPage({ query: { uid }, patience: 60_000 });
        await page.appears(BUBBLE);
        await page.disappears("Transition");
        await page.tap(BUBBLE);
        await page.appears(`${VIEW}/PendingLayer/costPanel`);
        return page;
      }),
    );
    startRigged(cardRoom, { hands: [[2]] });
    const { state } = puppetsOf(cardRoom);

    await ann!.appears(`${VIEW}/btnLayer/btnPlayCard`);
    await ann!.tap(`${VIEW}/cardLayer/tray/slot0/card`);
    await ann!.tap(`${VIEW}/btnLayer/btnPlayCard`);
    await bob!.tap(`${VIEW}/btnLayer/btnQuestion`);
    await ann!.tap(`${VIEW}/centerLayer/CutLeadsCenter/touchs/green`);
    const hearts = `client.stage.root.first("RodUroGamerPanel").labHeart.text === "2/3"`;
    await cleo!.until(() => cleo!.page.evaluate(hearts), "the watcher to see the cut");
    expect([state.wasLie, state.seats[0]!.wireIds]).toEqual([true, [1, 3]]);
  },
);
