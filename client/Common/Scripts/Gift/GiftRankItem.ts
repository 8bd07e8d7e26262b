/*
 * Draws one row of the gift rankings, either a guardian or a record of a gift. Both ways in pass
 * through take(), which draws the name, remembers the entry for the gift button and lets the
 * caller stop early if nothing has changed.
 */
import { Button, component, Component, type Label, type Sprite, type SpriteFrame } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { GiftParty } from "client/Scripts/Service/Enums";
import type { GiftRecord, Guardian } from "client/Scripts/Service/routes/gift";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { showPlace } from "client/Scripts/Utils/showPlace";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { DateUtil } from "client/Scripts/Utils/DateUtil";
import { Util } from "client/Scripts/Utils/Util";

/** A guardian or a gift record; each kind of row has only its own parts. */
@component("GiftRankItem")
export class GiftRankItem extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  total!: Label;

  /**
   * Medal and place are touched only by showGuardian(), so rows of records can do without them.
   */
  medal!: Sprite;
  medalFrames: SpriteFrame[] = [];
  place!: Label;

  /**
   * Emblem and gift parts are touched only by showRecord().
   */
  emblem!: TeamAvatarComp;
  giftPicture!: Sprite;
  giftCount!: Label;

  private info: Guardian | GiftRecord | null = null;

  showGuardian(guardian: Guardian, index: number): void {
    if (!this.take(guardian)) return;
    this.avatar.init(guardian);
    // Beyond the last medal the frame is undefined and the place has to be told by its number;
    // index 3 gives "4".
    showPlace(this.medal, this.place, this.medalFrames[index], String(index + 1));
    this.total.text = `守护${guardian.score}魅力`;
  }

  showRecord(record: GiftRecord): void {
    if (!this.take(record)) return;
    const isTeam = record.to_type === GiftParty.Team;
    // The row reacts to taps only for a clan. Both states are set each time, since the row may
    // have shown the other kind before.
    this.emblem.node.active = this.node.need(Button).interactable = isTeam;
    this.avatar.node.active = !isTeam;
    if (isTeam) this.emblem.init({ tid: record.uid, icon: record.avatar ?? "" });
    else this.avatar.init(record);
    this.total.text = DateUtil.formatDate(record.create_time, "YYYY-MM-DD HH:mm:ss");
    this.giftCount.text = `x${record.num}`;
    const gift = ConfigStore.getGiftInfo(record.gift_id);
    // Hidden for a gift that the catalogue does not have, or the row would keep the picture of an
    // earlier record.
    this.giftPicture.node.active = !!gift;
    if (gift) AssetUtil.setRemoteSpriteFrame(this.giftPicture, gift.pic);
  }

  onGiveGiftClick(): void {
    UIUtil.getInstance().showGiftPanel(this.info);
  }

  onClickTeam(): void {
    this.emblem.onClickTeamInfo();
  }

  /** False for the row that it shows already. */
  private take(info: Guardian | GiftRecord): boolean {
    // Compared by identity: a new object with equal contents is drawn again, while an entry
    // changed in place is not.
    if (info === this.info) return false;
    this.info = info;
    VipNickName.of(this.nickname).setNickName(Util.strClamp(info.nickname, 7), info.vip_level);
    return true;
  }
}
