import type { Button, Node, Point } from "engine";
import type { Game } from "../Game";
import { Screen, SPOTS } from "../Screen";

/** Something on screen that answers to a finger. */
export interface Control {
  /** A backdrop may close its dialog or only keep touches off; a surface listens for touches by itself. */
  kind: "button" | "field" | "list" | "surface" | "backdrop";
  node: Node;
  /** The same whenever its view is shown again. Rows that look alike share it. */
  name: string;
}

/** The topmost view, or the scene where none is open. */
export function placeOf(game: Game): string {
  return game.top || game.scene;
}

/** In drawing order, those that are covered or scrolled out of sight included. */
export function controlsOf(game: Game): Control[] {
  const screen = new Screen(game.engine);
  return screen.nodes().flatMap((node) => {
    const kind = kindOf(game, node);
    if (!kind) return [];
    const caption = kind === "button" ? (screen.texts(node).find(isCaption) ?? "") : "";
    const path = node.path.split("/").slice(-3).join("/");
    return { kind, node, name: `${placeOf(game)}: ${path} ${caption}`.trim() };
  });
}

/** Where a finger gets the control, after scrolling to it if need be. */
export function pointOn(game: Game, { node, kind }: Control): Point | undefined {
  const { stage, contains, listenersAt } = game.engine;
  const find = () => {
    const { x, y, width, height } = node.worldBox;
    return SPOTS.map((spot) => ({ x: x + width * spot.x, y: y + height * spot.y })).find((point) => {
      if (!contains(stage.root.box, point)) return false;
      const [holder] = listenersAt(stage.root, point);
      return holder === node || (kind === "list" && !!holder?.path.startsWith(`${node.path}/`));
    });
  };
  if (!node.valid || !node.live) return undefined;
  const screen = new Screen(game.engine);
  return find() ?? (screen.isInFront(node) && screen.scrollIntoView(node) ? find() : undefined);
}

/** The other buttons of the same tab bar or choice, nearest first. */
export function rivalsOf(game: Game, { node }: Control): Control[] {
  const handlerOf = (one: Node) => one.get<Button>(game.engine.Button)?.click?.method;
  const others = controlsOf(game).filter((other) => other.kind === "button" && other.node !== node);
  const alike = others.filter((other) => handlerOf(other.node) === handlerOf(node));
  const beside = others.filter((other) => other.node.parent === node.parent);
  return [...new Set([...beside.filter((one) => alike.includes(one)), ...alike, ...beside])];
}

function kindOf({ engine }: Game, node: Node): Control["kind"] | null {
  const button = node.get(engine.Button);
  if (button?.running) return button.interactable ? "button" : null;
  if (node.get(engine.EditBox)?.running) return "field";
  if (node.get(engine.ScrollView)?.running) return "list";
  if (!node.hears("touch-start") && !node.hears("touch-end")) return null;
  return node.get(engine.BlockInput) ? "backdrop" : "surface";
}

/** Short and without figures, which tells "领取" and "去完成" from a nickname or a countdown most of the time. */
function isCaption(text: string): boolean {
  return text.length <= 4 && !/\d/.test(text);
}
