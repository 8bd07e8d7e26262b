/*
 * Lays out the sign-in page as a poster without rules: the head of a two-sided track, a looping
 * list for the days, and a footer with two buttons. The component shows either the buy button or
 * the bought one.
 */
import { prefab, wire } from "engine";
import { Poster } from "client/activities/Activity/Blocks/poster";
import { BuyButton, TrackHead } from "client/activities/Carnival/Blocks/track";
import { packs } from "client/activities/Carnival/Scripts/packs";
import { TextButton } from "client/Common/Blocks/buttons";
import { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { ActSignInGiftItem, ActSignInGiftView } from "../Scripts/ActSignInGiftView";

const $ = wire(ActSignInGiftView);
const theme = "ActSignInGift";

/**
 * The May pack is given to the component and also sets the price in the caption, so change both
 * together.
 */
export default prefab(
  ActSignInGiftView,
  { pack: packs.may },
  <Poster
    theme={theme}
    hasRules={false}
    gap={0}
    parts={<LoopList ref={$.loopList} />}
    footer={
      <>
        <BuyButton theme={theme} text={`购买礼包（${packs.may.yuan}元）`} />
        <TextButton
          ref={$.btnUnlocked}
          name="btn_unlocked"
          text="已购买"
          color="grey"
          click={$.onTouchUnlocked}
        />
      </>
    }
  >
    <TrackHead
      theme={theme}
      kind={ActSignInGiftItem}
      heading="基础签到"
      caption="第#日"
      frameColors={[0xffc26c, 0xff9940]}
      cursor2Colors={[0xa6a3ff, 0x827dfe]}
    />
  </Poster>,
);
