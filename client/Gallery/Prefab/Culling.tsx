/*
 * A test page for viewport masking: a container for items and a row of three buttons below it. The
 * prefab holds no logic; the buttons call the wired script, which also gets the toggle's label and
 * the container.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ViewportMaskExample } from "../Scripts/ViewportMaskExample";

const $ = wire(ViewportMaskExample);

export default prefab(
  ViewportMaskExample,
  {},
  <node name="Culling" size={[750, 1334]}>
    <node name="items" ref={$.viewportContainer} />
    <TextButton
      name="toggle"
      text="禁用遮罩"
      x={-240}
      y={-560}
      size={[220, 84]}
      label={$.toggleLabel}
      click={$.onToggle}
    />
    <TextButton name="add" text="添加" color="green" y={-560} size={[220, 84]} click={$.onAddItem} />
    <TextButton
      name="update"
      text="更新"
      color="blue"
      x={240}
      y={-560}
      size={[220, 84]}
      click={$.forceUpdate}
    />
  </node>,
);
