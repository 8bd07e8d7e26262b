/*
 * Holds the state of the match for the rest of the table and announces some of its changes on
 * `ZozEmitter`. `sync` takes in a full snapshot, and the `apply` methods change single parts
 * between snapshots. Players are held twice: `gamers` are the records of the last snapshot, while
 * `localPlayers` are lasting objects that are updated in place and announce changes through their
 * setters. The getters work out turn, phase and team from these fields and from `ZozStaticData`,
 * which knows whether the user is watching.
 */
import { deviceNow } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";
import { eCardState, PlayWatchState, speedUpDelayTimeValue, speedUpSpineValue } from "../constants";
import { CardType, Direction, GameState, MAX_ANGER, PlayerState } from "../net/wire";
import type { ZozCard, ZozFailInfo, ZozGamer, ZozRankInfo, ZozSnapshot } from "../net/wire";
import { LocalPlayer } from "./LocalPlayer";

/** The game as the service last told it. Times are milliseconds. */
export class GameData {
  state: GameState = GameState.None;
  /** The `MatchType`. */
  mode = 0;
  betLevel = 0;
  gameleftTime = 0;
  actionDirection: Direction = Direction.Clockwise;
  currentGamer = 0;
  stateLeftTime = 0;
  stateTotalTime = 0;
  gamers: ZozGamer[] = [];
  /** The anger. At 100 it stays, whatever snapshots say, until the explosion has been shown. */
  currScore = 0;
  /** The anger before the last card. */
  lastScore = 0;
  isSpeedUp = false;
  isNewUser = false;
  isPoni = false;
  isTeamMode = false;
  localPlayers: LocalPlayer[] = [];
  /** The last elimination, until its panel has shown it. */
  playerFail: ZozFailInfo | null = null;
  enterGameTime = 0;
  userGuideTipsCount = 0;

  sync(snapshot: ZozSnapshot): void {
    ZozStaticData.mode = this.mode = snapshot.mode;
    ZozStaticData.playerUids = snapshot.gamers.map(({ uid }) => uid);
    this.betLevel = snapshot.bet_level;
    this.gameleftTime = snapshot.game_left_time;
    this.actionDirection = snapshot.action_direction;
    this.currentGamer = snapshot.current_gamer;
    this.stateLeftTime = snapshot.state_left_time;
    this.stateTotalTime = snapshot.state_total_time;
    this.gamers = snapshot.gamers;
    this.state = snapshot.state;
    // The test looks at the anger held before this snapshot. If a card has raised it from 85 to
    // 100 and the snapshot already says 85, the 100 stays until `resetScore` puts the 85 back.
    if (!this.isExploding) this.currScore = snapshot.current_score;
    this.isSpeedUp = snapshot.is_speed_up;
    this.isNewUser = snapshot.is_new_user;
    this.isPoni = snapshot.show_act_skin === "poni";
    this.applyTeamMode(snapshot.is_team_mode);
    // The events go out after the snapshot's own fields are set, but before the loop below brings
    // the local players up to date.
    ZozEmitter.emit("UpdateGameState", this.state);
    ZozEmitter.emit("UpdateTotalTime", this.gameleftTime, this.isSpeedUp);
    // A new deal begins at zero whatever the snapshot says. This also ends the hold on an anger of
    // 100 that was left from the game before.
    if (this.state === GameState.Started) this.userGuideTipsCount = this.currScore = this.lastScore = 0;
    // Players are added or updated here, not removed. One who is missing from the snapshot stays
    // in `localPlayers` until `clearLocalPlayer`.
    for (const gamer of this.gamers) this.updateLocalPlayer(gamer);
  }

  applyGameState(state: GameState): void {
    this.state = state;
    ZozEmitter.emit("UpdateGameState", state);
  }

  applyTeamMode(isTeamMode: boolean): void {
    this.isTeamMode = isTeamMode;
    ZozEmitter.emit("updateTeamMode", isTeamMode);
  }

  /**
   * The new anger comes first, the old one second. A call with 100 and 85 makes `isExploding` true
   * and leaves 85 for `resetScore` to return to.
   */
  applyDiscardData(after: number, before: number): void {
    this.currScore = after;
    this.lastScore = before;
  }

  /** After an explosion the anger is what it was before the fatal card. */
  resetScore(): void {
    // Outside an explosion the call changes nothing: with an anger of 40 and 30 before it, 40
    // stays.
    if (this.isExploding) this.currScore = this.lastScore;
  }

  applyGameOverData(ranks: ZozRankInfo[]): void {
    for (const { uid, rank, theory_coin, is_leave, power_torch_level } of ranks) {
      const player = this.getLocalPlayer(uid);
      // A ranking for someone without a local player is skipped, so the players have to be there
      // before the results are applied.
      if (!player) continue;
      // A rank other than 0 also keeps later snapshots from replacing the coins set here, since
      // `updateLocalPlayer` fills them in only while the rank is 0.
      player.rank = rank;
      player.coin = theory_coin;
      player.forceQuit = is_leave;
      player.power_torch_level = power_torch_level;
      player.oneMoreGame = false;
    }
  }

  applyOneMoreGame(uid: number, isWanted = true): void {
    const player = this.getLocalPlayer(uid);
    if (player) player.oneMoreGame = isWanted;
  }

  /**
   * Null only clears the stored elimination. Otherwise the player's state setter announces the
   * change, while the record in `gamers` is left alone, so `getAliveCount` follows only with the
   * next snapshot.
   */
  applyPlayerFailInfo(fail: ZozFailInfo | null): void {
    this.playerFail = fail;
    const player = fail && this.getLocalPlayer(fail.fail_uid);
    if (player) player.state = PlayerState.GameOut;
  }

  applyIsSpeedUp(isSpeedUp: boolean): void {
    this.isSpeedUp = isSpeedUp;
    // The time sent along is the one from the last snapshot; it is not counted down in between.
    ZozEmitter.emit("UpdateTotalTime", this.gameleftTime, isSpeedUp);
  }

  clearLocalPlayer(): void {
    this.localPlayers = [];
  }

  /** From whose seat the table is seen: the user's, or the watched friend's. */
  get viewer(): number {
    return ZozStaticData.isWatcher ? ZozStaticData.watchId : ZozStaticData.uid;
  }

  /** Always false for a watcher. */
  get isMyTurn(): boolean {
    return !ZozStaticData.isWatcher && this.currentGamer === ZozStaticData.uid;
  }

  /** The user is to choose whom to swap hands with. */
  get isMyExchange(): boolean {
    return this.state === GameState.Exchange && this.isMyTurn;
  }

  /** Turns are being taken. */
  get isPlaying(): boolean {
    return this.state === GameState.Play || this.state === GameState.Exchange;
  }

  /** True from the deal until the game is over. */
  get isRunning(): boolean {
    return this.isPlaying || this.state === GameState.Started;
  }

  get isExploding(): boolean {
    return this.currScore >= MAX_ANGER;
  }

  getGamerByUID(uid: number): ZozGamer | undefined {
    return this.gamers.find((gamer) => gamer.uid === uid);
  }

  getMySelfGamer(): ZozGamer | undefined {
    return this.getGamerByUID(this.viewer);
  }

  getSelfPartyID(): number | undefined {
    return this.getMySelfGamer()?.party_id;
  }

  getMyTeamGamer(): ZozGamer | undefined {
    if (!this.isTeamMode) return undefined;
    // Returns the first other gamer of the viewer's party, so it fits teams of two.
    return this.gamers.find(({ uid, party_id }) => uid !== this.viewer && party_id === this.getSelfPartyID());
  }

  getMyTeamPlayer(): LocalPlayer | undefined {
    // Uid 0 stands for nobody, which gives undefined when there is no partner.
    return this.getLocalPlayer(this.getMyTeamGamer()?.uid ?? 0);
  }

  getLocalPlayer(uid: number): LocalPlayer | undefined {
    return this.localPlayers.find((player) => player.uid === uid);
  }

  getAliveCount(): number {
    // Only `GameOut` takes a player off the count; those who escaped or are offline still belong
    // to it.
    return this.gamers.filter(({ state }) => state !== PlayerState.GameOut).length;
  }

  /** The time since the table was entered. */
  getStayGameTime(): number {
    return deviceNow() - this.enterGameTime;
  }

  getNeedDiscardNum(uid: number): number {
    return this.getGamerByUID(uid)?.need_discard_num ?? 0;
  }

  getPlayWatchState(): PlayWatchState {
    // Being out is tested first, so a watcher gets `gameOut` as well once the watched friend is
    // eliminated.
    if (this.getLocalPlayer(this.viewer)?.isOut) return PlayWatchState.gameOut;
    return ZozStaticData.isWatcher ? PlayWatchState.watch : PlayWatchState.playGame;
  }

  getSpineSpeed(): number {
    return this.isSpeedUp ? speedUpSpineValue : 1;
  }

  getDelayTime(): number {
    // A factor to multiply a duration by, not a duration: 3 seconds become 1.98 in the sped-up
    // phase.
    return this.isSpeedUp ? speedUpDelayTimeValue : 1;
  }

  getCardPath(card: Omit<ZozCard, "id">): string {
    return this.cardFolder + pictureOf(card);
  }

  get cardFolder(): string {
    return this.isPoni ? "card/card_poni/" : "card/";
  }

  private updateLocalPlayer(gamer: ZozGamer): void {
    let player = this.getLocalPlayer(gamer.uid);
    if (!player) this.localPlayers.push((player = new LocalPlayer(gamer.uid)));
    const hasTurn = gamer.uid === this.currentGamer;
    player.state = gamer.state;
    player.isAuto = gamer.is_auto;
    player.partyID = gamer.party_id;
    // The game-over push tells what was won. Only who comes after it reads that from the snapshot.
    if (this.state === GameState.Over && !player.rank) {
      player.coin = gamer.coin;
      player.rank = gamer.rank;
    }
    // During an exchange the swap badge wins, even if the player still has cards to play.
    if (hasTurn && this.state === GameState.Exchange) player.cardState = eCardState.Swap;
    else player.cardState = hasTurn && gamer.need_discard_num > 0 ? eCardState.Double : eCardState.None;
    // The service sends a remaining time, which is turned into a moment on the device's clock so
    // that a countdown can be drawn without further messages. With 12,000 of 20,000 ms left, the
    // turn ends 12,000 ms from now and the ring starts at 0.6.
    player.countDownEndTime = hasTurn ? deviceNow() + this.stateLeftTime : 0;
    player.countDownTotalMs = hasTurn ? this.stateTotalTime : 0;
  }
}

export function pictureOf({ type, score }: Omit<ZozCard, "id">): string {
  // Only number cards have a picture for each score; cards of another type share one, whatever
  // their score.
  return type === CardType.CardTypeNum ? `card_${type}_${score}` : `card_${type}`;
}
