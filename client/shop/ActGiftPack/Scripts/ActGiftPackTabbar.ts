/*
 * Shows the gift pack shop's two tabs from one answer of the store. Each answer goes to `show`,
 * which updates the tab records, renders again what is already built and may pick a tab. `select`
 * then loads that tab's prefab if it has no content yet, and `showCurrent` switches the contents.
 * The methods share `tabs` and `current`, and since loading is asynchronous, `current` is read
 * again after the wait.
 */
import { component, PrefabAsset, stopTweens, tween, type Node, type TouchEvent } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import type { GiftPackInfo } from "client/Scripts/Service/giftPacks";
import { firstOf, serverNow } from "client/Scripts/Service/serverTime";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";
import { actGiftPackStore } from "./ActGiftPackStore";
import { ActGiftPackView, type Shelf } from "./ActGiftPackView";
import { kinds } from "./kinds";

/**
 * `content` stays unset until the prefab is loaded, and `isLoading` keeps a second tap from
 * starting a second load.
 */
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

  /**
   * The order matters: `show` fills index 0 with the limited packs and 1 with the weekly ones, and
   * `titles` is read by the same index.
   */
  private readonly tabs: Tab[] = [
    { kind: kinds.limit, list: [] },
    { kind: kinds.week, list: [] },
  ];
  /**
   * -1 means that no tab has been picked yet, which lets the first answer choose one.
   */
  private current = -1;
  private readonly packs = new Need(this, () => actGiftPackStore.getPackList(), this.show, {
    tells: true,
    changesAt: ({ time_limit_pack: limited }) => firstOf([limited?.start_time_sec, limited?.end_time_sec]),
  });

  override async beforeEnter(): Promise<boolean> {
    await this.packs.ask();
    return !!this.packs.answer;
  }

  private show({ time_limit_pack, week_pack_info = [] }: GiftPackInfo): void {
    const { pack_list: limited = [], start_time_sec = 0, end_time_sec = 0 } = time_limit_pack ?? {};
    const now = serverNow() / 1000;
    this.tabBar.active = limited.length > 0 && start_time_sec < now && now < end_time_sec;
    // The records are changed in place, so a tab keeps its `content` and `isLoading` when a new
    // answer comes.
    Object.assign(this.tabs[0]!, { list: limited, end_time_sec });
    Object.assign(this.tabs[1]!, { list: week_pack_info });
    for (const tab of this.tabs) tab.content?.need(ActGiftPackView).render(tab);
    if (this.current < 0 || !limited.length) this.select(limited.length ? 0 : 1);
  }

  onTab(_touch: TouchEvent, index: string): void {
    this.select(Number(index));
  }

  private async select(index: number): Promise<void> {
    const tab = this.tabs[index]!;
    this.current = index;
    if (!tab.content && !tab.isLoading) await this.build(tab);
    // Another tab may have been tapped during the load, so the one shown is `current`, not
    // `index`.
    if (this.valid && this.tabs[this.current]!.content) this.showCurrent();
  }

  private async build(tab: Tab): Promise<void> {
    tab.isLoading = true;
    const loading = AssetsHandler.loadAssets("ActGiftPack", tab.kind.content, PrefabAsset, this.node);
    // The loader has reported the failure.
    const prefab = await loading.catch(() => null);
    tab.isLoading = false;
    if (!this.valid) return;
    // `content` is still unset here, so selecting the tab again tries the load again.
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
    // A quick second tap would otherwise leave two tweens pulling the indicator to different
    // titles.
    stopTweens(this.indicator);
    tween(this.indicator).to(0.2, { x: this.titles[this.current]!.x }).start();
  }
}
