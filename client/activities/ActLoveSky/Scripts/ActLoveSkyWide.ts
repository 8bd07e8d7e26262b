/*
 * Runs the wide sky. `arrange` gives each star a place, gestures change only a target offset and
 * scale, and `update` lets the star layer glide towards them. Each moving frame then derives the
 * background's position and the set of visible stars from the layer, so both depend on the layer
 * being moved first. Star nodes are kept by index and come from a pool, which keeps their number
 * small however many stars there are.
 */
import {
  clamp,
  component,
  distance,
  NodePool,
  stage,
  type Node,
  type NodeEvent,
  type Point,
  type Prefab,
  type Size,
} from "engine";
import { compareStructural } from "mobx";
import {
  GestureType,
  type Gesture,
  type PinchGesture,
  type PressMoveGesture,
} from "client/Scripts/Component/Gesture";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { UIView } from "client/Scripts/UI2/UIView2";
import { enableMultiTouch } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { ActLoveSkyStar } from "./ActLoveSkyStar";
import { standingIn, starsOf, type ShownStar } from "./records";
import { calculateStarAreaBounds, layoutStars } from "./starLayout";

const MAX_SCALE = 2;
/** The share of the remaining distance to the target that is covered in each frame. */
const GLIDE = 0.1;
/** Stars up to this many pixels beyond the screen get their nodes. */
const VIEWPORT_MARGIN = 200;
const [POOL_INIT_SIZE, POOL_MAX_SIZE] = [20, 100];

/** All stars in rings around the first, to be dragged and pinched. Only those near the screen have nodes. */
@component("ActLoveSkyWide")
@enableMultiTouch()
export class ActLoveSkyWide extends UIView<{ stars: ShownStar[] }> {
  starLayer!: Node;
  skyLayer!: Node;
  starPrefab!: Prefab;
  gesture!: Gesture;

  targetOffset: Point = { x: 0, y: 0 };
  targetScale = 1;
  private readonly records = new Need(this, () => ApiAct.getActUserInfo(), this.showRecords);
  /**
   * Null outside a pinch; the first pinch event stores the scale from which the gesture's factor
   * counts.
   */
  private pinchStartScale: number | null = null;
  private allStars: { star: ShownStar; pos: Point }[] = [];
  private starAreaBounds!: Size;
  private needsViewportUpdate = true;
  /** By the index in `allStars`. */
  private readonly visibleStarNodes = new Map<number, Node>();
  private readonly starNodePool = new NodePool();

  /**
   * The stars passed by the opener are arranged at once, so the sky need not wait for records.
   * Later ones replace them through `showRecords`.
   */
  override beforeEnter(): boolean {
    this.arrange(this.route.params.stars);
    return true;
  }

  private showRecords(records: AnswerOf<"/act_api/get_user_act_info">): void {
    const standing = standingIn(records);
    if (standing) this.arrange(starsOf(standing));
    else this.close();
  }

  private arrange(stars: readonly ShownStar[]): void {
    const before = this.allStars;
    // The first star keeps the first place whatever its level, and the others follow from the
    // highest level down.
    const ordered = [...stars.slice(0, 1), ...stars.slice(1).toSorted((a, b) => b.level - a.level)];
    const places = layoutStars(ordered.length);
    this.allStars = places.map((pos, index) => ({ star: ordered[index]!, pos }));
    this.starAreaBounds = calculateStarAreaBounds(places);
    // Nodes are known by index, and an index may now mean another star or none at all. Changed
    // ones are given back here, since `updateVisibleStars` walks the new list and would miss an
    // index beyond its end. Unchanged stars keep their nodes.
    for (const index of [...this.visibleStarNodes.keys()])
      if (!compareStructural(before[index], this.allStars[index])) this.removeStarNode(index);
    this.needsViewportUpdate = true;
  }

  override onLoad(): void {
    this.listen(this.node, GestureType.PINCH, this.onPinchGesture);
    this.listen(this.node, GestureType.PRESS_MOVE, this.onPressMoveGesture);
    this.listen(this.node, GestureType.TOUCH_END, () => (this.pinchStartScale = null));
    // Fills the pool before the first drag, so the first stars to appear need not be created in
    // the middle of a movement.
    while (this.starNodePool.size < POOL_INIT_SIZE) this.starNodePool.put(this.starPrefab.create());
  }

  override onDestroy(): void {
    this.starNodePool.clear();
  }

  override update(): void {
    const { starLayer: layer, targetOffset, targetScale } = this;
    // Ends the glide within 1 pixel and 0.001 of scale, because the steps shrink and would not
    // reach the target exactly. A new arrangement forces one pass even when nothing moves.
    const isGliding = distance(layer, targetOffset) > 1 || Math.abs(layer.scale - targetScale) > 0.001;
    if (!isGliding && !this.needsViewportUpdate) return;
    this.needsViewportUpdate = false;
    // Each frame covers a tenth of what is left: a distance of 100 becomes 90, then 81.
    layer.place(layer.x + (targetOffset.x - layer.x) * GLIDE, layer.y + (targetOffset.y - layer.y) * GLIDE);
    layer.scale += (targetScale - layer.scale) * GLIDE;
    this.applyParallaxEffect();
    this.updateVisibleStars();
  }

  /** A pinch reports its factor since it began; a mouse wheel reports the factor of one notch. */
  private onPinchGesture({ data: { scale, center } }: NodeEvent<PinchGesture>): void {
    const { skyLayer, targetOffset, targetScale } = this;
    // During a pinch the factor applies to the stored start scale: reports of 1.5 and then 1.6
    // from scale 1 give 1.6, not 2.4. A wheel notch builds on the current target instead.
    const base = this.gesture.gestureState.isPinching ? (this.pinchStartScale ??= targetScale) : targetScale;
    // The larger ratio wins, so the sky covers the screen both ways. On 750 by 1334 the 1800 by
    // 2900 sky gives 0.417 and 0.46, so 0.46 is the limit.
    const minScale = Math.max(stage.size.width / skyLayer.width, stage.size.height / skyLayer.height);
    const origin = this.starLayer.worldPosition;
    this.targetScale = clamp(base * scale, minScale, MAX_SCALE);
    // Keeps the point under the fingers in place; `targetScale` here is still the old value. Going
    // from 1 to 2 gives a pull of -1: a star 100 to the right of the origin would move to 200, and
    // the offset of -100 brings it back.
    const pull = 1 - this.targetScale / targetScale;
    targetOffset.x += (center.x - origin.x) * pull;
    targetOffset.y += (center.y - origin.y) * pull;
  }

  private onPressMoveGesture({ data: { delta } }: NodeEvent<PressMoveGesture>): void {
    const { x, y } = this.targetOffset;
    // An axis on which the stars fit the screen has a reach of 0, so dragging does not move it.
    const reach = overhang(this.starAreaBounds, this.starLayer.scale);
    this.targetOffset = {
      x: clamp(x + delta.x, -reach.x, reach.x),
      y: clamp(y + delta.y, -reach.y, reach.y),
    };
  }

  /** The sky reaches its edge when the stars reach theirs, and never leaves the screen bare. */
  private applyParallaxEffect(): void {
    const { skyLayer, starLayer } = this;
    const [sky, stars] = [
      overhang(skyLayer, starLayer.scale),
      overhang(this.starAreaBounds, starLayer.scale),
    ];
    // Turns the layer's share of its own reach into the same share of the sky's. With reaches of
    // 1050 for the stars and 525 for the sky, a layer at 210 puts the sky at 105. The 1 avoids a
    // division by zero when the stars fit the screen.
    const along = (axis: "x" | "y") => sky[axis] * clamp(starLayer[axis] / (stars[axis] || 1), -1, 1);
    skyLayer.scale = starLayer.scale;
    skyLayer.place(along("x"), along("y"));
  }

  private updateVisibleStars(): void {
    const { x, y, scale } = this.starLayer;
    const { width, height } = stage.size;
    for (const [index, { pos }] of this.allStars.entries()) {
      // Places are in the layer's own units, so they are scaled and shifted before the comparison
      // with the screen, measured from its middle. On a width of 750 a star counts as near up to
      // 575 to either side.
      const isNear =
        Math.abs(x + pos.x * scale) <= width / 2 + VIEWPORT_MARGIN &&
        Math.abs(y + pos.y * scale) <= height / 2 + VIEWPORT_MARGIN;
      // A star that is near and has a node, or is far and has none, is already as it should be.
      if (isNear === this.visibleStarNodes.has(index)) continue;
      if (isNear) this.createStarNode(index);
      else this.removeStarNode(index);
    }
  }

  private createStarNode(index: number): void {
    const { star, pos } = this.allStars[index]!;
    // The pool may be empty when many stars are near. A node from it can still show an earlier
    // star, so `setData` runs in both cases.
    const node = this.starNodePool.get() ?? this.starPrefab.create();
    node.need(ActLoveSkyStar).setData(star);
    node.place(pos.x, pos.y);
    this.starLayer.append(node);
    this.visibleStarNodes.set(index, node);
  }

  private removeStarNode(index: number): void {
    const node = this.visibleStarNodes.get(index)!;
    this.visibleStarNodes.delete(index);
    // A full pool takes no more nodes, so the surplus is destroyed.
    if (this.starNodePool.size < POOL_MAX_SIZE) this.starNodePool.put(node);
    else node.destroy();
  }
}

/** How far an area in the middle of the screen reaches beyond each edge. */
function overhang({ width, height }: Size, scale: number): Point {
  // Half of the excess lies on each side: 1800 at scale 1 on a 750 wide screen gives 525. A
  // smaller area gives 0, not a negative reach that would turn the clamping limits round.
  return {
    x: Math.max(0, (width * scale - stage.size.width) / 2),
    y: Math.max(0, (height * scale - stage.size.height) / 2),
  };
}
