import type { Button, Node, Point } from "engine";
import type { Game } from "../Game";
import { isWithin, Screen } from "../Screen";

/** Where a finger tries a node, in parts of its box. Beside a tall sheet only the very top is free. */
const SPOTS = [0.5, 0.25, 0.75, 0.97, 0.03].flatMap((y, _, all) => all.map((x) => ({ x, y })));

/** Something on screen that answers to a finger. */
export interface Control {
  /** A backdrop may close its dialog or only keep touches off; a surface listens for touches by itself. */
  kind: "button" | "field" | "list" | "surface" | "backdrop";
  node: Node;
  /** The same whenever its view is shown again. Rows that look alike share it. */
  name: string;
  /** What the controls of one make have in common: the name without figures and caption. */
  family: string;
  place: string;
}

/** The topmost view, or the scene where none is open. */
export function placeOf(game: Game): string {
  return game.top || game.scene;
}

/** Those that are covered or scrolled out of sight included. */
export function controlsOf(game: Game): Control[] {
  const screen = new Screen(game.engine);
  const place = placeOf(game);
  const modal = game.top ? game.services.uiManager.currentRoute?.modal : null;
  // A modal node may be fully transparent, and still be the way out.
  return [...new Set([...screen.nodes(), ...(modal ? [modal] : [])])].flatMap((node) => {
    const kind = kindOf(game, node);
    if (!kind) return [];
    const texts = kind === "button" ? screen.nodes(node).map((part) => screen.textOf(part)) : [];
    const caption = texts.find(isCaption) ?? "";
    const path = node.path.split("/").slice(-3).join("/");
    const [name, family] = [`${place}: ${path} ${caption}`.trim(), `${place}/${path.replace(/\d/g, "")}`];
    return { kind, node, name, family, place };
  });
}

/** Where a finger gets the control, after scrolling to it if need be. */
export function pointOn(game: Game, { node, kind }: Control): Point | undefined {
  if (!node.valid || !node.live) return undefined;
  const point = freeSpot(game, node, kind === "list");
  if (point) return point;
  const list = node.parent?.enclosing(game.engine.ScrollView);
  if (!list || !freeSpot(game, list.node, true)) return undefined;
  new Screen(game.engine).scrollIntoView(node);
  return freeSpot(game, node, kind === "list");
}

function freeSpot({ engine }: Game, node: Node, orWithin: boolean): Point | undefined {
  const { x, y, width, height } = node.worldBox;
  return SPOTS.map((spot) => ({ x: x + width * spot.x, y: y + height * spot.y })).find((point) => {
    if (!engine.contains(engine.stage.root.box, point)) return false;
    const [holder = null] = engine.listenersAt(engine.stage.root, point);
    return orWithin ? isWithin(holder, node) : holder === node;
  });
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
  return /^\D{1,4}$/.test(text);
}
