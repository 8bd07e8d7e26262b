/*
 * Draws the plates and small pictures of the invitation page.
 */
import * as kit from "tools/art/kit";

/**
 * The icon's offset runs from the plate's centre, so `78 - height / 2` keeps it 78 below the top
 * edge whatever the height: -107 for 370, -7 for 170.
 */
const plate = (color: kit.Color, height: number, figure: string) =>
  kit.stack(
    kit.modePlate(color, 690, height, kit.beams(600, 80, 640, 0.14)),
    kit.at(268, 78 - height / 2, kit.icon(figure, 100)),
  );

export default {
  "Texture/InviteFriend/old": plate("blue", 370, "waving-hand"),
  "Texture/InviteFriend/old_empty": plate("blue", 170, "waving-hand"),
  "Texture/InviteFriend/new": plate("green", 170, "hatching-chick"),
  "Texture/InviteFriend/lottery": plate("purple", 330, "wrapped-gift"),
  "Texture/InviteFriend/coin": kit.coin(48, "pink"),
  "Texture/InviteFriend/befriend": kit.button("yellow"),
  "Texture/InviteFriend/nobody": kit.faded(0.7, kit.icon("love-letter", 120)),
} satisfies kit.Art;
