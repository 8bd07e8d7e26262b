/*
 * Fills a seat from the server's record of a gamer and updates single parts of it as the game goes
 * on. init draws everything, and the refresh methods it uses can also be called alone. The uid
 * that showUser stores is read by the sound wave and the countdown, so init has to run before
 * startCountDown.
 */
import { component, stopTweens, tween, type Label, type Node } from "engine";
import { absenceOf } from "client/games/RoomGame/Scripts/presence";
import type { SeatCountdown, TurnTime } from "client/games/RoomGame/Scripts/SeatCountdown";
import type { tmproom } from "client/Scripts/Service/protobuf";
import type { SeatWave } from "client/social/Party/Scripts/Seat/SeatWave";
import { ERodUroSkinAction, RodUroGameConst } from "../Define/RodUroEnum";
import { RodUroPlayer } from "./RodUroPlayer";
import type { RodUroSkinController } from "./RodUroSkinController";

/** The server counts skins from 1. */
const SKIN_OFFSET = 1000;

/** A player at the table: the cat, and the plate below it. */
@component("RodUroGamerPanel")
export class RodUroGamerPanel extends RodUroPlayer {
  skinController!: RodUroSkinController;
  labCard!: Label;
  labHeart!: Label;
  iconDisuse!: Node;
  countdown!: SeatCountdown;
  /** The light behind the cat whose move is awaited. */
  spotlight!: Node;
  soundWave!: SeatWave;
  /** Where this player's cards fly from and to. */
  cardAnimLocation!: Node;
  offlineOrTimeout!: Node;
  labOfflineOrTimeout!: Label;

  /**
   * The wave gets a function and not the uid itself, which is still 0 at load. The base call does
   * the same for the emoji.
   */
  override onLoad(): void {
    super.onLoad();
    this.soundWave.follow(() => this.uid);
  }

  /**
   * A skinId of 3 becomes 1003 for the skin controller. The skin is set before setDisuseState,
   * which plays an animation on it. Stopping the countdown at the end clears a turn left over from
   * an earlier use.
   */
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

  /**
   * An empty text means that there is no absence to report, and hides the badge.
   */
  refreshOfflineOrTimeout(gamer: tmproom.RodUroGamer): void {
    this.labOfflineOrTimeout.text = absenceOf(gamer);
    this.offlineOrTimeout.active = !!this.labOfflineOrTimeout.text;
  }

  /**
   * A pop still running would go on changing the scale, so it is stopped first. When animated, the
   * mark starts at 1.6, swells to 2 and settles at 1.
   */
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
}
