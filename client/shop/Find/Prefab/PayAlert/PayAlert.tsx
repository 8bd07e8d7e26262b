/*
 * Lays out a payment popup with one button for WeChat and one for Alipay. Both share one click
 * handler and one `buttons` slot, so the `data` string, a PayType value turned into text, is what
 * tells the handler which was tapped.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Popup } from "client/Common/Blocks/popup";
import { PayAlert, PayType } from "../../Scripts/PayAlert/PayAlert";

const $ = wire(PayAlert);

export default prefab(
  PayAlert,
  {},
  <Popup name="PayAlert" title="选择支付方式" label={$.title} size={[600, 420]} close={$.close}>
    <TextButton
      text="微信支付"
      color="green"
      size={[440, 104]}
      y={52}
      button={$.buttons}
      click={$.onPay}
      data={`${PayType.WeChat}`}
    />
    <TextButton
      text="支付宝"
      color="blue"
      size={[440, 104]}
      y={-80}
      button={$.buttons}
      click={$.onPay}
      data={`${PayType.Alipay}`}
    />
  </Popup>,
);
