/*
 * Lays out a heading with a title and count above a three-column grid that starts with one
 * DressItem. The top anchors and HEADING_HEIGHT, shared with the script, put the grid directly
 * below the heading, from where it grows downwards.
 */
import { Layout, prefab, wire } from "engine";
import { FAINT, Text } from "client/Common/Blocks/text";
import { DressGroup, HEADING_HEIGHT } from "../../Scripts/Store/DressGroup";
import DressItem from "./DressItem";

const $ = wire(DressGroup);

export default prefab(
  DressGroup,
  {},
  <node name="DressGroup" size={[684, HEADING_HEIGHT]} anchor={[0.5, 1]}>
    <Text name="title" label={$.title} bold fontSize={30} anchor={[0, 0.5]} x={-334} y={-56} />
    <Text name="count" label={$.count} fontSize={26} color={FAINT} anchor={[1, 0.5]} x={334} y={-56} />
    <node name="grid" size={[684, 0]} anchor={[0.5, 1]} y={-HEADING_HEIGHT}>
      <Layout ref={$.grid} kind="grid" columns={3} gapX={12} gapY={18} bottom={64} fitContent />
      <DressItem />
    </node>
  </node>,
);
