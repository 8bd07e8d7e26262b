import { prefab, Skeleton } from "engine";
import { VEzevEffect } from "../Scripts/Anim/effects";

/** The prefab of an effect that is one skeleton. */
export function effect(name: string, data: string) {
  return prefab(
    VEzevEffect,
    {},
    <node name={name}>
      <Skeleton data={data} />
    </node>,
  );
}
