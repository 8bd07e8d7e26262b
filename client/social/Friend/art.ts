/*
 * Composes this folder's textures from the shared art kit, each under its texture path: sign
 * buttons, plain glyphs, icons and one stacked picture. The two `no_` pictures are faded to 0.8.
 * `satisfies` checks the table against `kit.Art` without widening its type.
 */
import * as kit from "tools/art/kit";

const { faded, glyph, icon, signButton, tones } = kit;

export default {
  "Texture/share": signButton("share", "green", 60),
  "Texture/menu": signButton("menu", "blue", 64),
  "Texture/search": signButton("search", "blue", 64),
  "Texture/edit": signButton("edit", "orange", 52),
  "Texture/copy": signButton("copy", "blue", 52),
  "Texture/more": signButton("more", "orange", 52),
  "Texture/next": glyph("next", 30, "#846751", 0),
  "Texture/members": glyph("person", 28, "#846751", 0),
  "Texture/vacancy": glyph("plus", 64, tones.orange.body, 0),
  "Texture/task_match": icon("video-game", 72),
  "Texture/task_challenge": icon("trophy", 72),
  "Texture/no_mail": faded(0.8, icon("open-mailbox-with-lowered-flag", 130)),
  "Texture/no_friends": faded(0.8, icon("video-game", 130)),
  "Texture/delete": kit.stack(kit.disc("white", 64), kit.at(0, -2, icon("wastebasket", 40))),
} satisfies kit.Art;
