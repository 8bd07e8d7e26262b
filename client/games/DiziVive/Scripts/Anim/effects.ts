import {
  component,
  Component,
  Skeleton,
  Sprite,
  stopTweens,
  tween,
  type ClipPlayer,
  type Node,
} from "engine";

/** A short animation of a skeleton. */
@component("VEzevEffect", { requires: [Skeleton] })
export class VEzevEffect extends Component {
  play(animation = "animation", loop = false): Promise<boolean> {
    return this.node.need(Skeleton).play(animation, { loop });
  }

  unuse(): void {
    stopTweens(this.node);
    this.node.need(Skeleton).clear();
    Object.assign(this.node, { angle: 0, scale: 1, opacity: 255 });
  }
}

@component("VEzevShovel")
export class VEzevShovel extends Component {
  shovel!: ClipPlayer;
  dust!: ClipPlayer;

  play(): Promise<boolean> {
    this.dust.play();
    return this.shovel.play();
  }
}

/** A bomb on its way from a grid to a player. */
@component("VEzevRampageFly")
export class VEzevRampageFly extends Component {
  /** The bomb with its fire and its trail; it points upwards. */
  acting!: Node;
  fire!: Node;
  tailing!: Node;
}

/** A band of light that sweeps once over the node's picture. */
@component("BCZadoScanning", { requires: [Sprite] })
export class BCZadoScanning extends Component {
  time = 0.5;

  play(): void {
    const sprite = this.node.need(Sprite);
    stopTweens(sprite);
    tween(sprite).set({ bandAt: -0.3 }).to(this.time, { bandAt: 1.3 }).set({ bandAt: -1 }).start();
  }
}
