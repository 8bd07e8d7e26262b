import { component, Component, stage, type Label, type Sprite } from "engine";
import { GameSceneAssetKey, GameSceneUtil } from "client/Scripts/AssetsManager/GameSceneUtil";
import { menuButtonMiddle } from "client/Scripts/Component/menuButton";
import { GameStore } from "client/Scripts/Store/GameStore";

/** The exit button, at the height of the host's menu button. In a custom room it carries the room's number. */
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
    this.hasRid.node.active = GameStore.isRoomMode();
    this.notRid.node.active = !GameStore.isRoomMode();
    this.ridLabel.text = String(GameStore.getRid());
  }

  private align(): void {
    this.node.y = stage.size.height / 2 - menuButtonMiddle();
  }
}
