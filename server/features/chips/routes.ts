/*
 * Connects the chip requests to the caller's ChipCollector and to ChipPost. Exchanges between
 * friends answer with an empty object, while combining returns the updated record and an
 * invitation reward the ids of its chips.
 */
import type { Call, Routes } from "server/feature";
import { entrantOf, Programme } from "server/features/activities/mechanics";
import { ChipCollector } from "./activities";
import { ChipPost } from "./chipPost";

/**
 * The order matches the parameters of `ask` and `give`, and `as const` makes it a tuple that can
 * be spread into them.
 */
function dealOf(call: Call<"target_uid" | "chip_id">) {
  return [
    entrantOf(call, ChipCollector),
    call.fields.whole("target_uid"),
    call.fields.whole("chip_id"),
  ] as const;
}

export const routes: Routes = {
  "/act_api/combine_chip": (call) => {
    const collector = entrantOf(call, ChipCollector);
    collector.combine();
    return { act_info: call.world.part(Programme).recordOf(collector) };
  },
  "/act_api/ask_for_chip": (call) => {
    call.world.part(ChipPost).ask(...dealOf(call));
    return {};
  },
  "/act_api/give_chip": (call) => {
    call.world.part(ChipPost).give(...dealOf(call));
    return {};
  },
  "/act_api/receive_chip": (call) => {
    call.world.part(ChipPost).receive(entrantOf(call, ChipCollector), call.fields.text("mid"));
    return {};
  },
  /** `task_id` is the id of the mail that told of the invitation. */
  "/act_api/receive_invite_reward": (call) => {
    // The same id may come twice, once for each chip.
    const ids = entrantOf(call, ChipCollector).claimInvitation(call.fields.whole("task_id"));
    return { chip_array: ids.map((id) => ({ id })) };
  },
};
