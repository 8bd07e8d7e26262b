import type { UIAnimation } from "./UIAnimation";
import { Animation } from "./UIAnimation";
import { UILayer } from "./types";
import type { UIView } from "./UIView2";

export const UIType = {
  /** Covers the window and hides what is under it. */
  PAGE: "page",
  /** A dialog over a dark layer. */
  POPUP: "popup",
  /** Slides up from the bottom. */
  ActionSheet: "action_sheet",
} as const;
export type UIType = (typeof UIType)[keyof typeof UIType];

export interface UIOption {
  uiType: UIType;
  bundle: string;
  prefab: string;
  layer: UILayer;
  /** As high as the window; the views under it are hidden. */
  fullscreen: boolean;
  /** A dark node under the view takes the touches beside it. */
  modal: boolean;
  /** 0 to 255 */
  modalOpacity: number;
  closeOnModalTap: boolean;
  /** The view takes the touches on its own area. */
  blockInput: boolean;
  animation: UIAnimation | null;
  /** Its prefab is let go as soon as the view is gone. */
  autoRelease: boolean;
  /** Its prefab is never let go. */
  isPersist: boolean;
  /** Closing it tells the view under it that it is on top again. */
  emitTopUI: boolean;
  /**
   * Asks or tells the player something that has nothing to do with the page below: an invitation, a room's end. Pages
   * that open later come in under it and do not take it along when they close, and it outlives a change of scene.
   */
  isMessage: boolean;
  /** A question or a menu of the page below, which is of no use without it. */
  goesWithPage: boolean;
  /**
   * Tells what the player has got. A change of scene that takes it away, or comes before it, shows it again. While a game
   * needs the player on its page, it waits.
   */
  isReceipt: boolean;
  /** The view opens by itself, so a failure to load it shows no toast. */
  isUnasked: boolean;
}

/** What the registry says of a view. `view` is never set: it tells the compiler the class. */
export interface UIEntry<View = unknown> extends Partial<UIOption> {
  uiType: UIType;
  bundle: string;
  prefab: string;
  view?: View;
}

const defaults = {
  fullscreen: false,
  modal: false,
  modalOpacity: 178,
  closeOnModalTap: true,
  blockInput: true,
  autoRelease: false,
  isPersist: false,
  emitTopUI: true,
  isMessage: false,
  goesWithPage: false,
  isReceipt: false,
  isUnasked: false,
} satisfies Partial<UIOption>;

export const UIPresets: Record<UIType, Partial<UIOption> & Pick<UIOption, "layer" | "animation">> = {
  [UIType.PAGE]: { layer: UILayer.BaseLayer, fullscreen: true, animation: Animation.pageSlide },
  [UIType.POPUP]: { layer: UILayer.PopupLayer, modal: true, blockInput: false, animation: Animation.popup },
  [UIType.ActionSheet]: { layer: UILayer.BaseLayer, modal: true, animation: Animation.slide },
};

/** Merges defaults, preset, entry and options. A later null counts too: `animation: null` means none. */
export function completeOption(entry: UIEntry, options: Partial<UIOption> = {}): UIOption {
  return { ...defaults, ...UIPresets[entry.uiType], ...entry, ...options };
}

/** How a view differs from others of its kind. */
interface Departures extends Partial<Omit<UIOption, "uiType" | "bundle" | "prefab">> {
  /** The prefab's name in the folder, where it is not the view's own. */
  file?: string;
}

/** A view whose folder is not known yet. */
interface Line<View> extends Departures {
  uiType: UIType;
  view?: View;
}

// `View` is the class on the prefab's root. It has no bound: to check one, the compiler would need the whole registry.

export function page<View = UIView>(departures: Departures = {}): Line<View> {
  return { uiType: UIType.PAGE, ...departures };
}

export function popup<View = UIView>(departures: Departures = {}): Line<View> {
  return { uiType: UIType.POPUP, ...departures };
}

/** A popup that tells what the player has got. */
export function receipt<View = UIView>(departures: Departures = {}): Line<View> {
  return popup({ isReceipt: true, ...departures });
}

export function sheet<View = UIView>(departures: Departures = {}): Line<View> {
  return { uiType: UIType.ActionSheet, ...departures };
}

/** Views whose prefabs lie in one folder: a bundle's "Prefab", or another one, as in "Home/Prefab/Reward". */
export function within<Views>(
  place: string,
  lines: { [Name in keyof Views]: Line<Views[Name]> },
): { [Name in keyof Views]: UIEntry<Views[Name]> } {
  const [bundle = "", ...path] = place.split("/");
  const folder = path.join("/") || "Prefab";
  const entries = Object.entries<Line<unknown>>(lines).map(([name, { file = name, ...line }]) => [
    name,
    { ...line, bundle, prefab: `${folder}/${file}` },
  ]);
  return Object.fromEntries(entries);
}
