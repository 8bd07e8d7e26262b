/*
 * Lays out the dialog for one card skin and wires its labels, pictures and buttons to
 * `CardSkinPreviewPopup`, which fills them when it is opened. The title given here is just a
 * placeholder until then.
 */
import { Layout, prefab, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { CardSkinPreviewPopup } from "../Scripts/CardSkin/CardSkinPreviewPopup";

const $ = wire(CardSkinPreviewPopup);

/**
 * Both currency pictures are passed in because the component picks one by how the skin is sold.
 * The currency picture starts inactive and is turned on for an offer with a price, so the button
 * otherwise holds its words alone. The rows start with a width of 0 and take it from their content
 * through `Layout`.
 */
export default prefab(
  CardSkinPreviewPopup,
  { coinSpriteFrame: "Common|Texture/coin", diamondSpriteFrame: "Common|Texture/diamond" },
  <node name="CardSkinPreviewPopup">
    <Popup name="panel" title="卡牌皮肤名称" label={$.labName} size={[620, 860]} close={$.onTouchClose}>
      <Picture ref={$.frameNode} name="frame" frame="Common|Texture/row" sliced size={[530, 540]} y={92} />
      <Picture name="rays" frame="Common|Texture/rays" size={[510, 510]} y={92} />
      <Picture name="card" size={[330, 462]} y={94} sprite={$.sprCard} />
      <Text name="desc" bold size={[530, 70]} y={-222} label={$.labDesc} />
      <node name="buttons" size={[0, 96]} y={-320}>
        <Layout fitContent gapX={20} />
        <TextButton name="preview" text="预览动效" color="blue" size={[250, 96]} click={$.onTouchPreview} />
        <PictureButton
          ref={$.btnTool}
          name="tool"
          frame="Common|Texture/button_orange"
          sliced
          size={[250, 96]}
          click={$.onTouchTool}
        >
          <node name="words" size={[0, 54]} y={3}>
            <Layout fitContent gapX={6} />
            <Picture name="currency" size={[54, 54]} active={false} sprite={$.iconPrice} />
            <Text name="text" title fontSize={38} label={$.labTool} />
          </node>
        </PictureButton>
      </node>
    </Popup>
  </node>,
);
