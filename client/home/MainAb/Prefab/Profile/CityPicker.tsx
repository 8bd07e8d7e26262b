import { Layout, prefab, wire, type Wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CityPicker } from "client/Scripts/Component/CityPicker";
import { ROW_HEIGHT, Wheel } from "client/Scripts/Component/Wheel";

const $ = wire(CityPicker);

/** Five rows high: the chosen one is in the middle. */
function wheel(name: string, x: number, field: Wire<Wheel>) {
  return (
    <ListBox
      name={name}
      x={x}
      size={[375, 5 * ROW_HEIGHT]}
      ends={2 * ROW_HEIGHT}
      row={<Text fontSize={28} color={0x333333} size={[340, ROW_HEIGHT]} />}
      render={wire(Wheel).renderRow}
      kind={Wheel}
      list={field}
    />
  );
}

export default prefab(
  CityPicker,
  {},
  <Picture name="CityPicker" frame="Common|Texture/sheet" sliced size={[750, 560]}>
    <Layout kind="column" top={12} fitContent />
    <node name="header" size={[750, 112]}>
      <TextButton name="cancel" text="取消" color="grey" size={[150, 72]} x={-280} click={$.close} />
      <Text text="选择城市" bold fontSize={34} />
      <TextButton name="confirm" text="确定" size={[150, 72]} x={280} click={$.confirm} />
    </node>
    <node name="picker" size={[750, 5 * ROW_HEIGHT]}>
      <Picture name="chosen" frame="Common|Texture/row_yellow" sliced size={[710, ROW_HEIGHT]} />
      {wheel("provinces", -187.5, $.provinces)}
      {wheel("cities", 187.5, $.cities)}
      <Picture name="above" frame="Common|Texture/veil" size={[730, 130]} y={135} />
      <Picture name="below" frame="Common|Texture/veil" size={[730, 130]} y={-135} scale={[1, -1]} />
    </node>
    <node name="end" size={[750, 24]} />
    <node ref={$.safeArea} name="safeArea" size={[750, 60]} />
  </Picture>,
);
