/*
 * Tells players who are online about a gift that was given. `announce` sends a plain message to
 * giver, receiver and those near the giver, and for a broadcast gift a second one with a barrage
 * to everybody. The barrage is built by `barrageOf` and travels inside the message as JSON text.
 */
import type { GiftConfig } from "client/Scripts/Store/config/ConfigInfo";
import type { Barrage } from "client/Scripts/ZozAdaptor/push/barrage";
import { withAddresses } from "server/addresses";
import type { World } from "server/world";

export interface Announcement {
  from: number;
  to: number;
  gift: GiftConfig;
  num: number;
  scene: string;
  word: string;
  /** For the addresses within the barrage, which travels as one text. */
  host: string;
}

const [WHITE, GOLD] = ["#ffffff", "#ffe25c"];

/** The two and those around the giver see the gift; of a broadcast gift everybody reads. */
export function announce(world: World, announcement: Announcement): void {
  const { from, to, gift, num, scene, host } = announcement;
  const [fromNick, toNick] = [world.players.get(from).nickname, world.players.get(to).nickname];
  const message = { fromUid: from, fromNick, toUid: to, toNick, giftId: gift.id, num, scene };
  // Made once, as all receive the same text. The addresses have to be filled in before
  // `JSON.stringify`, while the barrage is still an object. For other gifts this stays falsy and
  // the second push is left out.
  const extra = gift.broadcast && JSON.stringify(withAddresses(barrageOf(world, announcement), host));
  for (const uid of world.online()) {
    if (uid === from || uid === to || areTogether(world, uid, from))
      world.push(uid, "connector.PushSendGift", message);
    // Somebody near the giver gets two messages for a broadcast gift, this one marked by
    // `broadcast` and `extra`.
    if (extra) world.push(uid, "connector.PushSendGift", { ...message, broadcast: 1, extra });
  }
}

/** In one team, at one table or in one party room. */
function areTogether(world: World, one: number, other: number): boolean {
  const placesOf = (uid: number) => {
    const { team_info, game_info, party_info } = world.whereabouts(uid);
    return [team_info.tid, game_info.rid, party_info.rid];
  };
  const theirs = placesOf(other);
  // Places are compared kind by kind, so a team never matches a room with the same number. Empty
  // places are skipped; otherwise two players without a team would count as together.
  return placesOf(one).some((place, kind) => !!place && place === theirs[kind]);
}

function barrageOf(world: World, { from, to, gift, num, word }: Announcement): Barrage {
  // `as const` keeps "text" as a literal type instead of widening it to `string`.
  const text = (content: string, color = WHITE) => ({ type: "text", content, color }) as const;
  const user = (uid: number) => {
    const { avatar, nickname } = world.players.get(uid);
    return { type: "user", user: { uid, avatar, nickname }, color: GOLD } as const;
  };
  return {
    id: gift.id,
    content: [
      user(from),
      text("送给"),
      user(to),
      text(`${gift.name}x${num}`),
      ...(word ? [text(word, GOLD)] : []),
    ],
    image: gift.pic,
    imageType: "image",
    show_wx: true,
    priority: 0,
    platform: 0,
    ad_platform: true,
    payment_platform: true,
    style: { bg: ["#ff8fb1", "#a983f2"], duration: 8000 },
  };
}
