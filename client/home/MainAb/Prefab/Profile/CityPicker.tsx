/*
 * Lays out a sheet with two wheels side by side, provinces left and cities right, whose choice the
 * script takes on confirm or drops on cancel.
 */
import { prefab, wire } from "engine";
import { WheelBox, WheelSheet } from "client/Common/Blocks/wheels";
import { CityPicker } from "client/Scripts/Component/CityPicker";

const $ = wire(CityPicker);

export default prefab(
  CityPicker,
  {},
  <WheelSheet name="CityPicker" title="选择城市" cancel={$.close} confirm={$.confirm} safeArea={$.safeArea}>
    <WheelBox name="provinces" x={-187.5} wheel={$.provinces} />
    <WheelBox name="cities" x={187.5} wheel={$.cities} />
  </WheelSheet>,
);
