import { action, makeObservable, observableShallow } from "mobx";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { commandsDone } from "client/Scripts/Service/doubts";
import type { Result } from "client/Scripts/Service/http";
import { Emitter } from "client/Scripts/Utils/Emitter";
import type { UserInfo } from "../UserInfo";
import { SignIn } from "./SignIn";

declare global {
  /** The signed-in player's record, for the customer service of the host. */
  var quarrow_userInfo: UserInfo | undefined;
}

const LOOK = ["nickname", "avatar", "dynamic_avatar", "avatar_box", "gender", "vip_level"] as const;

/**
 * The player's own record, as the server last gave it. Readers give nothing before it has arrived. Whatever reads a field
 * of it inside `observe` follows that field.
 */
export class Profile extends SignIn {
  protected userInfo: UserInfo | null = null;
  private requests = 0;
  /** The last answered request of each kind. */
  private readonly answered = new Map<unknown, number>();

  constructor() {
    super();
    makeObservable<Profile, "userInfo" | "amend">(this, {
      userInfo: observableShallow,
      setUserInfo: action,
      amend: action,
    });
  }

  /** A copy; empty before the record has arrived. */
  getUserInfo(): Partial<UserInfo> {
    return { ...this.userInfo };
  }

  setUserInfo(record: UserInfo): void {
    // One object for the whole run: a fetch that brings nothing new draws nothing anew.
    const known: Partial<UserInfo> = (this.userInfo ??= record);
    for (const field of Object.keys(known) as (keyof UserInfo)[]) if (!(field in record)) delete known[field];
    Object.assign(known, record);
    globalThis.quarrow_userInfo = this.userInfo;
    Emitter.fire(CustomMessage.CurrencyChanged);
  }

  async updateUserInfo(): Promise<Result<UserInfo>> {
    const [error, record] = await this.upToDate(Api.getUserInfo);
    if (error) return [error, null];
    this.setUserInfo(record);
    return [null, record];
  }

  /** An answer that a purchase or a later answer has overtaken is out of date, and is asked for again. */
  protected async upToDate<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
    const [request, deals] = [++this.requests, commandsDone];
    const answer = await ask();
    if (deals !== commandsDone || request < (this.answered.get(ask) ?? 0)) return this.upToDate(ask);
    this.answered.set(ask, request);
    return answer;
  }

  /** Takes over what others see of the player. He may have changed it on another device, or a review has approved it. */
  updateLook(record: Partial<UserInfo>): void {
    const seen = LOOK.filter((field) => field in record).map((field) => [field, record[field]]);
    this.amend(Object.fromEntries(seen));
  }

  /** Whether the id is the player's uid or short uid. */
  isSelf(id: number | null | undefined): boolean {
    return !!id && (id === this.userInfo?.uid || id === this.userInfo?.short_uid);
  }

  getNickName(): string | undefined {
    return this.userInfo?.nickname;
  }

  getAvatar(): string | undefined {
    return this.userInfo?.avatar;
  }

  getAge(): number | undefined {
    return this.userInfo?.age;
  }

  getCharm(): number | undefined {
    return this.userInfo?.charm;
  }

  updateCharm(delta: number): void {
    this.amend({ charm: (this.getCharm() ?? 0) + delta });
  }

  getOpenId(): string | undefined {
    return this.userInfo?.openid;
  }

  getShortUid(): number | undefined {
    return this.userInfo?.short_uid;
  }

  setShortUid(shortUid: number): void {
    this.amend({ short_uid: shortUid });
  }

  getRingId(): number | undefined {
    return this.userInfo?.ring_id;
  }

  getCpUid(): number | undefined {
    return this.userInfo?.cp_uid;
  }

  getTeamId(): number | undefined {
    return this.userInfo?.clan_id;
  }

  setTeamId(clanId: number): void {
    this.amend({ clan_id: clanId });
  }

  hasJoinedTeam(): boolean {
    return !!this.userInfo?.clan_id;
  }

  isNewbie(): boolean {
    return !!this.userInfo?.is_tyro;
  }

  setTyro(isTyro: boolean): void {
    this.amend({ is_tyro: isTyro });
  }

  isAdult(): boolean {
    return !!this.userInfo?.privacy_info?.is_adult;
  }

  isVerified(): boolean {
    return !!this.userInfo?.privacy_info?.is_verified;
  }

  getVerifyName(): string | undefined {
    return this.userInfo?.privacy_info?.verify_name;
  }

  getBindPhone(): string | undefined {
    return this.userInfo?.privacy_info?.bind_phone;
  }

  setBindPhone(phone: string): void {
    this.amend({ privacy_info: { ...this.userInfo?.privacy_info, bind_phone: phone } });
  }

  /** Nothing can be amended before the record has arrived. */
  protected amend(changes: Partial<UserInfo>): void {
    if (this.userInfo) Object.assign(this.userInfo, changes);
  }
}
