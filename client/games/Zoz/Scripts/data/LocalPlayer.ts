import { Gender } from "client/Scripts/Service/Constant";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";
import { eCardState } from "../constants";
import { PlayerState } from "../net/wire";

/** What the table knows of one player. Changes of state, auto-play and badge are announced. */
export class LocalPlayer {
  partyID = 0;
  /** After the game, what was won or lost. */
  coin = 0;
  rank = 0;
  /** Milliseconds since the epoch, and the length of the turn; both 0 in the turns of others. */
  countDownEndTime = 0;
  countDownTotalMs = 0;
  oneMoreGame = false;
  /** Left before the end. */
  forceQuit = false;
  power_torch_level = 0;
  /** Empty until the user's record has come. */
  nickname = "";
  avatarUrl = "";
  gender: number = Gender.Male;

  private state_: PlayerState | null = null;
  private isAuto_ = false;
  private cardState_ = eCardState.None;

  constructor(readonly uid: number) {}

  get state(): PlayerState {
    return this.state_ ?? PlayerState.InGame;
  }
  set state(value: PlayerState) {
    if (value === this.state_) return;
    this.state_ = value;
    ZozEmitter.emit("UpdatePlayerState", this.uid, value);
  }

  get isOut(): boolean {
    return this.state === PlayerState.GameOut;
  }

  get isAuto(): boolean {
    return this.isAuto_;
  }
  set isAuto(value: boolean) {
    if (value === this.isAuto_) return;
    this.isAuto_ = value;
    if (this.uid === ZozStaticData.uid) ZozEmitter.emit("UpdatePlayerAuto", value);
  }

  get cardState(): eCardState {
    return this.cardState_;
  }
  set cardState(value: eCardState) {
    if (value === this.cardState_) return;
    this.cardState_ = value;
    ZozEmitter.emit("UpdateCardState", this.uid, value);
  }
}
