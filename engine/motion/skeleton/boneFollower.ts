/*
 * Copies a bone's matrix to its node as position, angle and stretch, once on enabling and again
 * whenever the skeleton's `show` has placed its bones.
 */
import { Component } from "../../core/component";
import { component } from "../../core/registry";
import { Skeleton } from "./skeleton";

/** Keeps its node, a child of the skeleton's node, on a bone. */
@component("BoneFollower")
export class BoneFollower extends Component {
  static override readonly copied = ["bone"];

  bone = "";
  private skeleton: Skeleton | null = null;

  override onEnable(): void {
    this.skeleton = this.node.parent?.get(Skeleton) ?? null;
    this.skeleton?.followers.add(this);
    this.follow();
  }

  override onDisable(): void {
    this.skeleton?.followers.delete(this);
  }

  follow(): void {
    const matrix = this.skeleton?.bone(this.bone)?.matrix;
    if (!matrix) return;
    const { a, b, c, d, tx, ty } = matrix;
    const length = Math.hypot(a, b);
    this.node.place(tx, ty);
    this.node.angle = (Math.atan2(b, a) * 180) / Math.PI;
    // The determinant keeps the sign of a mirrored bone: a = -1, d = 1 gives angle 180 and stretch
    // 1, -1. A length of 0 skips the division.
    this.node.stretch(length, length && (a * d - b * c) / length);
  }
}
