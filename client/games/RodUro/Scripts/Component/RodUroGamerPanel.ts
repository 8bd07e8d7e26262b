import { component, stopTweens, tween, type Label, type Node, type Stop } from "engine";
import type { SeatCountdown, TurnTime } from "client/games/RoomGame/Scripts/SeatCountdown";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { ERodUroSkinAction, RodUroGameConst } from "../Define/RodUroEnum";
import { RodUroPlayer } from "./RodUroPlayer";
import type { RodUroSkinController } from "./RodUroSkinController";

/** The server counts skins from 1. */
const SKIN_OFFSET = 1000;
const PLAYED_BY_SERVER = 2;
const WAVE_MS = 2000;

/** A player at the table: the cat, and the plate below it. */
@component("RodUroGamerPanel")
export class RodUroGamerPanel extends RodUroPlayer {
  skinController!: RodUroSkinController;
  labCard!: Label;
  labHeart!: Label;
  iconDisuse!: Node;
  countdown!: SeatCountdown;
  /** Behind the cat whose move is awaited. */
  spotlight!: Node;
  soundWave!: Node;
  /** Where this player's cards fly from and to. */
  cardAnimLocation!: Node;
  offlineOrTimeout!: Node;
  labOfflineOrTimeout!: Label;
  private stopWave: Stop | null = null;

  override onLoad(): void {
    super.onLoad();
    this.listen(ZozEmitter, CustomMessage.SpeakerChange, this.onSpeaker);
  }

  init(gamer: tmproom.RodUroGamer, seatNum: number): void {
    this.showUser(gamer.uid, { avatar_box: 0 });
    this.skinController.init(gamer.skinId + SKIN_OFFSET, seatNum);
    this.refreshCardCount(gamer.cardCount);
    this.refreshHeartCount(gamer.wireIds.length);
    this.refreshOfflineOrTimeout(gamer);
    this.setDisuseState(gamer.isDie);
    this.stopCountDown();
  }

  refreshCardCount(count: number): void {
    this.labCard.text = String(count);
  }

  refreshHeartCount(count: number): void {
    this.labHeart.text = `${count}/${RodUroGameConst.MAX_HEART_COUNT}`;
  }

  refreshOfflineOrTimeout({ isForceQuit, state }: tmproom.RodUroGamer): void {
    this.offlineOrTimeout.active = isForceQuit || state === PLAYED_BY_SERVER;
    this.labOfflineOrTimeout.text = isForceQuit ? "离线" : "超时";
  }

  setDisuseState(isDie: boolean, animate = false): void {
    const mark = this.iconDisuse;
    stopTweens(mark);
    mark.active = isDie;
    mark.scale = animate ? 1.6 : 1;
    if (animate) tween(mark).to(0.08, { scale: 2 }).to(0.15, { scale: 1 }).start();
    this.skinController.playAnimation(isDie ? ERodUroSkinAction.baozha : ERodUroSkinAction.idle01, null);
  }

  startCountDown(time: TurnTime): void {
    this.spotlight.active = true;
    this.countdown.startCountDown(this.uid, time);
  }

  stopCountDown(): void {
    this.spotlight.active = false;
    this.countdown.stopCountDown();
  }

  private onSpeaker(uid: number): void {
    if (uid !== this.uid) return;
    this.stopWave?.();
    this.soundWave.active = true;
    this.stopWave = this.timeout(WAVE_MS, () => (this.soundWave.active = false));
  }
}
