import { component, Component, Mask, type Skeleton, type Step } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { numClamp } from "client/Scripts/Utils/util/numbers";

export interface SpineUrls {
  spine_image_url: string;
  spine_skeleton_url: string;
  spine_atlas_url: string;
}

/**
 * A countdown ring: a remote skeleton behind a mask that follows the progress. The mask covers what has been used
 * up; inverted, what is left.
 */
@component("SpineProgressBar")
export class SpineProgressBar extends Component {
  static override readonly copied = ["spineNode", "progress"];

  spineNode: Skeleton | null = null;
  /** 1 at the start of the countdown, 0 at its end. */
  progress = 1;
  /** The ring lies well within it: the mask's edge is made of straight lines. */
  radius = 200;
  private readonly skeleton = new Latest(this);

  override onLoad(): void {
    this.updateProgress(this.progress);
  }

  /** What cannot be loaded leaves the ring as it was. */
  async updateSpineDatas(urls: SpineUrls): Promise<void> {
    const { spine_image_url: picture, spine_skeleton_url: json, spine_atlas_url: atlas } = urls;
    if (!picture || !json || !atlas) return;
    try {
      const files = await this.skeleton.of(
        AssetsHandler.loadRemoteSpine({ json, atlas, picture }, this.node),
      );
      if (files === GONE || !this.spineNode) return;
      this.spineNode.data = files;
      this.spineNode.animation = this.spineNode.animations[0] ?? "";
    } catch (error) {
      console.error("[SpineProgressBar]", json, error);
    }
  }

  updateProgress(value: number): void {
    this.progress = numClamp(value, 0, 1);
    const mask = this.node.get(Mask);
    if (mask) mask.drawing = usedPart(1 - this.progress, this.radius);
  }
}

/** Clockwise from the top, by way of the quarter points. */
function usedPart(used: number, radius: number): Step[] {
  const corners = [0.25, 0.5, 0.75].filter((quarter) => used > quarter);
  const rim = [...corners, used].map((turns): Step => {
    const angle = 2 * Math.PI * turns;
    return { do: "line", x: radius * Math.sin(angle), y: radius * Math.cos(angle) };
  });
  return [{ do: "move", x: 0, y: radius }, ...rim, { do: "line", x: 0, y: 0 }, { do: "close" }];
}
