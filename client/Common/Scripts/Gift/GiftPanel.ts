/*
 * Stocks two tabs of gifts, follows the player's choice of gift, amount and receiver, and turns
 * that choice into an order. The data come in through the needs below, and stock() hands them to
 * the shelves. A tapped cell comes back as an event and ends in onSelected(), which redraws notes,
 * amount and gain. The current tab, the selected gift and the amount are shared by nearly all
 * steps, and selecting a gift or showing a tab sets the amount back to 1, so an amount worth
 * keeping has to be set last.
 */
import { component, type Label, type Node, type NodeEvent, type Toggle } from "engine";
import { runHooks } from "client/Scripts/hooks";
import type { ApiError } from "client/Scripts/Service/ApiError";
import { GiftSource, PropAccess, SendGiftType } from "client/Scripts/Service/Constant";
import { giftRebate } from "client/Scripts/Service/giftRebate";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { checkMessage } from "client/Scripts/UI2/tooLittle";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need, resultOf } from "client/Scripts/Utils/need";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { Util } from "client/Scripts/Utils/Util";
import type { ShownGift } from "./GiftListItem";
import type { GiftMenu } from "./GiftMenu";
import type { GiftNotes } from "./GiftNotes";
import type { GiftReceiver, Receiver } from "./GiftReceiver";
import type { GiftShelves, GiftTab } from "./GiftShelves";
import { sendGift, surroundings, willBeGiven } from "./sendGift";

interface GiftPanelParams {
  userInfo: Receiver | null;
  /** The receivers to choose from. */
  userInfoList?: Receiver[] | null;
  type?: SendGiftType;
}

const USUAL_AMOUNTS = [99, 10, 1];
/** The least time between two sendings. */
const LOCK_MS = 500;

/** Sends a gift, bought or from the backpack, to a player or to the own clan. */
@component("GiftPanel")
export class GiftPanel extends UIView<GiftPanelParams> {
  shelves!: GiftShelves;
  notes!: GiftNotes;
  receiver!: GiftReceiver;
  amountMenu!: GiftMenu;
  amountButton!: Node;
  amountLabel!: Label;
  rebateLabel!: Label;

  private sendGiftType = SendGiftType.User;
  private currentTab: GiftTab | null = null;
  private selectedGift: ShownGift | null = null;
  private amount = 1;
  /** Set after a sending, so that the closing panel sends nothing more. */
  private isSent = false;

  private readonly offer = new Need(this, () => ConfigStore.getRealTimeGiftList(), this.stock, {
    once: true,
  });

  /** Gift cards may have been won or bought since the backpack was last read. */
  private readonly backpack = new Need(this, () => resultOf(Account.updateUserBackpackInfo()), this.stock, {
    once: true,
  });

  /** A gift to the clan has no receiver any more once the player is out of it. */
  private readonly clan = new Need(
    this,
    () => (this.sendGiftType === SendGiftType.Team ? Account.updateUserTeamInfo() : null),
    ({ team_info }) => (team_info ? this.receiver.showTeam() : this.close()),
  );

  /**
   * The three waits run side by side, so entering takes as long as the slowest of them.
   */
  override async beforeEnter(): Promise<void> {
    await Promise.all([this.offer.ask(), this.backpack.ask(), ConfigStore.arrival]);
  }

  override onLoad(): void {
    this.listen(this.node, "gift-selected", this.onGiftTapped);
    this.listen(this.shelves.node, "page-turned", this.onPageChange);
    this.stock();
  }

  /** The week's gifts may come when the player has chosen already. */
  private stock(): void {
    // Both needs call this when their answer comes. An answer before the panel is loaded draws
    // nothing, since onLoad() calls stock() itself.
    if (!this.loaded) return;
    // Read before showTab() below, which may select the first gift and puts the amount back to 1.
    const [gifts, chosen, amount] = [ConfigStore.getGiftList(), this.selectedGift, this.amount];
    this.shelves.stock({ gift: gifts, backpack: ownedGifts() });
    this.notes.preload(gifts);
    this.showTab(this.currentTab ?? "gift");
    // If the chosen gift is no longer on the tab, the selection that showTab() has made stays.
    if (!chosen || !this.shelves.reveal(chosen.id)) return;
    this.onSelected(chosen);
    // Has to follow onSelected(), which has just set the amount to 1.
    this.setAmount(amount);
  }

  override init({ userInfo, userInfoList, type = SendGiftType.User }: GiftPanelParams): void {
    runHooks("hideBanners");
    this.sendGiftType = type;
    // showTeam() leaves the receiver's targetUid alone, so an order for the clan goes out with its
    // initial 0.
    if (type === SendGiftType.Team) this.receiver.showTeam();
    else this.receiver.offer(userInfo, userInfoList ?? []);
    Account.refreshBalances();
  }

  onTabChange(_toggle: Toggle, tab: GiftTab): void {
    // Showing the same tab again would throw away the player's selection, page and amount.
    if (tab !== this.currentTab) this.showTab(tab);
  }

  onShowAmountSelector(): void {
    // The list is held here, so that the index picked later points into the same amounts whose
    // texts the menu showed, even if another gift has been selected meanwhile.
    const { amounts } = this;
    const texts = amounts.map((amount) => `x ${amount}`);
    this.amountMenu.open(texts, (index) => this.setAmount(amounts[index]!));
  }

  onSend(): void {
    const gift = this.selectedGift;
    if (!gift) return;
    // An empty tab keeps the gift selected before, because selectFirst() changes nothing there. A
    // selection alone therefore does not mean that the tab has something to send.
    if (!this.shelves.gifts.length) return uiManager.toast("暂无礼物卡");
    // Only a purchase is checked against the purse; what comes from the backpack is paid with
    // cards.
    const shortage = this.currentTab === "gift" && shortageFor(gift, this.amount);
    if (shortage) this.refuse(shortage);
    else if (gift.broadcast)
      uiManager.open(UI.GiftDanmuAlert, { inputCallback: (word) => this.handleSendGift(gift, word) });
    else this.handleSendGift(gift);
  }

  /**
   * On the gift tab the first gift is selected here and stays selected while pages turn. For the
   * backpack onPageChange() makes the selection, so it is not made twice.
   */
  private showTab(tab: GiftTab): void {
    this.currentTab = tab;
    this.shelves.show(tab);
    if (tab === "gift") this.selectFirst();
    this.onPageChange();
  }

  private onPageChange(): void {
    if (this.currentTab === "backpack") this.selectFirst();
    this.setAmount(1);
  }

  private onGiftTapped(event: NodeEvent<ShownGift>): void {
    event.stop();
    this.onSelected(event.data);
  }

  private selectFirst(): void {
    const [first] = this.shelves.gifts;
    if (first) this.onSelected(first);
  }

  private onSelected(gift: ShownGift): void {
    // Comes first, because the amounts getter and setAmount() read the selected gift. A gift with
    // nums [1] hides the amount button; one without nums offers the usual three amounts and shows
    // it.
    this.selectedGift = gift;
    this.amountButton.active = this.amounts.length > 1;
    this.shelves.mark(gift.id);
    this.notes.show(gift);
    this.setAmount(1);
  }

  private get amounts(): number[] {
    return this.selectedGift?.nums ?? USUAL_AMOUNTS;
  }

  private setAmount(amount: number): void {
    const gift = this.selectedGift;
    this.amount = amount;
    this.amountLabel.text = `x${amount}`;
    // The gain is left blank on an empty tab, where the selected gift may still be one from the
    // other tab.
    this.rebateLabel.text = gift && this.shelves.gifts.length ? gainOf(gift, amount) : "";
  }

  @noRepeat()
  private async handleSendGift(gift: ShownGift, word = ""): Promise<void> {
    if (this.isSent) return;
    // Started before the sending and awaited at the end, so the method lasts at least 500 ms.
    // After an answer in 120 ms some 380 ms are left to wait; after one in 800 ms nothing is.
    const lock = Util.sleep(LOCK_MS);
    const order = {
      ...surroundings(),
      gift_id: gift.id,
      num: this.amount,
      send_type: this.currentTab === "gift" ? GiftSource.Buy : GiftSource.Backpack,
      rec_type: this.sendGiftType,
      to_uid: this.receiver.targetUid,
      target_world: word,
    };
    // Must be made before sendGift() starts, because it notes the present state to compare with.
    // With 5 cards in the backpack and 2 to send, it counts the gift as given once 3 or fewer are
    // left.
    const isDone = willBeGiven(gift, order);
    // sendGift() resolves to an error or null, while carriedOut() is given a pair with the error
    // in front.
    const sent = sendGift(order).then((error) => [error, null] as const);
    const tell = (error: ApiError) => this.refuse(error.getMessage());
    if (await carriedOut(sent, { isDone, tell })) {
      this.isSent = true;
      // Noted before close() ends the panel. If the panel was already gone when the answer came,
      // the repeat button is not shown.
      const isHere = this.valid;
      this.close();
      // After the panel has closed, since the button belongs to the screen below.
      if (isHere) UIUtil.getInstance().showGiftDoubleHit(order);
    }
    await lock;
  }

  /** While the team is matching a shortage is only toasted, since the game may begin at any moment. */
  private refuse(message: string): void {
    // Outside matching the panel closes only if checkMessage() answers true; otherwise it stays
    // open with the choice as it was.
    if (TeamStore.isMatching) uiManager.toast(message);
    else if (checkMessage(message)) this.close();
  }
}

/**
 * Joins the cards with the catalogue. Cards that are used up or whose gift is not in the catalogue
 * drop out, and each gift is copied, so that num is not written into the catalogue's own entry.
 */
function ownedGifts(): ShownGift[] {
  return Account.getUserGiftCardsList().flatMap(({ id, num }) => {
    const gift = ConfigStore.getGiftInfo(id);
    return gift && num > 0 ? [{ ...gift, num }] : [];
  });
}

/**
 * A balance that just covers the price is enough: 10 gifts at 10 coins pass with 100 coins and
 * fail with 99. An unknown balance counts as 0, and gifts paid in neither coins nor diamonds give
 * no shortage.
 */
function shortageFor({ access, price }: ShownGift, amount: number): string | null {
  if (access === PropAccess.Coin && price * amount > (Account.getCoin() ?? 0)) return "金币不足";
  if (access === PropAccess.Diamond && price * amount > (Account.getDiamond() ?? 0)) return "钻石不足";
  return null;
}

/**
 * A charm of 5 times 10 reads "+50". A negative charm brings its own minus sign, and a rebate of 0
 * leaves out the diamond part.
 */
function gainOf(gift: ShownGift, amount: number): string {
  const [charm, rebate] = [(gift.charm ?? 0) * amount, giftRebate(gift, amount)];
  return `收礼人魅力值${charm > 0 ? "+" : ""}${charm}${rebate ? `, 钻石+${rebate}` : ""}`;
}
