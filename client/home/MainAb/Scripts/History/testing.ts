/*
 * Builds a sheet with the history tab for `uid` and puts it on the current view. The profile is
 * provided before the tab is created, since the tab reads it on loading. The sheet is returned
 * after everything has settled, so a test can rename or destroy it.
 */
import type { Game } from "testing";

/** Lays the profile's history tab on a sheet over the top view, and answers the sheet. */
export async function showHistory(game: Game, uid = game.uid) {
  const { BlockInput, Node, Sprite, SpriteFrame } = game.engine;
  const { InjectionKeys, provide } = await import("client/Scripts/Service/Injection");
  const { AssetsHandler } = await import("client/Scripts/AssetsManager/AssetsHandler");
  provide(InjectionKeys.profile, { uid });
  const tab = await game.finish(AssetsHandler.loadPrefab("Main", "Prefab/Profile/ProfileGameRecord"));
  const frame = await game.finish(AssetsHandler.loadAssets("Common", "Texture/panel", SpriteFrame));
  const sheet = new Node("sheet");
  Object.assign(sheet.add(Sprite), { kind: "sliced", sizeMode: "fixed", frame });
  sheet.resize(740, 700);
  sheet.add(BlockInput);
  sheet.append(tab!.create());
  game.services.uiManager.currentRoute!.node.append(sheet);
  await game.settle();
  return sheet;
}
