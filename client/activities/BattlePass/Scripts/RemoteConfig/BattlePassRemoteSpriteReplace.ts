/*
 * Puts the skin's picture for its key on the node's sprite, on load and again on
 * BattlePassSkinLoaded. The frame comes from the map in BattlePassRemoteMgr, and where that has
 * none for the key the sprite keeps what it shows.
 */
import { component, Component, Sprite } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { BattlePassRemoteMgr } from "./BattlePassRemoteMgr";
import { EBattlePassRemoteSpriteFrameKey as PictureKey } from "./keys";

/** Gives its node's sprite the skin's picture, where the skin has one. */
@component("BattlePassRemoteSpriteReplace", { order: -1 })
export class BattlePassRemoteSpriteReplace extends Component {
  key = PictureKey.background;

  override onLoad(): void {
    this.listen(Emitter, "BattlePassSkinLoaded", () => this.refresh());
    this.refresh();
  }

  refresh(key = this.key): void {
    // Kept for the next skin event, which refreshes without an argument.
    this.key = key;
    const frame = BattlePassRemoteMgr.ins.remoteSpriteFrame.get(key);
    if (frame) this.node.need(Sprite).frame = frame;
    else if (Enviroment.dev) console.log(`替换失败 ${PictureKey[key]}`);
  }
}
