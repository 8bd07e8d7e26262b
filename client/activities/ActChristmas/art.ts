/*
 * Draws the Christmas pictures: the poster, the back and fronts of the cards, and two banners. The
 * keys of the exported record are the texture paths that the prefab names, so each amount in
 * `CHIP_COINS` needs a "Texture/Chip/" entry here.
 */
import * as kit from "tools/art/kit";
import { box, circle, path, shaded } from "tools/art/kit/shapes";

const { at, icon, picture, stack, words } = kit;

/**
 * As large as the card back, 160 by 160, so a flipped card keeps its outline.
 */
function chip(coins: number, color: kit.Color): kit.Picture {
  return stack(
    kit.panel(color, 160, 160, 26),
    at(-12, -22, icon("puzzle-piece", 88)),
    at(40, -8, kit.coin(50)),
    at(0, 44, words(`+${coins}`, 36, "#fff08a")),
  );
}

function clearing(isOpen: boolean): kit.Picture {
  // The flakes are scattered by a formula and not at random, so each run draws the same picture.
  // Flake 1 lies at 47.5, 73 with radius 3; the last has x 611.5, still inside the width of 640.
  const flakes = Array.from({ length: 26 }, (_, n) =>
    circle(24 + n * 23.5, 20 + ((n * 53) % 140), 2 + (n % 3), "#fff"),
  );
  // What is joined later is painted on top: the sky, the flakes, then the snowy ground. The
  // ground's lower corners have the same radius of 26 as the box behind it.
  const land =
    shaded(isOpen ? ["#b3324a", "#ffb36b"] : ["#17406b", "#4f9ac4"], (fill) =>
      box(0, 0, 640, 230, 26, fill),
    ) +
    flakes.join("") +
    path("M0 180Q160 150 320 176T640 170V204a26 26 0 0 1 -26 26H26a26 26 0 0 1 -26 -26Z", "#f4fbff");
  return stack(
    picture(640, 230, land),
    at(-236, 8, icon("christmas-tree", 160)),
    at(236, 24, icon("snowman-without-snow", 136)),
    at(-112, 56, icon(isOpen ? "teddy-bear" : "socks", 76)),
    at(116, 56, icon(isOpen ? "candy" : "bell", 72)),
    isOpen ? at(0, 6, icon("santa-claus", 176)) : at(0, 20, icon("wrapped-gift", 150)),
  );
}

export default {
  ...kit.poster({
    title: "圣诞工厂",
    slogan: "拆礼物盒 迎圣诞大礼",
    sky: ["#123f5c", "#6fc2b4"],
    ground: "#9c2433",
    color: "green",
    horizon: "pines",
    air: "snow",
    hero: "santa-claus",
    ornaments: ["christmas-tree", "deer"],
  }),
  "Texture/card_back": stack(kit.panel("green", 160, 160, 26), at(0, -4, icon("wrapped-gift", 112))),
  "Texture/Chip/50": chip(50, "white"),
  "Texture/Chip/100": chip(100, "yellow"),
  "Texture/Chip/200": chip(200, "red"),
  "Texture/pic_1": clearing(false),
  "Texture/pic_2": clearing(true),
} satisfies kit.Art;
