import { Node, stage } from "engine";
import { Animation } from "client/Scripts/UI2/UIAnimation";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import type { UIName } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";

const screens = new WeakMap<Node, Node>();

/**
 * A node that covers the window, to align others to. A view grows or slides into place after it has loaded, so inside
 * a view this node lies where the window will be once that animation has ended.
 */
export function screenOf(node: Node): Node {
  for (let at = node.parent; at; at = at.parent) {
    if (isOpenedView(at)) return screens.get(at) ?? screenIn(at);
  }
  return stage.root;
}

/** Whether this is the root of a view, which the UI manager moves. */
export function isOpenedView(node: Node): boolean {
  return !!openName(node);
}

function openName(view: Node): UIName | null | undefined {
  return view.get(UIView)?.route.name;
}

function screenIn(view: Node): Node {
  const screen = new Node("screen");
  // The view's layout leaves out inactive nodes.
  screen.active = false;
  const isSheet = uiManager.getUIConfig(openName(view)!)?.animation === Animation.slide;
  const cover = () => {
    const { width, height } = stage.size;
    const { box } = view;
    screen.resize(width, height);
    screen.place(box.x + box.width / 2, box.y + (isSheet ? height : box.height) / 2);
  };
  cover();
  stage.events.on("resized", cover, screen);
  view.on("resized", cover, screen);
  screen.whenGone(() => stage.events.targetOff(screen));
  view.append(screen);
  screens.set(view, screen);
  return screen;
}
