import { component, Component, Label, stopTweens, tween, type Node } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { UIView } from "client/Scripts/UI2/UIView2";
import { clickInterval } from "client/Scripts/Utils/decorators";
import { initTransformChilds } from "client/Scripts/Utils/util/nodes";
import { UNLIMITED_ROUNDS, winOptions, type WinCondition } from "../Define/rules";
import { BCGameMgr } from "../Global/BCGameMgr";
import { SocketVEzev, toastRefusal } from "../Global/requests";

export const ITEM_HEIGHT = 60;
const CHOSEN_COLOR = 0xd9730d;
const FADED = 80;
/** In the popup's coordinates: an open list ends above the popup's buttons. */
const LOWEST = -130;

/** A list that drops down, from higher up where there is no room below. Its first item shows the chosen value, and is all that shows while it is closed. */
@component("VEzevChooser")
export class VEzevChooser extends Component {
  setting: keyof WinCondition = "maxRound";
  title!: Node;
  /** The plate and the window over the items: both grow downwards. */
  list!: Node;
  mask!: Node;
  value = 0;
  isOpen = false;

  /** `onTouch` hears of every touch on an item, after an open list has taken that item's value. */
  init(value: number, options: readonly number[], onTouch: () => void): void {
    initTransformChilds(this.mask, options.length + 1);
    for (const [index, item] of this.mask.children.entries()) {
      const option = options[index - 1];
      item.y = -ITEM_HEIGHT * (index + 0.5);
      if (option !== undefined) write(item, option);
      this.listen(item, "touch-start", () => {
        if (this.isOpen && option !== undefined) this.choose(option);
        onTouch();
      });
    }
    this.mask.children[0]!.first(Label)!.node.color = CHOSEN_COLOR;
    this.choose(value);
    this.listen(this.list, "resized", () => (this.mask.height = this.list.height));
  }

  open(): Promise<void> {
    this.isOpen = true;
    const height = ITEM_HEIGHT * this.mask.children.length;
    const y = Math.max(ITEM_HEIGHT / 2, LOWEST + height - this.node.y);
    return tween(this.list).to(0.2, { height, y }).promise();
  }

  close(): void {
    stopTweens(this.list);
    this.isOpen = false;
    this.list.height = ITEM_HEIGHT;
    this.list.y = ITEM_HEIGHT / 2;
  }

  private choose(value: number): void {
    this.value = value;
    write(this.mask.children[0]!, value);
  }
}

function write(item: Node, value: number): void {
  item.first(Label)!.text = value === UNLIMITED_ROUNDS ? "无限" : String(value);
}

/** The owner's choice of how the next game is won. */
@component("VEzevSettingPopup")
export class VEzevSettingPopup extends UIView {
  choosers: VEzevChooser[] = [];
  /** Swallows touches while a list drops down. */
  blockInput!: Node;

  override init(): void {
    const options = winOptions[Enviroment.dev ? "dev" : "online"];
    for (const chooser of this.choosers)
      chooser.init(current(chooser), options[chooser.setting], () => this.toggle(chooser));
  }

  @clickInterval(200)
  onTouchConfirm(): void {
    if (this.choosers.every((chooser) => chooser.value === current(chooser))) return this.close();
    const condition = Object.fromEntries(this.choosers.map(({ setting, value }) => [setting, value]));
    SocketVEzev.modWinCondition(condition).then(() => this.valid && this.close(), toastRefusal);
  }

  private async toggle(touched: VEzevChooser): Promise<void> {
    const wasOpen = touched.isOpen;
    for (const chooser of this.choosers) {
      chooser.close();
      chooser.node.zIndex = chooser === touched ? 1 : 0;
      // An open list may stand beside another one's title.
      chooser.title.opacity = wasOpen || chooser === touched ? 255 : FADED;
    }
    if (wasOpen) return;
    this.blockInput.active = true;
    await touched.open();
    this.blockInput.active = false;
  }
}

function current({ setting }: VEzevChooser): number {
  return BCGameMgr.ins.gameInfo?.[setting] ?? 0;
}
