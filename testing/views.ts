import { reservedViews } from "client/Scripts/UI2/options/reserved";
import { findUIOption, UIOptions, type UIName } from "client/Scripts/UI2/UIOptions";
import type { Game } from "./Game";

export function isView(name: string): name is UIName {
  return findUIOption(name) !== undefined;
}

/** Each with the bundle whose folder holds its prefab. */
export function builtViews(): { name: UIName; bundle: string }[] {
  return Object.entries(UIOptions)
    .map(([name, { bundle }]) => ({ name: name as UIName, bundle: bundle === "Main" ? "MainAb" : bundle }))
    .filter(({ name }) => !(name in reservedViews));
}

/** The upright lists of the top view, or of the scene where no view is open. */
export function scrollToEnds({ engine, services }: Game): void {
  const top = services.uiManager.currentRoute?.node ?? engine.stage.root;
  top.walkLive((node) => {
    const list = node.get(engine.ScrollView);
    if (list?.vertical) list.scrollToBottom();
  });
}
