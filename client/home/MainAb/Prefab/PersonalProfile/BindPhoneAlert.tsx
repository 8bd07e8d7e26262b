/*
 * Lays out the form that binds a phone number: one box for the number, one for the code, a button
 * that asks for the code and one that saves. The boxes limit only the kind and length of the
 * input, 11 characters for the number and 4 for the code, so a shorter entry still reaches onSave.
 */
import { Button, EditBox, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { INK, Text } from "client/Common/Blocks/text";
import { BindPhoneAlert } from "../../Scripts/Setting/BindPhoneAlert";

const $ = wire(BindPhoneAlert);

/**
 * The code's box and the send button share one input frame 450 wide: the text runs from -202 to
 * -2, the line stands at 14 and the button runs from 18 to 218.
 */
export default prefab(
  BindPhoneAlert,
  {},
  <node name="BindPhoneAlert">
    <Shade />
    <Popup name="panel" title="手机号绑定" label={$.title} size={[660, 500]} y={60} close={$.close}>
      <Text text="手机号：" bold fontSize={30} x={-228} y={112} />
      <Picture frame="Common|Texture/input" sliced size={[450, 88]} x={62} y={112}>
        <node name="phone" size={[404, 60]} color={INK}>
          <EditBox ref={$.phone} kind="number" fontSize={30} maxLength={11} placeholder="请输入手机号" />
        </node>
      </Picture>
      <Text text="验证码：" bold fontSize={30} x={-228} y={4} />
      <Picture frame="Common|Texture/input" sliced size={[450, 88]} x={62} y={4}>
        <node name="captcha" size={[200, 60]} x={-102} color={INK}>
          <EditBox ref={$.captcha} kind="number" fontSize={30} maxLength={4} placeholder="输入验证码" />
        </node>
        <Picture frame="Common|Texture/line" size={[2, 48]} x={14} />
        <node name="send" size={[200, 88]} x={118}>
          <Button ref={$.captchaButton} click={$.onGetCaptcha} />
          <Text label={$.captchaLabel} bold fontSize={28} />
        </node>
      </Picture>
      <TextButton name="save" text="保存" size={[300, 100]} y={-140} click={$.onSave} />
    </Popup>
  </node>,
);
