/*
 * Shows a played card above two lines of text. The lines stand in a column that fits its content,
 * so when the first wraps and grows, the second moves down instead of being covered.
 */
import { Layout, prefab, wire } from "engine";
import { Text } from "client/Common/Blocks/text";
import { FIELD, GOLD, WHITE } from "../../Blocks/center";
import { VEzevPlayCardCenter } from "../../Scripts/Center/cards";

const $ = wire(VEzevPlayCardCenter);

export default prefab(
  VEzevPlayCardCenter,
  {},
  <node name="VEzevPlayCardCenter">
    <node ref={$.cardRoot} name="cardRoot" y={88} scale={0.84} />
    <node name="panel" size={[FIELD, 0]} y={-94}>
      <Layout kind="column" fitContent />
      <Text
        name="lab1"
        bold
        fontSize={23}
        lineHeight={30}
        color={WHITE}
        size={[FIELD, 30]}
        overflow="grow"
        label={$.lab1}
      />
      <Text name="lab2" bold fontSize={26} color={GOLD} label={$.lab2} />
    </node>
  </node>,
);
