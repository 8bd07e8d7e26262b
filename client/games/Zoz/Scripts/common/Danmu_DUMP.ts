import { component, Component, Label, stage } from "engine";
import { rows } from "client/Scripts/Component/Danmu";
import { anyOf } from "client/Scripts/Utils/ArrayFns";

const ROW_HEIGHT = 60;

/** A player's words on their way across the table, from right to left. Its node is anchored at its left end. */
@component("Danmu_DUMP", { requires: [Label] })
export class Danmu_DUMP extends Component {
  /** Units a second. */
  speed = 37.5;

  setData(title: string, content: string, color: number): void {
    this.node.need(Label).text = `${title}：${content}`;
    this.node.color = color;
    this.node.place(stage.size.width / 2, anyOf(rows) * ROW_HEIGHT);
  }

  override update(dt: number): void {
    this.node.x -= this.speed * dt;
    if (this.node.x < -stage.size.width / 2 - this.node.width) this.node.destroy();
  }
}
