/*
 * Puts prefab views over the running table and fills them with the game data that callers pass in.
 * Views come from `openOverlay`, which returns the view to fill, or from `appendToScene`, which
 * returns a bare node. Whether a view is open is looked up on the scene canvas by its component
 * class, so closing one leaves no reference to reset here. Own state is limited to the running
 * death sequence and the last look into the draw pile. A death screen keeps new peeks from
 * opening, and both result screens close the peeks that are open.
 */
import { component, type Component, type ConcreteClass, type Node, type Prefab } from "engine";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { QuarrowRecordMgr } from "client/Scripts/RecordManager/QuarrowRecordMgr";
import type { CardInfo, OwnResult, Peek, PutBack, ResultItem } from "client/Scripts/Service/classicWire";
import { CardType } from "client/Scripts/Service/Constant";
import { GameStore, withSuperCard } from "client/Scripts/Store/GameStore";
import { isResultRead } from "client/Scripts/Store/readResult";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { noRepeat } from "client/Scripts/Utils/decorators";
import type { Effect } from "../Effects/Effect";
import type { SuperTransfer } from "../Effects/SuperTransfer";
import { TransferView } from "../Effects/TransferView";
import { Dead } from "../Ending/Dead";
import { GameOver } from "../Ending/GameOver";
import { CardTip } from "../Hand/CardTip";
import { AskForView } from "../Views/AskForView";
import type { QuitConfirm, StartTimeout, TurnSelfView } from "../Views/dialogs";
import type { MateHandCards } from "../Views/MateHandCards";
import { MatePutBackZado } from "../Views/MatePutBackZado";
import { PredictionSkinView, PredictionView } from "../Views/PredictionView";
import { XRaySkinView, XRayView } from "../Views/XRayView";
import { ZadoView } from "../Views/ZadoView";
import { reqGetMateHandCards } from "../zado_req";
import {
  appendToScene,
  destroyPrefabNode,
  hideOtherView,
  openOverlay,
  OverlayLayer,
  sceneCanvas,
} from "./overlays";
import { isAnimated, playAndDestroy, skinEffectOf } from "./skins";
import { TableEffects } from "./TableEffects";

const { Middle, Top } = OverlayLayer;
const PUT_BACK_SECONDS = 3;

/** Opens everything that lies over the table. None of it goes through the view manager. */
@component("GameUIManager")
export class GameUIManager extends TableEffects {
  private static instance: GameUIManager;

  /**
   * Nothing here assigns the prefabs, so they must be set from outside before the methods that use
   * them run.
   */
  cardTipsPrefab!: Prefab<CardTip>;
  zadoPrefab!: Prefab<ZadoView>;
  transferPrefab!: Prefab<TransferView>;
  superTransferPrefab!: Prefab<SuperTransfer>;
  xRayPrefab!: Prefab<XRayView>;
  predictionPrefab!: Prefab<PredictionView>;
  matePutBackZadoPrefab!: Prefab<MatePutBackZado>;
  mateHandCardsPrefab!: Prefab<MateHandCards>;
  askForPrefab!: Prefab<AskForView>;
  superAskCardPrefab!: Prefab<AskForView>;
  turnSelfPrefab!: Prefab<TurnSelfView>;
  boomPrefab!: Prefab<Effect>;
  deadPrefab!: Prefab<Dead>;
  gameOverPrefab!: Prefab<GameOver>;
  quitConfirmPrefab!: Prefab<QuitConfirm>;
  mateQuitConfirmPrefab!: Prefab<QuitConfirm>;
  startTimeoutPrefab!: Prefab<StartTimeout>;

  /**
   * True from the bang until one second later. It stops a second death sequence from starting, and
   * tells `owesResult` that a result is on its way before there is a screen to find.
   */
  private inShowDead = false;
  /** Tells one look into the draw pile from the next. */
  private lastPeek = "";

  /** The manager of the running scene. */
  static getInstance(): GameUIManager {
    return this.instance;
  }

  override onLoad(): void {
    super.onLoad();
    GameUIManager.instance = this;
  }

  /**
   * Lowering `inShowDead` here lets the next death play even if the table is cleared during the
   * bang.
   */
  override clear(): void {
    super.clear();
    this.inShowDead = false;
    this.closeQuestions();
  }

  /** Closes the bomb and give-a-card views, which have no close button. */
  closeQuestions(): void {
    // `AskForView` covers the demand and the super demand alike, since both prefabs carry that
    // class.
    destroyPrefabNode(ZadoView);
    destroyPrefabNode(AskForView);
  }

  /**
   * A tip that is found is used again, so a second card replaces the text and restarts the time
   * instead of stacking another tip.
   */
  showCardTips(card: CardInfo): void {
    const tip = this.node.first(CardTip) ?? this.put(this.cardTipsPrefab, { x: 0, y: -168 }).need(CardTip);
    tip.initCardTip(card);
  }

  showTurnSelf(): void {
    this.after(0.3, () => appendToScene(this.turnSelfPrefab, Top));
  }

  /** For the viewer's own bomb, or for a mate's. */
  showZado(forMate = false): void {
    AudioUtil.playAudio(AudioName.GetZado, true);
    const view = openOverlay(this.zadoPrefab, Top);
    view.setData(GameStore.hasDefZadoCard(), GameStore.getTotalCardsNum(), forMate);
    view.setDuration(GameStore.getLastTime());
  }

  /** Whether somebody waits for a card of the player's, or for his defuse. */
  get isAsked(): boolean {
    return !!sceneCanvas().all(AskForView).length || !!sceneCanvas().all(ZadoView).length;
  }

  showAskFor(hand: CardInfo[], name: string, asker: number): void {
    openOverlay(this.askForPrefab, Middle).setData(hand, name, asker, CardType.Demand);
  }

  /**
   * Differs from `showAskFor` in its prefab, in the card type that it passes on, and in its layer,
   * which is `Top` instead of `Middle`.
   */
  showSuperAskCard(hand: CardInfo[], name: string, asker: number): void {
    openOverlay(this.superAskCardPrefab, Top).setData(hand, name, asker, CardType.SuperDemand);
  }

  /** What `uid` sees of the draw pile. If it `mayBeKnown`, it is only shown where it has not been. */
  showPeek({ xray_cards, zado_position, put_back }: Peek = {}, uid: number, mayBeKnown = false): void {
    // The card count is part of the key, so the same finding counts as a new look once the count
    // changes: a bomb at position 3 of 20 cards is not the one at 3 of 19. Fields that are absent
    // become null in the JSON.
    const peek = JSON.stringify([
      GameStore.getTotalCardsNum(),
      xray_cards?.map(({ id }) => id),
      zado_position,
      put_back?.order,
    ]);
    if (mayBeKnown && peek === this.lastPeek) return;
    // Remembered before anything opens, so a look that a death screen held back also counts as
    // known.
    this.lastPeek = peek;
    // One look opens at most one view: x-ray cards come before a bomb position, and that before a
    // put-back. A position of 0 counts as none.
    if (xray_cards) this.showXRay(xray_cards, uid);
    else if (zado_position) this.showPrediction(zado_position, uid);
    else if (put_back) this.showMatePutBackZado(put_back);
  }

  private showXRay(cards: CardInfo[], uid: number): void {
    if (sceneCanvas().first(XRayView)) return;
    // Positions count from 1, so a bomb that is the third card has index 2 and is recorded as 3.
    // This comes before `openPeek`, because the position is worth keeping even when a death screen
    // stops the view.
    for (const [index, { type }] of cards.entries())
      if (type === CardType.Diru) GameStore.addZadoIndex(index + 1);
    openPeek(uid, CardType.Perspect, this.xRayPrefab, XRaySkinView)?.init(cards);
  }

  private showPrediction(position: number, uid: number): void {
    if (sceneCanvas().first(PredictionView)) return;
    GameStore.addZadoIndex(position);
    openPeek(uid, CardType.Prediction, this.predictionPrefab, PredictionSkinView)?.init(position);
  }

  private showMatePutBackZado({ order, zado_uid, dismantle_uid }: PutBack): void {
    if (isResultOpen()) return;
    const wasViewers = zado_uid === GameStore.getUid();
    // Can be true only in a recording, where the bomb was the viewer's and the same player defused
    // it.
    const viewerDefused = GameStore.isRecording && wasViewers && dismantle_uid === zado_uid;
    const view = openOverlay(this.matePutBackZadoPrefab, Top);
    view.setData(order, wasViewers, viewerDefused);
    view.setDuration(PUT_BACK_SECONDS);
  }

  @noRepeat()
  async showMateHandCards(uid: number): Promise<void> {
    const hand = GameStore.isRecording
      ? QuarrowRecordMgr.ins.getGamerHandCards(uid)
      : await reqGetMateHandCards(uid).catch(() => null);
    // A failed request has become null and opens nothing. The component may also have been
    // destroyed during the wait.
    if (!hand || !this.valid) return;
    // Cards whose type is 0 are dropped, as `flatMap` adds nothing for an empty array: types 4, 0,
    // 7 become 4, 7.
    const handCards = withSuperCard(hand.cards, hand.super_card_type).flatMap(({ type }) => type || []);
    openOverlay(this.mateHandCardsPrefab, Top).init({ uid, handCards });
  }

  /** The player is hit by a transfer of `uid`. */
  showTransfer(uid: number): void {
    // The skin is that of the player who made the transfer; without one the plain prefab is used.
    // A node that cannot animate is removed at once, one with a `TransferView` plays through it,
    // and any other is played and then destroyed.
    const skin = skinEffectOf(uid, CardType.Transfer, true);
    const node = appendToScene(skin?.prefab ?? this.transferPrefab, Top);
    const view = node.get(TransferView);
    if (!isAnimated(node)) dropStillTransfer(node, skin?.propId);
    else if (view) view.playAnim();
    else playAndDestroy(node);
  }

  showSuperTransfer(): void {
    playAndDestroy(appendToScene(this.superTransferPrefab, Top));
  }

  /** The bang, and after it the death screen. The last two players go straight on to the game's end. */
  async showSelfDead(death: OwnResult, rankUp: Promise<unknown> | null): Promise<void> {
    if (this.inShowDead) return;
    this.inShowDead = true;
    this.removeDeathScreen();
    playAndDestroy(appendToScene(this.boomPrefab));
    AudioUtil.playAudio(AudioName.Diru, false, true);
    await this.wait(1);
    // Lowered before the early return and before the wait for `rankUp`, so neither path can leave
    // it raised and block the next death.
    this.inShowDead = false;
    if (death.rank === 1 || death.rank === 2) return;
    if (!GameStore.isRoomMode()) await rankUp;
    // The game may have ended during the waits. A game-over screen that is already open must not
    // be covered by the death screen.
    if (this.valid && !sceneCanvas().first(GameOver)) this.showResult(death);
  }

  /**
   * Removing the old screen first leaves a single `Dead` on the canvas, which `owesResult` relies
   * on when it compares the rank of the first one it finds.
   */
  showResult({ rank, get_xp, get_coin, power_torch_level }: OwnResult): void {
    this.removeDeathScreen();
    closePeeks();
    openOverlay(this.deadPrefab).setData(rank, get_xp, get_coin, power_torch_level);
  }

  /** Whether the player has neither read this result of his nor has it before him, or about to be. */
  owesResult({ rank }: OwnResult): boolean {
    // A death screen with another rank does not count, so a result of rank 4 is still owed while
    // one of rank 5 is open.
    const isShown = this.inShowDead || sceneCanvas().first(Dead)?.rank === rank;
    return !isShown && !isResultRead(GameStore.getRid(), rank);
  }

  removeDeathScreen(): void {
    destroyPrefabNode(Dead);
  }

  /** A game-over screen that is open already is filled anew. */
  showGameOver(items: ResultItem[], seconds: number, totalReward = 0, isXpCounted = false): void {
    this.removeDeathScreen();
    closePeeks();
    const screen = sceneCanvas().first(GameOver) ?? openOverlay(this.gameOverPrefab);
    screen.setData(items, seconds, totalReward, isXpCounted);
  }

  removeGameOver(): void {
    destroyPrefabNode(GameOver);
  }

  showQuitConfirm(): void {
    appendToScene(this.quitConfirmPrefab);
  }

  showMateQuitConfirm(): void {
    appendToScene(this.mateQuitConfirmPrefab);
  }

  showToast(text: string, seconds?: number): void {
    uiManager.toast(text, seconds);
  }

  showStartTimeout(): void {
    appendToScene(this.startTimeoutPrefab);
  }
}

/** Nothing that a mate sees covers the player's own result. */
const isResultOpen = () => !!sceneCanvas().first(Dead);

function closePeeks(): void {
  const canvas = sceneCanvas();
  // The three views that `showPeek` can lead to. A new kind of peek has to be added here, or it
  // would stay open over the results.
  const peeks = [...canvas.all(XRayView), ...canvas.all(PredictionView), ...canvas.all(MatePutBackZado)];
  for (const peek of peeks) peek.hide();
}

/** The view of an x-ray or a prediction, in the skin of the player who looked. */
function openPeek<View extends Component>(
  uid: number,
  type: CardType,
  plain: Prefab<View>,
  skinned: ConcreteClass<View>,
): View | undefined {
  // Callers use `?.` on the answer, so a refused peek is simply never filled. The check comes
  // before `hideOtherView`, so a refusal leaves the other views as they are.
  if (isResultOpen()) return undefined;
  hideOtherView();
  const skin = skinEffectOf(uid, type);
  if (!skin) return openOverlay(plain, Top);
  AudioUtil.playAudio(skin.sound);
  const node = appendToScene(skin.prefab, Top);
  // A skin's prefab may come without the view component, which is then added so that the caller
  // can call `init` either way.
  return node.get(skinned) ?? node.add(skinned);
}

/** A transfer effect that cannot move would stay on the screen for ever. */
function dropStillTransfer(node: Node, propId?: number): void {
  // A prop id means that the transfer came from a skin, and the log then names the skin as the
  // cause.
  const msg = propId ? "皮肤甩锅出现异常" : "甩锅出现异常";
  console.warn(msg, node.name);
  aliLogger.log(LogScope.ERROR, {
    call: "甩锅异常",
    msg,
    data: { nodeName: node.name, skinId: propId?.toString() },
  });
  node.destroy();
}
