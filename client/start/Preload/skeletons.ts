/*
 * Names the animated badges for levels 5 to 8 and the name sparkles for levels 6 and 8.
 */
import type { Skeletons } from "tools/skeleton/recipe";
import { livePlate, nameSparkles } from "./vip";

export default {
  "Spine/DynamicBadge/xz_v5": livePlate(5),
  "Spine/DynamicBadge/xz_v6": livePlate(6),
  "Spine/DynamicBadge/xz_v7": livePlate(7),
  "Spine/DynamicBadge/xz_v8": livePlate(8),
  "Spine/VipNickName/v6/v6": nameSparkles(0xffc8f4),
  "Spine/VipNickName/v8/v8": nameSparkles(0xfff0a0),
} satisfies Skeletons;
