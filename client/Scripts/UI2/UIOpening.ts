import { BlockInput, stage, type Node, type PrefabAsset } from "engine";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { describeError } from "client/FirstScene/scripts/LoginTracker";
import { services } from "client/FirstScene/scripts/services";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { Account } from "client/Scripts/Store/Account";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { UILayer } from "./types";
import type { UIHistory } from "./UIHistory";
import type { UIName } from "./UIOptions";
import type { UIRecord } from "./UIRecord";
import type { UIOption } from "./UIType";
import { Animation, playAnimation, standOnFloor } from "./UIAnimation";
import { UIDependManager } from "./UIDependManager";
import { createModalNode, followWindow, shield, type UILayers } from "./UILayers";
import { UIView } from "./UIView2";

const SPINNER_LIMIT_MS = 3000;

export const NOT_LOADED = "页面加载失败，请检查网络";

interface Opening {
  name: UIName;
  params: unknown;
  option: UIOption;
  layers: UILayers;
  history: UIHistory;
  /** False once the scene is gone in which it was asked for, or the page over which it was to open by itself. */
  isWanted(): boolean;
  askedAt: number;
  /** It comes by itself, or maybe long after the tap that has asked for it. */
  hasWaited: boolean;
  /** Called when the view is ready to be shown; false drops it. */
  untilTurn?: () => Promise<boolean>;
}

/** Brings a view on screen: prefab, data, layer, animation, history. Null if it fails or is cancelled. */
export async function openView(opening: Opening): Promise<Node | null> {
  const { name, params, option, layers, history } = opening;
  const layer = layers.get(option.layer);
  if (!layer) throw new Error(`No layer for ${name}: the scene has not called uiManager.init`);
  const preparing = prepare(opening);
  const node = await (option.isUnasked ? preparing : withSpinner(preparing, SPINNER_LIMIT_MS));
  if (!node) return null;
  if (opening.untilTurn && !((await opening.untilTurn()) && opening.isWanted())) {
    node.destroy();
    return null;
  }
  const view = node.get(UIView);
  if (option.layer === UILayer.BaseLayer) lowerPopups(history, layers);
  const modal = place(node, layer, name, option);
  await initialise(view, name, params);
  if (option.isMessage || option.isUnasked || opening.hasWaited) shield(node);
  if (option.animation) await playAnimation(node, option.animation, true);
  // The player may have left while it was still coming in.
  if (!node.valid || !opening.isWanted()) {
    node.destroy();
    modal?.destroy();
    return null;
  }
  view?.onOpenAnimationEnd();
  const page = option.goesWithPage ? history.page : undefined;
  const record = { name, params, node, modal, isMessage: option.isMessage, page };
  history.push(record);
  // A popup may have come in at the same time.
  if (option.layer === UILayer.BaseLayer) drawOnTop(record, history, layers);
  if (option.animation === Animation.slide) standOnFloor(node);
  // The backdrop reacts only now, or the second tap of a double tap would close what the first one opened.
  if (modal && option.closeOnModalTap) closeOnTap(modal, node);
  setTimeout(() => node.valid && view?.afterEnter(), 0);
  console.log("[UI]", `open ${name} success`);
  return node;
}

/** Makes the view and lets it fetch its data while it is still out of the scene. */
async function prepare({ name, params, option, history, askedAt, isWanted }: Opening): Promise<Node | null> {
  const prefab = await prefabOf(name, option);
  if (!prefab || !isWanted()) return null;
  const node = prefab.create();
  node.name = name;
  if (option.blockInput && !node.get(BlockInput)) node.add(BlockInput);
  if (!option.isPersist) {
    UIDependManager.ins.addDepend({ autoRelease: option.autoRelease, prefab }, node);
  }
  const view: UIView<unknown> = node.get(UIView) ?? node.add(UIView);
  const from = history.opener;
  view.setContext({ route: { params, name }, from, askedAt });
  // Each closed view would keep the one before it in memory, and that one its own.
  node.whenGone(() => (view._context.from = undefined));
  try {
    const answer = await view.beforeEnter(from, { params, name });
    if (answer !== false && node.valid && isWanted()) return node;
  } catch (error) {
    console.error("[open UI] beforeEnter error", error);
    if (!option.isUnasked && isWanted()) services.uiManager.toast(NOT_LOADED);
  }
  node.destroy();
  return null;
}

/** Null when the prefab does not load; a player who asked for the view then gets a toast. */
async function prefabOf(name: UIName, { bundle, prefab, isUnasked }: UIOption): Promise<PrefabAsset | null> {
  try {
    if (!(await AssetsHandler.hasPrefab(bundle, prefab)))
      throw new Error(`There is no prefab ${bundle}|${prefab}`);
    const asset = await AssetsHandler.loadPrefab(bundle, prefab);
    if (asset) return asset;
  } catch (error) {
    console.error(`[open UI] ${name} did not load`, error);
  }
  if (!isUnasked) services.uiManager.toast(NOT_LOADED);
  return null;
}

/**
 * Adds the view and its backdrop to the layer: off screen if it is animated, else centred. Answers the
 * backdrop.
 */
function place(node: Node, layer: Node, name: string, option: UIOption): Node | null {
  let modal: Node | null = null;
  if (option.modal) {
    modal = createModalNode(option.modalOpacity);
    modal.name = `Modal${name}`;
    layer.append(modal);
  }
  if (option.fullscreen) followWindow(node, () => (node.height = stage.size.height));
  if (option.animation) node.y = -stage.size.height;
  else node.place((node.anchorX - 0.5) * node.width, (node.anchorY - 0.5) * node.height);
  layer.append(node);
  node.active = true;
  return modal;
}

/** Without this, a page or sheet that is opened from a popup would lie under that popup or its dark backdrop. */
function lowerPopups({ records }: UIHistory, layers: UILayers): void {
  const [base, popups] = [layers.get(UILayer.BaseLayer), layers.get(UILayer.PopupLayer)];
  for (const record of records)
    if (!record.isMessage && record.node.parent === popups) putOnTop(record, base);
}

/** Draws an open view above the others again. */
export function drawOnTop(record: UIRecord, history: UIHistory, layers: UILayers): void {
  const layer = record.node.parent;
  if (layer === layers.get(UILayer.BaseLayer)) lowerPopups(history, layers);
  putOnTop(record, layer);
}

function putOnTop({ modal, node }: UIRecord, layer: Node | null): void {
  if (modal) layer?.append(modal);
  layer?.append(node);
}

function closeOnTap(modal: Node, node: Node): void {
  modal.on("touch-end", () => {
    node.get(UIView)?.close();
    node.destroy();
    modal.destroy();
  });
}

/** A view that fails to fill itself is shown all the same. */
async function initialise(view: UIView<unknown> | null, name: string, params: unknown): Promise<void> {
  try {
    await view?.init(params);
  } catch (error) {
    console.error(error);
    const data = { uid: Account.getUid(), name, error: describeError(error) };
    aliLogger.log(LogScope.ERROR, { call: "UIManager", msg: "页面初始化失败", data });
  }
}
