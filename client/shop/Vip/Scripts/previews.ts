/*
 * Fills the preview popups of the VIP privileges and the explanation of the PLUS ones. Most take a
 * table from VipStore, look each row up in ConfigStore and write it to the picture or label with
 * the same index. Those arrays must therefore follow the table's order. Rows without a
 * configuration are skipped and keep their look from the prefab. The dress and gift popups also
 * open the DressDialog on a tap, and VipPlusExplain shows the player's own spending instead of a
 * table.
 */
import { component, readColor, type Label, type Node, type Sprite } from "engine";
import type { IMChatBubble } from "client/Scripts/Component/IMChatBubble";
import type { ImageComp } from "client/Scripts/Component/ImageComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { VipStore } from "client/Scripts/Store/VipStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { Need } from "client/Scripts/Utils/need";

// The popups that fill their rows from the catalogue, one row for each line of their VIP table.

export const NICKNAME_LEVELS = [2, 4, 6, 8];

/** A preview of dress; a tap on a piece opens its dialog. */
@component("VipDressPreview")
export class VipDressPreview extends UIView {
  pictures: Sprite[] = [];

  /**
   * The id arrives as text with the click. If the player doesn't own the piece, the dialog opens
   * with the id alone and the other values undefined.
   */
  onPreview(_touch: unknown, dressId: string): void {
    const id = Number(dressId);
    const { in_use, expire, fragment_num } = Account.getUserDress(id) ?? {};
    uiManager.open(UI.DressDialog, { id, in_use, expire, owned_fragment: fragment_num });
  }

  /**
   * `index` counts the table's rows, not the pieces found, so a missing configuration doesn't
   * shift the later pictures.
   */
  protected showDress(table: readonly { dressId: number }[]): void {
    for (const [index, { dressId }] of table.entries()) {
      const dress = ConfigStore.getDressConfig(dressId);
      if (dress) AssetUtil.setRemoteSpriteFrame(this.pictures[index], dress.pic);
    }
  }
}

@component("VipEnterEffectPreview")
export class VipEnterEffectPreview extends VipDressPreview {
  override init(): void {
    this.showDress(VipStore.VIP_ENTER_EFFECT_CONFIG);
  }
}

@component("VipCountDownPreview")
export class VipCountDownPreview extends VipDressPreview {
  avatars: ImageComp[] = [];

  override init(): void {
    const { dynamic_avatar, avatar = "" } = Account.getUserInfo();
    // The player's own avatar fills each of the frames; the thumbnail stands in when he has no
    // dynamic one.
    for (const picture of this.avatars)
      picture.render(dynamic_avatar || ImageUtil.getAvatarThumbnail(avatar));
    this.showDress(VipStore.VIP_COUNT_DOWN_CONFIG);
  }
}

@component("VipChatBubblePreview")
export class VipChatBubblePreview extends UIView {
  bubbles: IMChatBubble[] = [];
  names: Label[] = [];

  override init(): void {
    for (const [index, { dressId }] of VipStore.VIP_CHAT_BUBBLE_CONFIG.entries()) {
      const [config, label] = [ConfigStore.getChatBubbleConfig(dressId), this.names[index]!];
      if (!config) continue;
      label.text = config.name;
      // The label keeps its own colour when the configuration yields none.
      label.node.color = readColor(config.extra?.text_color ?? "") ?? label.node.color;
      // Bubbles load on their own without holding up the loop. A failure costs one bubble and a
      // warning, and its name stays in place.
      this.bubbles[index]!.setChatBubbleById(dressId).catch((error: unknown) =>
        console.warn("No bubble", error),
      );
    }
  }
}

@component("VipNicknamePreview")
export class VipNicknamePreview extends UIView {
  names: Label[] = [];

  override init(): void {
    for (const [index, label] of this.names.entries())
      VipNickName.of(label).setNickName("变色的昵称", NICKNAME_LEVELS[index]);
  }
}

@component("VipGiftPreview")
export class VipGiftPreview extends UIView {
  pictures: Sprite[] = [];
  names: Label[] = [];
  prices: Label[] = [];
  notes: Label[] = [];
  frames: Sprite[] = [];

  override init(): void {
    for (const [index, { giftId, relateAvatarBoxId }] of VipStore.VIP_GIFT_CONIFG.entries()) {
      const [gift, frame] = [ConfigStore.getGiftInfo(giftId), ConfigStore.findAvatarBox(relateAvatarBoxId)];
      // A row needs both the gift and the avatar frame, since its note names the frame; with one
      // missing, nothing of the row is written.
      if (!gift || !frame) continue;
      AssetUtil.setRemoteSpriteFrame(this.pictures[index], gift.pic);
      AssetUtil.setRemoteSpriteFrame(this.frames[index], frame.effect_pic);
      this.names[index]!.text = gift.name_zh || gift.name;
      this.prices[index]!.text = String(gift.price);
      this.notes[index]!.text = `收到此礼物可概率获得${frame.name}头像框`;
    }
  }

  onPreviewFrame(_touch: unknown, frameId: string): void {
    uiManager.open(UI.DressDialog, { id: Number(frameId), in_use: false });
  }
}

/** Below that level no privilege depends on the past 30 days. */
const FIRST_PLUS_LEVEL = 5;

@component("VipPlusExplain")
export class VipPlusExplain extends UIView {
  periodBox!: Node;
  periodLabel!: Label;

  /**
   * `show` runs with what Account already holds and again when the refreshed user info arrives, so
   * the popup isn't empty meanwhile.
   */
  private readonly own = new Need(this, () => Account.updateUserInfo(), this.show, { known: true });

  override init(): void {
    this.show();
  }

  private show(): void {
    // An unknown level counts as 0 and hides the box.
    this.periodBox.active = (Account.getVipInfo().vip_level ?? 0) >= FIRST_PLUS_LEVEL;
    this.periodLabel.text = `你在过去30天消耗的钻石数为：${Account.getPeriodDiamond()}`;
  }
}
