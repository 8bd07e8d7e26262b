/*
 * Builds the shared layout of the privacy questions: a mask over the screen and a panel with a
 * title, the terms and two buttons. The caller supplies the wires, the kind of text and both
 * answers, so the panel itself decides nothing.
 */
import { BlockInput, RichText, type Content, type Wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import type { ECustomPrivacyTextType } from "client/Scripts/AuthorizePrivacy/consentText";
import type { UiAuthorizeViewBase } from "client/Scripts/AuthorizePrivacy/UiAuthorizeViewBase";
import { UiPrivacyRichText } from "client/Scripts/AuthorizePrivacy/UiPrivacyRichText";

interface ConsentPanelProps {
  /**
   * Asks for a wire to both parts, typed after the same fields of the base view.
   */
  view: { [Part in "mask" | "content"]: Wire<UiAuthorizeViewBase[Part]> };
  textType: ECustomPrivacyTextType;
  /**
   * The caption comes first, then the handler for the tap.
   */
  no: [text: string, click: Wire<() => void>];
  yes: [text: string, click: Wire<() => void>];
}

/** What both questions about the privacy terms look like. */
export function ConsentPanel({ view, textType, no, yes }: ConsentPanelProps): Content {
  // The panel's anchor is the middle of its lower edge, so heights inside it count upwards from
  // there: the buttons sit at 110 and the title at 486 of 560. The buttons span -310 to -20 and 20
  // to 310, which leaves a gap of 40.
  return (
    <node name="consent">
      <Picture
        ref={view.mask}
        name="mask"
        frame="Common|Texture/mask"
        sliced
        size={[750, 1334]}
        opacity={178}
      >
        <BlockInput />
      </Picture>
      <Picture
        ref={view.content}
        name="panel"
        frame="Common|Texture/panel"
        sliced
        size={[750, 560]}
        anchor={[0.5, 0]}
      >
        <BlockInput />
        <Text name="title" text="用户隐私保护提示" bold fontSize={38} y={486} />
        <node name="text" size={[640, 200]} anchor={[0.5, 1]} y={436}>
          <RichText fontSize={30} lineHeight={46} maxWidth={640} />
          <UiPrivacyRichText textType={textType} />
        </node>
        <TextButton
          name="no"
          color="grey"
          text={no[0]}
          fontSize={34}
          x={-165}
          y={110}
          size={[290, 92]}
          click={no[1]}
        />
        <TextButton name="yes" text={yes[0]} fontSize={34} x={165} y={110} size={[290, 92]} click={yes[1]} />
      </Picture>
    </node>
  );
}
