import { component, copyNode, Label, Node } from "engine";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { UIView } from "client/Scripts/UI2/UIView2";
import { PropUtil } from "client/Scripts/Utils/PropUtil";

export const LINE_HEIGHT = 48;
/** The ornaments of a title reach beyond its line. */
export const LINE_GAP = 24;
const [MARGINS, LEAST_HEIGHT, BADGE_WIDTH] = [216, 600, 188];

/** The rewards of the charm board, as the server's configuration words them. */
@component("TopRewardRule")
export class TopRewardRule extends UIView {
  container!: Node;
  /** Hidden templates of a line and of a text in it. */
  lineNode!: Node;
  textNode!: Node;

  override beforeEnter(): boolean {
    const lines = ConfigStore.getTopRewardRule() ?? [];
    this.node.height = Math.max(LEAST_HEIGHT, MARGINS + (LINE_HEIGHT + LINE_GAP) * lines.length);
    for (const line of lines) this.container.append(this.renderRuleLine(line));
    return true;
  }

  private renderRuleLine(line: string): Node {
    const row = copyNode(this.lineNode);
    for (const part of parseRuleLine(line))
      row.append(typeof part === "string" ? this.text(part) : badge(part));
    return row;
  }

  private text(text: string): Node {
    const node = copyNode(this.textNode);
    node.need(Label).text = text;
    return node;
  }
}

/** Texts, and for each "<t_id>" the id of a title. Other tokens are left out. */
export function parseRuleLine(line: string): (string | number)[] {
  return line.split(/<(.+?)>/).flatMap((part, index): (string | number)[] => {
    if (index % 2 === 0) return part ? [part] : [];
    const [type, value] = part.split("_");
    return type === "t" ? [Number(value)] : [];
  });
}

function badge(title: number): Node {
  const node = new Node("Title");
  node.resize(BADGE_WIDTH, LINE_HEIGHT);
  PropUtil.renderTitle(title, node);
  return node;
}
