/*
 * Describes the pictures to take of the sign-in page on different days and of its prize popup.
 */
import { pageMoment } from "client/activities/Activity/testing";
import { comeBack } from "server/features/activities/testing";
import { moments } from "testing/moments";

/**
 * Day 1 needs no return, hence the one less.
 */
const onDay = (day: number, ...taps: string[]) =>
  pageMoment(
    { bundle: "ActSignInGift", id: 14, season: "may" },
    ({ world, uid }) => comeBack(world, uid, day - 1),
    ...taps,
  );

export default moments({
  "ActPage ActSignInGift": onDay(2),
  "ActPage ActSignInGift finished": { ...onDay(7), toEnd: true },
  ActSignInGiftRewardPopup: onDay(1, "itemLeft"),
});
