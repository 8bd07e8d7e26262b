/*
 * Lets a player who holds the `Uid` privilege choose one four-digit id from a handful of random
 * numbers, which are held for that player for a few minutes. The routes pass through `idsFor`,
 * which refuses those who may not choose; the search alone skips it and only asks `objectionTo`.
 * An offer has to come first, since `take` accepts nothing but a number from the player's latest
 * offer. The day listener counts idle days and takes ids back.
 */
import { holdsPrivilege, PrivilegeId } from "client/Scripts/Service/Constant";
import { goods, pay } from "server/economy";
import { Refusal, type Call, type Routes } from "server/feature";
import type { Listeners } from "server/progress";
import type { World } from "server/world";
import { checkPrivilege } from "./standing";

const [LOWEST, HIGHEST] = [1000, 9999];
const ON_OFFER = 9;
const HOLD_MS = 5 * 60_000;
/** In coins. */
const REFRESH_PRICE = 5000;
/** After so many days without the privilege an id is taken back. */
const IDLE_DAYS = 90;

/** The four-digit ids: who has one, and which are held for those who are choosing. */
class ShortIds {
  private readonly offers = new Map<number, { numbers: number[]; until: number }>();
  private readonly idleDays = new Map<number, number>();

  constructor(private readonly world: World) {}

  /** The same numbers until others have taken or hold one of them, so that opening the page anew is no free draw. */
  offer(uid: number): number[] {
    const numbers = this.offers.get(uid)?.numbers;
    const areFree = numbers?.every((number) => !this.objectionTo(number, uid));
    // The hold starts anew either way, so even a lapsed offer can return. Without an earlier offer
    // `areFree` is undefined and numbers are drawn.
    return areFree ? this.hold(uid, numbers!) : this.draw(uid);
  }

  draw(uid: number): number[] {
    const numbers = new Set<number>();
    while (numbers.size < ON_OFFER) {
      const number = this.world.chance.between(LOWEST, HIGHEST);
      // Asked without the uid, so the player's own running hold is an objection too: a refresh
      // within five minutes brings nine other numbers. The set ignores repeats.
      if (!this.objectionTo(number)) numbers.add(number);
    }
    return this.hold(uid, [...numbers]);
  }

  private hold(uid: number, numbers: number[]): number[] {
    this.offers.set(uid, { numbers, until: this.world.calendar.now + HOLD_MS });
    return numbers;
  }

  /** Why that player cannot have the number. */
  objectionTo(number: number, uid = 0): string | null {
    const { players, calendar } = this.world;
    if (number < LOWEST || number > HIGHEST) return "靓号必须是4位数";
    if (players.all().some((one) => one.short_uid === number || one.uid === number)) return "该号码已被使用";
    // Lapsed offers stay in the map, so `until` decides whether they still block a number.
    const isHeld = [...this.offers].some(
      ([holder, { numbers, until }]) => holder !== uid && until > calendar.now && numbers.includes(number),
    );
    return isHeld ? "该号码已被其他用户锁定" : null;
  }

  take(uid: number, number: number): void {
    const isOffered = this.offers.get(uid)?.numbers.includes(number);
    // The player's own `until` is not asked: a lapsed number can still be taken while nobody else
    // has or holds it.
    const objection = isOffered ? this.objectionTo(number, uid) : "请选择你的靓号";
    if (objection) throw new Refusal(500, objection);
    this.offers.delete(uid);
    this.world.players.set(uid, { short_uid: number });
  }

  endDay(): void {
    for (const player of this.world.players.all()) {
      const isIdle = player.short_uid && !holdsPrivilege(PrivilegeId.Uid, player);
      // Only days in a row count. After 89 idle days, one day with the privilege sets the count to
      // 0; a 90th idle day clears the id.
      const days = isIdle ? (this.idleDays.get(player.uid) ?? 0) + 1 : 0;
      this.idleDays.set(player.uid, days);
      if (days >= IDLE_DAYS) player.short_uid = 0;
    }
  }
}

/** For a player who may choose. */
function idsFor({ world, uid }: Pick<Call, "world" | "uid">): ShortIds {
  const player = world.players.get(uid);
  checkPrivilege(player, PrivilegeId.Uid);
  // An id that was taken back is 0, which lets the player choose again.
  if (player.short_uid) throw new Refusal(500, "靓号设置后不可更改");
  return world.part(ShortIds);
}

export const routes: Routes = {
  "/vip_api/get_rand_short_uid": (call) => ({ uid_array: idsFor(call).offer(call.uid) }),
  "/vip_api/refresh_short_uid": (call) => {
    const ids = idsFor(call);
    // Comes after `idsFor`, so that a player who may not choose is refused before paying.
    pay(call.world, call.uid, goods.coins(REFRESH_PRICE));
    return { uid_array: ids.draw(call.uid) };
  },
  "/vip_api/search_short_uid": ({ world, uid, fields }) => ({
    msg: world.part(ShortIds).objectionTo(fields.whole("short_uid"), uid) ?? "该号码尚未被使用，快去摇号吧",
  }),
  "/vip_api/set_short_uid": (call) => {
    idsFor(call).take(call.uid, call.fields.whole("short_uid"));
    return {};
  },
};

export const listeners: Listeners = {
  dayEnded: ({ world }) => world.part(ShortIds).endDay(),
};
