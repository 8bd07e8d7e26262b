/*
 * Popup of the moving nameplates, drawn by Spine alone under plain UIView.
 */
import { prefab, Skeleton } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { PicturePreview } from "../../Blocks/preview";

/**
 * Two columns and two rows: levels 5 and 6 stand above, 7 and 8 below.
 */
export default prefab(
  UIView,
  {},
  <PicturePreview title="动态铭牌" description="飞舞的翅膀，跃动的尊贵" picture="stage">
    {[5, 6, 7, 8].map((level, index) => (
      <node name={`v${level}`} scale={1.6} x={index % 2 ? 110 : -110} y={index < 2 ? 58 : -50}>
        <Skeleton data={`Preload|Spine/DynamicBadge/xz_v${level}`} animation="idle" />
      </node>
    ))}
  </PicturePreview>,
);
