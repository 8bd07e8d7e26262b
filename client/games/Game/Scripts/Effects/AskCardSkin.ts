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
  onSuperDemand(asker: Point, targets: Point[], { prefab }: SkinEffect): void {
    for (const target of targets) {
      const line = prefab.create();
      stretchLine(line, this.node.toLocal(asker), this.node.toLocal(target));
      for (const path of STRETCHED) line.find(path)?.resize(line.width, line.height);
      this.node.append(line);
      playOnce(line, "animation");
    }
    this.after(SECONDS, () => this.node.destroy());
  }
}
