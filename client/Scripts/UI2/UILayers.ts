import { BlockInput, Node, Sprite, stage } from "engine";
import { TextureGenerator } from "client/Scripts/Utils/TextureGenerator";

const LAYERS = ["BaseLayer", "PopupLayer", "ToastLayer", "LoadingLayer"] as const;
export type LayerName = (typeof LAYERS)[number];

/** For so long nobody can have read what has come by itself: a press was meant for what lay there before. */
const UNSEEN_MS = 300;

/** The four nodes of the present scene that hold the views, each ten times higher than the one before. */
export class UILayers {
  private readonly nodes = new Map<LayerName, Node>();

  build(): void {
    const { scene } = stage;
    if (!scene) throw new Error("There is no scene to put views on");
    for (const [index, name] of LAYERS.entries()) {
      const layer = new Node(name);
      layer.zIndex = 10 ** (index + 1);
      coverWindow(layer);
      scene.append(layer);
      this.nodes.set(name, layer);
    }
  }

  get(name: LayerName): Node | null {
    const layer = this.nodes.get(name);
    return layer?.valid ? layer : null;
  }
}

/** A dark node over the whole window that takes every touch. */
export function createModalNode(opacity = 178): Node {
  const node = new Node("ModalNode");
  const picture = node.add(Sprite);
  picture.sizeMode = "fixed";
  picture.frame = TextureGenerator.createRect(0x000000, 2);
  node.add(BlockInput);
  node.opacity = opacity;
  coverWindow(node);
  return node;
}

/** Keeps touches from what has just come by itself. */
export function shield(node: Node): void {
  if (!node.valid) return;
  const cover = new Node("Unseen");
  cover.zIndex = node.zIndex;
  cover.add(BlockInput);
  coverWindow(cover);
  node.parent!.append(cover);
  const end = () => cover.valid && cover.destroy();
  setTimeout(end, UNSEEN_MS);
  node.whenGone(end);
}

/** Keeps the node as large as the window. */
export function coverWindow(node: Node): void {
  followWindow(node, () => node.resize(stage.size.width, stage.size.height));
}

/** Runs `fit` now, and whenever the window has changed its size. */
export function followWindow(node: Node, fit: () => void): void {
  fit();
  stage.events.on("resized", fit, node);
  node.whenGone(() => stage.events.targetOff(node));
}
