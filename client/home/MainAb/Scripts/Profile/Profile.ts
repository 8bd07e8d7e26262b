import { component, Sprite, type Label, type SpriteFrame } from "engine";
import { runHooks } from "client/Scripts/hooks";
import { InjectionKeys, provide } from "client/Scripts/Service/Injection";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import type { ProfileInfo } from "./ProfileInfo";
import type { ProfileTabs } from "./ProfileTabs";

const INFO_TAB = 0;

/** A player's card, by his uid or his short id. */
@component("Profile")
export class Profile extends UIView<number> {
  info!: ProfileInfo;
  tabs!: ProfileTabs;
  idLabel!: Label;
  /** The plate behind a usual id, then the one behind a short id. */
  idFrames: SpriteFrame[] = [];

  override async beforeEnter(): Promise<boolean> {
    const load = () => this.info.loadData(this.route.params);
    // A busy server refuses too, so nobody is said not to exist before he was asked for twice.
    const user = (await load()) ?? (await load());
    if (user) runHooks("hideBanners");
    else uiManager.toast("用户不存在");
    return !!user;
  }

  override init(): void {
    const { uid, short_uid } = this.info.user!;
    provide(InjectionKeys.profile, { uid });
    this.tabs.setActiveTab(INFO_TAB);
    this.idLabel.text = `ID: ${short_uid || uid}`;
    this.idLabel.node.parent!.need(Sprite).frame = this.idFrames[short_uid ? 1 : 0]!;
  }

  override onTop(): void {
    // Another player's card may have lain over this one.
    provide(InjectionKeys.profile, { uid: this.info.user!.uid });
    if (this.tabs.currentTab === INFO_TAB) this.info.loadData(this.route.params);
  }
}
