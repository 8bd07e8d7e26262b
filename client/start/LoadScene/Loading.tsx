/*
 * Declares the loading scene, a canvas with the repair button. Transition, overlays and the
 * consent entrance are listed as companions, not placed in its tree.
 */
import { Canvas, prefab } from "engine";
import RepairButton from "client/FirstScene/Prefab/RepairButton";
import { Loading } from "client/Scripts/Loading/Loading";
import Overlays from "./Prefab/Overlays";
import AuthorizeEntrance from "./Prefab/Privacy/AuthorizeEntrance";
import Transition from "./Prefab/Transition";

export default prefab(
  Loading,
  { companions: [Transition, Overlays, AuthorizeEntrance] },
  <node name="Canvas" size={[750, 1334]}>
    <Canvas />
    <RepairButton />
  </node>,
);
