/*
 * A bare skeleton for card effects; its user chooses the animation.
 */
import { prefab, Skeleton } from "engine";

export default prefab(Skeleton, { data: "Zoz|Spine/cardKinds" }, <node name="cardKind" />);
