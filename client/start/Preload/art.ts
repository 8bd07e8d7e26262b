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
  "Texture/VipNickName/v2": nameFill("#fb9a2a", "#ec6a1e"),
  "Texture/VipNickName/v4": nameFill("#c27b00", "#c27b00"),
  "Texture/VipNickName/v6": nameFill("#f562b0", "#cf4bd8", "#8a66f5"),
  "Texture/VipNickName/v8": nameFill("#fba80a", "#fb621c", "#e02850"),
  "Texture/VipNickName/v2_pale": nameFill("#ffd08a", "#ffb066"),
  "Texture/VipNickName/v4_pale": nameFill("#ffe95c", "#ffd93b"),
  "Texture/VipNickName/v6_pale": nameFill("#ffb0dc", "#f3a6ff", "#c9b8ff"),
  "Texture/VipNickName/v8_pale": nameFill("#ffe95c", "#ffb070", "#ff9db4"),
} satisfies Art;
