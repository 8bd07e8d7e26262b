/*
 * Applies to its node the entry of the loaded skin's config that its key names. It draws once on
 * load with whatever config is in memory and again on BattlePassSkinLoaded, so it does not matter
 * whether the node or the skin is there first. A refresh sends gradient masks one way and the
 * other nodes through apply, which keeps the offset it last added so that repeated refreshes do
 * not add up.
 */
import { component, Component, Label, readColor, RichText, Sprite, trustedMarkup, type Point } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { BattlePassRemoteMgr } from "./BattlePassRemoteMgr";
import { EBattlePassRemoteNodeColorKey as StyleKey, type NodeStyle, type StyleName } from "./keys";

const PLAIN_OUTLINE = { color: 0xffffff, width: 1 };
const PLAIN_SHADOW = { color: 0xffffff, x: 0, y: 0, blur: 0 };

/** Gives its node the skin's style: place, colour and lettering, or the two colours of a gradient. */
@component("BattlePassRemoteLabelReplace", { order: -1 })
export class BattlePassRemoteLabelReplace extends Component {
  /** The copy of a styled row has been moved already. */
  static override readonly copied = ["moved"];

  key = StyleKey.item_cover1;
  /** From the node's place in its prefab. */
  private moved: Point = { x: 0, y: 0 };

  override onLoad(): void {
    this.listen(Emitter, "BattlePassSkinLoaded", () => this.refresh());
    this.refresh();
  }

  refresh(key = this.key): void {
    // The key is kept so that a later skin event repeats the last choice a caller made, as
    // BattlePassRewardItem does for its count.
    this.key = key;
    const name = StyleKey[key] as StyleName;
    const style = BattlePassRemoteMgr.ins.nodeConfig[name];
    // Gradient masks go on even without a style, because a missing one has to hide them. For other
    // keys a missing style leaves the node as it is.
    if (key === StyleKey.gradient_mask || key === StyleKey.gradient_mask2) this.refreshGradientMask(style);
    else if (style) this.apply(style);
    else if (Enviroment.dev) console.log(`远程配置不存在: ${name}`);
  }

  refreshGradientMask(style?: NodeStyle): void {
    const [topColor, bottomColor] = [readColor(style?.topColor), readColor(style?.bottomColor)];
    const sprite = this.node.get(Sprite);
    if (topColor === undefined || bottomColor === undefined) this.node.active = false;
    else if (sprite) {
      const [topOpacity, bottomOpacity] = [opacityOf(style?.topColor), opacityOf(style?.bottomColor)];
      Object.assign(sprite, { topColor, bottomColor, topOpacity, bottomOpacity });
    }
  }

  private apply(style: NodeStyle): void {
    const { node, moved } = this;
    const { offset, nodeColor, labelString, labelFontSize } = style;
    this.moved = { x: offset?.x ?? 0, y: offset?.y ?? 0 };
    // The old offset comes off before the new one goes on. With moved.y at 12 and a new offset of
    // 12 the node stays put; with no offset in the new style it goes back by 12.
    node.place(node.x - moved.x + this.moved.x, node.y - moved.y + this.moved.y);
    if (nodeColor) {
      node.color = readColor(nodeColor) ?? node.color;
      node.opacity = opacityOf(nodeColor);
    }
    const [label, rich] = [node.get(Label), node.get(RichText)];
    if (label && labelString) label.text = labelString;
    if (rich && labelString) rich.text = trustedMarkup(labelString);
    for (const block of [label, rich]) {
      if (block && labelFontSize) block.fontSize = labelFontSize;
      if (block) setEdges(block, style);
    }
  }
}

/** The last two digits of "#rrggbbaa"; 255 for a colour without them. */
function opacityOf(color = ""): number {
  // "#ffffff00" leaves "00", which gives 0; "#ffffff" leaves an empty string, so "ff" steps in and
  // gives 255.
  return Number.parseInt(color.slice("#rrggbb".length) || "ff", 16);
}

function setEdges(label: Label | RichText, { labelOutline, labelShadow }: NodeStyle): void {
  // Read before the assignments below, so that a part the skin leaves out keeps the label's
  // present value, or the plain one where the label has no such edge.
  const [outline, shadow] = [label.outline ?? PLAIN_OUTLINE, label.shadow ?? PLAIN_SHADOW];
  label.outline = labelOutline
    ? { color: readColor(labelOutline.color) ?? outline.color, width: labelOutline.width || outline.width }
    : null;
  label.shadow = labelShadow
    ? {
        color: readColor(labelShadow.color) ?? shadow.color,
        x: labelShadow.offsetX || shadow.x,
        y: labelShadow.offsetY || shadow.y,
        blur: labelShadow.blur || shadow.blur,
      }
    : null;
}
