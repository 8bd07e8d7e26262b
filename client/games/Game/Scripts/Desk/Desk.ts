import { component, Component, stopTweens, tween } from "engine";
import type { ClipPlayer, Label, Node, Sprite } from "engine";
import { GameSceneAssetKey, GameSceneUtil } from "client/Scripts/AssetsManager/GameSceneUtil";
import { Account } from "client/Scripts/Store/Account";
import { GameStore, isAlive } from "client/Scripts/Store/GameStore";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";

/** Degrees that the gauge's pointer sweeps, half of them to each side. */
const POINTER_SWEEP = 292;

/** The middle of the table: the draw pile, the direction of play, the odds of a bomb, and the bombs that are known. */
@component("Desk")
export class Desk extends Component {
  directionSprite!: Sprite;
  cardCountLabel!: Label;
  zadoPercent!: Label;
  presureGagePointer!: Node;
  /** What makes the pile look thick. */
  cardUpNode!: Node;
  drawDesk!: ClipPlayer;
  playAreaSprite!: Sprite;
  bottomCardSprite!: Sprite;
  upCardSprites: Sprite[] = [];
  zadoIndexWrap!: Node;
  zadoIndexPlate!: Node;
  zadoIndex!: Label;

  private zadoCount = 0;

  override onLoad(): void {
    GameSceneUtil.dress(this.directionSprite, GameSceneAssetKey.Direction);
    GameSceneUtil.dress(this.playAreaSprite, GameSceneAssetKey.PlayArea);
    GameSceneUtil.dress(this.bottomCardSprite, GameSceneAssetKey.DrawArea);
    for (const sprite of this.upCardSprites) GameSceneUtil.dress(sprite, GameSceneAssetKey.CardBack);
    GameSceneUtil.dressLabel(this.cardCountLabel, GameSceneAssetKey.FontLeftCard);
  }

  override update(dt: number): void {
    const { node } = this.directionSprite;
    node.angle = (node.angle - node.scaleX * GameSceneUtil.directionRotateSpeed * dt) % 360;
  }

  updateDeskRound(): void {
    this.setZadoCount(GameStore.getZadoCount());
    this.setCardTotalCount(GameStore.getTotalCardsNum());
    this.updateZadoIndex();
  }

  /** The gauge shows it with the next `setCardTotalCount`. */
  setZadoCount(bombs: number): void {
    this.zadoCount = bombs;
  }

  setCardTotalCount(cards: number): void {
    const odds = cards ? Math.min(1, this.zadoCount / cards) : 1;
    this.cardCountLabel.text = `剩${cards}张`;
    this.cardUpNode.active = cards > 2;
    this.zadoPercent.text = `${Math.round(100 * odds)}%`;
    stopTweens(this.presureGagePointer);
    tween(this.presureGagePointer)
      .to(0.2, { angle: POINTER_SWEEP * (0.5 - odds) }, { easing: "backOut" })
      .start();
  }

  updateDirection(): void {
    this.directionSprite.node.scaleX = GameStore.getDirection() === 1 ? 1 : -1;
  }

  onShuffle(): void {
    this.drawDesk.play("xp");
    AudioUtil.playAudio(AudioName.Shuffle);
  }

  /** Only for a player who is still in the game. */
  updateZadoIndex(): void {
    const positions = GameStore.getZadoIndex().toSorted((a, b) => a - b);
    const me = GameStore.findGamer(Account.getUid());
    this.zadoIndexWrap.active = positions.length > 0 && !!me && isAlive(me);
    this.zadoIndex.text = positions.length ? `第${positions.join("，")}张` : "";
    this.zadoIndexPlate.width = this.zadoIndex.node.width + 76;
  }
}
