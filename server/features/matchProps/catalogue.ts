import { PropAccess } from "client/Scripts/Service/Constant";
import { item, section, type Entries } from "server/features/config/items";

export const entries: Entries = {
  prop_card: section([
    item(1, "双倍经验卡", "star", { price: 200, access: PropAccess.Coin }),
    item(2, "改名卡", "pencil", { price: 60, access: PropAccess.Diamond }),
    item(3, "喇叭", "loudspeaker", { price: 20, access: PropAccess.Diamond }),
    item(1204, "新手场记牌器", "notebook", { price: 10, access: PropAccess.Diamond }),
    item(1205, "初级场记牌器", "ledger", { price: 20, access: PropAccess.Diamond }),
  ]),
};
