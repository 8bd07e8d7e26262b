import type { Point } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { commandsDone } from "client/Scripts/Service/doubts";
import { CurrencyType } from "client/Scripts/Service/Enums";
import { Emitter } from "client/Scripts/Utils/Emitter";
import type { UserInfo } from "../UserInfo";
import { BalanceTimers } from "./BalanceTimers";
import { standingAfter } from "./levels";
import { Profile } from "./Profile";

type Balances = Pick<UserInfo, "coin" | "diamond" | "team_coin">;

/** What the player's record counts: money, experience, VIP and rank. */
export class Wallet extends Profile {
  private readonly balanceTimers = new BalanceTimers(() => this.refreshBalances());
  /** How many commands had been carried out when the balances were fetched. */
  protected balancesAsOf = 0;

  getCoin(): number | undefined {
    return this.userInfo?.coin;
  }

  setCoin(coin: number): void {
    this.pay({ coin });
  }

  /** For what a command has just paid or cost: the sum shows at once, and is then checked. */
  addCoin(delta: number): void {
    if (!this.isCounted) this.pay({ coin: (this.getCoin() ?? 0) + delta });
    this.refreshBalancesSoon();
  }

  getDiamond(): number | undefined {
    return this.userInfo?.diamond;
  }

  setDiamond(diamond: number): void {
    this.pay({ diamond });
  }

  addDiamond(delta: number): void {
    if (!this.isCounted) this.pay({ diamond: (this.getDiamond() ?? 0) + delta });
    this.refreshBalancesSoon();
  }

  /** The balances have come while the player was reading what he has won, so that is in them. */
  private get isCounted(): boolean {
    return commandsDone > 0 && this.balancesAsOf === commandsDone;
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

  /**
   * Fetches the balances; false after a failure. Then it tries again in the background until the server answers. Whoever
   * is signed out gets no other answer.
   */
  async refreshBalances(): Promise<boolean> {
    const [error, balances] = await this.upToDate(Api.getCurrency);
    if (!error) {
      this.updateCurrencyInfo(balances);
      this.balancesAsOf = commandsDone;
    }
    const isSignedOut = error?.code === 401;
    if (!isSignedOut) this.balanceTimers.answered(!error);
    return !error || isSignedOut;
  }

  /** For when the server has just charged or paid the player, or may have. What comes untold is noticed anyway. */
  refreshBalancesSoon(): void {
    if (this.userInfo) this.balanceTimers.soon();
  }

  /** To be called once, after the sign-in. */
  watchBalances(): void {
    this.balanceTimers.start();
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
