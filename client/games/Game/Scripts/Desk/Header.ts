/*
 * Shows one of two exit sprites, one of them with the room's number, and keeps them level with the
 * host's menu button. Loading dresses both sprites and places the node; the stage's resize event
 * repeats the placing, whereas the choice of the sprite and the number change only when `refresh`
 * is called.
 */
import { component, Component, stage, type Label, type Sprite } from "engine";
import { GameSceneAssetKey, GameSceneUtil } from "client/Scripts/AssetsManager/GameSceneUtil";
import { menuButtonMiddle } from "client/Scripts/Component/menuButton";
import { GameStore } from "client/Scripts/Store/GameStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";

/** The exit button, at the height of the host's menu button. The player's own room shows the number that others type. */
@component("GameHeader")
export class Header extends Component {
  notRid!: Sprite;
  hasRid!: Sprite;
  ridLabel!: Label;

  override onLoad(): void {
    GameSceneUtil.dress(this.notRid, GameSceneAssetKey.Back);
    GameSceneUtil.dress(this.hasRid, GameSceneAssetKey.BackRid);
    this.listen(stage.events, "resized", this.align);
    this.align();
  }

  refresh(): void {
    // A watcher or a replay gets the plain button even in a room.
    const isMine = GameStore.isRoomMode() && !GameStore.isWatcher && !GameStore.isRecording;
    this.hasRid.node.active = isMine;
    this.notRid.node.active = !isMine;
    this.ridLabel.text = String(TeamStore.teamInfo.tid);
  }

  private align(): void {
    this.node.y = stage.size.height / 2 - menuButtonMiddle();
  }
}
