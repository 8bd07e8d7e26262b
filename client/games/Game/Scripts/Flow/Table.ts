import { Component, type Node, type Prefab } from "engine";
import type { GameFields, Snapshot } from "client/Scripts/Service/classicWire";
import { GameState } from "client/Scripts/Service/Enums";
import { GameStore } from "client/Scripts/Store/GameStore";
import { EAudioBgmName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import type { CardRecord } from "../Desk/CardRecord";
import type { Desk } from "../Desk/Desk";
import type { LastMove } from "../Desk/LastMove";
import { NewbieGuide } from "../Guide/NewbieGuide";
import type { Card } from "../Hand/Card";
import type { GameUIManager } from "../Manager/GameUIManager";
import type { PlayerList } from "../Seats/PlayerList";
import type { ReplaceHandCard } from "../Views/ReplaceHandCard";
import { reqQuit, sendAndForget } from "../zado_req";
import { GameEnd } from "./GameEnd";

/** Seconds in which the loading overlay fades before the first card flies. */
const DEAL_DELAY = 0.3;
/** Seconds until the hand lies. The server grants them before it counts down the offer of another one. */
const DEAL_SECONDS = 1.5;

/** The parts of the table, and how they are set up from the model. Each push's step works on it. */
export abstract class Table extends Component {
  ui!: GameUIManager;
  deskComponent!: Desk;
  playerList!: PlayerList;
  card!: Card;
  lastMove!: LastMove;
  cardRecordComponent!: CardRecord;
  cardRecordNode!: Node;
  /** Covers the table until the game begins. */
  loadingBg!: Node;
  replaceHandCardPrefab!: Prefab<ReplaceHandCard>;

  readonly end = new GameEnd(this);
  /** The current player's next draw comes from the bottom of the pile. */
  useBottomCard = false;
  /** How often seats and hand were built. A build already shows the pushes that came before it. */
  builds = 0;
  /** The player is on the way home, and the model is empty. */
  protected hasLeft = false;
  private replaceHandCardNode: Node | null = null;

  /** Takes the player home. */
  abstract onExitGame(): void;

  /** Gives up the player's place, and takes them home. */
  quit(): void {
    if (!this.isOpen) return;
    sendAndForget(reqQuit());
    this.onExitGame();
  }

  get isOpen(): boolean {
    return this.valid && !this.hasLeft;
  }

  /** Replaces the model. */
  adopt(snapshot: Snapshot): void {
    GameStore.syncGameState(snapshot);
    this.merge({});
  }

  merge(fields: Partial<GameFields>): void {
    GameStore.updatePushMessage(fields);
    // The server already names the first player, but it is nobody's turn yet.
    if (GameStore.getState() === GameState.ReplaceHandCard) GameStore.current_gamer = -1;
  }

  /** Seats, hand and desk as the model has them. The cards are dealt one by one unless it is `instant`. */
  build(instant: boolean): void {
    const builds = ++this.builds;
    this.uncover();
    // The death screen tells what the player has lost, and stays until he has read it.
    if (!GameStore.isViewerDead() || GameStore.isRecording) this.ui.removeDeathScreen();
    if (GameStore.getState() !== GameState.Ended) this.ui.removeGameOver();
    this.cardRecordComponent.node.active = this.cardRecordNode.active = !!GameStore.getLastCardsNum();
    this.lastMove.clear();
    this.playerList.init(this.cardRecordNode);
    GameStore.preloadCardSkin().catch((error: unknown) => console.warn("[Game] card skins", error));
    this.removeOffer();
    if (instant) this.showReplaceHandCardTips();
    else this.after(DEAL_SECONDS, () => builds === this.builds && this.showReplaceHandCardTips());
    this.deskComponent.updateDirection();
    this.card.initHandCard(GameStore.getHandCards(), instant, true, DEAL_DELAY);
    if (!instant) this.after(DEAL_DELAY, () => this.playerList.onDeal());
    this.updateRound();
    BgmMgr.playBgm(EAudioBgmName.GameBgm);
  }

  /** Empties the table, so that another game or another moment of this one can be built on it. */
  resetSceneOneMoreGame(): void {
    GameStore.takeZadoUid = 0;
    this.end.isOver = false;
    this.playerList.clear();
    this.card.reset();
    this.ui.clear();
    AudioUtil.stopAudio();
  }

  updateRound(): void {
    this.playerList.updateCurrentState();
    this.card.updateCardRound();
    this.deskComponent.updateDeskRound();
    this.cardRecordComponent.updateCards();
  }

  /** The draws that the current player owes. */
  showActionCount(): void {
    this.ui.showActionCount(
      GameStore.getActionCount(),
      this.playerList.getPosition(GameStore.getCurrentGamer()),
    );
  }

  uncover(): void {
    this.loadingBg.active = false;
  }

  removeOffer(): void {
    this.replaceHandCardNode?.destroy();
  }

  private showReplaceHandCardTips(): void {
    if (GameStore.getState() !== GameState.ReplaceHandCard || GameStore.hasReplaced) return;
    if (GameStore.isWatcher || GameStore.isRecording || NewbieGuide.isInGuide()) return;
    this.replaceHandCardNode = this.replaceHandCardPrefab.create();
    this.ui.node.append(this.replaceHandCardNode);
  }
}
