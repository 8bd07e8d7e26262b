import { cat } from "tools/skeleton/cat";
import type { Skeletons } from "tools/skeleton/recipe";

export default {
  // 阿喵, who greets newcomers with their first tasks.
  "Spine/cat": cat(),
} satisfies Skeletons;
