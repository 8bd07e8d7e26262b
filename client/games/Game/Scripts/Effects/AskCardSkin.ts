import { component, Component, type Point } from "engine";
import { playOnce, type SkinEffect } from "../Manager/skins";
import { stretchLine } from "./lines";

const SECONDS = 1.2;
/** The children of a skin's line that are stretched with it. */
const STRETCHED = ["Line", "core", "1/2/core"];

/** The line of a demand in the asker's skin. */
@component("AskCardSkin")
export class AskCardSkin extends Component {
  /** Takes world positions. */
  onSuperDemand(asker: Point, targets: Point[], { prefab, propId }: SkinEffect): void {
    for (const target of targets) {
      const line = prefab.create();
      stretchLine(line, this.node.toLocal(asker), this.node.toLocal(target));
      const parts = STRETCHED.flatMap((path) => line.find(path) ?? []);
      if (!parts.length) console.log("索要皮肤未特殊适配,如效果不对请检查：", propId);
      for (const part of parts) part.resize(line.width, line.height);
      this.node.append(line);
      playOnce(line, "animation");
    }
    this.after(SECONDS, () => this.node.destroy());
  }
}
