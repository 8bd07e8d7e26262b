import { component, Component, stage, type Label, type Sprite } from "engine";
import { GameSceneAssetKey } from "client/Scripts/AssetsManager/GameSceneUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { GameStore } from "client/Scripts/Store/GameStore";
import { Unit } from "client/Scripts/Utils/util/nodes";
import { dress } from "../Manager/tableSkin";

/** The exit button, at the height of the host's menu button. In a custom room it carries the room's number. */
@component("GameHeader")
export class Header extends Component {
  notRid!: Sprite;
  hasRid!: Sprite;
  ridLabel!: Label;

  override onLoad(): void {
    dress(this.notRid, GameSceneAssetKey.Back);
    dress(this.hasRid, GameSceneAssetKey.BackRid);
    this.listen(stage.events, "resized", this.align);
    this.align();
  }

  refresh(): void {
    this.hasRid.node.active = GameStore.isRoomMode();
    this.notRid.node.active = !GameStore.isRoomMode();
    this.ridLabel.text = String(GameStore.getRid());
  }

  private align(): void {
    const { top, height } = platform.menuButton;
    this.node.y = stage.size.height / 2 - Unit.toRpx(top + height / 2);
  }
}
