/*
 * Shows a masked window whose items come from the script: the container starts empty, and the
 * buttons below switch the mask, add an item or ask for an update.
 */
import { Mask, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { ViewportMaskExample } from "../Scripts/ViewportMaskExample";

const $ = wire(ViewportMaskExample);

/**
 * The toggle's label is wired as well as its click, so that the script can change the wording
 * along with the state.
 */
export default prefab(
  ViewportMaskExample,
  {},
  <Picture name="Culling" frame="Common|Texture/panel" sliced size={[710, 760]}>
    <node name="window" size={[660, 600]} y={58}>
      <Mask />
      <node name="items" ref={$.viewportContainer} />
    </node>
    <TextButton
      name="toggle"
      text="禁用遮罩"
      x={-225}
      y={-310}
      size={[210, 84]}
      label={$.toggleLabel}
      click={$.onToggle}
    />
    <TextButton name="add" text="添加" color="green" y={-310} size={[210, 84]} click={$.onAddItem} />
    <TextButton
      name="update"
      text="更新"
      color="blue"
      x={225}
      y={-310}
      size={[210, 84]}
      click={$.forceUpdate}
    />
  </Picture>,
);
