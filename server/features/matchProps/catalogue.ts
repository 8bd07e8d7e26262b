import { PropAccess } from "client/Scripts/Service/Constant";
import { item, section, type Entries } from "server/features/config/items";

const wonOnly = { price: 0, access: PropAccess.Activity };

export const entries: Entries = {
  prop_card: section([
    item(1, "双倍经验卡", "star", {
      price: 200,
      access: PropAccess.Coin,
      desc: "开局前选用，本局获得的经验翻倍",
    }),
    item(1202, "金币加成卡", "money-bag", { ...wonOnly, desc: "开局前选用，本局赢得的金币增加20%" }),
    item(1203, "金币保护卡", "shield", { ...wonOnly, desc: "开局前选用，本局输掉的金币减半" }),
    item(1204, "新手场记牌器", "notebook", {
      price: 10,
      access: PropAccess.Diamond,
      desc: "在新手场中显示各种牌还剩几张",
    }),
    item(1205, "初级场记牌器", "ledger", {
      price: 20,
      access: PropAccess.Diamond,
      desc: "在初级场中显示各种牌还剩几张",
    }),
  ]),
};
