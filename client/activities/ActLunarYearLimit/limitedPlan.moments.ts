/*
 * Lists the states of activity 52's page to be captured: the page during the event and after it,
 * and its two popups.
 */
import { pageMoment } from "client/activities/Activity/testing";
import { moments } from "testing/moments";

/**
 * Opens the page in the lunar-year season, then makes the given taps in order.
 */
const after = (...taps: string[]) =>
  pageMoment({ bundle: "ActLunarYearLimit", id: 52, season: "lunarYear" }, () => {}, ...taps);

export default moments({
  "ActPage ActLunarYearLimit": { ...after(), toEnd: true },
  "ActPage ActLunarYearLimit over": { ...after(), date: "2026-02-20T15:00" },
  ActLunarYearLimitRule: after("rule"),
  ActLunarYearLimitRewardPreview: after("task/reward"),
});
