/*
 * Serves the friend lists, applications and requests about friendship from the sets in `Friends`.
 * The routes check the `operate` code and leave the rules of asking, answering and parting to that
 * class, whose refusals pass through. Finished games fill the list of recent players, and the
 * additions put the friendship and the number of applications into records that other features
 * send.
 */
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import type { Additions } from "server/additions";
import { Refusal, type Routes } from "server/feature";
import { PrivateChats } from "server/features/chat/privateChats";
import type { Listeners } from "server/progress";
import { Friends } from "./friends";

/** What `operate` says. */
const [ADD, DELETE] = [1, 2];
/**
 * The same numbers mean other things here than in `ADD` and `DELETE`, so each route must compare
 * with its own pair.
 */
const [AGREE, REFUSE] = [1, 2];

const PAGE_SIZE = 20;

export const routes: Routes = {
  "/friend/get_my_friends": ({ world, uid }) => {
    const { friends, applicants } = world.part(Friends).of(uid);
    // The whole list goes out at once, strongest player first, which is why each entry is cut down
    // to a uid and a rating.
    const best = [...friends].map((friend) => brief(world.players.get(friend)));
    return {
      apply_num: applicants.size,
      friend_infos: best.toSorted((a, b) => b.group_mmr.mmr - a.group_mmr.mmr),
    };
  },
  "/friend/get_recent_players": ({ world, uid, fields }) => {
    // `status` is 1 for friends and also for players who have yet to answer, so it does not tell
    // the two apart.
    const { friends, asked, met } = world.part(Friends).of(uid);
    return {
      friend_infos: page([...met], fields.whole("offset", 0)).map((other) => ({
        ...world.players.seen(other, uid),
        status: friends.has(other) || asked.has(other) ? 1 : 0,
      })),
    };
  },
  "/friend/get_applications": ({ world, uid, fields }) => {
    const { applicants } = world.part(Friends).of(uid);
    return {
      friend_infos: page([...applicants], fields.whole("offset", 0)).map((other) => ({ uid: other })),
    };
  },
  "/friend/get_friend_list_status": ({ world, uid }) => ({
    subscribe_msg: world.part(Friends).of(uid).hearsOfMail,
  }),
  "/user/subscribe_message": ({ world, uid }) => {
    world.part(Friends).of(uid).hearsOfMail = true;
    return {};
  },
  "/friend/deal_apply": ({ world, uid, fields }) => {
    const [operate, other] = [fields.whole("operate"), fields.whole("target_uid")];
    if (operate !== AGREE && operate !== REFUSE) throw new Refusal(400, "参数错误: operate");
    world.part(Friends).answer(uid, other, operate === AGREE);
    // A new friend is returned with the profile as this player sees it; after a refusal the uid is
    // enough.
    return operate === AGREE ? world.players.seen(other, uid) : { uid: other };
  },
  "/friend/deal_relation": ({ world, uid, fields }) => {
    const [operate, other] = [fields.whole("operate"), fields.whole("target_uid")];
    if (operate === ADD) world.part(Friends).ask(uid, other);
    else if (operate === DELETE) {
      // `part` throws if the two are not friends, and the unread messages then stay. They are
      // dropped just for the player who ends the friendship.
      world.part(Friends).part(uid, other);
      world.part(PrivateChats).unreadOf(uid).delete(other);
    } else throw new Refusal(400, "参数错误: operate");
    return {};
  },
};

export const listeners: Listeners = {
  played: ({ world, uid, mates, opponents }) => world.part(Friends).meet(uid, [...mates, ...opponents]),
};

export const additions: Additions = {
  // The viewer's own circle decides, not that of the player whose record it is.
  userRecord: ({ world, uid, viewer }) => ({ is_my_friend: world.part(Friends).of(viewer).friends.has(uid) }),
  homeStatus: ({ world, uid }) => ({ friend_apply_num: world.part(Friends).of(uid).applicants.size }),
};

/**
 * Offset 20 gives the entries 21 to 40; an offset past the end gives an empty page.
 */
function page(uids: readonly number[], offset: number): readonly number[] {
  return uids.slice(offset, offset + PAGE_SIZE);
}

/** The rest the client asks for page by page. */
function brief({ uid, group_mmr }: UserInfo) {
  return { uid, group_mmr };
}
