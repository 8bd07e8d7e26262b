import type { tmproom } from "client/Scripts/Service/protobuf";
import { Singleton } from "client/Scripts/Utils/Singleton";
import { Util } from "client/Scripts/Utils/Util";
import { RodUroEmitter } from "./RodUroEmitter";
import { RodUroStateMgr } from "./RodUroStateMgr";

const [LEAST_MS, MOST_MS] = [10_000, 20_000];

/** Every 10 to 20 seconds one waiting cat plays its longer idle animation. */
export class RodUroSuperIdleMgr extends Singleton<RodUroSuperIdleMgr>() {
  private gameInfo: tmproom.RodUroInfo | null = null;
  /** The challenged player, who then counts in place of the current one; else 0. */
  private playCardUid = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  updateGameInfo(gameInfo: tmproom.RodUroInfo, playCardUid = 0): void {
    this.gameInfo = gameInfo;
    this.playCardUid = playCardUid;
  }

  start(): void {
    this.pickAfter(Util.getRandomInt(LEAST_MS, MOST_MS), () => this.bystanders());
  }

  /** Picks any living cat after `delay` milliseconds, and then goes on as `start` does. */
  immediatelyStart(delay: number): void {
    this.pickAfter(delay, () => this.gameInfo?.gamers ?? []);
  }

  clear(): void {
    clearTimeout(this.timer);
    this.gameInfo = null;
    this.playCardUid = 0;
  }

  private pickAfter(ms: number, candidates: () => tmproom.RodUroGamer[]): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      const alive = candidates().filter(({ uid, isDie }) => uid && !isDie);
      const chosen = alive[Util.getRandomInt(0, Math.max(0, alive.length - 1))];
      if (chosen) RodUroEmitter.emit("LC_PlaySuperIdleAction", chosen.uid);
      this.start();
    }, ms);
  }

  /** The two players before the one who is being waited for. */
  private bystanders(): tmproom.RodUroGamer[] {
    const [info, phase] = [this.gameInfo, RodUroStateMgr.ins];
    if (!info || !(phase.isPendingPlayCard(info) || phase.isPendingCutLeads(info))) return [];
    const index = info.gamers.findIndex(({ uid }) => uid === (this.playCardUid || info.curGamer?.uid));
    return index < 0 ? [] : [1, 2].flatMap((back) => info.gamers.at(index - back) ?? []);
  }
}
