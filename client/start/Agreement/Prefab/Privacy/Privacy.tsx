/*
 * Lays out the view for reading the user agreement and the privacy policy. A base panel offers
 * both documents, and each has a popup of its own that starts hidden and is switched on by the
 * Privacy component. The popups are built by one helper and differ in their title, wires and
 * handler; their text is added at run time.
 */
import { BlockInput, prefab, wire, type Content, type Node, type ScrollView, type Wire } from "engine";
import { TextButton, type Click } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { Privacy } from "../../Scripts/Privacy";

const $ = wire(Privacy);

interface DocumentProps {
  title: string;
  panel: Wire<Node>;
  /**
   * The component appends the labels to this scroll view's content.
   */
  text: Wire<ScrollView>;
  /** Offered where the text did not come. */
  retry: Wire<Node>;
  /**
   * Opens the document from the base panel and also serves the retry button: the panel is then
   * already active, and the empty content makes the component fetch again.
   */
  show: Click;
}

function Document({ title, panel, text, retry, show }: DocumentProps): Content {
  return (
    <Popup ref={panel} name={title} title={title} size={[690, 1080]} close={$.onCloseModal} active={false}>
      <BlockInput />
      <ScrollBox name="text" size={[590, 940]} y={-10} ends={[10, 20]} scrollView={text} />
      <TextButton ref={retry} name="retry" text="重试" y={-120} click={show} active={false} />
    </Popup>
  );
}

/**
 * Closing the base panel ends the reading through `onDone`, while closing a document goes through
 * `onCloseModal`, which may lead back to the base panel.
 */
export default prefab(
  Privacy,
  {},
  <node name="Privacy" size={[750, 1334]}>
    <Shade />
    <Popup ref={$.basePanel} name="both" title="协议与隐私" size={[610, 620]} close={$.onDone}>
      <BlockInput />
      <Text
        name="welcome"
        text={`欢迎来到${DisplayNames.product}！\n开始之前，请花一点时间读一读我们的用户协议和隐私政策。`}
        fontSize={30}
        lineHeight={46}
        size={[500, 190]}
        y={130}
      />
      <TextButton
        name="agreement"
        color="blue"
        text="用户协议"
        fontSize={34}
        size={[420, 88]}
        y={-40}
        click={$.onShowUserAgreement}
      />
      <TextButton
        name="policy"
        color="blue"
        text="隐私政策"
        fontSize={34}
        size={[420, 88]}
        y={-145}
        click={$.onShowPrivacyPolicy}
      />
    </Popup>
    <Document
      title="用户协议"
      panel={$.userAgreementPanel}
      text={$.userAgreement}
      retry={$.userAgreementRetry}
      show={$.onShowUserAgreement}
    />
    <Document
      title="隐私政策"
      panel={$.privacyPolicyPanel}
      text={$.privacyPolicy}
      retry={$.privacyPolicyRetry}
      show={$.onShowPrivacyPolicy}
    />
  </node>,
);
