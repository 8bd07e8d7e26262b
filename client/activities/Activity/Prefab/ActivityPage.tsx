/*
 * Lays out the page that holds the activities: a bare page with an empty notice at the back, then
 * the container for the bodies, the mark for an ended activity, and the dock of tabs in front.
 * `ActivityPage` has the page's fields, while the tab in the strip brings its own `ActivityTab`,
 * which takes the taps.
 */
import { BlockInput, Button, prefab, Widget, wire } from "engine";
import { Fox } from "client/Common/Blocks/fox";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { DOCK_HEIGHT } from "../Blocks/poster";
import { ActivityPage } from "../Scripts/Page/ActivityPage";
import { ActivityTab } from "../Scripts/Page/ActivityTab";

const $ = wire(ActivityPage);
const tab = wire(ActivityTab);
/**
 * Shared by the tab's node, frame and ring, so that the touch area and both pictures coincide.
 */
const TAB = [204, 74] as const;

/**
 * Order matters, as later nodes lie over earlier ones: a body covers the empty notice but not the
 * dock. The dock reaches 10 units past both sides of the screen, hence 770 for a width of 750. Its
 * height is the constant that posters use to keep their foot clear, so change it there.
 */
export default prefab(
  ActivityPage,
  {},
  <node name="ActivityPage" size={[750, 1334]}>
    <WidgetCanvas left={0} right={0} top={0} bottom={0} />
    <Page ref={$.header} name="bare" title="活动" back={$.close}>
      <Fox y={-60} />
      <Text text="这里啥也没有～" bold fontSize={32} y={-120} />
    </Page>
    <node ref={$.bodies} name="bodies">
      <Widget left={0} right={0} top={0} bottom={0} />
    </node>
    <Picture ref={$.overMark} name="over" frame="Activity|Texture/over" y={-40} angle={12} active={false} />
    <Picture ref={$.dock} name="dock" frame="Common|Texture/sheet" sliced size={[770, DOCK_HEIGHT]}>
      <Widget left={-10} right={-10} bottom={0} />
      <BlockInput />
      <ScrollBox
        name="tabs"
        scrollView={$.strip}
        horizontal
        size={[750, 96]}
        gap={12}
        ends={18}
        parts={<Widget top={16} />}
      >
        <node name="tab" size={TAB}>
          <ActivityTab />
          <Button click={tab.onTap} />
          <Picture ref={tab.frame} name="frame" frame="Activity|Texture/tab" sliced size={TAB} />
          <Picture ref={tab.ring} name="ring" frame="Activity|Texture/tab_ring" sliced size={TAB} />
          <Text label={tab.label} title edge={0} fontSize={32} size={[176, 56]} y={2} />
          <Picture ref={tab.redDot} name="dot" frame="Common|Texture/dot" x={88} y={28} />
        </node>
      </ScrollBox>
    </Picture>
  </node>,
);
