/*
 * Fetches what a player wears and picks out one kind of dress, as a list or as its first entry.
 */
import { Api } from "client/Scripts/Service/Api";
import type { ApiError } from "client/Scripts/Service/ApiError";
import { DressType } from "client/Scripts/Service/Constant";

/**
 * The value is present even beside an error, so it can be used without a null check.
 */
type Answer<Value> = Promise<[error: ApiError | null, value: Value]>;

async function allWorn(uid: number, type: DressType): Answer<number[]> {
  const [error, answer] = await Api.getInUseDress(uid);
  const worn = answer?.dress_array?.filter(({ prop_type }) => prop_type === type) ?? [];
  return [error, worn.map(({ prop_id }) => prop_id)];
}

async function oneWorn(uid: number, type: DressType): Answer<number> {
  // The default covers an empty list, so 0 without an error means that nothing of this kind is
  // worn.
  const [error, [id = 0]] = await allWorn(uid, type);
  return [error, id];
}

/** What any player wears, asked anew each time. With an error the player wears nothing: 0, or an empty list. */
export const backpackStore = {
  getCurrentChatBubbleId: (uid: number) => oneWorn(uid, DressType.ChatBubble),
  getCurrentPartyAnimId: (uid: number) => oneWorn(uid, DressType.EnterEffect),
  getCurrentTimerAnimId: (uid: number) => oneWorn(uid, DressType.CountDown),
  getCurrentGameCardIdList: (uid: number) => allWorn(uid, DressType.GameCard),
};
