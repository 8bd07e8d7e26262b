import { DressType } from "client/Scripts/Service/Constant";

/** The kinds of things to wear, by the thousand that their ids lie above. */
const kinds: Readonly<Record<number, DressType>> = {
  3: DressType.AvatarBox,
  4: DressType.Scene,
  10: DressType.Title,
  11: DressType.ChatBubble,
  12: DressType.EnterEffect,
  13: DressType.CountDown,
  14: DressType.GameCard,
};

/** Round thousands are no ids. */
export function dressTypeOf(id: number): DressType | null {
  return id % 1000 ? (kinds[Math.floor(id / 1000)] ?? null) : null;
}
