import type { Art } from "tools/art/kit";
import { nameFill, plate } from "./vip";

/** What is beside and in players' names, wherever these are shown. */
export default {
  "Texture/Badge/v1": plate(1),
  "Texture/Badge/v2": plate(2),
  "Texture/Badge/v3": plate(3),
  "Texture/Badge/v4": plate(4),
  "Texture/Badge/v5": plate(5),
  "Texture/Badge/v6": plate(6),
  "Texture/Badge/v7": plate(7),
  "Texture/Badge/v8": plate(8),
  "Texture/VipNickName/v2": nameFill("#f58a1f", "#dd5514"),
  "Texture/VipNickName/v4": nameFill("#c27b00", "#c27b00"),
  "Texture/VipNickName/v6": nameFill("#e8489c", "#a82fc0", "#5f3fd8"),
  "Texture/VipNickName/v8": nameFill("#f59a00", "#ee4f14", "#c4123f"),
} satisfies Art;
