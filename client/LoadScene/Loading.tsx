/*
 * The loading scene: a canvas with a repair button near the bottom, run by the Loading script.
 * Transition, overlays and the privacy entrance come along as companions. ButtonFix sits on the
 * button's parent node, and the tap is wired to it.
 */
import { Canvas, prefab, Widget, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ButtonFix } from "client/FirstScene/scripts/UI/ButtonFix";
import { Loading } from "client/Scripts/Loading/Loading";
import Overlays from "./Prefab/Overlays";
import AuthorizeEntrance from "./Prefab/Privacy/AuthorizeEntrance";
import Transition from "./Prefab/Transition";

export default prefab(
  Loading,
  { companions: [Transition, Overlays, AuthorizeEntrance] },
  <node name="Canvas" size={[750, 1334]}>
    <Canvas />
    <node name="fix" size={[150, 64]}>
      <Widget bottom={60} centerX={0} />
      <ButtonFix />
      <TextButton
        frame="FirstScene|Texture/pill"
        size={[150, 60]}
        fontSize={26}
        text="修复"
        click={wire(ButtonFix).onTap}
      />
    </node>
  </node>,
);
