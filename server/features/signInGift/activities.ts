/*
 * Declares the sign-in activity of the May season, which gives each entrant the carnival's sign-in
 * track with seven days of rewards and the May pack.
 */
import { packs } from "client/activities/Carnival/Scripts/packs";
import { ActivityType } from "client/Scripts/Service/ActRecords";
import { goods } from "server/economy";
import { SignInTrack } from "server/features/carnival/activities";
import type { Activity, TrackRow } from "server/features/activities/mechanics";

const { coins, diamonds, giftCard, avatarBox, title } = goods;

/**
 * Title 10244 and frame 3243 are designed in this folder's prizes, so their ids have to agree.
 */
const days: TrackRow[] = [
  [coins(200), diamonds(30)],
  [coins(300), giftCard(2004, 2)],
  [coins(500), title(10244, 15)],
  [coins(600), diamonds(30)],
  [coins(800), giftCard(2010, 1)],
  [coins(1000), diamonds(60)],
  [coins(2000), avatarBox(3243, 30)],
];

export const activities: Activity[] = [
  {
    id: 14,
    name: "签到礼包",
    season: "may",
    type: ActivityType.SIGN_IN_GIFT,
    join: (entry) => new SignInTrack(entry, days, packs.may),
  },
];
