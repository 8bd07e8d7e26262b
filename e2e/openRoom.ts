import type { GamePage } from "./gamePage";

/** From the home page into a party room, past the popups that greet a player. */
export async function openRoom(game: GamePage, rid: number): Promise<void> {
  const step = `(async () => {
    const { uiManager } = client.services;
    if (uiManager.isTopUI("Party")) return true;
    if (uiManager.currentRoute?.node.parent?.name === "PopupLayer") uiManager.back();
    else await uiManager.open("Party", { rid: ${rid} });
  })()`;
  await game.disappears("Transition");
  await game.until(() => game.page.evaluate(step), "the room");
}
