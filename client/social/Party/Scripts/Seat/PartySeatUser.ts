/*
 * Draws one player on a seat and opens that player's profile on a tap. `setUser` keeps the uid
 * that `openUserInfo` reads later, while the two marks are set apart from it and stay as they are
 * when the player changes.
 */
import { component, Component, type Label, type Sprite, type SpriteFrame } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { drawPlayer } from "client/Scripts/Component/drawPlayer";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Drawing } from "client/Scripts/Utils/drawing";

/** Who sits on a seat: picture, name and up to two marks. */
@component("PartySeatUser")
export class PartySeatUser extends Component {
  avatarComp!: AvatarComp;
  nickname: Label | null = null;
  tag!: Sprite;
  tag2!: Sprite;
  /**
   * 0 until `setUser` is first called, and `openUserInfo` does nothing while it is 0.
   */
  private uid = 0;
  private readonly occupant = new Drawing(this);

  setUser(uid: number): void {
    this.uid = uid;
    this.occupant.show(() => drawPlayer(uid, this.avatarComp, this.nickname, 5));
  }

  setTag(frame?: SpriteFrame | null): void {
    showMark(this.tag, frame);
  }

  setTag2(frame?: SpriteFrame | null): void {
    showMark(this.tag2, frame);
  }

  openUserInfo(): void {
    if (this.uid) uiManager.open(UI.Profile, this.uid);
  }
}

/**
 * Null or a missing frame both empties the sprite and hides its node.
 */
function showMark(mark: Sprite, frame: SpriteFrame | null = null): void {
  mark.frame = frame;
  mark.node.active = !!frame;
}
