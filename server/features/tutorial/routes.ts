import { ColdInfoDataType } from "client/Scripts/Service/Constant";
import type { Routes } from "server/feature";

export const routes: Routes = {
  "/user/update_cold_info": ({ world, uid, fields }) => {
    if (fields.whole("data_type") === ColdInfoDataType.NEW_BIE_GUIDE)
      world.players.set(uid, { is_tyro: false });
    return {};
  },
};
