/*
 * Popup of the custom title: fixed texts and one picture, without a script.
 */
import { prefab } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { PicturePreview } from "../../Blocks/preview";

export default prefab(
  UIView,
  {},
  <PicturePreview title="定制称号" description="私人订制的尊贵标识" picture="title" />,
);
