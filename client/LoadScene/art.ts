/*
 * Defines two textures with the art kit: toast plate and spinner.
 */
import * as kit from "tools/art/kit";

export default {
  "Texture/toast": kit.shadePlate(0.78, 88, 88, 36),
  "Texture/spinner": kit.icon("fox", 96),
} satisfies kit.Art;
