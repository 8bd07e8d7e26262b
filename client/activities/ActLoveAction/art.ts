/*
 * Describes the pictures of the activity: a poster made by the kit, and the textures that its
 * prefabs name.
 */
import * as kit from "tools/art/kit";

const { icon } = kit;

/**
 * The keys are the part after the bar in a frame such as "ActLoveAction|Texture/leaf", so a key
 * and its uses must change together.
 */
export default {
  ...kit.poster({
    title: "爱的行动",
    slogan: "让甜蜜持续升温",
    sky: ["#59d2c8", "#fff0d6"],
    ground: "#1f9c94",
    color: "pink",
    horizon: "hills",
    air: "petals",
    hero: "heart-with-arrow",
    ornaments: ["four-leaf-clover", "bouquet"],
  }),
  "Texture/leaf": icon("leaf-fluttering-in-wind", 150),
  "Texture/letter": icon("love-letter", 130),
  "Texture/nest": icon("house-with-garden", 96),
  "Texture/heart": icon("revolving-hearts", 64),
  "Texture/own_word": kit.panel("green", 72, 72, 22),
  "Texture/their_word": kit.panel("pink", 72, 72, 22),
  "Texture/options": kit.nightPlate("#0c2a2e", "#59d2c8"),
  "Texture/down": kit.signButton("down", "green", 56),
  "Texture/checked": kit.glyph("check", 40, "#00a6ac", 0),
} satisfies kit.Art;
