/*
 * Builds the sheet for raising a bid: the current gift and count on top, and one card per entry of
 * `upCountOptions` below. `UpPrice` fills the pictures and values and receives the taps.
 */
import { prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import { Sheet } from "../Blocks/sheet";
import { upCountOptions, UpPrice } from "../Scripts/FindMate/UpPrice";

const $ = wire(UpPrice);

/**
 * Fixes the left end of the unit price at x -206, just right of the gift picture's edge at -220,
 * so a longer price grows away from it.
 */
const fromLeft = { anchor: [0, 0.5] } as const;

/**
 * A card sends its step as `data`, not its index, so a step of 5 arrives as "5". The cards are
 * centred only for three options, at x -232, 0 and 232. Bid row and cards share the `giftImgs`
 * wire, while `optionValues` follows the order of the options.
 */
export default prefab(
  UpPrice,
  {},
  <Sheet name="FindMateUpPrice" title="加价" height={600}>
    <PictureButton name="close" frame="Common|Texture/close" x={310} y={238} click={$.close} />
    <Picture name="bid" frame="Common|Texture/row" sliced size={[678, 124]} y={120}>
      <Picture name="gift" size={[92, 92]} x={-266} sprite={$.giftImgs} />
      <Text name="unitPrice" bold fontSize={30} color={FAINT} x={-206} label={$.unitPrice} {...fromLeft} />
      <Text text="当前出价:" bold fontSize={30} x={104} />
      <Text
        name="count"
        title
        fontSize={52}
        color={0xffd241}
        size={[136, 76]}
        x={250}
        label={$.currentGiftCount}
      />
    </Picture>
    {upCountOptions.map((step, index) => (
      <PictureButton
        name={`up${step}`}
        frame="Party|Texture/card"
        sliced
        size={[214, 216]}
        x={(index - 1) * 232}
        y={-72}
        click={$.onUpPrice}
        data={String(step)}
      >
        <node name="Wrap" y={44}>
          <Picture name="GiftImg" size={[84, 84]} sprite={$.giftImgs} />
        </node>
        <Text text={`x ${step}`} bold fontSize={34} y={-24} />
        <Text name="GiftTotalValue" bold fontSize={26} color={ACCENT} y={-66} label={$.optionValues} />
      </PictureButton>
    ))}
    <Text text="若互选成功，你将给对方送出加价的礼物" fontSize={26} color={FAINT} y={-228} />
  </Sheet>,
);
