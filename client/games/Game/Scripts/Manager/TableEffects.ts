import { ClipPlayer, Component, Node, NodePool, Sprite, tween } from "engine";
import type { Point, Prefab, SpriteFrame } from "engine";
import type { CardInfo } from "client/Scripts/Service/classicWire";
import { CardType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { GameState } from "client/Scripts/Service/Enums";
import { GameStore } from "client/Scripts/Store/GameStore";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { AskCardSkin } from "../Effects/AskCardSkin";
import type { Effect } from "../Effects/Effect";
import type { OtherCardEffect } from "../Effects/OtherCardEffect";
import type { SuperAskCard } from "../Effects/SuperAskCard";
import { Dead } from "../Ending/Dead";
import { CardControl } from "../Hand/CardControl";
import type { Template } from "../seams";
import { CardImageGetter } from "./CardImageGetter";
import { appendToScene, openOverlay, OverlayLayer, sceneCanvas } from "./overlays";
import { playAndDestroy, playOnce, skinEffectOf } from "./skins";
import { TransferPoolMgr } from "./TransferPoolMgr";

const DRAW_PILE = { x: -120, y: 34 };
const DISCARD_PILE = { x: 120, y: 34 };
const MIDDLE = { x: 0, y: 34 };
const POOLED_CARDS = 6;
/** Seconds between the pans of one transfer. */
const PAN_BEAT = 0.15;

/** Above the screens of a move, such as the choice of a card to give, but below that of the viewer's death. */
function askLayer(): OverlayLayer {
  return sceneCanvas().first(Dead) ? OverlayLayer.Table : OverlayLayer.Top;
}

/** The effects that everybody at the table sees. Points are in the coordinates of the seat ring. */
export abstract class TableEffects extends Component {
  cardPrefab!: Prefab<CardControl>;
  otherCardEffectPrefab!: Prefab<OtherCardEffect>;
  superAskCardOtherPrefab!: Prefab<SuperAskCard>;
  otherBeTransferPrefab!: Prefab<Effect>;
  otherZadoPrefab!: Prefab<Effect>;
  otherBoomPrefab!: Prefab<Effect>;
  motionStreakPrefab!: Prefab<Effect>;
  superExchangePrefab!: Prefab<Effect>;
  superTransferOtherPrefab!: Prefab<Effect>;
  /** The badges for 1, 2, 3 … owed draws. */
  actionCountSpriteFrames: SpriteFrame[] = [];

  private readonly cardNodePool = new NodePool(CardControl);
  private zadoNode: Node | null = null;
  private actionCountSprite: Sprite | null = null;

  override onLoad(): void {
    for (let made = 0; made < POOLED_CARDS; made++) this.cardNodePool.put(this.cardPrefab.create());
    this.atEnd(() => this.cardNodePool.clear());
  }

  /** Ends every effect, and those that are still to come. */
  clear(): void {
    this.stopTimer();
    this.node.destroyChildren();
  }

  showDeal(seat: Point, cards: number): void {
    for (let dealt = 0; dealt < cards; dealt++)
      this.after(0.1 * dealt, () => this.fly(this.getCard(DRAW_PILE, 0.7), 0.35, { ...seat, scale: 0.2 }));
  }

  async showOtherTakeCard(seat: Point, drawn?: CardInfo | null): Promise<void> {
    await this.wait(0.1);
    AudioUtil.playAudio(AudioName.TakeCard);
    const isBomb = drawn?.type === CardType.Diru;
    tween(this.getCard(DRAW_PILE, 1))
      .to(0.3, { ...seat, scale: 0.5 }, { easing: "quadOut" })
      .call(() => isBomb && GameStore.getState() === GameState.Diru && this.showOtherTakeZado(seat))
      .to(0.2, { opacity: 0 })
      .call((card) => this.cardNodePool.put(card))
      .start();
  }

  /** The fuse hisses until a defuse or the bang stops all sounds. */
  async showOtherTakeZado(seat: Point): Promise<void> {
    this.removeZado();
    AudioUtil.playAudio(AudioName.GetZado, true);
    this.zadoNode = this.put(this.otherZadoPrefab, seat);
    const clips = this.zadoNode.need(ClipPlayer);
    if (await clips.play("zado_zm_in")) clips.play("zado_zm_cx");
  }

  removeZado(): void {
    this.zadoNode?.destroy();
  }

  showOtherZadoExplode(seat: Point): Promise<void> {
    this.removeZado();
    AudioUtil.playAudio(AudioName.Diru, false, true);
    return playAndDestroy(this.put(this.otherBoomPrefab, seat));
  }

  async showOtherGiveCard(seat: Point, { type }: CardInfo, uid: number): Promise<void> {
    await this.wait(0.1);
    const card = this.getCard(seat, 0.5, type || CardType.Back, uid);
    card.opacity = 0;
    tween(card).to(0.1, { opacity: 255 }).start();
    this.fly(card, 0.3, { ...DISCARD_PILE, scale: 1 }, () => Emitter.fire(CustomMessage.GiveCardOther, card));
  }

  showAskedCard(from: Point, to: Point): void {
    this.fly(this.getCard(from, 0.3), 0.3, to);
  }

  showOtherAskCard(asker: number, from: Point, to: Point): void {
    const skin = skinEffectOf(asker, CardType.Demand, "line");
    if (!skin) return this.showMotionStreak(from, to);
    const line = appendToScene(new Node("AskCardSkin"), askLayer()).add(AskCardSkin);
    line.onSuperDemand(this.node.toWorld(from), [this.node.toWorld(to)], skin);
    AudioUtil.playAudio(skin.sound);
  }

  /** Takes world positions. */
  showOtherSuperAskCard(from: Point, targets: Point[]): void {
    openOverlay(this.superAskCardOtherPrefab, askLayer()).onSuperDemand(from, targets);
  }

  /** One pan for each draw that is owed. */
  showOtherTransfer(uid: number, from: Point, to: Point, count: number): void {
    const plain = { propId: 0, prefab: this.otherBeTransferPrefab, sound: AudioName.Transfer };
    const { propId, prefab, sound } = skinEffectOf(uid, CardType.Transfer, false) ?? plain;
    const hit = async () => {
      const pan = this.put(TransferPoolMgr.ins.getTransNode(propId, prefab), to);
      AudioUtil.playAudio(sound);
      await playOnce(pan);
      TransferPoolMgr.ins.recycleTransNode(propId, pan);
    };
    this.showMotionStreak(from, to);
    for (let pan = 1; pan <= count; pan++) this.after(pan * PAN_BEAT, () => hit());
  }

  /** As a plain transfer, with a crowned pan for the last draw. */
  async showOtherSuperTransfer(uid: number, from: Point, to: Point, count: number): Promise<void> {
    if (count > 1) this.showOtherTransfer(uid, from, to, count - 1);
    await this.wait(PAN_BEAT * count + 0.1);
    AudioUtil.playAudio(AudioName.SuperTransfer);
    await playAndDestroy(this.put(this.superTransferOtherPrefab, { x: to.x, y: to.y + 60 }));
  }

  /** Two small packs of cards change places. */
  async showExchangeCard(from: Point, to: Point): Promise<void> {
    this.showMotionStreak(from, to);
    await this.wait(0.7);
    const send = (start: Point, end: Point) => {
      for (const shift of [-6, 0, 6])
        this.fly(this.getCard({ x: start.x + shift, y: start.y }, 0.3), 0.2, { x: end.x + shift, y: end.y });
    };
    send(from, to);
    send(to, from);
  }

  showSuperExchangeAnim(): Promise<void> {
    return playAndDestroy(this.put(this.superExchangePrefab, MIDDLE));
  }

  /** The draws that are owed. Without a seat the badge stays where it is. */
  showActionCount(count: number, seat?: Point | null): void {
    if (!this.actionCountSprite?.valid) {
      this.actionCountSprite = this.put(new Node("ActionCount"), MIDDLE).add(Sprite);
      this.actionCountSprite.node.zIndex = 1;
    }
    const { node } = this.actionCountSprite;
    const frames = this.actionCountSpriteFrames;
    node.active = count > 0;
    if (count > 0) this.actionCountSprite.frame = frames[count - 1] ?? frames.at(-1)!;
    if (seat) node.place(seat.x, seat.y - 26);
  }

  /** The emblem of the card, or its effect in the player's skin. A skinned x-ray or prediction shows nothing here. */
  async showOtherCardEffect(card: CardInfo, uid: number): Promise<void> {
    await this.wait(0.3);
    const type = card.type as CardType;
    // Below every screen that lies over the table, such as the viewer's death.
    if (!skinEffectOf(uid, type)) openOverlay(this.otherCardEffectPrefab, OverlayLayer.Table).setData(card);
    else if (type !== CardType.Perspect && type !== CardType.Prediction)
      await this.showCardSkinAnim(uid, type);
  }

  /** Plays the skin's effect between the piles. Resolves at its end, or at once where the player has no such skin. */
  async showCardSkinAnim(uid: number, type: CardType): Promise<void> {
    const skin = skinEffectOf(uid, type);
    if (!skin) return;
    const node = this.put(skin.prefab, MIDDLE);
    AudioUtil.playAudio(skin.sound);
    await playAndDestroy(node);
  }

  protected put(what: Template | Node, { x, y }: Point): Node {
    const node = "create" in what ? what.create() : what;
    node.place(x, y);
    this.node.append(node);
    return node;
  }

  private showMotionStreak(from: Point, to: Point): void {
    const streak = this.put(this.motionStreakPrefab, from);
    tween(streak)
      .to(0.2, to, { easing: "smooth" })
      .delay(1)
      .call(() => streak.destroy())
      .start();
  }

  private getCard(at: Point, scale: number, type = CardType.Back, owner = 0): Node {
    const card = this.put(this.cardNodePool.get() ?? this.cardPrefab, at);
    const control = card.need(CardControl);
    control.canTouch = false;
    card.scale = scale;
    CardImageGetter.setCardImage(type, control.cardSprite, owner);
    return card;
  }

  /** The card goes back to the pool when it has arrived. */
  private fly(card: Node, seconds: number, goal: Point & { scale?: number }, arrived?: () => void): void {
    tween(card)
      .to(seconds, goal, { easing: "smooth" })
      .call(() => arrived?.())
      .call(() => this.cardNodePool.put(card))
      .start();
  }
}
