/*
 * Describes the pictures of the travel activity, adding three icons and one disc per city to the
 * standard poster set. The keys run from `Texture/city_1` to `Texture/city_6` in the order of
 * `cities`, and must match the frames that the layout asks for.
 */
import * as kit from "tools/art/kit";
import { cities } from "./Scripts/route";

const { at, icon, stack } = kit;

export default {
  ...kit.poster({
    title: "城市旅行",
    slogan: "邀好友组队 点亮六座城",
    sky: ["#58b7ff", "#ffe9c2"],
    ground: "#6f56cf",
    color: "purple",
    horizon: "city",
    air: "confetti",
    hero: "airplane",
    ornaments: ["luggage", "camera-with-flash"],
  }),
  "Texture/icon_travel": icon("admission-tickets", 160),
  "Texture/icon_game": icon("handshake", 84),
  "Texture/arrived": icon("triangular-flag", 68),
  ...Object.fromEntries(
    cities.map(({ sight, color }, index) => [
      `Texture/city_${index + 1}`,
      stack(kit.disc(color, 156), at(0, -8, icon(sight, 110))),
    ]),
  ),
} satisfies kit.Art;
