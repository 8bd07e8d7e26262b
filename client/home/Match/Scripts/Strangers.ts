import { component, Component, type Sprite, type SpriteFrame } from "engine";

const SECONDS = 0.16;

/** Cycles through faces on an empty seat during the matching. */
@component("Strangers")
export class Strangers extends Component {
  face!: Sprite;
  faces: SpriteFrame[] = [];
  /** Each seat begins with another face, so that no two show the same one. */
  first = 0;
  /** On the player's own side the seat's plate invites friends, who could not come any more. */
  hidesPlate = true;

  override onEnable(): void {
    this.showPlate(false);
    let shown = this.first;
    const next = () => void (this.face.frame = this.faces[shown++ % this.faces.length]!);
    next();
    this.every(SECONDS, next);
  }

  override onDisable(): void {
    this.stopTimer();
    this.showPlate(true);
  }

  private showPlate(isShown: boolean): void {
    const plate = this.node.parent?.parent?.find("plate");
    if (plate && this.hidesPlate) plate.active = isShown;
  }
}
