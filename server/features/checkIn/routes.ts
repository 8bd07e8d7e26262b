/*
 * Connects the check-in requests to CheckIns and TenTimes, with `is_video` deciding whether a
 * claim is doubled.
 */
import type { Additions } from "server/additions";
import type { Routes } from "server/feature";
import { CheckIns } from "./checkIns";
import { TenTimes } from "./tenTimes";

export const routes: Routes = {
  "/user/get_check_record": ({ world, uid, fields }) =>
    world.part(CheckIns).record(uid, fields.flag("is_video")),

  "/user/check": ({ world, uid, fields }) => {
    const [checkIns, isDoubled] = [world.part(CheckIns), fields.flag("is_video")];
    // Throws if today is already claimed, so the video is reported only for a claim that went
    // through. The record below is read after the stamp and shows today as checked.
    checkIns.claim(uid, isDoubled);
    if (isDoubled) world.report(uid, "watchedVideo", {});
    return checkIns.record(uid, isDoubled);
  },

  "/user/multiply_power_receive": ({ world, uid, fields }) => {
    world.part(TenTimes).take(uid, fields.whole("receive_type"));
    return {};
  },
};

export const additions: Additions = {
  homeStatus: ({ world, uid }) => ({ today_check: world.part(CheckIns).hasChecked(uid) }),
};
