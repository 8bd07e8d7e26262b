import { component, Component, type Sprite, type SpriteFrame } from "engine";

const SECONDS = 0.16;

/** Faces that fly by on an empty seat while it is still open who will sit there. */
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
