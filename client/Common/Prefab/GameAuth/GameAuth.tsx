/*
 * Lays out the dialog that asks the player to share avatar and nickname. Agreeing goes to
 * onClickConfirm, and closing the popup counts as a refusal through onClickCancel.
 */
import { BlockInput, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { GameAuth } from "../../Scripts/GameAuth";

const $ = wire(GameAuth);

/**
 * The sentence with the product name is put together once, when the module loads, so
 * DisplayNames.product must have its value by then; a later change does not reach this text.
 */
export default prefab(
  GameAuth,
  {},
  <node name="GameAuth" size={[610, 640]}>
    <Shade />
    <Popup name="panel" title="授权" size={[610, 640]} close={$.onClickCancel}>
      <BlockInput />
      <Picture name="face" frame="Common|Texture/avatar_default" size={[168, 168]} y={134} />
      <Text
        name="text"
        text={`请授权${DisplayNames.product}使用您的头像昵称，好友组队同玩更畅快哦～`}
        fontSize={30}
        lineHeight={46}
        size={[490, 110]}
        y={-32}
      />
      <TextButton
        ref={$.agreeNode}
        name="agree"
        text="同意授权"
        fontSize={36}
        size={[340, 96]}
        y={-188}
        click={$.onClickConfirm}
      />
    </Popup>
  </node>,
);
