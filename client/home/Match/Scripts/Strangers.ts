import { component, Component, type Sprite, type SpriteFrame } from "engine";

const SECONDS = 0.16;

/** Cycles through faces on an empty seat during the matching. */
@component("Strangers")
export class Strangers extends Component {
  face!: Sprite;
  faces: SpriteFrame[] = [];
  /** Each seat begins with another face, so that no two show the same one. */
  first = 0;

  override onEnable(): void {
    let shown = this.first;
    const next = () => void (this.face.frame = this.faces[shown++ % this.faces.length]!);
    next();
    this.every(SECONDS, next);
  }

  override onDisable(): void {
    this.stopTimer();
  }
}
