import { VideoType } from "client/Scripts/Service/Enums";
import type { World } from "server/world";

type Reward = (claim: { world: World; uid: number; propId: number }) => { type: number; num: number };

/** What a watched video is worth. A feature enters its own kind: it grants, or throws a `Refusal`. */
export const videoRewards: { [kind in VideoType]?: Reward } = {
  // The daily tasks count the video themselves.
  [VideoType.GetPoint]: () => ({ type: 0, num: 0 }),
};
