import { component, Grey, Layout, report, stage, systemEvents, type Node, type ScrollView } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { activityDecoratorMap } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";
import { tabBarLift } from "client/Scripts/Component/PageLayout";
import { DailyShare } from "client/Scripts/PlatformShare/PlatformShare";
import type { ActivityItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { firstOf, serverNow } from "client/Scripts/Service/serverTime";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";
import { initTransformChilds } from "client/Scripts/Utils/util/nodes";
import { ActView } from "../ActView";
import { EventType } from "../events";
import { ActivityTab } from "./ActivityTab";
import { inTabOrder } from "./tabOrder";

interface Slot {
  item: ActivityItem;
  building?: Promise<void>;
  /** Set when the building has ended; null where it gave no body. */
  view?: ActView | null;
}

const STRIP_SECONDS = 0.3;

/** All running activities, a tab and a body for each. The tabs do not change while it is open. */
@component("ActivityPage")
export class ActivityPage extends UIView<{ targetActId?: number; anchor?: string } | undefined> {
  bodies!: Node;
  dock!: Node;
  strip!: ScrollView;
  /** The title and the back button of a tab without a body; a body brings its own. */
  header!: Node;
  overMark!: Node;

  private slots: Slot[] = [];
  private current!: Slot;
  private tabs: ActivityTab[] = [];
  private readonly records = new Need(this, () => ApiAct.getActUserInfo(), this.refresh, {
    changesAt: ({ act_array }) => firstOf(act_array.map(({ end_time_sec }) => end_time_sec + 1)),
  });

  override async beforeEnter(): Promise<boolean> {
    this.bodies.resize(stage.size.width, stage.size.height);
    await this.records.ask();
    const config = this.records.answer;
    if (!config) return false;
    this.slots = inTabOrder(config.act_array, StorageUtil.getItem(StorageType.ActSort)).map((item) => ({
      item,
    }));
    const target = this.route.params?.targetActId;
    const first = target ? this.slotOf(target) : this.slots[0];
    if (!first) {
      uiManager.toast("活动已结束");
      return false;
    }
    this.current = first;
    await this.build(first);
    return true;
  }

  override onLoad(): void {
    this.listen(systemEvents, EventType.AnchorToTab, this.onAnchor);
    this.listen(systemEvents, CustomMessage.DaylyShare, this.onShared);
    this.listen(this.node, "ActTabTapped", ({ data }) => this.select(this.slotOf(data)!));
    this.listen(this.node, EventType.ActRecordsDue, this.onTop);
    this.listen(this.node, EventType.ActRedDotChange, ({ data }) => {
      console.log("收到的的红点数:", data.redDotNum);
      this.tabOf(data.actId)?.setRedDot(data.redDotNum);
    });
    this.dock.height += tabBarLift();
  }

  override init(): void {
    const row = this.strip.content!;
    initTransformChilds(row, this.slots.length);
    centreIfNarrow(row, this.strip.node.width);
    this.tabs = row.all(ActivityTab);
    for (const [index, slot] of this.slots.entries()) {
      this.tabs[index]!.init(slot.item, slot === this.current);
      this.build(slot);
    }
    this.showCurrent();
  }

  override start(): void {
    this.centreTab(0);
  }

  /** An anchor may open a popup, which the view manager refuses until this page has finished opening. */
  override afterEnter(): void {
    const { targetActId, anchor } = this.route.params ?? {};
    if (targetActId && anchor) this.onAnchor({ actId: targetActId, anchor });
  }

  /** A view over the page has closed: it may have paid, played or claimed. */
  override onTop(): Promise<void> {
    return this.records.ask();
  }

  private async refresh({ act_array }: AnswerOf<"/act_api/get_user_act_info">): Promise<void> {
    if (!this.loaded) return;
    const renders = act_array.map(async (item) => {
      const slot = this.slotOf(item.act_id);
      if (!slot) return;
      slot.item = item;
      this.tabOf(item.act_id)?.setRedDot(item.red_dot_num);
      await slot.building;
      await this.render(slot);
    });
    this.showCurrent();
    await Promise.all(renders);
  }

  private build(slot: Slot): Promise<void> {
    return (slot.building ??= this.makeBody(slot.item).then(async (view) => {
      await this.render({ ...slot, view });
      slot.view = view;
      if (view) view.node.active = slot === this.current;
    }));
  }

  private async makeBody({ act_id, act_type }: ActivityItem): Promise<ActView | null> {
    const binding = activityDecoratorMap.get(act_id);
    if (!binding) {
      console.warn("请使用装饰器绑定活动:", act_id, act_type);
      return null;
    }
    // The loader has reported what does not load.
    const prefab = await AssetsHandler.loadPrefab(binding.bundleName, binding.prefabPath, this.node).catch(
      () => null,
    );
    if (!prefab || !this.valid) return null;
    const body = prefab.create();
    const { width, height } = this.bodies;
    body.active = false;
    body.resize(width, height);
    body.place(0, height * (body.anchorY - this.bodies.anchorY));
    this.bodies.append(body);
    const view = body.get(ActView);
    if (!view) console.error("请检查类名是否正确，是否实现render方法:", act_id, act_type);
    return view;
  }

  /** An activity that throws is reported, and the others are still drawn. */
  private async render({ view, item }: Slot): Promise<void> {
    try {
      if (view?.valid) await view.render(item);
    } catch (error) {
      report(error, `activity ${item.act_id}`);
    }
  }

  private select(slot: Slot): void {
    if (slot.view === undefined) return uiManager.toast("活动资源加载中，请稍后");
    thinkingDataUtil.track(TDEvent.ClickActivity, { activity_id: slot.item.act_id, source: "活动tab" });
    if (slot === this.current) return;
    // The old body is hidden first: a view may swap a static setting while it is enabled.
    if (this.current.view) this.current.view.node.active = false;
    if (slot.view) slot.view.node.active = true;
    this.current = slot;
    this.showCurrent();
    this.centreTab(STRIP_SECONDS);
  }

  private showCurrent(): void {
    const { item, view } = this.current;
    for (const tab of this.tabs) tab.setActive(tab.actId === item.act_id);
    this.header.active = !view;
    const isOver = item.end_time_sec < serverNow() / 1000;
    // The server refuses from now on what the popups above the page offer. While it is still opening there are none.
    if (isOver && !this.overMark.active && uiManager.getUI(UI.ActPage))
      uiManager.backTo(UI.ActPage, { keepsReceipts: true });
    this.overMark.active = isOver;
    // Grey buttons do not look as if they still sold something. The header has the way back, which goes on.
    for (const part of view?.node.children ?? [])
      if (part.name !== "header") (part.get(Grey) ?? part.add(Grey)).enabled = isOver;
  }

  private centreTab(seconds: number): void {
    const { strip } = this;
    strip.stop();
    strip.scrollTo(
      () => ({ x: this.tabOf(this.current.item.act_id)!.node.x - strip.node.width / 2 }),
      seconds,
    );
  }

  private onAnchor({ actId, anchor }: { actId: number; anchor: string }): void {
    const slot = this.slotOf(actId);
    if (!slot) return;
    this.select(slot);
    slot.view?.anchorTo?.({ anchor });
  }

  /** The page reports a share once, whichever activity began it, and then draws them all again. */
  private async onShared(): Promise<void> {
    await DailyShare.onShareSuccess().then(
      () => this.onTop(),
      (error: Error) => uiManager.toast(error.message),
    );
  }

  private slotOf(actId: number): Slot | undefined {
    return this.slots.find(({ item }) => item.act_id === actId);
  }

  private tabOf(actId: number): ActivityTab | undefined {
    return this.tabs.find((tab) => tab.actId === actId);
  }
}

function centreIfNarrow(row: Node, room: number): void {
  const layout = row.need(Layout);
  layout.arrange();
  layout.left += Math.max(0, room - row.width) / 2;
}
