/*
 * Lays out a second popup on the KeyExchangeAlert component, with one key pictured and a button
 * that leads to the tasks instead of packs for sale. Its texts and pictures are fixed, and the
 * button is the one thing wired here, but a change to that class still affects both popups.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { KeyPopup } from "../../Blocks/keys";
import { KeyExchangeAlert } from "../../Scripts/Treasure/KeyExchangeAlert";

const $ = wire(KeyExchangeAlert);

/** No route grants a key for a video, so there is no button to watch one. */
export default prefab(
  KeyExchangeAlert,
  {},
  <KeyPopup name="KeyRewardVideoAlert" title="钥匙" size={[540, 620]}>
    <Picture frame="Find|Texture/Store/niche" sliced size={[440, 250]} y={116} />
    <Picture frame="Find|Texture/Treasure/key1" size={[220, 220]} y={116} />
    <Text text="x1" title fontSize={44} x={100} y={36} />
    <Text text="完成每日任务可获得钥匙" bold fontSize={28} y={-42} />
    <TextButton text="去做任务" size={[300, 96]} y={-124} click={$.onTasksClick} />
  </KeyPopup>,
);
