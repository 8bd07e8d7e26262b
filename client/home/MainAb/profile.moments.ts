/*
 * Opens the profile page for the player and for several others, going through its tabs.
 * `withEverything` fills one profile beforehand, so that its optional parts have something to
 * show.
 */
import { Wardrobes } from "server/economy";
import { Customers } from "server/features/orders/account";
import { moments, type Moment } from "testing/moments";

const [STAR, STRANGER, NEWCOMER] = [40_000_001, 40_000_019, 30_000_001];

/**
 * Runs before the page is opened and changes only the data of `STAR`.
 */
const withEverything: Moment["prepare"] = (world) => {
  world.players.set(STAR, {
    cp_uid: 40_000_004,
    ring_id: 2,
    bp_level: 36,

    team_info: { tid: 1001, name: "星光拆弹队", icon: "3-7", level: 8, role: 1 },
  });
  // Added to the wardrobe first, so that the next line puts on something owned.
  world.part(Wardrobes).of(STAR).add(10001);
  world.part(Wardrobes).of(STAR).putOn(10001);
  // Counted from the world's own calendar, so the cards end 30 days ahead whatever date the world
  // has.
  for (const card of Object.values(world.part(Customers).of(STAR).cards))
    card.endDay = world.calendar.today + 30;
};

export default moments({
  async "Profile own"(game, picture) {
    await game.open("Profile", game.uid);
    await picture("info");
    await game.tap("Profile/tab1");
    await picture("gifts");
    await game.tap("Profile/tab2");
    await picture("games");
  },
  "Profile star": {
    prepare: withEverything,
    // `prepare` has already run, so the page opens on the filled profile.
    async run(game, picture) {
      await game.open("Profile", STAR);
      await picture("info", { toEnd: true });
      await game.tap("Profile/tab1");
      await picture("gifts");
    },
  },
  "Profile stranger": (game) => game.open("Profile", STRANGER),
  async "Profile newcomer"(game) {
    await game.open("Profile", NEWCOMER);
    await game.tap("Profile/tab1");
  },
  // Goes through the player's own profile, where `head/edit` is tapped.
  async ProfileEdit(game) {
    await game.open("Profile", game.uid);
    await game.tap("head/edit");
    await game.tap("男");
  },
  LikeRecordAlert: (game) => game.open("LikeRecordAlert"),
});
