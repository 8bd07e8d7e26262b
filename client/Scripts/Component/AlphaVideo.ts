import { Node, SplitSprite, VideoPlayer, type Rect } from "engine";

interface AlphaVideoOptions {
  /** Where on each frame the colours are, and where the opacity is; 0 to 1 from the upper left. */
  rgbRange?: Rect;
  alphaRange?: Rect;
}

/**
 * A see-through video that plays once, as soon as the node is in the scene. `onEnd` is called once, too, even when
 * the video cannot be played; the node is the caller's.
 */
export function createAlphaVideoNode(
  url: string,
  onEnd: () => void,
  { rgbRange, alphaRange }: AlphaVideoOptions = {},
): Node {
  const node = new Node("AlphaVideo");
  const sprite = node.add(SplitSprite);
  if (rgbRange) sprite.colorPart = rgbRange;
  if (alphaRange) sprite.opacityPart = alphaRange;
  const player = node.add(VideoPlayer);
  player.silent = true;
  player.url = url;
  player.play();
  node.once("ready-to-play", () => {
    const { width = 0, height = 0 } = sprite.frame?.size ?? {};
    node.resize(width * sprite.colorPart.width, height * sprite.colorPart.height);
  });
  let ended = false;
  const end = () => {
    if (!ended) onEnd();
    ended = true;
  };
  node.once("completed", end);
  node.once("failed", end);
  return node;
}
