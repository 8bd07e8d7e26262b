/*
 * Lays out the entry scene on a 750 by 1334 canvas: artwork, a progress bar, the customer service
 * and repair buttons, and a node for popups. Behaviour lives in the attached components, and taps
 * reach them through `wire`. The background is 1624 high, 290 more than the canvas.
 */
import { Canvas, prefab, Widget, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { ButtonFeedback } from "client/Scripts/CustomerService/ButtonFeedback";
import CustomPopup from "./Prefab/CustomPopup";
import EnterProgress from "./Prefab/EnterProgress";
import RepairButton from "./Prefab/RepairButton";
import { FirstScene } from "./scripts/FirstScene";
import { CustomPopupPersistHandler } from "./scripts/UI/CustomPopupPersistHandler";

/**
 * The ref below supplies `enterProgress`, which FirstScene declares without a value and activates
 * before a hot update. Without the ref that step would meet an undefined node.
 */
const $ = wire(FirstScene);

export default prefab(
  FirstScene,
  {},
  <node name="Canvas" size={[750, 1334]}>
    <Canvas />
    <Picture name="background" frame="FirstScene|Texture/background" size={[750, 1624]}>
      <CoverScreen />
    </Picture>
    <Picture name="logo" frame="FirstScene|Texture/logo" y={330} />
    {/* Everything stands where the loading overlay has it, which comes next. */}
    <Picture name="fox" frame="FirstScene|Texture/fox" y={-160} />
    <node name="bottom" size={[640, 130]}>
      <Widget bottom={190} centerX={0} />
      <EnterProgress ref={$.enterProgress} />
    </node>
    <node name="feedback" size={[150, 60]}>
      <Widget top={154} left={25} />
      <ButtonFeedback />
      <TextButton
        frame="FirstScene|Texture/pill"
        size={[150, 60]}
        fontSize={26}
        text="联系客服"
        click={wire(ButtonFeedback).onTap}
      />
    </node>
    <RepairButton />
    <node name="popups">
      <CustomPopupPersistHandler popupPrefab={CustomPopup} />
    </node>
  </node>,
);
