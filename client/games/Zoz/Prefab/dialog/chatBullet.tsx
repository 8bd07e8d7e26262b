/*
 * A chat text anchored at its left edge, so length extends it rightwards.
 */
import { prefab } from "engine";
import { Text } from "client/Common/Blocks/text";
import { Danmu_DUMP } from "../../Scripts/common/Danmu_DUMP";

export default prefab(
  Danmu_DUMP,
  { speed: 150 },
  <Text name="bullet" bold edge={3} fontSize={30} anchor={[0, 0.5]} />,
);
