/*
 * Draws the card faces and their bare emblems from one table of type, colours, emblem and mood.
 * Each row yields two pictures with the same file name in different folders, so a card and its
 * emblem can't drift apart. The small pictures at the top are composed first because the table
 * uses them as ready values.
 */
import { CardTitle, CardType, CardTypeName } from "client/Scripts/Service/Constant/cards";
import * as kit from "tools/art/kit";
import type { Tone } from "tools/art/kit/palette";

const { at, icon, resized, room, stack, tones, turned } = kit;

const teal = { light: "#9ff0dc", body: "#35c7b0", shade: "#16948a" };
const indigo = { light: "#b4c0ff", body: "#6f82ee", shade: "#4653bd" };
const lime = { light: "#f0f7a0", body: "#b5cc3c", shade: "#7f9a1e" };
const night = { light: "#9a63e8", body: "#4b2a96", shade: "#2e1a66" };
const ember = { light: "#ff7a3c", body: "#7a2420", shade: "#3a1a1a" };

const pan = icon("cooking", 100);
/**
 * Each pan is cut to 78 and moved 12 from the centre in opposite directions, so both stay visible
 * in the room of 100.
 */
const twoPans = stack(room(100, 100), at(-12, -12, resized(78, pan)), at(12, 12, resized(78, pan)));
/**
 * Indexes 0, 1 and 2 become shifts of -20, 0 and 20 and turns of -22, 0 and 22; the middle card
 * sits 6 higher.
 */
const fan = stack(
  room(100, 100),
  ...(["blue", "yellow", "red"] as const).map((color, index) =>
    at((index - 1) * 20, index === 1 ? -4 : 2, turned((index - 1) * 22, resized(50, kit.cardBack(color)))),
  ),
);
/**
 * The emblem shrinks and moves down to make room for the crown at the upper right.
 */
const crowned = (emblem: kit.Picture) =>
  stack(room(100, 100), at(0, 10, resized(84, emblem)), at(24, -32, turned(16, icon("crown", 44))));

const faces: [CardType, Tone, emblem: kit.Picture, kit.Mood][] = [
  [CardType.DefZado, tones.green, icon("scissors", 100), ["happy", "laugh"]],
  [CardType.Shuffle, tones.brown, fan, ["closed", "oh"]],
  [CardType.BottomCard, teal, icon("fishing-pole", 100), ["open", "oh"]],
  [CardType.Perspect, tones.pink, icon("magnifying-glass-tilted-left", 100), ["shock", "smile"]],
  [CardType.Prediction, tones.purple, icon("crystal-ball", 100), ["closed", "smile"]],
  [CardType.Skip, tones.blue, icon("running-shoe", 100), ["happy", "smile"]],
  [CardType.Reverse, lime, kit.turnArrow("#fff"), ["open", "laugh"]],
  [CardType.Demand, tones.yellow, icon("magnet", 100), ["open", "smile"]],
  [CardType.Exchange, indigo, kit.swapArrows(), ["happy", "oh"]],
  [CardType.Transfer, tones.orange, pan, ["closed", "laugh"]],
  [CardType.TransferDouble, tones.red, twoPans, ["happy", "laugh"]],
  [CardType.Diru, ember, icon("bomb", 100), ["shock", "oh"]],
  [CardType.SuperExchange, night, crowned(kit.swapArrows()), ["happy", "laugh"]],
  [CardType.SuperDemand, night, crowned(icon("magnet", 100)), ["open", "laugh"]],
  [CardType.SuperTransfer, night, crowned(pan), ["closed", "laugh"]],
];

/** The cards of the classic game, and their emblems alone. */
export default {
  ...Object.fromEntries(
    faces.flatMap(([type, tone, emblem, mood]) => {
      // The file names are a list from 0 while the types count from 1: type 1 reads entry 0. The
      // title below is looked up by the type itself.
      const file = CardTypeName[type - 1];
      // Compares the object and not its colours, so a copy of night would get no golden rim.
      const rim = tone === night ? tones.yellow.body : undefined;
      const face = kit.actionCard({ name: CardTitle[type]!, tone, emblem, figure: kit.foxHead(mood), rim });
      return [
        [`Texture/Card/${file}`, face],
        [`Texture/CardEmblem/${file}`, resized(200, emblem)],
      ];
    }),
  ),
  "Texture/Card/back": kit.cardBack(),
  "Texture/Card/back_no_shadow": kit.cardBack(),
  "Texture/Card/watcher_back": kit.cardBack("blue"),
} satisfies kit.Art;
