/*
 * Maps two backpack texture paths to pictures composed with the art kit.
 */
import * as kit from "tools/art/kit";

export default {
  "Texture/Backpack/in_use": kit.stack(kit.pill("green", 84, 34), kit.words("使用中", 20, "#fff", 2)),
  "Texture/Backpack/empty": kit.icon("backpack", 140),
} satisfies kit.Art;
