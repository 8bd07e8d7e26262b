import { component, Node, Sprite, tween, type Label, type Point, type SpriteFrame } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import { getRandomInt } from "client/Scripts/Utils/util/numbers";
import { diceSpots } from "../Define/geometry";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { playSound } from "../Global/BCResMgr";

interface Throw {
  uid: number;
  diceValue: number[];
  /** Decides where the dice land, on every screen alike. */
  seed: number;
  /** A text shown below the dice once they lie. */
  toast: string;
}

/** Where one, two, three and more dice land. */
const AREAS = [
  [150, 150],
  [200, 200],
  [240, 240],
  [315, 236],
] as const;
const [TOAST_LIFT, DICE_GAP] = [46, 10];
/** A die that is thrown alone has the room to be larger. */
const LONE_SCALE = 1.5;
/** A die in the air shows another face every so many frames, up to this share of its way. */
const [FLICKER_FRAMES, FLICKER_UNTIL] = [4, 0.8];

/** Dice fly from a player's panel to the middle and show what the server has thrown. */
@component("VEzevDiceCenter")
export class VEzevDiceCenter extends CenterBase<Throw> {
  diceRoot!: Node;
  diceFrames: SpriteFrame[] = [];
  labToast!: Label;

  protected override resetCenter(): void {
    this.diceRoot.destroyChildren();
    this.labToast.text = "";
  }

  protected async onAdded({ uid, diceValue, seed, toast }: Throw): Promise<void> {
    if (!diceValue.length) return;
    const [width, height] = AREAS[Math.min(diceValue.length, AREAS.length) - 1]!;
    const area = { x: -width / 2, y: (toast ? TOAST_LIFT : 0) - height / 2, width, height };
    const spots = diceSpots(seed, diceValue.length, area, this.diceFrames[0]!.size.width + DICE_GAP);
    const start = BCLayerMgr.infoLayer.positionOf(uid);
    const scale = diceValue.length === 1 ? LONE_SCALE : 1;
    playSound("dice");
    await this.steps.move(
      ...diceValue.flatMap((value, index) => this.throwDie(value, start, spots[index]!, scale)),
    );
    this.labToast.text = toast;
    await this.pause(1.5);
  }

  private throwDie(value: number, start: Point, spot: Point, scale: number) {
    const die = new Node(`dice${value}`);
    const sprite = die.add(Sprite);
    const show = (pips: number) => (sprite.frame = this.diceFrames[pips - 1] ?? null);
    let frames = 0;
    const flicker = (progress: number) => {
      if (progress >= FLICKER_UNTIL) show(value);
      else if (++frames % FLICKER_FRAMES === 0) show(getRandomInt(1, this.diceFrames.length));
    };
    show(value);
    die.place(start.x, start.y);
    this.diceRoot.append(die);
    return [
      tween(die)
        .to(0.6, { ...spot, angle: 720 }, { easing: "quadOut" })
        .onStep(flicker),
      tween(die)
        .to(0.3, { scale: scale + 0.1 })
        .to(0.3, { scale }),
    ];
  }
}
