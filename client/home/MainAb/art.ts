import * as kit from "tools/art/kit";

/** The pill of a `FriendState`. Its letters are dark and have no edge, which would clog them at this size. */
const state = (text: string, color: kit.Color) =>
  kit.stack(kit.pill(color, 92, 40), kit.at(0, 1, kit.words(text, 23, "#3d2416", 0)));

export default {
  "Texture/Invite/state_0": state("离线", "grey"),
  "Texture/Invite/state_1": state("在线", "green"),
  "Texture/Invite/state_2": state("游戏中", "blue"),
} satisfies kit.Art;
