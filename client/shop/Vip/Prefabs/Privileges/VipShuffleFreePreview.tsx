/*
 * Popup of the free card change: fixed texts and one picture, without a script.
 */
import { prefab } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { PicturePreview } from "../../Blocks/preview";

export default prefab(
  UIView,
  {},
  <PicturePreview title="换牌免费" description="在闪电狐对局内，换牌免费" picture="shuffle" />,
);
