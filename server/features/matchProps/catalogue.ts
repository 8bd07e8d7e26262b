/*
 * Offers the cards for use in a match, each with its price or none, its picture path and its
 * description. Ids 1, 1202 and 1203 must match the constants in routes.ts.
 */
import { designed, section, type Entries, type Offer } from "server/features/config/items";

const wonOnly = { earned: "" };

function prop(id: number, name: string, offer: Offer, desc: string) {
  return { ...designed({ id, name, offer }, `prop/${id}`), desc };
}

export const entries: Entries = {
  prop_card: section([
    prop(1, "双倍经验卡", { coins: 200 }, "开局前选用，本局获得的经验翻倍"),
    prop(1202, "金币加成卡", wonOnly, "开局前选用，本局赢得的金币增加20%"),
    prop(1203, "金币保护卡", wonOnly, "开局前选用，本局输掉的金币减半"),
    prop(1204, "新手场记牌器", { diamonds: 10 }, "在新手场中显示各种牌还剩几张"),
    prop(1205, "初级场记牌器", { diamonds: 20 }, "在初级场中显示各种牌还剩几张"),
  ]),
};
