/*
 * Lists the backpack's rings that suit the current nest and lets the player pick one, while a
 * subclass decides what confirming does. `loadRings` refreshes and filters the backpack,
 * `showRings` switches between the list and the empty notice, and a click stores the ring's id in
 * `chosen` and draws again. `use` is the shared way to spend a ring: it asks the player, then the
 * server, and settles the local count.
 */
import { Component, type Label, type Node, type SoundClip } from "engine";
import { EDGE } from "client/Common/Blocks/text";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import type { Result } from "client/Scripts/Service/http";
import { StoreRingSubTab } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import type { OwnedRing } from "client/Scripts/Store/account/backpack";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import { Need, resultOf } from "client/Scripts/Utils/need";
import { LoverRing, type RingClick } from "./LoverRing";
import { currentNest, isSingle, ringsLeft } from "./nest";

const looks = {
  ready: { plate: 0x9c7cff, text: 0xffffff, edge: EDGE },
  idle: { plate: 0xe0e0e0, text: 0x969595, edge: 0xffffff },
};

/** Rings to pick one from, and a button that does something with it. */
export abstract class RingShelf extends Component {
  title!: Label;
  tip!: Label;
  list!: List;
  /** The button's label. */
  action!: Label;
  empty!: Node;
  emptyLabel!: Label;
  chime!: SoundClip;
  protected nest = currentNest();
  /**
   * The id of the picked ring, or -1 while there is none; `isReady` accepts positive ids only.
   */
  protected chosen = -1;
  protected isLabelled = true;
  /** Asked for also on the way back from the store, so that new rings appear. */
  private readonly rings = new Need(this, () => this.loadRings(), this.showRings, { tells: true });

  abstract onConfirm(): unknown;

  protected get isReady(): boolean {
    return this.chosen > 0;
  }

  protected get kind(): string {
    return isSingle(this.nest) ? "单身戒" : "婚戒";
  }

  /**
   * The wording is settled here, so the nest must already tell whether it is a single one.
   */
  override onLoad(): void {
    this.listen(this.node, LoverRing.EventType.RingClick, this.onRingClick);
    this.title.text = `背包中的${this.kind}`;
    this.tip.text = `请选择要使用的${this.kind}`;
    this.emptyLabel.text = `背包内暂无${this.kind}`;
  }

  private showRings(rings: readonly OwnedRing[]): void {
    this.empty.active = !rings.length;
    // `action` is just the label, so its parent, the plate, has to be hidden with it.
    for (const node of [this.title.node, this.action.node.parent!]) node.active = rings.length > 0;
    this.draw();
  }

  /**
   * Relies on a loaded answer. `draw` gives the list a length of 0 until there is one, so no cell
   * is asked for too early.
   */
  onRenderRing(cell: Node, index: number): void {
    const [ring, view] = [this.rings.answer![index]!, cell.need(LoverRing)];
    view.setData(ring, { showRingCount: this.isLabelled, showRingName: this.isLabelled });
    view.setActive(ring.ring_id === this.chosen);
  }

  onOpenStore(): void {
    const subTab = isSingle(this.nest) ? StoreRingSubTab.Single : StoreRingSubTab.Married;
    uiManager.open(UI.Store, { tab: "Ring", subTab });
  }

  /** Those in the backpack that suit the nest. */
  protected async loadRings(): Promise<Result<OwnedRing[]>> {
    const [error] = await resultOf(Account.updateUserBackpackInfo());
    if (error) return [error, null];
    // A ring without a config or without the flag counts as a wedding ring: a couple is offered
    // it, a single nest is not.
    const suits = ({ ring_id }: OwnedRing) =>
      !!ConfigStore.getRingConfig(ring_id)?.is_single_ring === isSingle(this.nest);
    return [null, Account.getUserRingList().filter(suits)];
  }

  /** Asks, and takes the ring from the backpack into the nest. */
  protected async use(ringId: number, desc: string): Promise<boolean> {
    const title = `确定要使用${ConfigStore.getRingConfig(ringId)?.name ?? ""}吗？`;
    if (!(await uiManager.confirm({ title, desc, ringId }, UI.LoverRingConfirm))) return false;
    // Read before the request, as the measure of success: with 2 rings before, 1 afterwards shows
    // that the ring was used.
    const before = ringsLeft(ringId);
    // Serves twice: to settle a lost answer, and below to keep the local count from being lowered
    // a second time.
    const isDone = () => ringsLeft(ringId) < before;
    if (!(await carriedOut(Api.useRing({ ring_id: ringId }), { isDone }))) return false;
    // After a lost answer the backpack has come anew.
    if (!isDone()) Account.updateUserRingList({ id: ringId, delta: -1 });
    AudioUtil.playAudio(this.chime);
    return true;
  }

  private onRingClick({ data }: RingClick): void {
    this.chosen = data.ring_id;
    this.draw();
  }

  /**
   * Needed after a change of `chosen` or of the answer, since the button's colours and the mark on
   * the cells depend on them.
   */
  private draw(): void {
    const { plate, text, edge } = this.isReady ? looks.ready : looks.idle;
    this.action.node.parent!.color = plate;
    this.action.node.color = text;
    this.action.outline = { color: edge, width: 3.5 };
    this.list.numItems = this.rings.answer?.length ?? 0;
  }
}
