/*
 * Reuses the WeChat adapter and sends what differs to a second API object. Inherited methods go on
 * using `api`, while the overrides here call `qq`, so a new override must pick the object that
 * really has the member. Settings from either pass through the same `settings` helper, and
 * features that QQ goes without are replaced by empty or unimplemented members.
 */
import type { Node } from "engine";
import type { Lenient } from "engine/mini/lenient";
import { ask } from "engine/mini/runtime";
import type { RealtimeLogger } from "client/FirstScene/scripts/Log";
import { Settings } from "client/FirstScene/scripts/Settings";
import type { HostButton, HostSettings, OtherMiniProgram } from "../hostTypes";
import { notImplemented } from "../PlatformExtras";
import type { QQApi, WechatApi } from "./api";
import { buttonOver } from "./SocialHost";
import { Wechat } from "./Wechat";

/** QQ offers an interface like WeChat's, and its own for what differs. */
export class QQ extends Wechat {
  override readonly platform_name = "QQ";
  protected override readonly tag = "qq";

  constructor(
    api: Lenient<WechatApi>,
    private readonly qq: Lenient<QQApi>,
  ) {
    // `this.qq` is set only once this call returns, so nothing that runs while the base classes
    // are built may read it.
    super(api);
    // Callers test for this member, so it is set only where the host has it.
    if ("addRecentColorSign" in qq)
      this.addRecentColorSign = (query = "") => ask(qq, "addRecentColorSign", { query });
  }

  override get realtimeLogger(): RealtimeLogger {
    // The inherited getter would open WeChat's game log; with this override it is not opened here.
    return console;
  }

  override getSetting(): Promise<HostSettings> {
    return this.settings("getSetting", ask(this.qq, "getSetting", {}));
  }

  override openSetting(): Promise<HostSettings> {
    return this.settings("openSetting", ask(this.qq, "openSetting", {}));
  }

  override authorize(name: string, prefix = "scope"): Promise<unknown> {
    return ask(this.qq, "authorize", { scope: `${prefix}.${name}` });
  }

  override subscribeAppMsg(tmplIds: string[] = [], subscribe = true): Promise<unknown> {
    // An empty list is left out altogether: calling without arguments sends just `{ subscribe:
    // true }`.
    const wanted = tmplIds.length ? { subscribe, tmplIds } : { subscribe };
    return ask(this.qq, "subscribeAppMsg", wanted).catch(this.failing("subscribeAppMsg"));
  }

  /** Over the node at its own size, whatever its scale is just now. */
  override createAddFriendButton(
    node: Node,
    openid = Settings.customerServiceOpenId,
  ): HostButton | undefined {
    // `worldPosition` is taken as the node's centre. A node of 200 by 100 at (300, 1034) gives a
    // box from (200, 984).
    const { width, height, worldPosition } = node;
    const box = { x: worldPosition.x - width / 2, y: worldPosition.y - height / 2, width, height };
    return this.qq.createAddFriendButton({ openid, ...buttonOver(box) });
  }

  override exitMiniProgram(): void {
    this.qq.exitMiniProgram();
  }

  override navigateToMiniProgram(program: OtherMiniProgram): void {
    this.qq.navigateToMiniProgram(program);
  }

  override onKeyboardComplete: QQApi["onKeyboardComplete"] = (listener) =>
    this.qq.onKeyboardComplete(listener);
  override offKeyboardComplete: QQApi["offKeyboardComplete"] = (listener) =>
    this.qq.offKeyboardComplete(listener);
  /**
   * Does nothing when called directly. The inherited `onShareAppMessage` calls the API's own
   * `showShareMenu`, so it is not affected.
   */
  override showShareMenu(): void {}
  override onShareTimeline(): void {}
  override createVideoDecoder = notImplemented;
}
