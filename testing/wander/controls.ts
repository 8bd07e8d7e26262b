import type { Button, Node, Point } from "engine";
import type { Game } from "../Game";
import { isWithin, Screen } from "../Screen";

/** Where a finger tries a node, in parts of its box. Beside a tall sheet only the very top is free. */
const SPOTS = [0.5, 0.25, 0.75, 0.97, 0.03].flatMap((y, _, all) => all.map((x) => ({ x, y })));

const EXIT_NAME =
  /^(btn_?)?(back(?!pack)|close|cancel|exit|quit|leave)|(Back|Close|Cancel|Exit|Quit)(Btn)?$/i;
const EXIT_CAPTION = /^(返回|退出|离开|取消|关闭)/;

/** Something on screen that answers to a finger. */
export interface Control {
  /** A backdrop may close its dialog or only keep touches off; a surface listens for touches by itself, also for its parts. */
  kind: "button" | "field" | "list" | "surface" | "part" | "backdrop";
  node: Node;
  /** Where the finger aims: the node, or one part of a surface that tells its parts apart by place, as a tab bar does. */
  target: Node;
  /** For the reader of a finding. */
  name: string;
  /** Its own among the controls on screen, and the same whenever its view is shown again. */
  key: string;
  /** What the controls of one make have in common, such as the rows of a list. */
  family: string;
  place: string;
  /** It looks like a way out of its view. */
  isExit: boolean;
  /** It belongs to a message, such as an invitation. */
  isAnswer: boolean;
}

/** What the player has before them. */
export interface Sight {
  /** The root of the topmost view, or the scene where none is open. */
  view: Node;
  place: string;
  controls: Control[];
}

export function sightOf(game: Game): Sight {
  const view = (game.top && game.services.uiManager.currentRoute?.node) || game.engine.stage.scene!;
  return { view, place: placeOf(game), controls: controlsOf(game) };
}

/** The topmost view, or the scene where none is open. */
export function placeOf(game: Game): string {
  return game.top || game.scene;
}

/** Those that are scrolled out of sight included, and those behind a backdrop left out. */
function controlsOf(game: Game): Control[] {
  const screen = new Screen(game.engine);
  const [place, view] = [placeOf(game), game.top ? game.services.uiManager.currentRoute : undefined];
  // One view asks all questions, so only its text tells them apart.
  const owner = place === "Confirm" ? place + wordsOf(screen.texts(view?.node).join(""), 20) : place;
  const closingModal = view && game.services.uiManager.getUIConfig(view.name)?.closeOnModalTap && view.modal;
  const counts = new Map<string, number>();
  const records = game.top ? game.services.uiManager["stack"].records : [];
  return nodesInFront(game).flatMap((node) => {
    const kind = kindOf(game, node);
    if (!kind) return [];
    const texts = kind === "button" ? screen.nodes(node).map((part) => screen.textOf(part)) : [];
    const caption = texts.find(isCaption) ?? "";
    const { path } = node;
    // An invitation on top leaves the view beneath it in use.
    const holder = records.findLast((one) => isWithin(node, one.node))?.name ?? place;
    const name = `${holder}: ${path.split("/").slice(-3).join("/")} ${caption}`.trim();
    const isOnTop = !!view && (node === view.modal || isWithin(node, view.node));
    const within = isOnTop ? owner : game.scene;
    // Each page of a swiper leads elsewhere.
    const page = kind === "part" ? node.get(game.engine.PageView)?.page : "";
    const look = `${within} ${path} ${caption || wordsOf(texts.join(""), 8)}${page}`;
    counts.set(look, (counts.get(look) ?? 0) + 1);
    const key = `${look} ${counts.get(look)}`;
    const family = `${within} ${path.replace(/\d/g, "")} ${handlerOf(game, node) ?? ""}`;
    const isNamedExit = kind === "button" && (EXIT_NAME.test(node.name) || EXIT_CAPTION.test(caption));
    const isExit = isNamedExit || node === closingModal;
    const isAnswer = isOnTop && view.isMessage;
    const control = { kind, node, target: node, name, key, family, place, isExit, isAnswer };
    return kind === "surface" ? [control, ...partsOf(control, screen)] : control;
  });
}

/** The children that have a caption. */
function partsOf(surface: Control, screen: Screen): Control[] {
  return surface.node.children.flatMap((target) => {
    const caption = screen
      .nodes(target)
      .map((part) => screen.textOf(part))
      .find(isCaption);
    if (!caption) return [];
    const [name, key] = [`${surface.name} ${caption}`, `${surface.key} ${caption}`];
    return { ...surface, kind: "part", target, name, key };
  });
}

/** In drawing order, from the last backdrop on. A backdrop or a button may be fully transparent. */
function nodesInFront({ engine }: Game): Node[] {
  const { stage, BlockInput, Button } = engine;
  let found: Node[] = [];
  const visit = (node: Node) => {
    if (!node.live || !node.valid || !node.scaleX || !node.scaleY) return;
    const blocks = node.get(BlockInput)?.running;
    if (blocks && node.width >= stage.size.width && node.height >= stage.size.height) found = [];
    if (node.opacity > 0 || blocks || node.get(Button)) found.push(node);
    if (node.opacity > 0) for (const child of node.ordered) visit(child);
  };
  visit(stage.root);
  return found;
}

function wordsOf(text: string, most: number): string {
  return text.replace(/[\d\s.:]/g, "").slice(0, most);
}

/** Where a finger gets the control, after scrolling to it if need be. */
export function pointOn(game: Game, { node, target, kind }: Control): Point | undefined {
  if (!target.valid || !target.live) return undefined;
  const point = freeSpot(game, node, kind === "list", target);
  if (point) return point;
  const list = node.parent?.enclosing(game.engine.ScrollView);
  if (!list || !freeSpot(game, list.node, true)) return undefined;
  new Screen(game.engine).scrollIntoView(target);
  return freeSpot(game, node, kind === "list", target);
}

function freeSpot({ engine }: Game, node: Node, orWithin: boolean, target = node): Point | undefined {
  const { x, y, width, height } = target.worldBox;
  return SPOTS.map((spot) => ({ x: x + width * spot.x, y: y + height * spot.y })).find((point) => {
    if (!engine.contains(engine.stage.root.box, point)) return false;
    const [holder = null] = engine.listenersAt(engine.stage.root, point);
    return orWithin ? isWithin(holder, node) : holder === node;
  });
}

/** The other buttons of the same tab bar or choice, nearest first. */
export function rivalsOf(game: Game, { node }: Control): Control[] {
  const others = controlsOf(game).filter((other) => other.kind === "button" && other.node !== node);
  const alike = others.filter((other) => handlerOf(game, other.node) === handlerOf(game, node));
  const beside = others.filter((other) => other.node.parent === node.parent);
  return [...new Set([...beside.filter((one) => alike.includes(one)), ...alike, ...beside])];
}

function handlerOf({ engine }: Game, node: Node): string | undefined {
  return node.get<Button>(engine.Button)?.click?.method;
}

function kindOf({ engine }: Game, node: Node): Control["kind"] | null {
  const button = node.get(engine.Button);
  if (button?.running) return button.interactable ? "button" : null;
  if (node.get(engine.EditBox)?.running) return "field";
  if (node.get(engine.ScrollView)?.running) return node.parent?.get("Swiper") ? "part" : "list";
  if (!node.hears("touch-start") && !node.hears("touch-end")) return null;
  return node.get(engine.BlockInput) ? "backdrop" : "surface";
}

/** Short and without figures, which tells "领取" and "去完成" from a nickname or a countdown most of the time. */
function isCaption(text: string): boolean {
  return /^\D{1,4}$/.test(text);
}
