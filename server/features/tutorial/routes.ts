import { ColdInfoDataType } from "client/Scripts/Service/Constant";
import type { Routes } from "server/feature";
import { Greetings } from "server/features/newbieTasks/routes";

export const routes: Routes = {
  "/user/update_cold_info": ({ world, uid, fields }) => {
    if (fields.whole("data_type") === ColdInfoDataType.NEW_BIE_GUIDE) {
      world.players.set(uid, { is_tyro: false });
      // Whoever has played the tutorial is not asked whether he needs it.
      world.part(Greetings).of(uid).have_pop_window = true;
    }
    return {};
  },
};
