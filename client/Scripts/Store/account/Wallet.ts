import type { Point } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { CurrencyType } from "client/Scripts/Service/Enums";
import { Emitter } from "client/Scripts/Utils/Emitter";
import type { UserInfo } from "../UserInfo";
import { standingAfter } from "./levels";
import { Profile } from "./Profile";

type Balances = Pick<UserInfo, "coin" | "diamond" | "team_coin">;

/** Milliseconds until balances that may be out of date are fetched. */
const RECOUNT_MS = 3000;
/** Milliseconds: for how long balances are fetched after the player has left a running game, and how often. */
const [FOLLOW_MS, FOLLOW_PAUSE_MS] = [600_000, 20_000];

/** What the player's record counts: money, experience, VIP and rank. */
export class Wallet extends Profile {
  private recount: ReturnType<typeof setTimeout> | null = null;
  private following: ReturnType<typeof setTimeout> | undefined;

  getCoin(): number | undefined {
    return this.userInfo?.coin;
  }

  setCoin(coin: number): void {
    this.pay({ coin });
  }

  /** The sum shows at once and is then checked: a fetch since the server's change would have counted it already. */
  addCoin(delta: number): void {
    this.pay({ coin: (this.getCoin() ?? 0) + delta });
    this.refreshBalancesSoon();
  }

  getDiamond(): number | undefined {
    return this.userInfo?.diamond;
  }

  setDiamond(diamond: number): void {
    this.pay({ diamond });
  }

  addDiamond(delta: number): void {
    this.pay({ diamond: (this.getDiamond() ?? 0) + delta });
    this.refreshBalancesSoon();
  }

  getTeamCoin(): number | undefined {
    return this.userInfo?.team_coin;
  }

  updateCurrencyBalance({ currency_type, amount }: { currency_type: CurrencyType; amount: number }): void {
    if (currency_type === CurrencyType.Coin) this.setCoin(amount);
    else this.setDiamond(amount);
  }

  /** With a place in the world and a currency, the gain flies from there to its counter. */
  updateCurrencyInfo(balances: Balances, from?: Point | null, currency?: CurrencyType): void {
    const { coin, diamond, team_coin } = balances;
    this.pay({ coin, diamond, team_coin }, from, currency);
  }

  /** Fetches the balances. After a failure it tries again in the background until the server answers. */
  async refreshBalances(): Promise<void> {
    const [error, balances] = await Api.getCurrency();
    if (!error) this.updateCurrencyInfo(balances);
    else if (error.code !== 401) this.refreshBalancesSoon();
  }

  /** For when the server may have charged or paid the player without telling, as when its answer was lost. */
  refreshBalancesSoon(): void {
    if (!this.userInfo) return;
    this.recount ??= setTimeout(() => {
      this.recount = null;
      this.refreshBalances();
    }, RECOUNT_MS);
  }

  /** A game that the player has left is settled when it ends, and no push tells of that. */
  followBalances(until = Date.now() + FOLLOW_MS): void {
    clearTimeout(this.following);
    if (Date.now() >= until) return StorageUtil.removeItem(StorageType.FollowBalancesUntil);
    StorageUtil.setItem(StorageType.FollowBalancesUntil, until);
    this.following = setTimeout(() => {
      this.refreshBalancesSoon();
      this.followBalances(until);
    }, FOLLOW_PAUSE_MS);
  }

  /** Once at the start: goes on following a game that was left before, and fetches the prizes of each midnight. */
  watchBalances(): void {
    this.followBalances(StorageUtil.getItem<number>(StorageType.FollowBalancesUntil) ?? 0);
    this.refreshAtMidnight();
  }

  private refreshAtMidnight(): void {
    const wait = new Date().setHours(24, 0, 0, 0) - Date.now();
    setTimeout(() => {
      this.refreshBalancesSoon();
      this.refreshAtMidnight();
    }, wait);
  }

  private pay(balances: Partial<Balances>, ...flight: [from?: Point | null, currency?: CurrencyType]): void {
    if (!this.userInfo) return;
    this.amend(balances);
    Emitter.fire(CustomMessage.CurrencyChanged, ...flight);
  }

  getLevel(): number | undefined {
    return this.userInfo?.level;
  }

  /** As `getLevel`, but 0 before the record has arrived. */
  getUserLevel(): number {
    return this.getLevel() ?? 0;
  }

  getXp(): number | undefined {
    return this.userInfo?.xp;
  }

  getNextLevelXp(): number | undefined {
    return this.userInfo?.next_level_xp;
  }

  getLevelProgress(): number {
    return this.userInfo ? this.userInfo.xp / this.userInfo.next_level_xp : 0;
  }

  /** Where the player would stand after a gain or a loss of experience. Changes nothing. */
  changeXp(change: number): { level: number; progress: number } | undefined {
    if (!this.userInfo) return undefined;
    const { level, xp, next_level_xp } = standingAfter(change, this.userInfo);
    return { level, progress: xp / next_level_xp };
  }

  get groupMmr(): UserInfo["group_mmr"] | undefined {
    return this.userInfo?.group_mmr;
  }

  getVipInfo(): Partial<Pick<UserInfo, "vip_level" | "period_diam">> {
    return { vip_level: this.userInfo?.vip_level, period_diam: this.userInfo?.period_diam };
  }

  getPeriodDiamond(): number {
    return this.userInfo?.period_diam ?? 0;
  }
}
