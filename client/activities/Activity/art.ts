/*
 * Describes the pictures of the activity page as calls to the art kit, keyed by texture path. The
 * state buttons come from one helper and differ only in text and colour, and the two tab plates
 * share one outline, so that the ring fits exactly over the tab.
 */
import * as kit from "tools/art/kit";

const { at, picture, stack, words } = kit;

const state = (text: string, color: kit.Color) =>
  stack(kit.button(color, 148, 64), at(0, -2, words(text, 29)));
/**
 * The outline is inset by half the widest stroke. The ring's stroke of 5 reaches 2.5 beyond the
 * path, and 2.5 + 75 + 2.5 fills the width of 80 exactly; a thicker one would be cut off at the
 * edge.
 */
const plate = (paint: string) =>
  picture(80, 74, `<rect x="2.5" y="2.5" width="75" height="69" rx="26" ${paint}/>`, [30, 30, 30, 30]);

export default {
  "Texture/tab": plate(`fill="#fff" stroke="#d9c7a4" stroke-width="3"`),
  "Texture/tab_ring": plate(`fill="none" stroke="#7c63f0" stroke-width="5"`),
  "Texture/rule": stack(kit.disc("white", 80), at(0, -2, words("规则", 28, kit.ink, 0))),
  "Texture/over": stack(kit.panel("red", 440, 130), at(0, -3, words("活动已结束", 66))),
  "Texture/tick": kit.signButton("check", "green", 64),
  "Texture/switch_off": kit.shadePlate(0.5, 90, 84, 32),
  "Texture/nobody": kit.icon("open-mailbox-with-lowered-flag", 150),

  "Texture/State/go": state("去完成", "blue"),
  "Texture/State/todo": state("未完成", "grey"),
  "Texture/State/claim": state("领取", "orange"),
  "Texture/State/claimed": stack(
    kit.room(148, 64),
    at(-52, 0, kit.glyph("check", 40, "#79cf3a")),
    at(18, 0, words("已领取", 29, "#b9ec5e")),
  ),
  "Texture/State/exchange": state("兑换", "orange"),
  "Texture/State/sold_out": state("已兑完", "grey"),
  "Texture/State/ask": state("索要", "blue"),
  "Texture/State/give": state("赠送", "orange"),
  "Texture/State/remind": state("提醒", "blue"),
  "Texture/State/reminded": state("已提醒", "grey"),
  "Texture/State/add_friend": state("加好友", "green"),
} satisfies kit.Art;
