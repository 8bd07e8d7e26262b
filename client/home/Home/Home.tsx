import { Canvas, prefab } from "engine";
import { FitScreen } from "client/Scripts/Component/FitScreen";
import { HomeScene } from "./Scripts/HomeScene";

export default prefab(
  HomeScene,
  {},
  <node name="Canvas" size={[750, 1334]}>
    <Canvas />
    <FitScreen />
  </node>,
);
