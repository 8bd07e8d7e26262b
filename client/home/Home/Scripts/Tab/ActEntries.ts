/*
 * Decides which temporary entries the home page shows and what a tap on them opens. The offers are
 * fetched by fetchOffers and kept as the answer of a Need, from which showEntries can redraw
 * without a new request. entriesOf turns that answer into swiper entries, and showEntries shares
 * them out between the swipers and the places of the newbie tasks and the first-charge pack. When
 * there are activities, a notice is also announced to the home sequence, and closing one notice
 * looks for the next.
 */
import { component, Component, type Node, type NodeEvent } from "engine";
import { aliLogger } from "client/FirstScene/scripts/AliLogger";
import { Settings } from "client/FirstScene/scripts/Settings";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { isNoticeDue } from "client/Scripts/BundleScripts/Activity/dailyNotice";
import { Swiper, type SwiperEntry } from "client/Scripts/Component/Swiper";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import type { ActivityEntry } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { TaskState } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { GiftPackStatus } from "client/Scripts/Service/Interface";
import { firstOf, serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need, type Answer } from "client/Scripts/Utils/need";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { homeSequence } from "../homeSequence";
import { tapsOn } from "../track";

/**
 * What a tap needs travels with the entry. pageName tells the two shapes apart, so actId can be
 * read only for ActPage.
 */
interface Entry extends SwiperEntry {
  extra:
    | { pageName: "ActPage"; actId: number }
    | { pageName: "ActGiftPackView" | "FirstChargePack" | "ShareForCard" };
}

/**
 * Used only while the newbie tasks hold the place that the pack would otherwise have to itself.
 */
const FIRST_PACK: Entry = {
  img: "Home|Texture/Tab/Home/first_charge",
  reddot: 0,
  extra: { pageName: UI.FirstChargePack },
};

interface Offers {
  /** Purchases may be shown. */
  isSelling: boolean;
  /**
   * Empty when nothing may be sold or no activity is on.
   */
  activities: readonly ActivityEntry[];
  /** Seconds since the epoch. */
  endOfActivity: number | undefined;
  /**
   * Both times are in seconds, and either may be missing.
   */
  limitedPack: { start_time_sec?: number; end_time_sec?: number } | undefined;
}

const track = tapsOn("小程序首页");

/** The home page's temporary entries: newbie tasks, the first-charge pack and the rotating activities. */
@component("ActEntries")
export class ActEntries extends Component {
  newbieTaskNode!: Node;
  newbieTaskRedPoint!: Node;
  newbieTaskSprite!: Node;
  returnTaskSprite!: Node;
  firstChargePackNode!: Node;
  swipers: Swiper[] = [];

  private readonly offers: Need<Offers> = new Need(
    this,
    () => fetchOffers(this.offers.answer),
    this.showOffers,
    {
      // The pack changes its look at its start and again once its end has passed. The end itself
      // still belongs to the offer, hence the added second: a pack that ends at 1000 is still
      // limited at 1000 and plain at 1001.
      changesAt: ({ endOfActivity = 0, limitedPack: { start_time_sec, end_time_sec = 0 } = {} }) =>
        firstOf([start_time_sec, end_time_sec + 1, endOfActivity + 1]),
    },
  );
  /** A notice waits in the queue of views, or is opening. */
  private isNoticeQueued = false;

  /**
   * A change in the newbie tasks only redraws from the last answer, while the two other messages
   * ask for the offers again.
   */
  override onLoad(): void {
    this.listen(Emitter, CustomMessage.UpdateNoviceTaskNode, this.showEntries);
    for (const change of [CustomMessage.UpdateActEntry, CustomMessage.UpdateFirstChargePack] as const)
      this.listen(ZozEmitter, change, this.setActEntry);
    this.listen(this.node, Swiper.EventType.SwiperClicked, this.onEntryClicked);
    // The task entry depends on Account alone, so it need not wait for the offers.
    this.updateTaskNodeActive();
  }

  updateTaskNodeActive(): void {
    const record = Account.getNewbieTaskInfo();
    this.returnTaskSprite.active = Account.isOldUser();
    this.newbieTaskSprite.active = !Account.isOldUser();
    this.newbieTaskNode.active = Account.isShowNewbieTaskEntry();
    // Without a record the red dot keeps its last state.
    if (record) this.newbieTaskRedPoint.active = hasState(record.new_user_task_array, TaskState.FINISHED);
  }

  onOpenNewbieTask(): void {
    uiManager.open(Account.isOldUser() ? UI.ReturnTaskList : UI.NewbieTaskList);
  }

  onOpenFirstChargePack(): void {
    uiManager.open(UI.FirstChargePack);
  }

  // ---- entries that take turns

  setActEntry(): Promise<void> {
    return this.offers.ask();
  }

  private showOffers({ activities }: Offers): void {
    // The conditions for a notice are checked when the sequence calls back, not here, since
    // another view may be on top by then.
    if (activities.length) homeSequence.announce(() => void this.checkIfShowActAlert());
    this.showEntries();
  }

  /** At most one place is taken for good, so that the way to the activities never closes. */
  private showEntries(): void {
    // Has to come first: whether the task node is active decides below which places are taken.
    this.updateTaskNodeActive();
    // Before the first answer only the task entry is brought up to date.
    if (!this.offers.answer) return;
    // entriesOf builds a new array on each call, so the push and splice below leave the stored
    // answer as it was.
    const entries = entriesOf(this.offers.answer);
    const hasTasks = this.newbieTaskNode.active;
    const offersPack = isFirstPackOffered();
    // The tasks and the pack want the same place. The tasks win, and the pack takes its turn among
    // the activities.
    if (hasTasks && offersPack) entries.push(FIRST_PACK);
    this.firstChargePackNode.active = offersPack && !hasTasks;
    // Where both places are free, the last entry has one of its own.
    const slots = hasTasks || offersPack ? [entries, []] : [entries.splice(-1), entries];
    // With entries a, b and c and both places free, the first swiper gets c and the second a and
    // b. If a place is taken, the first swiper gets all of them and the second is hidden. There
    // are two slots, so there must not be more than two swipers.
    for (const [index, swiper] of this.swipers.entries()) {
      const slot = slots[index]!;
      swiper.node.active = slot.length > 0;
      if (slot.length) swiper.setData(slot);
    }
  }

  private onEntryClicked({ data }: NodeEvent): void {
    const { extra } = data as Entry;
    // Only the activity page takes a target, and only its taps are tracked here.
    if (extra.pageName !== UI.ActPage) return void uiManager.open(extra.pageName);
    uiManager.open(UI.ActPage, { targetActId: extra.actId });
    track("活动");
    thinkingDataUtil.track(TDEvent.ClickActivity, { activity_id: extra.actId, source: "首页" });
  }

  /** Opens the next activity notice that is due today. A player in the newbie guide gets none. */
  async checkIfShowActAlert(): Promise<void> {
    // The component may have been destroyed between the announcement or the closing of a notice
    // and this call.
    if (!this.valid || this.isNoticeQueued || Account.isInNewbieGuide) return;
    if (!uiManager.isTopUI(UI.TabRoot)) return;
    const next = this.offers.answer?.activities.find(({ act_id }) => isNoticeDue(act_id));
    if (!next) return;
    // Set before the wait, so that a second call in the meantime stops at the check above instead
    // of queueing the same notice twice.
    this.isNoticeQueued = true;
    // Closing this notice runs the search again, so several due notices follow one another until
    // none is left.
    const notice = { ...next, targetActId: next.act_id, onClose: () => this.checkIfShowActAlert() };
    await uiManager.openInQueue(UI.ActivityPop, notice, { isUnasked: true });
    this.isNoticeQueued = false;
  }
}

/** What is lost stays as it was. */
async function fetchOffers(before: Offers | null): Promise<Answer<Offers>> {
  const isSelling = ConfigStore.showIAP();
  const none = [null, null] as [null, null];
  // The requests run side by side, and each gives a pair of error and data. Where nothing may be
  // sold, the pair of nulls stands for a request that neither failed nor brought anything.
  const results = await Promise.all([
    Account.updateFirstChargePackStatus(),
    isSelling ? ApiAct.getActOpenState() : none,
    isSelling ? ApiAct.getGiftPackInfo() : none,
  ]);
  // The data of the first request is not needed here, as the pack's status is read from Account,
  // but its error still counts below.
  const [, [lost, state], [, packs]] = results;
  if (lost) aliLogger.sendError(`ActivityEntry -> onEnable: ${lost.getMessage()}`);
  if (state?.have_act) StorageUtil.setItem(StorageType.ActSort, state.act_array);
  // If the request failed, the activities of the last answer stay. If it succeeded without an open
  // activity, the list is emptied.
  const known = lost ? before?.activities : state?.have_act && state.extra_entry;
  const offers = {
    isSelling,
    activities: known || [],
    endOfActivity: state?.end_time_sec,
    limitedPack: packs?.time_limit_pack,
  };
  // The first error goes along with the offers, so that what did arrive is not thrown away.
  const lack = results.map(([error]) => error).find(Boolean);
  return lack ? [lack, offers] : [null, offers];
}

/**
 * The order matters: activities, then sharing, then the gift packs. As showEntries splits off the
 * last entry, the gift packs get the place of their own once they are on offer.
 */
function entriesOf({ isSelling, activities, limitedPack }: Offers): Entry[] {
  if (!isSelling) return [];
  const entries: Entry[] = activities.map(({ act_id, entry_img, reddot_num }) => ({
    img: entry_img,
    reddot: reddot_num,
    extra: { pageName: UI.ActPage, actId: act_id },
  }));
  const invitations = Account.getNewbieTaskInfo()?.invite_task_array ?? [];
  const offersShare = platform.canShare && !platform.isNative;
  // The entry stays until each invitation task is claimed, and has a dot while one is finished but
  // unclaimed. An empty list gives no entry.
  if (offersShare && invitations.some(({ state }) => state !== TaskState.CLAIMED)) {
    const reddot = hasState(invitations, TaskState.FINISHED) ? 1 : 0;
    entries.push({ img: "Home|Texture/Tab/Home/share_entry", reddot, extra: { pageName: UI.ShareForCard } });
  }
  // The gift packs follow the first-charge pack and never appear before it is bought.
  if (Account.isFirstChargePackBought()) {
    const { start_time_sec = 0, end_time_sec = 0 } = limitedPack ?? {};
    const now = serverNow() / 1000;
    // Both ends count as inside. A missing pack has 0 for both and is therefore never limited.
    const isLimited = start_time_sec <= now && now <= end_time_sec;
    const img = Settings.giftPackEntry[isLimited ? "limited" : "plain"];
    entries.push({ img, reddot: 0, extra: { pageName: UI.ActGiftPackView } });
  }
  return entries;
}

function isFirstPackOffered(): boolean {
  const canBuy = Account.getFirstChargePackStatus() === GiftPackStatus.CanBuy;
  // Being able to buy the pack is not enough: the flag that it has been shown must be stored on
  // the device too.
  return canBuy && !!StorageUtil.getItem(StorageType.FirstChargePackShowed);
}

function hasState(tasks: readonly { state: TaskState }[] | undefined, wanted: TaskState): boolean {
  // A missing list counts as having no such task.
  return !!tasks?.some(({ state }) => state === wanted);
}
