/*
 * Draws a custom room from `TeamStore` and turns the taps of its members into requests on the
 * socket. The handlers leave the store alone, and their failed requests go to `showRefusal`.
 * Buttons on a seat pass its index as text, which is looked up in `userArray`, the same list and
 * order by which `render` fills the seats.
 */
import { component, type Label, type Node, type Toggle, type TouchEvent } from "engine";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { getGameReportName, getGameTypeName, matchTypeName } from "client/Scripts/Service/ConstantName";
import { kmatch } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { SceneType, setScene } from "client/Scripts/Store/AppContext";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { observe } from "client/Scripts/Utils/observe";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { Lobby } from "./Lobby";
import { Seat } from "./Seat";

const { Ready, Unready, UserGaming } = kmatch.UserState;

/**
 * A custom room: friends join by its number, and the owner starts the game. It redraws only on the server's
 * updates.
 */
@setScene(SceneType.Match)
@component("Room")
export class Room extends Lobby {
  titleLabel!: Label;
  numberLabel!: Label;
  modeSwitch!: Node;
  singleToggle!: Toggle;
  teamToggle!: Toggle;
  startButton!: Node;
  readyButton!: Node;
  cancelButton!: Node;
  findMateButton!: Node;
  singleSeats!: Node;
  groupSeats!: Node;

  override onEnable(): void {
    super.onEnable();
    observe(this.whileEnabled, this.render);
  }

  private render(): void {
    const { tid, gameType, matchType, userArray, owner } = TeamStore.teamInfo;
    // Without a complete team the last drawing stays.
    if (!tid || !gameType || !matchType) return;
    const isTeam = TeamHelper.is2v2(matchType);
    const isOwner = owner === Account.getUid();
    // Missing while the player is not in the list; then neither the ready nor the cancel button
    // shows.
    const own = userArray.find(({ uid }) => uid === Account.getUid());
    this.titleLabel.text = `${getGameTypeName(gameType)}${matchTypeName[matchType]}房间`;
    this.numberLabel.text = `房间号: ${tid}`;
    // Only the owner may change the type, and only in a Diru room.
    this.modeSwitch.active = isOwner && gameType === GamePlayType.Diru;
    this.singleToggle.checked = !isTeam;
    this.teamToggle.checked = isTeam;
    this.startButton.active = isOwner;
    this.readyButton.active = !isOwner && own?.state === Unready;
    this.cancelButton.active = !isOwner && own?.state === Ready;
    this.findMateButton.active = isTeam;
    this.singleSeats.active = !isTeam;
    this.groupSeats.active = isTeam;
    // Members and seats are paired by position, within the visible layout alone. An empty seat has
    // an entry too, with uid 0, so a seat is cleared through its entry; members beyond the last
    // seat are skipped.
    const seats = (isTeam ? this.groupSeats : this.singleSeats).all(Seat);
    for (const [index, { uid, state }] of userArray.entries())
      seats[index]?.init(uid, {
        ready: state === Ready,
        isOwner: uid === owner,
        inGame: state === UserGaming,
      });
  }

  startGame(): void {
    const { tid, gameType } = TeamStore.teamInfo;
    const kind = TeamHelper.is2v2(TeamStore.teamInfo.matchType) ? "组队" : "个人";
    // Reported before the request, so a start that the server refuses is still counted as a tap.
    thinkingDataUtil.track(TDEvent.AppClick, {
      screen_name: `${getGameReportName(gameType ?? GamePlayType.Angry)}${kind}房间`,
      btn_name: "匹配",
    });
    zozSocket.startGame(tid).catch(showRefusal);
  }

  /** The ready button passes a non-empty `isReady`, the cancel button none. */
  prepare(_touch: TouchEvent, isReady = ""): void {
    zozSocket.prepare(TeamStore.teamInfo.tid, !!isReady).catch(showRefusal);
  }

  /**
   * Sends nothing for an empty seat or an index outside the list.
   */
  kickOutUser(_touch: TouchEvent, index: string): void {
    const { tid, userArray } = TeamStore.teamInfo;
    const uid = userArray[Number(index)]?.uid;
    if (uid) zozSocket.kickUser(tid, uid).catch(showRefusal);
  }

  /**
   * Asks the player on a taken seat to trade places. The message appears at once, before the
   * server has answered, and an empty seat is ignored here.
   */
  applyChangeSeat(_touch: TouchEvent, index: string): void {
    const member = TeamStore.teamInfo.userArray[Number(index)];
    if (!member?.uid) return;
    uiManager.toast(`你向${UserCache.nameOf(member.uid)}申请了换座`);
    this.switchSeat(member);
  }

  /**
   * Shows the player of a taken seat, and moves to an empty one without asking anybody. An index
   * with no entry at all does nothing, as there is no seat number to send.
   */
  onSeatClick(_touch: TouchEvent, index: string): void {
    const member = TeamStore.teamInfo.userArray[Number(index)];
    if (member?.uid) UIUtil.getInstance().showUserInfo(member.uid);
    else if (member) this.switchSeat(member);
  }

  /**
   * Sends the `seatNum` of the entry, not the index that was tapped.
   */
  private switchSeat({ seatNum }: kmatch.TeamUser): void {
    zozSocket.switchSeat(TeamStore.teamInfo.tid, seatNum).catch(showRefusal);
  }

  /** A refused change puts the toggles back to the room's type. */
  changeMode(toggle: Toggle): void {
    // Any name other than "Single" asks for a team room.
    const matchType = toggle.node.name === "Single" ? MatchType.SingleRoom : MatchType.TeamRoom;
    zozSocket.changeTeamType(TeamStore.teamInfo.tid, matchType).catch((refusal: unknown) => {
      showRefusal(refusal);
      // The tap has already moved the toggles, and a refusal brings no update that would redraw
      // them, so `render` is called by hand. The page may have closed during the wait, hence the
      // check.
      if (this.valid) this.render();
    });
  }
}
