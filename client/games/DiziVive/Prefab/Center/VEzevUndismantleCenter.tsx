/*
 * Builds the centre panel for bombs that were not dismantled: a heading over rows of a bomb's
 * owner and a coin amount.
 */
import { prefab, wire } from "engine";
import { Text } from "client/Common/Blocks/text";
import { BombList, BombOwner, FIELD, GOLD, Line, WHITE } from "../../Blocks/center";
import { VEzevUndismantleCenter, VEzevZadoRow } from "../../Scripts/Center/bombLists";

const $ = wire(VEzevUndismantleCenter);

/**
 * Both row parts share one height of 80, the owner above the middle and the coins below it. The
 * coin label is wired to VEzevZadoRow, not to the panel.
 */
export default prefab(
  VEzevUndismantleCenter,
  {},
  <node name="VEzevUndismantleCenter">
    <BombList
      heading={
        <Text
          name="labDes"
          bold
          fontSize={26}
          lineHeight={36}
          color={WHITE}
          size={[FIELD, 40]}
          overflow="grow"
          label={$.labDes}
        />
      }
      row={[
        <BombOwner height={80} y={16} />,
        <Line name="lab_coin" color={GOLD} y={-17} label={wire(VEzevZadoRow).labCoin} />,
      ]}
      height={80}
    />
  </node>,
);
