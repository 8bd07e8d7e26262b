/*
 * Lays out the first privacy question: ConsentPanel shows the Authorize text and its buttons call
 * onTouchReject and onTouchAgree. The prefab of the second question goes along as confirmView.
 */
import { prefab, wire } from "engine";
import { ConsentPanel } from "client/start/LoadScene/Blocks/ConsentPanel";
import { ECustomPrivacyTextType } from "client/Scripts/AuthorizePrivacy/consentText";
import { UiAuthorizeView } from "client/Scripts/AuthorizePrivacy/UiAuthorizeView";
import AuthorizeConfirmView from "./AuthorizeConfirmView";

const $ = wire(UiAuthorizeView);

export default prefab(
  UiAuthorizeView,
  { confirmView: AuthorizeConfirmView },
  <node name="AuthorizeView">
    <ConsentPanel
      view={$}
      textType={ECustomPrivacyTextType.Authorize}
      no={["拒绝", $.onTouchReject]}
      yes={["同意", $.onTouchAgree]}
    />
  </node>,
);
