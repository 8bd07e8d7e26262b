/*
 * Builds the shop's page: a content area for the shelves and a bar with two tabs. Both titles
 * share one ref, and each button hands its index to onTab as a string. A tab is 264 wide, so their
 * centres lie at -132 and 132; the indicator starts over the first.
 */
import { Button, prefab, Widget, wire } from "engine";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActGiftPackTabbar } from "../Scripts/ActGiftPackTabbar";

const $ = wire(ActGiftPackTabbar);

export default prefab(
  ActGiftPackTabbar,
  {},
  <Page name="ActGiftPackView" title="礼包商店" back={$.close} background="ActGiftPack|Texture/background">
    <node ref={$.contentArea} name="shelves" size={[750, 1100]}>
      <Widget top={84} bottom={0} />
    </node>
    <Picture ref={$.tabBar} name="tabs" frame="ActGiftPack|Texture/tabs" sliced size={[532, 76]}>
      <Widget top={4} />
      <Picture ref={$.indicator} name="indicator" frame="ActGiftPack|Texture/indicator" x={-132} />
      {["限定礼包", "每周礼包"].map((text, index) => (
        <Text ref={$.titles} text={text} bold fontSize={32} size={[264, 76]} x={index ? 132 : -132}>
          <Button transition="none" click={$.onTab} data={String(index)} />
        </Text>
      ))}
    </Picture>
  </Page>,
);
