/*
 * Lays out the invitation page and binds it to `InviteNewTabbar`. Nodes, labels and the scroll
 * view go into the controller's fields through `$`, and taps come back through the same object.
 * The contents of both tabs sit in one scroll box, so they share one scroll position. The bar with
 * the tab buttons and the rules button lies outside that box and stays in place while the contents
 * scroll.
 */
import { Button, prefab, Widget, wire } from "engine";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { PictureButton } from "client/Common/Blocks/buttons";
import { LotteryTab } from "../Blocks/lottery";
import { OfficerTab } from "../Blocks/officer";
import { InviteNewTabbar, TABS } from "../Scripts/InviteNewTabbar";

const $ = wire(InviteNewTabbar);

/**
 * The controller pairs labels and contents with `TABS` by position, so the lottery must stay
 * before the officer. The indicator and the buttons start as if the first tab were chosen, at -104
 * and 132.
 */
export default prefab(
  InviteNewTabbar,
  {},
  <Page name="InviteNew" title="邀请有礼" back={$.close}>
    <ScrollBox
      name="scroller"
      size={[750, 1100]}
      gap={8}
      ends={[0, 40]}
      fade={56}
      scrollView={$.scrollView}
      parts={<Widget top={92} bottom={0} />}
    >
      <Picture name="banner" frame="InviteNew|Texture/banner" />
      <LotteryTab tab={$.tabContents} />
      <OfficerTab tab={$.tabContents} />
    </ScrollBox>
    <node name="bar" size={[702, 76]}>
      <Widget top={4} />
      <Picture name="tabbar" frame="Common|Texture/pill" sliced size={[512, 76]} x={-95}>
        <Picture
          ref={$.tabbarIndicator}
          frame="Common|Texture/pill_cream"
          sliced
          size={[TABS[0].width, 62]}
          x={TABS[0].selectedX}
        />
        {TABS.map(({ text, selectedX, plainX }, index) => (
          <node name={`tab${index}`} size={[200, 76]} x={index ? plainX : selectedX}>
            <Button click={$.onTab} data={`${index}`} transition="none" />
            <Text text={text} label={$.tabbarLabels} />
          </node>
        ))}
      </Picture>
      <PictureButton
        name="rules"
        frame="Common|Texture/button_blue"
        sliced
        size={[176, 68]}
        x={263}
        click={$.onOpenRule}
      >
        <Text text="活 动 规 则" title fontSize={26} size={[150, 40]} y={2} />
      </PictureButton>
    </node>
  </Page>,
);
