/*
 * Loads a player and spreads his record over the parts of the card. A call of loadData sets the id
 * and asks for the record, and show then keeps it as user, fills the parts and starts the requests
 * for clan and win rates. The button handlers work on the kept user, so they need one successful
 * load before them. What an own card shows or does differently is decided by Account.isSelf.
 */
import { component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import { MsgStore } from "client/Scripts/BundleScripts/IM/ChatStore";
import { Api } from "client/Scripts/Service/Api";
import type { Result } from "client/Scripts/Service/http";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { UILayer } from "client/Scripts/UI2/types";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { askFriendship } from "client/Scripts/Utils/askFriendship";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { clanOf, type ProfileClan } from "./ProfileClan";
import type { ProfileFacts } from "./ProfileFacts";
import type { ProfileLover } from "./ProfileLover";
import type { ProfileSeat } from "./ProfileSeat";
import type { ProfileWinRates } from "./ProfileWinRates";

/** A quicker load shows no spinner. */
const PATIENCE_MS = 1000;

/** The card's first tab: loads the player for its parts, and has what one can do with him. */
@component("ProfileInfo")
export class ProfileInfo extends Component {
  content!: Node;
  loadingNode!: Node;
  facts!: ProfileFacts;
  lover!: ProfileLover;
  clan!: ProfileClan;
  winRates!: ProfileWinRates;
  seat!: ProfileSeat;
  editButton!: Node;
  reportButton!: Node;
  addFriendButton!: Node;
  messageButton!: Node;
  likeCount!: Label;
  thumb!: Sprite;
  /** The thumb before a like, then after it. */
  thumbFrames: SpriteFrame[] = [];

  /**
   * Null until the first load succeeds; a later failure does not clear it.
   */
  user: UserInfo | null = null;
  private id = 0;
  /** It is hidden until it is known, so it cannot ask for itself. */
  private readonly clanRecord = new Need(
    this,
    () => this.user && clanOf(this.user),
    (clan) => this.clan.show(clan, this.user!.clan_id),
    { once: true },
  );
  /**
   * While the id is 0 no request is made.
   */
  private readonly record = new Need(this, () => (this.id ? fetchUser(this.id) : null), this.show);

  /** Answers the record that the tab holds then: after a failure, the one from before. */
  async loadData(id: number): Promise<UserInfo | null> {
    // Reloading the player already on the card keeps his content visible, however long it takes;
    // only another player can bring up the spinner.
    const isShown = !!this.user && this.id === id;
    const stopWaiting = this.timeout(PATIENCE_MS, () => !isShown && this.showLoading(true));
    this.id = id;
    await this.record.ask();
    // Cancels the timer, so a load of 300 ms never shows the spinner, while one of 1500 ms shows
    // it for the last half second.
    stopWaiting();
    if (this.valid && this.user) this.showLoading(false);
    return this.user;
  }

  @noRepeat()
  async onLike(): Promise<void> {
    const user = this.user!;
    // On the card's own layer, so that the card of one who liked can open over the records.
    if (Account.isSelf(user.uid))
      return void uiManager.open(UI.LikeRecordAlert, undefined, { layer: UILayer.BaseLayer });
    if (user.has_liked) return uiManager.toast("今天已经点过赞了～");
    const answer = await granted(Api.postUserInfoLike(user.uid, AppContext.isZadoScene));
    if (!answer) return;
    const rewardList = answer.reward_info ?? [];
    if (rewardList.length)
      uiManager.openWhenFree(UI.ActLunarYearSpecialRewardPopup, { rewardList, tiggerAct: true });
    // The reward popup comes before this check, so a reward is announced even if the card was
    // closed during the request.
    if (!this.valid) return;
    // The like is counted here without a reload: 4 becomes 5, and a missing count becomes 1.
    // Setting has_liked makes the next press end in the toast.
    this.user = { ...user, has_liked: true, be_like_num: (user.be_like_num ?? 0) + 1 };
    this.setLikeInfo(this.user);
  }

  @noRepeat()
  async onAddFriend(): Promise<void> {
    // Asking again runs show with a fresh record, whose is_my_friend decides between the two
    // buttons.
    if (await askFriendship(this.user!.uid)) await this.record.ask();
  }

  onOpenConversion(): void {
    MsgStore.chatToUid = this.user!.uid;
    uiManager.open(UI.IMConversation, { chatId: this.user!.uid, isGroup: false });
  }

  onSendGift(): void {
    UIUtil.getInstance().showGiftPanel(this.user);
  }

  onOpenReport(): void {
    uiManager.open(UI.ReportOrDelete, this.user!.uid);
  }

  onOpenEdit(): void {
    uiManager.open(UI.ProfileEdit, this.user!);
  }

  private async show(user: UserInfo): Promise<void> {
    const isOwn = Account.isSelf(user.uid);
    // Must come before clanRecord.ask below, whose request and handler both read this field.
    this.user = user;
    // Account's copy is renewed as well, because the edit view compares its draft with it to find
    // the price.
    if (isOwn) Account.setUserInfo(user);
    this.lover.init({ uid: user.uid, mate_uid: user.cp_uid, cur_ring: user.ring_id });
    this.facts.show(user);
    this.editButton.active = isOwn;
    this.reportButton.active = !isOwn;
    // Exactly one of the two buttons is visible: message on an own card or a friend's, add friend
    // on a stranger's.
    this.messageButton.active = isOwn || !!user.is_my_friend;
    this.addFriendButton.active = !this.messageButton.active;
    this.setLikeInfo(user);
    this.seat.renderPartyBtn(user.uid);
    await Promise.all([this.clanRecord.ask(), this.winRates.loadWinRate(user.uid)]);
  }

  private setLikeInfo({ uid, has_liked, be_like_num = 0 }: UserInfo): void {
    this.likeCount.text = String(be_like_num);
    // An own card has the second frame whether or not has_liked is set.
    this.thumb.frame = this.thumbFrames[has_liked || Account.isSelf(uid) ? 1 : 0]!;
  }

  private showLoading(on: boolean): void {
    this.loadingNode.active = on;
    this.content.active = !on;
  }
}

/**
 * The own record goes through Account and anyone else's through the profile request; both answer
 * in the same form, so the caller need not tell them apart.
 */
function fetchUser(id: number): Promise<Result<UserInfo>> {
  return Account.isSelf(id) ? Account.updateUserInfo() : Api.getUserProfile(id);
}
