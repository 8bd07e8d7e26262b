/*
 * Shows one seat's player, coins, cards, ready mark and absence. A full refresh goes through
 * initPanel, which takes over a gamer record; the other methods then update single parts between
 * refreshes. A uid of 0 stands for an empty seat. The panel keeps its own coin total, which
 * initPanel sets outright and onCoinChange adds to.
 */
import { component, Component, type Label, type Node } from "engine";
import { absenceOf } from "client/games/RoomGame/Scripts/presence";
import type { SeatCountdown } from "client/games/RoomGame/Scripts/SeatCountdown";
import type { AENumberChange } from "client/Scripts/Component/AENumberChange";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { Drawing } from "client/Scripts/Utils/drawing";
import type { PartyEmojiShower } from "client/social/Party/Scripts/Seat/PartyEmojiShower";
import type { SeatWave } from "client/social/Party/Scripts/Seat/SeatWave";
import { getHomeGridOfSeatNum } from "../Define/rules";
import { BCGameMgr } from "../Global/BCGameMgr";
import { showToast, SocketVEzev, toastRefusal } from "../Global/requests";

const ROLL_SECONDS = 1.2;
/** Pixels by which the bubble widens for the mark of the big-number card. */
const BIG_MARK_WIDTH = 17;

/** One seat: who plays there, with how many coins and cards. */
@component("VEzevInfoPanel")
export class VEzevInfoPanel extends Component {
  seatNum = 0;
  /** All that an empty seat does not show. */
  content!: Node;
  /** Marks a free seat in the lobby. */
  vacancy!: Node;
  avatarComp!: AvatarComp;
  countDown!: SeatCountdown;
  emojiShower!: PartyEmojiShower;
  soundWave!: SeatWave;
  bubble!: Node;
  labNickname!: Label;
  layoutCoin!: AENumberChange;
  labCardCount!: Label;
  iconBig!: Node;
  iconReady!: Node;
  offlineOrTimeout!: Node;
  labDes!: Label;
  /** Offers the seat of a player who has left. */
  btnAdd!: Node;
  uid = 0;
  /** The coins on show. They change when a flight of coins arrives, not when a game is adopted. */
  coin = 0;
  private readonly player = new Drawing(this);

  /**
   * Both get a function and not a number, because initPanel can give the seat to another player
   * later. The emoji follower gets 0 while this uid is not in the game.
   */
  override onLoad(): void {
    this.soundWave.follow(() => this.uid);
    this.emojiShower.follow(() => (BCGameMgr.ins.isGamer(this.uid) ? this.uid : 0));
  }

  initPanel(gamer: tmproom.BCGamer | undefined): void {
    // Must run before uid is overwritten. A refresh for the same player leaves a running emoji
    // alone.
    if (gamer?.uid !== this.uid) this.emojiShower.hideEmoji();
    this.uid = gamer?.uid ?? 0;
    this.content.active = !!this.uid;
    this.vacancy.active = !this.uid && BCGameMgr.ins.isPendingState();
    this.countDown.stopCountDown();
    // An empty seat stops here. Its old coin and card values stay in the hidden content until the
    // next player's record replaces them.
    if (!gamer?.uid) return;
    this.coin = gamer.curCoin;
    this.layoutCoin.stopChange();
    this.layoutCoin.setNum(this.coin);
    this.onCardChange(gamer.cards.length);
    this.setBigState(gamer.isBigNumberState);
    this.iconReady.active = gamer.isReady && BCGameMgr.ins.isPendingState();
    this.showPlayer();
  }

  showPlayer(): void {
    if (!this.uid) return;
    this.player.show(() => {
      this.labNickname.text = BCGameMgr.ins.getNickName(this.uid);
      this.avatarComp.init(BCGameMgr.ins.getAvatar(this.uid));
    });
    this.setOfflineOrTimeout();
  }

  /**
   * In the lobby the gamer is taken as undefined, so the button that offers a seat stays hidden
   * there.
   */
  setOfflineOrTimeout(): void {
    const gamer = BCGameMgr.ins.isPendingState() ? undefined : BCGameMgr.ins.getGamerByUid(this.uid);
    this.btnAdd.active = !!gamer?.isForceQuit;
    this.labDes.text = absenceOf(gamer);
    this.offlineOrTimeout.active = !!this.labDes.text;
  }

  setBigState(isOn: boolean): void {
    // The width below changes by a difference, so a repeated state must do nothing. Without this,
    // switching on twice would widen the bubble by 34 pixels, not 17.
    if (this.iconBig.active === isOn) return;
    this.iconBig.active = isOn;
    this.bubble.width += isOn ? BIG_MARK_WIDTH : -BIG_MARK_WIDTH;
  }

  /**
   * The total changes at once and only the label rolls behind it. With 500 coins, +100 and then
   * -30 during the roll leads to 570, whatever number the label had reached.
   */
  onCoinChange(change: number): void {
    this.coin += change;
    this.layoutCoin.stopChange();
    this.layoutCoin.changeTo(ROLL_SECONDS, this.coin);
  }

  onCardChange(count: number): void {
    this.labCardCount.text = String(count);
  }

  async onTouchAdd(): Promise<void> {
    const game = BCGameMgr.ins;
    if (game.isGamer()) return showToast("你已经加入了这局游戏");
    if (!game.canSeatIn(this.uid)) return showToast("你加入过这局游戏，暂只支持回到之前的位置");
    // The panel can be gone by the time the dialog is answered, so it must still be valid before
    // the request is sent.
    if (!(await uiManager.confirm({ desc: "确定加入游戏吗？" })) || !this.valid) return;
    await SocketVEzev.joinGame({ gridId: getHomeGridOfSeatNum(this.seatNum) }).catch(toastRefusal);
  }
}
