import { hooks } from "client/Scripts/hooks";
import type { AskedPlayer, CardCounts, GameFields, Snapshot } from "client/Scripts/Service/classicWire";
import { CardType, GamePlayType } from "client/Scripts/Service/Constant";
import { GameRecord } from "./classic/GameRecord";
import { Viewpoint, withSuperCard } from "./classic/Viewpoint";
import { UserCache } from "./UserCache";

export { isAlive, type Gamer } from "./classic/GameRecord";
export { withSuperCard } from "./classic/Viewpoint";

/** All that a push can change. Its other fields belong to its event. */
const PUSHED = [
  "gamers",
  "my_cards",
  "current_gamer",
  "state",
  "last_time",
  "action_count",
  "action_direction",
  "total_cards_num",
] as const satisfies (keyof GameFields)[];

/** The classic game that runs now: snapshots replace it, pushes are merged into it, the table reads it. */
export class ClassicGame extends Viewpoint {
  /** Who holds a bomb that is neither defused nor exploded; 0 for nobody. */
  takeZadoUid = 0;
  /** Those picked so far for a super exchange. */
  selectedPlayers: number[] = [];
  isPreloadCardSkin = false;
  private askForArray: AskedPlayer[] = [];

  syncGameState(snapshot: Snapshot): void {
    this.is_anonymous_mode = snapshot.is_anonymous_mode;
    this.start_time = snapshot.start_time;
    this.match_type = snapshot.mode;
    this.game_type = snapshot.game_type;
    this.bet_level = snapshot.bet_level;
    this.last_card = snapshot.last_card ?? null;
    this.lastCardsNum = snapshot.last_cards_num ?? null;
    this.hasReplaced = snapshot.has_replaced ?? this.hasReplaced;
    this.action_count = 0;
    this.updatePushMessage(snapshot);
    // The dead are sent the hand of the mate whom they follow.
    const holder = this.isWatchMateHandCards() ? this.livingMate : this.viewer;
    const superCard = this.is3v3() ? holder?.super_card_type : 0;
    this.my_cards = withSuperCard(snapshot.my_cards, superCard);
    for (const gamer of this.gamers) gamer.isDeposit = !!snapshot.auto_take_card_user?.includes(gamer.uid);
  }

  updatePushMessage(message: Partial<GameFields>): void {
    for (const field of PUSHED) Object.assign(this, { [field]: message[field] ?? this[field] });
  }

  /** Forgets the game, but not that it was watched or replayed. */
  reset(): void {
    Object.assign(this, new GameRecord());
    this.game_type = GamePlayType.DEFAULT;
    this.takeZadoUid = 0;
    this.selectedPlayers = [];
    this.askForArray = [];
    this.forgetZadoIndex();
  }

  /** Bombs in the draw pile. */
  getZadoCount(): number {
    return this.getAliveCount() - (this.takeZadoUid ? 2 : 1);
  }

  /** Null in a game without a card counter. */
  getLastCardsNum(): CardCounts | null {
    return this.lastCardsNum;
  }

  /** The cards of each type that the viewer has not seen. */
  countLastCardsNum(): CardCounts | null {
    if (!this.lastCardsNum) return null;
    const unseen = { ...this.lastCardsNum, [CardType.Diru]: this.getAliveCount() - 1 };
    for (const { type } of this.my_cards) if (type && unseen[type]) unseen[type] -= 1;
    return unseen;
  }

  /** The players whom the current super demand asks. */
  getAskForArray(): AskedPlayer[] {
    return this.askForArray;
  }

  setAskForArray(asked: AskedPlayer[] = []): void {
    this.askForArray = asked;
  }

  getPlayerBaseInfo() {
    return UserCache.getUserInfos(this.gamers.map(({ uid }) => uid));
  }

  /** Loads the players' card skins, once a game. */
  async preloadCardSkin(): Promise<void> {
    if (this.isPreloadCardSkin) return;
    this.isPreloadCardSkin = true;
    const uids = this.gamers.map(({ uid }) => uid);
    await hooks.preloadCardSkins?.(uids, this.isRecording);
  }
}

export const GameStore = new ClassicGame();
