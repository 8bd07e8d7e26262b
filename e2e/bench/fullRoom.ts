import type { Browser } from "playwright-core";
import { GamePage } from "../gamePage";
import { frameCosts } from "./frameCosts";
import type { Figure } from "./measure";

/** The liveliest party room, with 200 lines in it and a new one every second. */
export async function fullRoom(browser: Browser, address: string): Promise<Figure> {
  const game = await GamePage.open(browser, address, { patience: 180_000 });
  await game.appears("Canvas/BaseLayer/TabRoot");
  await game.disappears("Transition");
  await game.until(() => game.page.evaluate("client.services.partyStore.partyList.length"), "the rooms");
  await game.page.evaluate(`(async () => {
    const { SocketParty, SocketSeat } = await import("/client/Scripts/ZozAdaptor/SocketParty.ts");
    const { uiManager, partyStore } = client.services;
    await uiManager.openInQueue("Party", { rid: partyStore.partyList[0].rid });
    const free = partyStore.roomInfo.seatList.findLast(({ uid }) => !uid);
    await SocketSeat.sit({ seatNum: free.seatNum });
    const write = (line) => SocketParty.sendMsg({ msgType: 1, msgContent: "大家晚上好，这是第" + line + "句" });
    for (let line = 1; line <= 200; line++) await write(line);
    setInterval(() => write(partyStore.msgList.length), 1000);
  })()`);
  await game.until(() => game.page.evaluate("client.services.partyStore.msgList.length > 200"), "the lines");
  // The slow frames are those with a new line: this many hold some twenty of them.
  return frameCosts(game, "Full party room with 200 lines, a frame", 1200);
}
