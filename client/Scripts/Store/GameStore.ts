import { MatchType } from "client/Scripts/Service/Constant";

/** Field names are the server's. */
export interface Gamer {
  uid: number;
  /** Who plays together; -1 where everybody plays alone. */
  party_id: number;
}

/** The classic game that runs now. */
class GameStoreClass {
  rid = 0;
  gamers: Gamer[] = [];
  match_type = MatchType.Single;
  readonly isWatcher: boolean = false;
  readonly isRecording: boolean = false;
  /** Nobody is to know who plays. */
  readonly isAnonymousMode: boolean = false;

  getRid(): number {
    return this.rid;
  }

  setRid(rid: number): void {
    this.rid = rid;
  }

  getGamer(): Gamer[] {
    return this.gamers;
  }

  /** As the viewer sees them sit. */
  getGamerSeat(): Gamer[] {
    return this.gamers;
  }

  reset(): void {
    this.rid = 0;
    this.gamers = [];
  }
}

export const GameStore = new GameStoreClass();
