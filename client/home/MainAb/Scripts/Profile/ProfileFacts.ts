/*
 * Writes a loaded player's record into the labels, pictures and titles of his card. One call of
 * show fills everything, and it may run again on the same nodes after a reload. The click handlers
 * open explanations, a title's dialog or the large avatar, whose address is read from the avatar
 * component and not kept here.
 */
import { Button, component, Component, Node, type Label, type Sprite } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { Badge } from "client/Scripts/Component/Badge";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { Gender } from "client/Scripts/Service/Constant";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { PreviewAvatar } from "client/Scripts/Utils/PreviewAvatar";
import { PropUtil } from "client/Scripts/Utils/PropUtil";
import { Util } from "client/Scripts/Utils/Util";
import type { TextFolder } from "./TextFolder";

const HIGHEST_TIER = 6;
const TITLE = { width: 188, height: 48 };

/** What the card shows of a player's record. */
@component("ProfileFacts")
export class ProfileFacts extends Component {
  avatar!: AvatarComp;
  badge!: Badge;
  nickname!: Label;
  sex!: Sprite;
  level!: Label;
  charm!: Label;
  charmLevel!: Sprite;
  location!: Label;
  supremeCard!: Node;
  monthlyCard!: Node;
  passMark!: Node;
  passLevel!: Label;
  titles!: Node;
  bio!: TextFolder;
  medal!: Sprite;
  tier!: Label;
  starIcon!: Node;
  stars!: Label;

  show(user: UserInfo): void {
    const { area, monthly_card, bp_level = 0, charm = 0 } = user;
    this.avatar.init(user);
    this.badge.setData(user);
    VipNickName.of(this.nickname).setNickName(user.nickname, user.vip_level);
    this.charm.text = String(charm);
    this.level.text = `Lv${user.level}`;
    this.supremeCard.active = !!monthly_card?.supreme;
    this.monthlyCard.active = !!monthly_card?.normal;
    this.passMark.active = bp_level > 0;
    this.passLevel.text = String(bp_level);
    this.bio.setText(user.sign || "这个人很懒，什么都没留下");
    // Without an area the text is a single space; the trim below reduces it to nothing, and the
    // whole location row is hidden.
    this.location.text = `${area?.province ?? ""} ${area?.city ?? ""}`;
    this.location.node.parent!.active = !!this.location.text.trim();
    const sex = user.gender === Gender.Male ? "male" : "female";
    AssetUtil.setSpriteFrame(this.sex, `Texture/PersonalProfileAlert/${sex}`, "Main");
    AssetUtil.setSpriteFrame(this.charmLevel, `Texture/Level/charm_${Util.getCharmLevel(charm)}`, "Common");
    this.setTitleInfo(user.title_info ?? []);
    if (user.group_mmr) this.setRankInfo(user.group_mmr);
    // This has to follow avatar.init, because largeAvatar reads its address from that component.
    if (this.largeAvatar) PreviewAvatar.preload(this.largeAvatar, this.node);
  }

  previewAvatar(): void {
    PreviewAvatar.preview(this.largeAvatar, this.avatar.imageSprite.node);
  }

  onMonthlyCardClick(_touch: unknown, kind: string): void {
    uiManager.toast(kind === "supreme" ? "至尊月卡用户" : "月卡用户");
  }

  onOpenCharmExplain(): void {
    uiManager.open(UI.CharmExplain);
  }

  /**
   * The ordinary picture serves when there is no separate preview.
   */
  private get largeAvatar(): string {
    return this.avatar.previewUrl || this.avatar.avatarUrl;
  }

  private setTitleInfo(ids: readonly number[]): void {
    this.titles.active = ids.length > 0;
    // The old titles go first; otherwise each reload would add the same ones again.
    this.titles.destroyChildren();
    for (const id of ids) {
      // The animation scales the node that it plays on, so the button is one above it.
      const [title, picture] = [new Node("Title"), new Node("picture")];
      for (const node of [title, picture]) node.resize(TITLE.width, TITLE.height);
      title.add(Button);
      // Each turn of the loop has its own id, so every button opens the dialog of its own title.
      title.on("click", () => uiManager.open(UI.DressDialog, { id }));
      title.append(picture);
      this.titles.append(title);
      PropUtil.renderTitle(id, picture);
    }
  }

  /**
   * The tier number selects both the label and the medal picture, so tier 4 loads medal_4.
   */
  private setRankInfo({ mmr, star_num }: UserInfo["group_mmr"]): void {
    this.tier.text = Util.MMR.getMedalLabel(mmr) ?? "";
    AssetUtil.setSpriteFrame(this.medal, `Texture/Level/medal_${mmr}`, "Common");
    // Icon and count appear together, and only in the highest tier with at least one star: tier 6
    // with 3 stars shows x3, while tier 5, or tier 6 with none, shows neither.
    this.starIcon.active = this.stars.node.active = mmr === HIGHEST_TIER && star_num > 0;
    this.stars.text = `x${star_num}`;
  }
}
