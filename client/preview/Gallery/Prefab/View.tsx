/*
 * Puts three buttons side by side, 225 apart, and passes their taps to ViewDemo, which opens an
 * action sheet, a city picker or a question.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { ViewDemo } from "../Scripts/ViewDemo";

const $ = wire(ViewDemo);

export default prefab(
  ViewDemo,
  {},
  <Picture name="View" frame="Common|Texture/panel" sliced size={[710, 150]}>
    <TextButton name="choose" text="操作菜单" x={-225} size={[210, 84]} click={$.onChoose} />
    <TextButton name="place" text="选择城市" color="green" size={[210, 84]} click={$.onPlace} />
    <TextButton name="ask" text="提问" color="blue" x={225} size={[210, 84]} click={$.onAsk} />
  </Picture>,
);
