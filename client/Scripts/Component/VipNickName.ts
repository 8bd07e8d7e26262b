import { component, Component, Label } from "engine";

/** From that level on, highest first. Below them a name has the label's own colour. */
const colors: readonly (readonly [level: number, color: number])[] = [
  [8, 0xf0642e],
  [6, 0xd24bd8],
  [4, 0xc27b00],
  [2, 0xf0742e],
];

/** A player's name on a label, in the colour of the VIP level. */
@component("VipNickName", { requires: [Label] })
export class VipNickName extends Component {
  private ownColor: number | null = null;

  static of(label: Label): VipNickName {
    return label.node.get(VipNickName) ?? label.node.add(VipNickName);
  }

  setNickName(text: string, vipLevel = 0): void {
    if (!this.valid) return;
    this.ownColor ??= this.node.color;
    this.node.get(Label)!.text = text;
    this.node.color = colors.find(([level]) => vipLevel >= level)?.[1] ?? this.ownColor;
    this.node.active = true;
  }
}
