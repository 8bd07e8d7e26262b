/*
 * Serves two stages with one shelf. At ChangeRing it lists the rings in the nest's box and makes
 * the chosen one the main ring; otherwise it lists what RingShelf loads and uses up the chosen
 * one. Success in either case moves the nest to Married through nextStage(). Meanwhile the couple
 * Need passes the server's state to follow(), which can end the nest.
 */
import { component, Layout } from "engine";
import { Api } from "client/Scripts/Service/Api";
import type { Result } from "client/Scripts/Service/http";
import { LoverStage } from "client/Scripts/Service/Interface";
import type { OwnedRing } from "client/Scripts/Store/account/backpack";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { fetchStage } from "./nest";
import { RingShelf } from "./RingShelf";

/** Cells without names move closer together. */
export const NAMELESS_GAP = -16;

/** The ring box: one more ring goes into it, or another of its rings becomes the main one. */
@component("LoverRingManage")
export class LoverRingManage extends RingShelf {
  /**
   * The nest is available here because a base class sets up its fields before those of a subclass.
   */
  private readonly isChanging = this.nest.stage === LoverStage.ChangeRing;
  /** The partner may part meanwhile. */
  protected readonly couple = new Need(
    this,
    () => fetchStage(this.nest.uid),
    (now) => this.nest.follow(now),
  );

  protected override get isReady(): boolean {
    // With main ring 5, choosing 5 is refused when changing but accepted when adding.
    return this.chosen > 0 && !(this.isChanging && this.chosen === this.nest.ringId);
  }

  override onLoad(): void {
    super.onLoad();
    if (!this.isChanging) return;
    this.title.text = "戒指盒";
    this.action.text = "更换";
    this.isLabelled = false;
    this.list.node.first(Layout)!.gapY = NAMELESS_GAP;
  }

  @noRepeat()
  async onConfirm(): Promise<void> {
    if (!this.isReady) return uiManager.toast(this.isChanging ? "请选择另一枚戒指" : "请选择要使用的戒指");
    await (this.isChanging ? this.change(this.chosen) : this.add(this.chosen));
  }

  protected override async loadRings(): Promise<Result<OwnedRing[]>> {
    if (!this.isChanging) return await super.loadRings();
    // A negative value means that nothing is chosen yet. The main ring is preset just then, so
    // another load keeps the player's choice.
    if (this.chosen < 0) this.chosen = this.nest.ringId ?? -1;
    return [null, (this.nest.ringList ?? []).map((ring_id) => ({ ring_id, count: 1 }))];
  }

  private async change(ringId: number): Promise<void> {
    // The change counts as done once the server names the chosen ring as the main one.
    const isDone = async () => (await fetchStage(this.nest.uid))[1]?.ringId === ringId;
    if (!(await carriedOut(Api.replaceRing({ ring_id: ringId }), { isDone }))) return;
    uiManager.toast("更换成功");
    // The new ringId goes along, so that LoverHome draws the pair with it.
    this.nest.nextStage({ ...this.nest, ringId, stage: LoverStage.Married });
  }

  private async add(ringId: number): Promise<void> {
    const isThere = this.nest.ringList?.includes(ringId);
    const desc = isThere ? "戒指盒内已有此戒指，将增加魅力值" : "戒指盒内没有此戒指，将拓展戒指盒";
    if (!(await this.use(ringId, desc))) return;
    uiManager.toast("使用成功");
    // The ringId stays as it was, since an added ring does not become the main one.
    this.nest.nextStage({ ...this.nest, stage: LoverStage.Married });
  }
}
