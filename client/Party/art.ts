/*
 * Draws the picture that the party page shows: a microphone and smaller musical notes in a room.
 */
import * as kit from "tools/art/kit";

export default {
  "Texture/party": kit.stack(
    kit.room(150, 130),
    kit.at(-24, 4, kit.icon("studio-microphone", 110)),
    kit.at(42, -20, kit.icon("musical-notes", 64)),
  ),
} satisfies kit.Art;
