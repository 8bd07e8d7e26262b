import type * as Wire from "client/Scripts/Service/classicWire";
import { BetLevel, GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { GamerState, GameState } from "client/Scripts/Service/Enums";
import { TeamHelper } from "../TeamHelper";

export interface Gamer extends Wire.Gamer {
  /** The server plays for this player. Only a snapshot tells. */
  isDeposit?: boolean;
}

export const isAlive = (gamer: Gamer): boolean => gamer.state !== GamerState.Dead;

/** The server's view of the classic game, under the server's field names. */
export class GameRecord {
  rid = 0;
  start_time = 0;
  /** In the order of play. */
  gamers: Gamer[] = [];
  my_cards: Wire.CardInfo[] = [];
  match_type = MatchType.Single;
  game_type: number = GamePlayType.Diru;
  bet_level: BetLevel | 0 = BetLevel.Level1;
  /** 1 is the normal direction; anything else is reversed. */
  action_direction = 0;
  /** -1 while hands may be replaced. */
  current_gamer = 0;
  total_cards_num = 0;
  /** Seconds left for the current action. */
  last_time = 0;
  last_card: Wire.CardInfo | null = null;
  state = GameState.NotStart;
  /** Draws that the current player still owes. */
  action_count = 0;
  is_anonymous_mode = false;
  /** The unplayed cards by type, the viewer's own included; null without a card counter. */
  lastCardsNum: Wire.CardCounts | null = null;

  /** The viewer has taken his other starting hand. */
  hasReplaced = false;

  getRid(): number {
    return this.rid;
  }

  setRid(rid: number): void {
    this.rid = rid;
  }

  getMatchType(): MatchType {
    return this.match_type;
  }

  getBetLevel(): BetLevel | 0 {
    return this.bet_level;
  }

  getDirection(): number {
    return this.action_direction;
  }

  getCurrentGamer(): number {
    return this.current_gamer;
  }

  getTotalCardsNum(): number {
    return this.total_cards_num;
  }

  getLastTime(): number {
    return this.last_time;
  }

  getState(): GameState {
    return this.state;
  }

  getActionCount(): number {
    return this.action_count;
  }

  getStartTime(): number {
    return this.start_time;
  }

  getGamer(): Gamer[] {
    return this.gamers;
  }

  findGamer(uid: number): Gamer | undefined {
    return this.gamers.find((gamer) => gamer.uid === uid);
  }

  setGamerDead(uid: number): void {
    const gamer = this.findGamer(uid);
    if (gamer) gamer.state = GamerState.Dead;
  }

  getAliveCount(): number {
    return this.gamers.filter(isAlive).length;
  }

  isMatchMode(): boolean {
    return [MatchType.Single, MatchType.Team, MatchType.Team3v3].includes(this.match_type);
  }

  isRoomMode(): boolean {
    return TeamHelper.isRoom(this.match_type);
  }

  isChallengeMode(): boolean {
    return TeamHelper.isChallenge(this.match_type);
  }

  isTeamMode(): boolean {
    return this.is2v2() || this.is3v3();
  }

  is2v2(): boolean {
    return TeamHelper.is2v2(this.match_type);
  }

  is3v3(): boolean {
    return TeamHelper.is3v3(this.match_type);
  }
}
