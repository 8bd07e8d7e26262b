/*
 * Popup of the still nameplates, one badge for each of LEVELS.
 */
import { prefab } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { UIView } from "client/Scripts/UI2/UIView2";
import { PicturePreview } from "../../Blocks/preview";
import { LEVELS } from "../../Scripts/progress";

/**
 * Four badges to a row, at x -186, -62, 62 and 186. There are two rows, so a ninth would cover the
 * fifth.
 */
export default prefab(
  UIView,
  {},
  <PicturePreview title="尊贵铭牌" description="尊贵身份，荣耀标识" picture="stage">
    {LEVELS.map((level, index) => (
      <Picture
        frame={`Preload|Texture/Badge/v${level}`}
        scale={1.25}
        x={((index % 4) - 1.5) * 124}
        y={index < 4 ? 54 : -46}
      />
    ))}
  </PicturePreview>,
);
