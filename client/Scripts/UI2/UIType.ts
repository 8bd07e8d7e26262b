import type { UIAnimation } from "./UIAnimation";
import { Animation } from "./UIAnimation";
import { UILayer } from "./types";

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
  /** The view opens by itself, so a failure to load it shows no toast. */
  isUnasked: boolean;
}

export type UIEntry = Pick<UIOption, "uiType" | "bundle" | "prefab"> & Partial<UIOption>;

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

type Departures = Partial<Omit<UIOption, "uiType" | "bundle" | "prefab">>;

export function page(bundle: string, prefab: string, departures: Departures = {}): UIEntry {
  return { uiType: UIType.PAGE, bundle, prefab, ...departures };
}

export function popup(bundle: string, prefab: string, departures: Departures = {}): UIEntry {
  return { uiType: UIType.POPUP, bundle, prefab, ...departures };
}

export function sheet(bundle: string, prefab: string, departures: Departures = {}): UIEntry {
  return { uiType: UIType.ActionSheet, bundle, prefab, ...departures };
}
