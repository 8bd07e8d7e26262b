/*
 * Answers the client's requests to send gifts and to look at what was given. The two sending
 * routes read the order from the fields, hand it to the sending functions, which charge and record
 * it, and then answer with the balance that is left. The other routes read the weekly shop or the
 * ledgers, and shape entries into the rows that the client shows.
 */
import { GiftSource, PropAccess, SendGiftType } from "client/Scripts/Service/Constant";
import { CurrencyType, GiftParty } from "client/Scripts/Service/Enums";
import type { GiftRecord } from "client/Scripts/Service/routes/gift";
import { Refusal, type Routes } from "server/feature";
import { catalogue } from "server/features/config/catalogue";
import { lookUp } from "server/features/profile/lookUp";
import type { Fields } from "server/fields";
import type { World } from "server/world";
import { Ledgers, type Entry } from "./ledger";
import { sendClanGift, sendGift } from "./sending";
import { WeeklyShop } from "./weeklyShop";

const PAGE_SIZE = 20;
const TOP_GUARDIANS = 3;
/**
 * The `type` that asks for received gifts; other values get the sent ones.
 */
const RECEIVED = 1;

export const routes: Routes = {
  "/user_api/send_gift": ({ world, uid, fields, host }) => {
    // Read first, so that a bad field is refused before anything is charged.
    const order = orderIn(fields);
    if (fields.whole("rec_type") === SendGiftType.Team) sendClanGift(world, uid, order);
    else {
      const where = { scene: fields.text("scene", ""), gid: fields.whole("gid", 0), host };
      const to = lookUp(world, fields.whole("to_uid"));
      sendGift(world, uid, { ...order, ...where, to, word: fields.text("word", "") });
    }
    // Must follow the sending, or the answer would show the balance from before the payment.
    return balanceAfter(world, uid, order);
  },

  "/team/send_gift": ({ world, uid, fields }) => {
    const order = orderIn(fields);
    sendClanGift(world, uid, order);
    return balanceAfter(world, uid, order);
  },

  "/user_api/get_user_gift_shop": ({ world, uid }) => {
    const shop = world.part(WeeklyShop);
    return { gift_array: shop.offer, ...shop.of(uid) };
  },

  "/user/get_gift_info": ({ world, uid, fields }) => {
    const [ledgers, target] = [world.part(Ledgers), lookUp(world, fields.whole("target_uid"))];
    const best = ledgers.guardians(target).slice(0, TOP_GUARDIANS);
    // False when somebody else is looked at and undefined when nothing was received; spreading
    // either adds no `recent_record`.
    const last = target === uid && ledgers.of(uid).received[0];
    return {
      top_cares: best.map((guardian) => ({ ...world.players.seen(guardian.uid), ...guardian })),
      ...(last && { recent_record: recordOf(world, last) }),
    };
  },

  "/user/get_gift_wall": ({ world, fields }) => ({
    wall: world.part(Ledgers).wall(lookUp(world, fields.whole("target_uid"))),
  }),

  "/user/get_care_rank": ({ world, fields }) =>
    pageOf(
      world.part(Ledgers).guardians(lookUp(world, fields.whole("target_uid"))),
      fields.whole("offset", 0),
    ),

  "/user/get_gift_record": ({ world, uid, fields }) => {
    const { received, sent } = world.part(Ledgers).of(uid);
    const entries = fields.whole("type") === RECEIVED ? received : sent;
    // Pages count from 1: page 2 starts at offset 20, and page 0 gives -20, which `pageOf` answers
    // with no rows.
    const page = pageOf(entries, (fields.whole("page") - 1) * PAGE_SIZE);
    return { records: page.map((entry) => recordOf(world, entry)) };
  },
};

/**
 * Shared by both sending routes. The id and the number are checked later, when the order is
 * charged.
 */
function orderIn(fields: Fields<"gift_id" | "num" | "send_type">) {
  const source: GiftSource = fields.whole("send_type");
  if (!(source in GiftSource)) throw new Refusal(400, "参数错误: send_type");
  return { giftId: fields.whole("gift_id"), num: fields.whole("num"), source };
}

/** What is left of the currency that the gift is sold for. */
function balanceAfter(world: World, uid: number, { giftId }: { giftId: number }) {
  const { coin, diamond } = world.players.get(uid);
  // The gift is sure to exist here, because an unknown id is refused while charging. A gift with
  // any access other than coins, earned ones included, reports the diamonds.
  return catalogue.gift[giftId]!.access === PropAccess.Coin
    ? { currency_type: CurrencyType.Coin, amount: coin }
    : { currency_type: CurrencyType.Diamond, amount: diamond };
}

function pageOf<Row>(rows: Row[], offset: number): Row[] {
  // A negative offset would make `slice` count from the end of the list.
  return offset < 0 ? [] : rows.slice(offset, offset + PAGE_SIZE);
}

/**
 * For a clan, name and icon come from the entry itself, as they were when the gift was sent. For a
 * player, they are looked up now, so old records follow a changed nickname.
 */
function recordOf(world: World, { other, clan, giftId, num, seconds }: Entry): GiftRecord {
  const record = { uid: other, gift_id: giftId, num, create_time: seconds };
  if (clan)
    return { ...record, to_type: GiftParty.Team, nickname: clan.name, avatar: clan.icon, vip_level: 0 };
  const { nickname, avatar, vip_level } = world.players.get(other);
  return { ...record, to_type: GiftParty.User, nickname, avatar, vip_level };
}
