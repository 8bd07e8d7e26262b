/*
 * Sets up the home scene on a 750 by 1334 canvas, with the hang-up panel inactive until it is
 * turned on through `HomeScene.partyHangUp`.
 */
import { Canvas, prefab, wire } from "engine";
import { FitScreen } from "client/Scripts/Component/FitScreen";
import PartyHangUp from "./Prefab/PartyHangUp";
import { HomeScene } from "./Scripts/HomeScene";

export default prefab(
  HomeScene,
  {},
  <node name="Canvas" size={[750, 1334]}>
    <Canvas />
    <FitScreen />
    <PartyHangUp ref={wire(HomeScene).partyHangUp} active={false} />
  </node>,
);
