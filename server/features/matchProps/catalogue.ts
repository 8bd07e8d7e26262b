import { PropAccess } from "client/Scripts/Service/Constant";
import { item, section, type Entries } from "server/features/config/items";

export const entries: Entries = {
  prop_card: section([
    item(1, "双倍经验卡", "star", {
      price: 200,
      access: PropAccess.Coin,
      desc: "开局前选用，本局获得的经验翻倍",
    }),
    item(2, "改名卡", "pencil", { price: 60, access: PropAccess.Diamond, desc: "换个名字，换种心情" }),
    item(3, "喇叭", "loudspeaker", { price: 20, access: PropAccess.Diamond, desc: "让更多人听到你的声音" }),
    item(1202, "金币加成卡", "money-bag", {
      price: 10,
      access: PropAccess.Diamond,
      desc: "赢得对局时获得更多金币",
    }),
    item(1203, "金币保护卡", "shield", {
      price: 20,
      access: PropAccess.Diamond,
      desc: "输掉对局时保护你的金币",
    }),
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
