/*
 * Shows the lobby before a game and turns the user's taps into requests to the server. refreshBtn
 * works out the visible buttons from the user's own gamer record, leadership, the number of gamers
 * and the matching state. It runs on enabling, in initLayer and when the match state changes,
 * while a one-second interval keeps the matching time moving. Requests go through send, which
 * canTouch gates: initLayer opens the gate, and the title animation or an accepted start closes
 * it.
 */
import { component, Component, type ClipPlayer, type Label, type Node } from "engine";
import { EPartyMatchEvent, PartyMatchMgr } from "client/Scripts/BundleScripts/Party/PartyMatchMgr";
import { BetLevel } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { serverNow } from "client/Scripts/Service/serverTime";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { clickInterval } from "client/Scripts/Utils/decorators";
import { Util } from "client/Scripts/Utils/Util";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { fadeOut, setShown } from "../Component/fades";
import type { RodUroPendingAvatar } from "../Component/RodUroPendingAvatar";
import { RodUroGameConst } from "../Define/RodUroEnum";
import { toastRefusal } from "../Global/RodUroEmitter";
import { RodUroMgr } from "../Global/RodUroMgr";
import { RodUroStateMgr } from "../Global/RodUroStateMgr";
import { SocketRodUro } from "../Global/SocketRodUro";

/**
 * How long playTitleAnim keeps its caller waiting once the "start" clip has begun.
 */
export const TITLE_SECONDS = 1.8;

/** The lobby: who waits for the next game, and what the user can do about it. */
@component("RodUroPendingLayer")
export class RodUroPendingLayer extends Component {
  /** Plays "wait" and "start". */
  titleAnim!: ClipPlayer;
  avatars: RodUroPendingAvatar[] = [];
  btnReady!: Node;
  btnUnready!: Node;
  btnStart!: Node;
  btnJoin!: Node;
  btnLeave!: Node;
  btnMatch!: Node;
  btnUnmatch!: Node;
  labJoin!: Label;
  labTime!: Label;
  /** False once the game is about to begin. */
  private canTouch = true;

  override onEnable(): void {
    this.whileEnabled.listen(ZozEmitter, EPartyMatchEvent.PartyMatchStateChange, this.refreshBtn);
    this.whileEnabled.interval(1000, this.refreshMatchBtn);
    this.refreshBtn();
  }

  /** Fills the lobby, or hides it while a game runs. */
  initLayer(): void {
    setShown(this.node, RodUroStateMgr.ins.isBeforeStart());
    if (!this.node.active) return;
    this.canTouch = true;
    this.titleAnim.play("wait");
    this.refreshBtn();
    // toSorted makes a copy, so the manager's own list keeps its order. With two gamers the third
    // avatar gets undefined, so init must accept a missing gamer.
    const gamers = RodUroMgr.ins.getPlayGamers().toSorted((a, b) => a.gamerId - b.gamerId);
    for (const [index, avatar] of this.avatars.entries()) avatar.init(gamers[index]);
  }

  async playTitleAnim(): Promise<void> {
    // Set before the check below, so that touches end even when the lobby is hidden and the method
    // returns without waiting.
    this.canTouch = false;
    if (!this.node.active) return;
    this.titleAnim.play("start");
    await this.wait(TITLE_SECONDS);
  }

  playHideAnim(): void {
    if (this.node.active) fadeOut(this.node);
  }

  @clickInterval(200)
  async onTouchJoin(): Promise<void> {
    // A refused join ends here, so no ready request follows it. A leader who gets in is made ready
    // by the same tap, and refreshBtn never offers a leader the way back.
    if (!(await this.send(SocketRodUro.joinGame))) return;
    if (RodUroMgr.ins.isTeamLeader()) await this.send(SocketRodUro.gameReady);
  }

  @clickInterval(200)
  onTouchReady(): void {
    this.send(SocketRodUro.gameReady);
  }

  @clickInterval(200)
  onTouchUnready(): void {
    this.send(SocketRodUro.gameUnReady);
  }

  @clickInterval(200)
  async onTouchStart(): Promise<void> {
    // Touches end only when the start is accepted; after a refusal the user can try again.
    if (await this.send(SocketRodUro.startGame)) this.canTouch = false;
  }

  @clickInterval(200)
  onTouchLeave(): void {
    this.send(SocketRodUro.leaveGame);
  }

  @clickInterval(200)
  onTouchMatch(): void {
    this.send(() => SocketParty.startMatch({ roomType: tmproom.RoomType.RodUro, betLevel: BetLevel.Level2 }));
  }

  @clickInterval(200)
  onTouchUnmatch(): void {
    this.send(SocketParty.cancelMatch);
  }

  @clickInterval(200)
  onTouchInvite(): void {
    if (this.canTouch) uiManager.open(UI.InviteAlert);
  }

  private refreshBtn(): void {
    const game = RodUroMgr.ins;
    const self = game.getGamerByUid();
    const isMatching = PartyMatchMgr.ins.isRoomMatching();
    const isFull = game.getPlayGamers().length === RodUroGameConst.GAMER_COUNT;
    // Waiting means having a gamer record while the room is not matching. For a ready leader in a
    // room one gamer short, this shows match and leave, and hides ready, unready, start and join.
    const [isWaiting, isLeader] = [!!self && !isMatching, game.isTeamLeader()];
    this.btnReady.active = isWaiting && !self?.isReady;
    this.btnUnready.active = isWaiting && !!self?.isReady && !isLeader;
    this.btnStart.active = isWaiting && isLeader && isFull;
    this.btnMatch.active = isWaiting && isLeader && !isFull;
    this.btnUnmatch.active = !!self && isMatching;
    this.btnLeave.active = !!self;
    this.btnJoin.active = !self;
    this.labJoin.text = isMatching ? "正在匹配" : "加入对局";
    this.refreshMatchBtn();
  }

  private refreshMatchBtn(): void {
    // The start time is multiplied by 1000 to put it on the scale of serverNow(). Without a start
    // time the label keeps its last text.
    const since = PartyMatchMgr.ins.getStartMatchTime();
    if (since) this.labTime.text = Util.diffHourOfTime(since * 1000, serverNow());
  }

  /** True when the server has agreed. */
  private async send(request: () => Promise<unknown>): Promise<boolean> {
    // The request comes as a function so that nothing is sent while canTouch is false. It is
    // called without an object, so a method that needs `this` or arguments must be wrapped in an
    // arrow function. A rejection goes to toastRefusal and does not reach the caller as an error.
    return this.canTouch && !!(await request().catch(toastRefusal));
  }
}
