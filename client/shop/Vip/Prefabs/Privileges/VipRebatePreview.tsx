/*
 * Popup of the recharge rebate: fixed texts and one picture, under plain UIView.
 */
import { prefab } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { PicturePreview } from "../../Blocks/preview";

export default prefab(
  UIView,
  {},
  <PicturePreview title="充值返利" description="达到V5可获得10%充值返利" picture="rebate" />,
);
