/*
 * Fills a row with one person's picture, name, level, medal and online state, and sends that same
 * person up the node tree when the button is clicked. `render` stores the person that
 * `onActionBtnClick` dispatches, so it has to run before a click. The parts that start as null are
 * optional, and `render` skips the labels a prefab lacks.
 */
import { component, Component, type Label, type NodeEvent, type Sprite } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { Person } from "client/Scripts/Service/routes/friend";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { MMR } from "client/Scripts/Utils/util/numbers";
import { strClamp } from "client/Scripts/Utils/util/text";

/** Somebody in a list of an activity, with one thing to do: "ActionBtnClicked" travels up. */
@component("ActUserItem")
export class ActUserItem extends Component {
  avatarComp!: AvatarComp;
  nickNameLabel!: Label;
  userStateSprite!: Sprite;
  inviteBtn!: Sprite;
  mmrBgSprite: Sprite | null = null;
  mmrLabel: Label | null = null;
  userLevelLabel: Label | null = null;

  private userInfo!: Person;

  /** `status` says whether the person is online. */
  render(userInfo: Person): void {
    const { nickname, level, group_mmr, status } = userInfo;
    this.userInfo = userInfo;
    this.avatarComp.init(userInfo);
    this.nickNameLabel.text = strClamp(nickname, 6);
    if (this.userLevelLabel) this.userLevelLabel.text = level ? `Lv.${level}` : "";
    // Without a `group_mmr` the left side is empty and `??` gives "", so a row that is rendered
    // again drops the old medal's text.
    if (this.mmrLabel) this.mmrLabel.text = (group_mmr && MMR.getMedalLabel(group_mmr.mmr)) ?? "";
    if (this.mmrBgSprite) this.mmrBgSprite.node.active = !!group_mmr;
    if (group_mmr)
      AssetUtil.setSpriteFrame(this.mmrBgSprite, `Texture/Level/medal_${group_mmr.mmr}`, "Common");
    // Compared with undefined and not for truth, so a status of 0 still shows its picture.
    this.userStateSprite.node.active = status !== undefined;
    if (status !== undefined)
      AssetUtil.setSpriteFrame(this.userStateSprite, `Texture/Invite/state_${status}`, "MainAb");
  }

  onActionBtnClick(): void {
    this.node.dispatch("ActionBtnClicked", this.userInfo);
  }
}

declare module "engine" {
  interface NodeEvents {
    ActionBtnClicked: [NodeEvent<Person>];
  }
}
