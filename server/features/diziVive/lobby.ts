import { baseGridIdList, winOptions, type WinCondition } from "client/games/DiziVive/Scripts/Define/rules";
import { tmproom, type Partly } from "client/Scripts/Service/protobuf";
import { Refusal } from "server/feature";
import { newGamer, newGrids } from "./rules/game";

const LEAST_PLAYERS = 2;

/** Who waits at the four corners for the next game, and how it is to be won. */
export class Lobby {
  /** The uids by seat; 0 for an empty one. */
  readonly places = baseGridIdList.map(() => 0);
  readonly ready = new Set<number>();
  condition: WinCondition = { maxRound: 10, maxCoin: 20_000, baseLevel: 1 };

  get uids(): number[] {
    return this.places.filter(Boolean);
  }

  /** The index of the corner that is asked for; with grid 0, of any free one. */
  placeFor(uid: number, gridId: number): number {
    if (this.uids.includes(uid)) throw new Refusal(500, "你已经加入了这局游戏");
    const place = gridId ? baseGridIdList.indexOf(gridId) : this.places.indexOf(0);
    if (this.places[place] !== 0) throw new Refusal(500, gridId ? "这个位置不能加入" : "游戏人数已满");
    return place;
  }

  remove(uid: number): void {
    const place = this.places.indexOf(uid);
    if (place >= 0) this.places[place] = 0;
    this.ready.delete(uid);
  }

  setCondition({ maxRound, maxCoin, baseLevel }: WinCondition): void {
    const { dev } = winOptions;
    if (
      !dev.maxRound.includes(maxRound) ||
      !dev.maxCoin.includes(maxCoin) ||
      !dev.baseLevel.includes(baseLevel)
    )
      throw new Refusal(400, "不支持的玩法设置");
    this.condition = { maxRound, maxCoin, baseLevel };
  }

  /** Why the game cannot begin; null where it can. */
  get obstacle(): string | null {
    if (this.uids.length < LEAST_PLAYERS) return `至少需要${LEAST_PLAYERS}名玩家才能开始游戏`;
    return this.uids.every((uid) => this.ready.has(uid)) ? null : "还有玩家没有准备";
  }

  gameInfo(rid: number): Partly<tmproom.CoinGameInfo> {
    const gamers = this.places.map((uid, index) =>
      uid ? { ...newGamer(uid, index + 1, this.condition.baseLevel), isReady: this.ready.has(uid) } : {},
    );
    return {
      rid,
      state: tmproom.DiziViveState.BCBeforeStart,
      ...this.condition,
      gamers,
      grids: newGrids(this.places),
    };
  }
}
