import { component, PrefabAsset, stopTweens, tween, type Node, type TouchEvent } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { actGiftPackStore } from "./ActGiftPackStore";
import { ActGiftPackView, type Shelf } from "./ActGiftPackView";
import { kinds } from "./kinds";

interface Tab extends Shelf {
  content?: Node;
  isLoading?: boolean;
}

const TITLE_COLOR = { on: 0xe6fbff, off: 0x7582ff };

/** The gift pack shop: a tab for the limited packs, and one for the weekly ones. */
@component("ActGiftPackTabbar")
export class ActGiftPackTabbar extends UIView {
  tabBar!: Node;
  titles: Node[] = [];
  indicator!: Node;
  contentArea!: Node;

  private tabs: Tab[] = [];
  private current = 0;

  override async beforeEnter(): Promise<boolean> {
    const [error, info] = await actGiftPackStore.getPackList();
    if (error) {
      uiManager.toast(error.getMessage() || "获取礼包数据失败");
      return false;
    }
    const { pack_list: limited = [], start_time_sec = 0, end_time_sec = 0 } = info.time_limit_pack ?? {};
    const now = Date.now() / 1000;
    this.tabBar.active = limited.length > 0 && start_time_sec < now && now < end_time_sec;
    this.tabs = [
      { kind: kinds.limit, list: limited, end_time_sec },
      { kind: kinds.week, list: info.week_pack_info ?? [] },
    ];
    this.select(limited.length ? 0 : 1);
    return true;
  }

  onTab(_touch: TouchEvent, index: string): void {
    this.select(Number(index));
  }

  private async select(index: number): Promise<void> {
    const tab = this.tabs[index]!;
    this.current = index;
    if (!tab.content && !tab.isLoading) await this.build(tab);
    if (this.valid && this.tabs[this.current]!.content) this.showCurrent();
  }

  private async build(tab: Tab): Promise<void> {
    tab.isLoading = true;
    const loading = AssetsHandler.loadAssets("ActGiftPack", tab.kind.content, PrefabAsset, this.node);
    // The loader has reported the failure.
    const prefab = await loading.catch(() => null);
    tab.isLoading = false;
    if (!this.valid) return;
    if (!prefab) return uiManager.toast("加载礼包内容失败");
    tab.content = prefab.create();
    tab.content.active = false;
    this.contentArea.append(tab.content);
    tab.content.need(ActGiftPackView).render(tab);
  }

  private showCurrent(): void {
    for (const [index, { content }] of this.tabs.entries()) {
      const isCurrent = index === this.current;
      if (content) content.active = isCurrent;
      this.titles[index]!.color = isCurrent ? TITLE_COLOR.on : TITLE_COLOR.off;
    }
    stopTweens(this.indicator);
    tween(this.indicator).to(0.2, { x: this.titles[this.current]!.x }).start();
  }
}
