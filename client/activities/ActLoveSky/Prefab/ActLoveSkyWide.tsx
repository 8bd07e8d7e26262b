/*
 * Lays out the full-screen sky that is dragged and pinched. The field holds the night and, above
 * it, an empty layer to which ActLoveSkyWide appends star nodes as they come near the screen. The
 * header and the hint lie outside those two layers, so they stay in place while the sky moves.
 */
import { prefab, Widget, wire } from "engine";
import { Ribbon } from "client/activities/Activity/Blocks/poster";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Gesture } from "client/Scripts/Component/Gesture";
import { PageLayout } from "client/Scripts/Component/PageLayout";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { Night, theme } from "../Blocks/star";
import { ActLoveSkyWide } from "../Scripts/ActLoveSkyWide";
import starPrefab from "./ActLoveSkyStar";

const $ = wire(ActLoveSkyWide);
const layout = wire(PageLayout);

/**
 * The night's size is more than decoration: the script derives the smallest zoom and the
 * background's travel from it, so a smaller sky leaves less room for both.
 */
export default prefab(
  ActLoveSkyWide,
  { starPrefab },
  <node name="ActLoveSkyWide" size={[750, 1334]}>
    <WidgetCanvas left={0} right={0} top={0} bottom={0} />
    <PageLayout footerBottom={30} />
    <node name="field" size={[750, 1334]}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Gesture ref={$.gesture} />
      <Night ref={$.skyLayer} size={[1800, 2900]} />
      <node ref={$.starLayer} name="stars" />
    </node>
    <Picture ref={layout.footer} name="hint" frame="Common|Texture/pill" sliced size={[500, 52]}>
      <Text text="拖动漫游星空，点击闪耀的星星领取钻石" fontSize={24} color={0xffffff} />
    </Picture>
    <node ref={layout.header} name="header" size={[750, 0]}>
      <Ribbon theme={theme} text="誓言星空" y={-6} />
      <PictureButton name="back" frame="Common|Texture/back" x={-315} click={$.close} />
    </node>
  </node>,
);
