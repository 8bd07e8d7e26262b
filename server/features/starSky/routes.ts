/*
 * Passes the star requests on to the player's entrant: naming and confirming go to the shared Sky,
 * a click takes light.
 */
import type { Call, Routes } from "server/feature";
import { entrantOf } from "server/features/activities/mechanics";
import { StarGazer } from "./activities";

/**
 * Makes both naming handlers, which differ only in whether the new name turns down a partner's
 * proposal.
 */
const propose = (isRenaming: boolean) => (call: Call<"name">) => {
  entrantOf(call, StarGazer).sky.propose(call.uid, call.fields.text("name"), isRenaming);
  return {};
};

export const routes: Routes = {
  "/act_api/act_77_set_star_name": propose(false),
  "/act_api/act_77_reset_star_name": propose(true),
  "/act_api/act_77_confirm_star_name": (call) => {
    entrantOf(call, StarGazer).sky.confirm(call.uid);
    return {};
  },
  "/act_api/act_77_click_star": (call) => {
    // These two name the couple whose star was clicked, not the caller.
    const [uid, partner] = [call.fields.whole("target_uid"), call.fields.whole("target_cp_uid")];
    return { remain_diamond: entrantOf(call, StarGazer).takeLight([uid, partner]) };
  },
};
