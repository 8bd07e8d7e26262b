import { component, Component, Sprite, Widget, type Node, type SpriteFrame } from "engine";
import type { SVGARender } from "client/Scripts/Lib/SVGASupport/SVGARender";
import SVGAUtil from "client/Scripts/Lib/SVGASupport/SVGAUtil";
import { ConfigStore, type ChatBubbleConfig } from "client/Scripts/Store/ConfigStore";
import { createScale9SpriteFrame } from "client/Scripts/Utils/asset/pictures";

const CORNERS = ["top_left", "top_right", "bottom_left", "bottom_right"] as const;

export interface BubbleAssets {
  id?: number;
  bg?: SpriteFrame;
  /** In the order of `CORNERS`. */
  corners: SVGARender["config"][];
}

/** A chat bubble on its node's sprite, with an animation on each of its corners. */
@component("IMChatBubble", { requires: [Sprite] })
export class IMChatBubble extends Component {
  /** In the order of `CORNERS`; a widget pins each to its place. */
  corners: SVGARender[] = [];
  bubbleId = 0;

  setChatBubble({ id = 0, bg, corners }: BubbleAssets): void {
    if (!id || id !== this.bubbleId) {
      this.bubbleId = id;
      if (bg) this.node.need(Sprite).frame = bg;
      for (const [index, player] of this.corners.entries()) {
        const animation = corners[index];
        player.unset();
        if (animation) player.init(animation);
      }
    }
    this.updateAlignment();
  }

  /** Rejects when the background does not load. */
  async setChatBubbleById(id: number): Promise<void> {
    const config = ConfigStore.getChatBubbleConfig(id);
    const assets = config && (await loadBubble(config, this.node));
    if (assets && this.valid) this.setChatBubble(assets);
  }

  updateAlignment(): void {
    for (const { node } of this.corners) node.get(Widget)?.arrange();
  }
}

/** A corner that does not load is left out. */
export async function loadBubble({ id, extra = {} }: ChatBubbleConfig, holder?: Node): Promise<BubbleAssets> {
  const bg = await createScale9SpriteFrame(extra.bg ?? "", {}, holder);
  const urls = CORNERS.map((corner) => extra[corner]);
  const corners = await Promise.all(urls.map(async (url) => (url ? (await SVGAUtil.preload(url))[1] : null)));
  return { id, bg, corners };
}
