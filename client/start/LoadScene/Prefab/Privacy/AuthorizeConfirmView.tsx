/*
 * Lays out the question that asks again about privacy consent: ConsentPanel shows the Reconfirm
 * text, and its two buttons call onTouchExit and onTouchThinkAgain of UiAuthorizeConfirmView.
 */
import { prefab, wire } from "engine";
import { ConsentPanel } from "client/start/LoadScene/Blocks/ConsentPanel";
import { ECustomPrivacyTextType } from "client/Scripts/AuthorizePrivacy/consentText";
import { UiAuthorizeConfirmView } from "client/Scripts/AuthorizePrivacy/UiAuthorizeConfirmView";

const $ = wire(UiAuthorizeConfirmView);

export default prefab(
  UiAuthorizeConfirmView,
  {},
  <node name="AuthorizeConfirmView">
    <ConsentPanel
      view={$}
      textType={ECustomPrivacyTextType.Reconfirm}
      no={["拒绝并退出", $.onTouchExit]}
      yes={["再想想", $.onTouchThinkAgain]}
    />
  </node>,
);
