import { SHARE_TITLES } from "client/Scripts/Service/Constant";
import { anyOf } from "client/Scripts/Utils/ArrayFns";
import { Account } from "../Account";

/** A random share card. Its link opens the game and names the player as inviter. */
export function plainCard() {
  const { title, imageUrl, imageUrlId } = anyOf(SHARE_TITLES);
  return { title, imageUrl, imageUrlId, query: `inviter=${Account.getUid()}` };
}

/** `place` is the part of the query that names the team or room. */
export function invitationCard(isRoom: boolean, place: string) {
  const [{ imageUrl, imageUrlId }] = SHARE_TITLES;
  const title = isRoom ? "[房间邀请]来和我们一决胜负！" : "[组队邀请]一起开黑，赢金币！";
  return { title, imageUrl, imageUrlId, query: `inviter=${Account.getUid()}&${place}` };
}
