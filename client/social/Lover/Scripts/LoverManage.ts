/*
 * Shows a married nest and takes blessings for it. onLoad draws what the context already holds;
 * the answer of the record Need then goes through follow(), by which LoverHome updates its banner
 * and pair or ends the nest. Blessings, love, days and rings are drawn after that. A blessing
 * raises the shown count locally, and the settings get a callback that asks for the record again.
 */
import { component, Component, type Button, type Label, type Node } from "engine";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import type { CoupleRecord } from "client/Scripts/Service/routes/lover";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { granted } from "client/Scripts/Utils/carriedOut";
import { Need } from "client/Scripts/Utils/need";
import { showBlessingRewards } from "./blessingRewards";
import type { Hearts } from "./Hearts";
import { LoverRing, type RingClick } from "./LoverRing";
import { currentNest, isSingle, stageOf } from "./nest";
import { openSettings } from "./settings";

/** The stage of a finished nest: days, blessings and rings, and for its owners the settings. */
@component("LoverManage")
export class LoverManage extends Component {
  kind!: Label;
  days!: Label;
  loveRow!: Node;
  love!: Label;
  blessings!: Label;
  historyButton!: Button;
  /** What only the owners see. */
  ownersOnly: Node[] = [];
  divorcingTip!: Node;
  story!: Label;
  motto!: Label;
  list!: List;
  hearts!: Hearts;
  /**
   * Read again after a successful follow(), since LoverHome then offers a new context and leaves
   * this copy as it was.
   */
  private nest = currentNest();
  private rings: number[] = [];
  /**
   * Kept as a number so that a blessing can add to it without another request.
   */
  private blessCount = 0;
  private readonly record = new Need(
    this,
    () => Api.getMarriageInfo({ target_uid: this.nest.uid }),
    this.showRecord,
  );

  override onLoad(): void {
    const isOwn = Account.isSelf(this.nest.uid);
    // Ring clicks are heard on this node, so the cells of the list need no listeners of their own.
    this.listen(this.node, LoverRing.EventType.RingClick, this.onRingClick);
    for (const node of this.ownersOnly) node.active = isOwn;
    this.historyButton.interactable = isOwn;
    this.showCouple();
  }

  private showCouple(): void {
    const { nest } = this;
    const ring = ConfigStore.getRingConfig(nest.ringId);
    this.kind.text = isSingle(nest) ? "我已单身" : "我们在一起";
    this.story.text = ring?.desc_2 ?? "";
    this.motto.text = ring?.desc_1 ?? "";
    this.divorcingTip.active = !!nest.isDivorcing;
    this.loveRow.active = !isSingle(nest);
  }

  private showRecord(couple: CoupleRecord): void {
    const { marry_info: home, love_value: love = 0 } = couple;
    // This has to come first: false means that the nest is over, and nothing more is drawn for it.
    if (!this.nest.follow(stageOf(couple, this.nest.uid))) return;
    this.nest = currentNest();
    this.showCouple();
    this.showBlessings(home.bless_value ?? 0);
    this.love.text = `恩爱指数: ${love}`;
    this.days.text = String(home.marry_day_count ?? 0);
    // The ids must be in place before numItems is set, because onRenderRing reads them by index.
    this.rings = home.ring_list ?? [];
    this.list.numItems = this.rings.length;
  }

  onRenderRing(cell: Node, index: number): void {
    // The box holds bare ids, so the count of 1 just completes the shape that LoverRing takes and
    // is not shown.
    const ring = { ring_id: this.rings[index]!, count: 1 };
    cell.need(LoverRing).setData(ring, { showRingCount: false, showRingName: false });
  }

  onShowLoveNumRule(): void {
    uiManager.toast("恩爱指数等于双方守护值之和");
  }

  onShowBlessHistory(): void {
    uiManager.open(UI.BlessHistory);
  }

  onOpenSetting(): void {
    openSettings({ ...this.nest, ringList: this.rings }, () => this.record.ask());
  }

  async onBless(): Promise<void> {
    // Without a mate the owner's uid stands for both.
    const { uid, mateUid = uid } = this.nest;
    // The smaller uid goes first, so the order of the partners does not matter: 9 and 4 give
    // "4_9", and a lone 9 gives "9_9".
    thinkingDataUtil.track(TDEvent.AppClick, {
      screen_name: isSingle(this.nest) ? "单身小窝页" : "情侣小窝页",
      btn_name: "祝福",
      cp_couple: `${Math.min(uid, mateUid)}_${Math.max(uid, mateUid)}`,
    });
    const answer = await granted(Api.blessMarriage({ target_uid: uid }));
    // The view may have been closed while the request ran, and then nothing is drawn.
    if (!answer || !this.valid) return;
    const { reward_info: rewardList } = answer;
    if (rewardList?.length) showBlessingRewards(rewardList);
    this.hearts.release();
    // A shown 12 becomes 13 at once; the next record brings the server's own count.
    this.showBlessings(this.blessCount + 1);
  }

  private onRingClick({ data }: RingClick): void {
    uiManager.open(UI.RingItemPreview, { ringId: data.ring_id, operation: "null" });
  }

  private showBlessings(count: number): void {
    this.blessCount = count;
    this.blessings.text = `祝福指数: ${count}`;
  }
}
