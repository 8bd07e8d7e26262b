/*
 * Opens courtship and nests to the client. Proposals, rings and partings are handed to Courtship,
 * while the nest's main ring, background and blessings are changed here, directly on the object
 * that Nests holds. The listeners feed gifts to takeToHeart and let old requests lapse at the
 * day's end, and the additions put mate and ring into a user's record.
 */
import { MarryState } from "client/Scripts/Service/Enums";
import type { Additions } from "server/additions";
import { Refusal, type Routes } from "server/feature";
import type { Listeners } from "server/progress";
import type { World } from "server/world";
import { Bonds } from "./bonds";
import { Courtship } from "./courtship";
import { blessingRewards, Nests, type Nest } from "./nests";
import { takeToHeart } from "./suitors";

const LONGEST_LETTER = 200;
/**
 * Limits the list of well-wishers, not the count of blessings.
 */
const KEPT_BLESSINGS = 50;

export const routes: Routes = {
  "/marry_api/get_nest_info": ({ world, uid, fields }) => {
    const [target, courtship] = [fields.whole("target_uid"), world.part(Courtship)];
    // Both partners are stored with the same Nest object, so comparing references tells whether
    // the viewer lives in the nest he is looking at.
    const nest = world.part(Nests).of(target);
    // What the two have asked each other is nobody else's business.
    const isOwn = target === uid || (!!nest && nest === world.part(Nests).of(uid));
    // For outsiders both stay undefined, and the states below fall back to married or default.
    // proposalOf finds only what the target has asked, not what he was asked.
    const [proposal, parting] = isOwn ? [courtship.proposalOf(target), courtship.partingOf(target)] : [];
    const propose_info = proposal && {
      id: proposal.record.propose_id,
      send_uid: proposal.record.send_uid,
      recv_uid: proposal.to,
      ring_id: proposal.record.ring_id,
    };
    // The client gets a state even without a nest, so this is no error here, unlike in the routes
    // that use nestOf.
    if (!nest) {
      const state = proposal ? MarryState.Proposing : MarryState.Default;
      return { marry_info: { state, uid: target, mate_uid: 0, cur_ring: 0 }, propose_info };
    }
    const settled = parting ? MarryState.Divorcing : MarryState.Married;
    // A proposal takes precedence over a parting in the state. The days count the opening day too:
    // a nest opened today shows 1, and one opened 99 days ago shows 100.
    return {
      marry_info: {
        state: proposal ? MarryState.Proposing : settled,
        uid: nest.uid,
        mate_uid: nest.mate,
        cur_ring: nest.mainRing,
        ring_list: [...nest.rings],
        bg_img: nest.background,
        bless_value: nest.blessCount,
        marry_day_count: world.calendar.today - nest.since + 1,
      },
      love_value: nest.uid === nest.mate ? 0 : world.part(Bonds).between(nest.uid, nest.mate),
      propose_info,
      ...(parting && { divorce_info: { send_uid: parting.record.send_uid } }),
    };
  },

  "/friend_api/get_can_marry_friend": ({ world, uid }) => ({
    friend_array: world
      .part(Courtship)
      .candidates(uid)
      .map((friend) => ({ ...friend, cp_uid: mateOf(world, friend.uid) })),
  }),

  "/marry_api/propose": ({ world, uid, fields }) => {
    const letter = fields.text("msg").trim();
    // Spreading counts code points, so an emoji stored as two UTF-16 units is one character
    // towards the 200. A letter of blanks is empty after the trim and refused.
    if (!letter || [...letter].length > LONGEST_LETTER) throw new Refusal(400, "参数错误: msg");
    world.part(Courtship).propose(uid, fields.whole("target_uid"), fields.whole("ring_id"), letter);
    return {};
  },
  "/marry_api/deal_propose": ({ world, uid, fields }) => {
    world.part(Courtship).answerProposal(uid, fields.whole("propose_id"), fields.flag("accept"));
    return {};
  },
  "/marry_api/divorce": ({ world, uid, fields }) => {
    world.part(Courtship).part(uid, fields.flag("is_force"));
    return {};
  },
  "/marry_api/deal_divorce": ({ world, uid, fields }) => {
    world.part(Courtship).answerParting(uid, fields.whole("divorce_id"), fields.flag("accept"));
    return {};
  },

  "/marry_api/use_ring": ({ world, uid, fields }) => {
    world.part(Courtship).useRing(uid, fields.whole("ring_id"));
    return {};
  },
  "/marry_api/replace_ring": ({ world, uid, fields }) => {
    const [nest, ring] = [nestOf(world, uid), fields.whole("ring_id")];
    // Only a ring already in the box can become the main one; choosing it costs nothing and leaves
    // the box unchanged.
    if (!nest.rings.has(ring)) throw new Refusal(500, "戒指盒内没有此戒指");
    nest.mainRing = ring;
    return {};
  },
  "/marry_api/change_bg_img": ({ world, uid, fields }) => {
    const url = fields.text("img_url");
    // The address must belong to an upload that exists, and is checked before the nest is touched.
    if (!world.uploads.isAt(url)) throw new Refusal(500, "图片不存在");
    nestOf(world, uid).background = url;
    return {};
  },

  /** Every blessing counts; the record names each well-wisher once, with the last time. */
  "/marry_api/click_bless": ({ world, uid, fields }) => {
    const nest = nestOf(world, fields.whole("target_uid"));
    // Dropping the earlier entry first keeps each uid unique. With 50 names kept, a blessing from
    // one of them leaves 49 others and makes 50 again, while one from a newcomer pushes out the
    // oldest.
    const others = nest.blessings.filter((one) => one.uid !== uid);
    nest.blessings = [{ uid, bless_time: world.calendar.seconds }, ...others].slice(0, KEPT_BLESSINGS);
    nest.blessCount++;
    world.report(uid, "blessed", { nest });
    // The rewards run after the nest has been updated, so each sees this blessing counted. Their
    // lists are joined into one, which is empty if no event has registered.
    return { reward_info: blessingRewards.flatMap((reward) => reward(world, uid, nest)) };
  },
  "/marry_api/get_bless_record": ({ world, uid, fields }) => {
    const nest = nestOf(world, fields.whole("target_uid"));
    // Either partner passes, since both have the same nest object.
    if (nest !== world.part(Nests).of(uid)) throw new Refusal(500, "只有小窝的主人可以查看");
    return { records: nest.blessings };
  },
};

export const listeners: Listeners = {
  sentGift: ({ world, uid, to, charm }) => takeToHeart(world, uid, to, charm),
  dayEnded: ({ world }) => world.part(Courtship).expire(),
};

export const additions: Additions = {
  userRecord({ world, uid }) {
    const nest = world.part(Nests).of(uid);
    // Players without a nest get no extra fields at all, rather than zeros.
    return nest ? { cp_uid: mateOf(world, uid), ring_id: nest.mainRing } : {};
  },
};

/**
 * For routes that cannot do without a nest: a missing one becomes a refusal, so callers need no
 * check of their own.
 */
function nestOf(world: World, uid: number): Nest {
  const nest = world.part(Nests).of(uid);
  if (!nest) throw new Refusal(500, "小窝不存在");
  return nest;
}

/** Whoever wears a single ring is his own mate. */
function mateOf(world: World, uid: number): number {
  // partnerOf gives 0 for a single nest as well as for none, so the nest is looked up first: the
  // former yields the player's own uid, the latter 0.
  const nests = world.part(Nests);
  return nests.of(uid) ? nests.partnerOf(uid) || uid : 0;
}
