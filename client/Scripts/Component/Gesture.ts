import {
  component,
  Component,
  distance,
  type Finger,
  type Node,
  type Point,
  type TouchEvent,
  type WheelEvent,
  type NodeEvent,
} from "engine";

/** What the node of a `Gesture` dispatches. */
export const GestureType = {
  PINCH: "GESTURE_PINCH",
  PRESS_MOVE: "GESTURE_PRESS_MOVE",
  TOUCH_END: "GESTURE_TOUCH_END",
} as const;

export interface PinchGesture {
  type: typeof GestureType.PINCH;
  /** The fingers' distance relative to the start of this pinch. */
  scale: number;
  /** The target's scale when the pinch began. */
  startScale: number;
  /** In the world's coordinates. */
  center: Point;
}

export interface PressMoveGesture {
  type: typeof GestureType.PRESS_MOVE;
  delta: Point;
}

export type GesturePayload = PinchGesture | PressMoveGesture | { type: typeof GestureType.TOUCH_END };

/** Makes pinches and drags out of touches and the mouse wheel. Two fingers need `enableMultiTouch` on the view. */
@component("Gesture")
export class Gesture extends Component {
  static override readonly copied = ["target", "wheelSensitivity"];

  /** The node whose touches are read; null means this component's own node. */
  target: Node | null = null;
  wheelSensitivity = 0.1;
  gestureState = { startDistance: 0, startScale: 1, isPinching: false };

  override onEnable(): void {
    this.target ??= this.node;
    this.whileEnabled.listen(this.target, "touch-move", this.onTouchMove);
    this.whileEnabled.listen(this.target, "touch-end", this.onTouchEnd);
    this.whileEnabled.listen(this.target, "touch-cancel", this.onTouchEnd);
    this.whileEnabled.listen(this.target, "wheel", this.onMouseWheel);
  }

  emitGestureEvent(payload: GesturePayload): void {
    this.node.dispatch(payload.type, payload);
  }

  private onTouchMove({ fingers, delta }: TouchEvent): void {
    const [first, second, third] = fingers;
    if (third) return;
    if (first && second) this.pinch(first, second);
    else this.emitGestureEvent({ type: GestureType.PRESS_MOVE, delta });
  }

  private onTouchEnd(): void {
    this.gestureState.isPinching = false;
    this.emitGestureEvent({ type: GestureType.TOUCH_END });
  }

  private onMouseWheel({ notches, position }: WheelEvent): void {
    const { startScale } = this.gestureState;
    const scale = 1 + notches * this.wheelSensitivity;
    this.emitGestureEvent({ type: GestureType.PINCH, scale, startScale, center: position });
  }

  private pinch({ position: a }: Finger, { position: b }: Finger): void {
    const apart = distance(a, b);
    const state = this.gestureState;
    if (!state.isPinching) {
      this.gestureState = { isPinching: true, startDistance: apart, startScale: this.target!.scale };
    } else if (!state.startDistance) {
      // Two fingers on one spot give no ratio, so the pinch starts when they part.
      state.startDistance = apart;
    }
    const { startDistance, startScale } = this.gestureState;
    const scale = startDistance ? apart / startDistance : 1;
    const center = { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 };
    this.emitGestureEvent({ type: GestureType.PINCH, scale, startScale, center });
  }
}

declare module "engine" {
  interface NodeEvents {
    [GestureType.PINCH]: [NodeEvent<PinchGesture>];
    [GestureType.PRESS_MOVE]: [NodeEvent<PressMoveGesture>];
    [GestureType.TOUCH_END]: [NodeEvent<{ type: typeof GestureType.TOUCH_END }>];
  }
}
