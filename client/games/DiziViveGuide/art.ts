import * as kit from "tools/art/kit";
import { bomb, building, seatTones } from "../DiziVive/drawings";

/** What the rules show larger than the board has it. */
export default {
  ...Object.fromEntries([1, 3, 5].map((level) => [`Texture/base${level}`, building(level, seatTones[0]!)])),
  "Texture/dice": kit.stack(
    kit.room(170, 150),
    kit.at(-36, 22, kit.turned(-12, kit.die(3, 84))),
    kit.at(34, -16, kit.turned(10, kit.die(6, 84))),
  ),
  "Texture/bomb": kit.stack(
    kit.room(150, 150),
    bomb(128),
    kit.at(40, 44, kit.words("+1", 48, kit.tones.yellow.body)),
  ),
} satisfies kit.Art;
