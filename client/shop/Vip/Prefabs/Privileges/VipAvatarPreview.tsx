/*
 * Popup of the moving avatar: a Spine dancer on the stage picture. Nothing is filled in by script,
 * so plain UIView is enough.
 */
import { prefab, Skeleton } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { PicturePreview } from "../../Blocks/preview";

export default prefab(
  UIView,
  {},
  <PicturePreview title="动态头像" description="我的头像会跳舞" picture="stage">
    <node name="dancer" y={4}>
      <Skeleton data="Vip|Spine/dancer" animation="animation" />
    </node>
  </PicturePreview>,
);
