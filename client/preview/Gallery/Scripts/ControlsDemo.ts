/*
 * Drives a photo, a switch label, avatars and countdown rings. Loading sets the starting values
 * and the gesture listeners, and after that the last ring moves with each frame.
 */
import { component, Component, type Label, type Node, type NodeEvent, type TouchEvent } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { GestureType, type GesturePayload } from "client/Scripts/Component/Gesture";
import type { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";
import { playerAt } from "./players";

/** A switch, countdown rings, and a present to drag and pinch. */
@component("ControlsDemo")
export class ControlsDemo extends Component {
  photo!: Node;
  state!: Label;
  /** One that runs, after those that stand still. */
  rings: SpineProgressBar[] = [];
  avatars: AvatarComp[] = [];

  override onLoad(): void {
    // The page must not scroll away under it.
    this.photo.on("touch-start", (event: TouchEvent) => event.claim(this.photo));
    for (const type of Object.values(GestureType)) this.listen(this.photo, type, this.onGesture);
    for (const [index, avatar] of this.avatars.entries()) avatar.init(playerAt(index));
    // Indices 0, 1 and 2 give 0.75, 0.5 and 0.25. Index 3 gives 0, which falls through to 1, so
    // the ring that runs starts full.
    for (const [index, ring] of this.rings.entries()) ring.updateProgress((3 - index) / 4 || 1);
  }

  override update(dt: number): void {
    const ring = this.rings.at(-1)!;
    // Dividing by 8 empties a full ring in eight seconds. Once progress is no longer above 0, the
    // next frame fills it again.
    ring.updateProgress(ring.progress > 0 ? ring.progress - dt / 8 : 1);
  }

  onToggle(isOn: boolean): void {
    this.state.text = isOn ? "音乐已开" : "音乐已关";
  }

  private onGesture({ data }: NodeEvent): void {
    const gesture = data as GesturePayload;
    const { photo } = this;
    // A pinch sets the scale outright from the one at the start, so repeated events do not
    // multiply up. A move adds its delta to the current place instead.
    if (gesture.type === GestureType.PINCH) photo.scale = gesture.startScale * gesture.scale;
    else if (gesture.type === GestureType.PRESS_MOVE) {
      photo.place(photo.x + gesture.delta.x, photo.y + gesture.delta.y);
    }
  }
}
