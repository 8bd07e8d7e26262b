import { randomHex } from "engine";
import { SHARE_TITLES } from "client/Scripts/Service/Constant";
import { anyOf } from "client/Scripts/Utils/ArrayFns";
import { Account } from "../Account";

/**
 * What whoever opens a card starts with. Each card has a number of its own: hosts repeat the last link at an ordinary
 * return, so only a link that differs is surely a new invitation.
 */
export function cardQuery(fields: Record<string, string | number>): string {
  const parts = Object.entries({ ...fields, card: randomHex(8) });
  return parts.map(([name, value]) => `${name}=${value}`).join("&");
}

/** A random share card. Its link opens the game and names the player as inviter. */
export function plainCard() {
  const { title, imageUrl, imageUrlId } = anyOf(SHARE_TITLES);
  return { title, imageUrl, imageUrlId, query: cardQuery({ inviter: Account.getUid() }) };
}

/** `place` names the team or room. */
export function invitationCard(isRoom: boolean, place: Record<string, string | number>) {
  const [{ imageUrl, imageUrlId }] = SHARE_TITLES;
  const title = isRoom ? "[房间邀请]来和我们一决胜负！" : "[组队邀请]一起开黑，赢金币！";
  return { title, imageUrl, imageUrlId, query: cardQuery({ inviter: Account.getUid(), ...place }) };
}
