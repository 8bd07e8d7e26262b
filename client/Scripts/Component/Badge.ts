/*
 * Shows the badge for a VIP level: an animated skeleton where the player has the privilege for it
 * and its files load, otherwise a still picture. The two stand on child nodes named Spine and
 * Sprite, and switching one on switches the other off. Since the files arrive later than the call
 * that asks for them, setData first clears what an earlier call left pending.
 */
import { component, Component, Skeleton, SkeletonFiles, Sprite } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { PrivilegeId } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { VipStore } from "client/Scripts/Store/VipStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { Util } from "client/Scripts/Utils/Util";

/** Seconds that an animated badge stands still at first. */
const REST = 1;

/** A player's VIP badge; nothing below level 1. */
@component("Badge")
export class Badge extends Component {
  /** Shows the signed-in player's by itself. */
  autoLoad = false;
  vipLevel = 0;
  private readonly animation = new Latest(this);

  override onLoad(): void {
    if (this.autoLoad) this.setData();
  }

  @Util.SafeMethod
  async setData(
    vip: Partial<Pick<UserInfo, "vip_level" | "period_diam">> = Account.getVipInfo(),
  ): Promise<void> {
    const level = (this.vipLevel = vip.vip_level ?? 0);
    // The timer may still be waiting to start the previous badge's idle animation, so it is
    // stopped before a new badge is chosen.
    this.stopTimer();
    this.animation.drop();
    // A level of 0 or a missing one hides the whole node, and a later call with a higher level
    // shows it again.
    this.node.active = level > 0;
    if (level <= 0) return;
    if (VipStore.hasPrivilege(PrivilegeId.DynamicBadge, vip)) {
      const path = `Spine/DynamicBadge/xz_v${level}`;
      const loading = AssetsHandler.loadAssets("Preload", path, SkeletonFiles, this.node);
      const files = await this.animation.of(loading);
      // GONE ends the call and leaves the children as they are, while a load without files falls
      // through to the still picture.
      if (files === GONE) return;
      if (files) return this.play(files);
    }
    this.show("Sprite");
    const sprite = Util.getChildComponent(this.node, "Sprite", Sprite);
    await AssetUtil.setSpriteFrame(sprite, `Texture/Badge/v${level}`, "Preload");
  }

  onOpenVip(): void {
    uiManager.open(UI.Vip, { targetLevel: this.vipLevel });
  }

  private play(files: SkeletonFiles): void {
    const skeleton = Util.getChildComponent(this.node, "Spine", Skeleton);
    if (!skeleton) return;
    this.show("Spine");
    skeleton.data = files;
    this.after(REST, () => skeleton.play("idle", { loop: true }));
  }

  private show(name: "Sprite" | "Spine"): void {
    for (const child of this.node.children) child.active = child.name === name;
  }
}
