import { component, type Sprite } from "engine";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { noticeKey, noticeDay } from "client/Scripts/BundleScripts/Activity/dailyNotice";
import type { ActivityEntry } from "client/Scripts/Service/ActRecords";
import { isFullscreen } from "client/Scripts/UI2/UIHistory";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";

interface Notice extends Partial<ActivityEntry> {
  targetActId?: number;
  /** Not called for a player who goes on to the activity. */
  onClose?(): void;
}

/** An activity's announcement, shown once a day. */
@component("ActivityPop")
export class ActivityPop extends UIView<Notice> {
  picture!: Sprite;
  button!: Sprite;

  /**
   * The pictures are all there is to see, so the popup waits for them. It does not come over another one that was opened
   * meanwhile: the home page opens it again after that.
   */
  override async beforeEnter(): Promise<boolean> {
    const { desc_img, button_img } = this.route.params;
    await Promise.all([
      desc_img && AssetUtil.setRemoteSpriteFrame(this.picture, desc_img),
      button_img && AssetUtil.setRemoteSpriteFrame(this.button, button_img),
    ]);
    const top = uiManager.currentRoute;
    return !top || isFullscreen(top.name);
  }

  override init({ act_id }: Notice): void {
    thinkingDataUtil.track(TDEvent.ViewActivity, { activity_id: act_id, is_auto: 1 });
  }

  /** Only now: a page that opens while the notice slides in takes it away unread. */
  override onOpenAnimationEnd(): void {
    StorageUtil.setItem(noticeKey(this.route.params.act_id), noticeDay());
  }

  /** Closes before it calls `onClose`: the home page shows the next notice only while it is on top. */
  onTouchClose(): void {
    this.close();
    this.route.params.onClose?.();
  }

  onTouchGo(): void {
    const { act_id, targetActId } = this.route.params;
    this.replaceBy(UI.ActPage, targetActId ? { targetActId } : undefined);
    thinkingDataUtil.track(TDEvent.ClickActivity, { activity_id: act_id, source: "公告轮播页" });
  }
}
