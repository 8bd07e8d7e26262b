import { MatchType } from "client/Scripts/Service/Constant";

interface Kind {
  title: string;
  background: string;
  /** The lobby has seats and a chat. */
  inThrees: boolean;
}

/** How the contests look, by match type. */
export const KINDS: { readonly [type in MatchType]?: Kind } = {
  [MatchType.SingleChallenge]: { title: "个人挑战赛", background: "bg", inThrees: false },
  [MatchType.Team3v3Challenge]: { title: "三人挑战赛", background: "bg3v3", inThrees: true },
  [MatchType.Clan3v3]: { title: "战队三人挑战赛", background: "bgclan3v3", inThrees: true },
};
