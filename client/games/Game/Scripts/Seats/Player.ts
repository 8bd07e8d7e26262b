/*
 * Drives what one seat at the table displays and what a tap on it does. `init` lays down the table
 * skin and the normal look, then applies the gamer's record and state, and an observer fills in
 * name and avatar from the user cache. After that, `setGamer`, `updateCurrent` and `setState`
 * change the seat piecemeal. The death flag and the target callback are shared between these
 * steps: a dead seat can't be offered, and the callback decides stacking order, arrow and tap.
 */
import { ClipPlayer, component, Component, stopTweens, tween } from "engine";
import type { Button, Label, Node, Sprite, SpriteFrame } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import { GameSceneAssetKey, GameSceneUtil } from "client/Scripts/AssetsManager/GameSceneUtil";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { GamerState } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { GameStore, type Gamer } from "client/Scripts/Store/GameStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";
import { observe } from "client/Scripts/Utils/observe";
import { anonymousName } from "client/Scripts/Utils/overlay/anonymous";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { strClamp } from "client/Scripts/Utils/util/text";
import { NewbieGuide } from "../Guide/NewbieGuide";
import { GameUIManager } from "../Manager/GameUIManager";
import { hasJustMoved } from "../zado_req";
import type { SeatCountdown } from "./SeatCountdown";

/** An offered seat stands above the mask of the target choice. */
const OFFERED_Z = 2;

/** One player's seat. */
@component("Player")
export class Player extends Component {
  /** Avatar and countdown, which grow together. */
  portrait!: Node;
  button!: Button;
  spotlight!: Node;
  avatarComp!: AvatarComp;
  countdown!: SeatCountdown;
  cardCountBg!: Sprite;
  cardCountLabel!: Label;
  nickNameBgSprite!: Sprite;
  nickNameLabel!: Label;
  leaveNode!: Node;
  deadNode!: Node;
  depositNode!: Node;
  micNode!: Node;
  showHandCardsBtn!: Node;
  chooseArrow!: ClipPlayer;
  superExchange!: ClipPlayer;
  teamMark!: Sprite;
  /** One for each pair of seats. The first is the viewer's team. */
  teamMarkSpriteFrames: SpriteFrame[] = [];
  superCardTag!: Sprite;
  /** Holds a super card, holds none. */
  superCardTagSpriteFrames: SpriteFrame[] = [];
  selectedSprite!: Sprite;
  selectedSpriteFrames: SpriteFrame[] = [];

  /**
   * Assigned only by `setGamer`. `uid` reads through it, so nothing that needs the uid may run
   * earlier.
   */
  gamer!: Gamer;
  openid = "";
  isDead = false;
  /**
   * What the seat last showed, so that `updateCurrent` animates only real changes of turn.
   */
  isCurrent = false;
  /**
   * Non-null exactly while the seat is offered as a target; only `setChooseTargetState` writes it.
   */
  private onChooseCallback: ((uid: number) => void) | null = null;

  get uid(): number {
    return this.gamer.uid;
  }

  init(gamer: Gamer, index: number): void {
    const isOther = !Account.isSelf(gamer.uid);
    const isMate = GameStore.isMate(gamer.uid);
    GameSceneUtil.dress(this.avatarComp.bgSprite!, GameSceneAssetKey.AvatarBg);
    GameSceneUtil.dress(this.nickNameBgSprite, GameSceneAssetKey.Nickname);
    GameSceneUtil.dress(this.cardCountBg, GameSceneAssetKey.CardNum);
    GameSceneUtil.dressLabel(this.cardCountLabel, GameSceneAssetKey.FontPlayerCard);
    this.superCardTag.node.active = isOther && GameStore.is3v3();
    // In 2v2 all the other seats carry a mark; in other modes only a mate does, with the picture
    // the sprite already has.
    this.teamMark.node.active = isOther && (GameStore.is2v2() || isMate);
    // Neighbouring indexes share a picture: 0 and 1 give frame 0, 2 and 3 give frame 1.
    if (GameStore.is2v2()) this.teamMark.frame = this.teamMarkSpriteFrames[Math.floor(index / 2)]!;
    // Has to precede `setGamingUI`, which reads `uid` from the gamer stored here.
    this.setGamer(gamer);
    this.setGamingUI();
    this.setChooseTargetState(null);
    // The normal look is already in place, so only a departure or death has to be laid over it.
    if (gamer.state !== GamerState.Gaming) this.setState(gamer.state);
    // Comes after the state is applied, because `setUserInfo` checks `deadNode` to decide whether
    // the new avatar must turn grey.
    observe(this, () => this.setUserInfo(UserCache.getUserInfo(gamer.uid)));
  }

  setGamer(gamer: Gamer): void {
    this.gamer = gamer;
    this.cardCountLabel.text = String(gamer.cards_number);
    this.superCardTag.frame = this.superCardTagSpriteFrames[gamer.super_card_type ? 0 : 1]!;
    // Needs a gamer still in play; `setDeathUI` hides the badge as well, since a death through
    // `setState` doesn't pass here.
    this.depositNode.active = !!gamer.isDeposit && gamer.state === GamerState.Gaming;
  }

  /** Until the record has come, the seat stays without a name. */
  setUserInfo(user: UserInfo | undefined): void {
    if (!user) return;
    const { isAnonymousMode } = GameStore;
    this.openid = user.openid;
    this.nickNameLabel.node.color = GameSceneUtil.nicknameColor;
    this.nickNameLabel.shadow = GameSceneUtil.nickNameShadow;
    const name = VipNickName.of(this.nickNameLabel);
    if (isAnonymousMode) name.setNickName(anonymousName(user.uid), 0);
    else name.setNickName(strClamp(user.nickname, 7), user.vip_level);

    // In anonymous mode the viewer keeps their own avatar with `avatar_box` set to 0, while
    // everybody else gets the same picture from the settings.
    if (!isAnonymousMode) this.avatarComp.init(user);
    else if (Account.isSelf(user.uid)) this.avatarComp.init({ ...user, avatar_box: 0 });
    else this.avatarComp.init({ avatar: Settings.anonymousAvatar });
    // The frame has only just been added to the avatar, and is not grey yet.
    if (this.deadNode.active) GrayUtil.setGrayEffect(this.node);
  }

  /** Each call starts the countdown of a current seat anew. */
  updateCurrent(isCurrent = this.uid === GameStore.getCurrentGamer()): void {
    // Runs before the early return below, so a repeated call for the same player renews the
    // countdown without replaying the animation.
    if (isCurrent) this.countdown.run(this.uid, GameStore.getLastTime());
    else this.countdown.stop();
    if (isCurrent === this.isCurrent) return;
    this.isCurrent = this.spotlight.active = isCurrent;
    // Ends a scaling still under way, so that a quick change of turn doesn't leave two tweens
    // pulling the portrait to different sizes.
    stopTweens(this.portrait);
    tween(this.portrait)
      .to(0.3, { scale: isCurrent ? 1.18 : 1 }, { easing: "backOut" })
      .start();
    if (isCurrent) this.node.need(ClipPlayer).play("currentGamerChange");
  }

  /** A dead player who leaves stays grey. */
  setState(state: GamerState): void {
    if (state === GamerState.Gaming) this.setGamingUI();
    if (state === GamerState.Leave) this.leaveNode.active = true;
    if (state !== GamerState.Dead) return;
    this.isDead = true;
    // The explicit false matters: the default would ask the store, which may still name this seat
    // as current.
    this.updateCurrent(false);
    this.setDeathUI();
  }

  setGamingUI(): void {
    const isOther = !Account.isSelf(this.uid);
    this.leaveNode.active = this.deadNode.active = false;
    this.cardCountBg.node.active = isOther;
    // Only a mate's seat has the button that leads to `showMateHandCards`; the viewer's own seat
    // never does.
    this.showHandCardsBtn.active = isOther && GameStore.isMate(this.uid);
    GrayUtil.removeGrayEffect(this.node);
  }

  private setDeathUI(): void {
    this.setChooseTargetState(null);
    this.deadNode.active = true;
    this.depositNode.active = this.cardCountBg.node.active = this.showHandCardsBtn.active = false;
    GrayUtil.setGrayEffect(this.node);
  }

  /** With a callback the seat is offered as a target; with null no longer. */
  setChooseTargetState(callback: ((uid: number) => void) | null): void {
    this.onChooseCallback = this.isDead ? null : callback;
    // Without a callback the button still works where a tap may open the user's card.
    this.button.interactable = !!this.onChooseCallback || this.hasCard;
    this.node.zIndex = this.onChooseCallback ? OFFERED_Z : 0;
    // Must follow the assignment of the callback, which decides whether the arrow appears. It also
    // wipes a pick left from an earlier choice.
    this.setSelectedState(-1);
  }

  /** 0 and 1 mark the first and the second pick; -1 none. */
  setSelectedState(pick: number): void {
    this.selectedSprite.node.active = pick >= 0;
    // For -1 the lookup finds nothing, so the frame becomes null.
    this.selectedSprite.frame = this.selectedSpriteFrames[pick] ?? null;
    // The arrow gives way to the mark once the seat is picked, and returns on -1 if the seat is
    // still offered.
    this.chooseArrow.node.active = pick < 0 && !!this.onChooseCallback;
    if (this.chooseArrow.node.active)
      this.chooseArrow.play(this.node.y < 0 ? "chooseArrowAniDown" : "chooseArrowAniUp");
  }

  /**
   * `side` is itself the clip's name. The node stays visible after the clip until
   * `hideSuperExchangeAnim` is called.
   */
  showSuperExchangeAnim(side: "first" | "second"): void {
    this.superExchange.node.active = true;
    this.superExchange.play(side);
  }

  hideSuperExchangeAnim(): void {
    this.superExchange.node.active = false;
  }

  onChoose(): void {
    // Being a target takes precedence over showing the user's card. In a replay the callback is
    // never called, and the tap falls through to the second branch.
    if (this.onChooseCallback && !GameStore.isRecording) this.onChooseCallback(this.uid);
    else if (this.hasCard && !hasJustMoved()) UIUtil.getInstance().showUserInfo(this.uid);
  }

  /** A tap shows who sits here. The tutorial's players are nobody, and anonymous ones keep to themselves. */
  private get hasCard(): boolean {
    return !NewbieGuide.isInGuide() && !GameStore.isAnonymousMode;
  }

  onShowMateHandCards(): void {
    GameUIManager.getInstance().showMateHandCards(this.uid);
  }
}
