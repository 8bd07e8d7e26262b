import {
  component,
  Component,
  Label,
  loaded,
  Mask,
  Node,
  Skeleton,
  SpriteFrame,
  stopTweens,
  tween,
  Widget,
} from "engine";

interface Look {
  /** The level from which on a name has it. */
  from: number;
  fill: string;
  band?: boolean;
  sparkles?: "v6" | "v8";
}

/** Highest first. Below them a name has the label's own colour. */
const looks: readonly Look[] = [
  { from: 8, fill: "v8", band: true, sparkles: "v8" },
  { from: 6, fill: "v6", band: true, sparkles: "v6" },
  { from: 4, fill: "v4", band: true },
  { from: 2, fill: "v2" },
];

/** The band of light, in design units and units a second. Its colour is added, and white would wipe the letters out. */
const BAND = { width: 30, speed: 53, color: 0x403010 };
/** How far the sparkles reach above and below the label. */
const OVERHANG = 10;

/** Whether red, green and blue are all in their upper half. */
const isLight = (color: number) => (color & 0x808080) === 0x808080;

const sparklesOf = (name: string) => `Preload|Spine/VipNickName/${name}/${name}` as const;

/** A player's name on a label, in the look of the VIP level. */
@component("VipNickName", { requires: [Label] })
export class VipNickName extends Component {
  static of(label: Label): VipNickName {
    return label.node.get(VipNickName) ?? label.node.add(VipNickName);
  }

  setNickName(text: string, vipLevel = 0): void {
    if (!this.valid) return;
    const look = looks.find(({ from }) => vipLevel >= from);
    // A light label stands on a dark ground, where the deep fills are hard to read.
    const shade = isLight(this.node.color) ? "_pale" : "";
    const fill = look && loaded.get(`Preload|Texture/VipNickName/${look.fill}${shade}`);
    this.label.text = text;
    this.label.fill = fill instanceof SpriteFrame ? fill : null;
    this.node.active = true;
    this.toggleScan(!!look?.band);
    // Fill and sparkles arrive with the bundle `Preload`; a name that is shown before it goes without both.
    if (look?.sparkles && loaded.get(sparklesOf(look.sparkles))) this.showSpine(look.sparkles);
    else this.hideSpine();
  }

  toggleScan(on: boolean): void {
    if (!this.valid) return;
    const { label } = this;
    const { width } = this.node;
    stopTweens(label, "band");
    label.bandAt = -1;
    if (!on || !width) return;
    label.bandWidth = BAND.width / width;
    label.bandColor = BAND.color;
    const start = label.bandWidth / 2;
    tween(label, "band")
      .set({ bandAt: start })
      .to(width / BAND.speed, { bandAt: start + 1 })
      .forever()
      .start();
  }

  showSpine(name: "v6" | "v8"): void {
    const mask = this.node.find("mask") ?? this.makeMask();
    const skeleton = mask.children[0]!.need(Skeleton);
    mask.active = true;
    skeleton.data = sparklesOf(name);
    skeleton.animation = "animation";
    // A label with a box of its own may be much wider than the name in it.
    const [letters] = this.label.content.runs;
    skeleton.node.x = letters ? letters.x + (letters.width - this.node.width) / 2 : 0;
  }

  hideSpine(): void {
    const mask = this.node.find("mask");
    if (mask) mask.active = false;
  }

  private get label(): Label {
    return this.node.need(Label);
  }

  private makeMask(): Node {
    const [mask, sparkles] = [new Node("mask"), new Node("sparkles")];
    mask.add(Mask);
    Object.assign(mask.add(Widget), { left: 0, right: 0, top: -OVERHANG, bottom: -OVERHANG });
    sparkles.add(Skeleton);
    mask.append(sparkles);
    this.node.append(mask);
    return mask;
  }
}
