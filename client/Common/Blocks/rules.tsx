/*
 * Builds a dialog of rules: a popup with an optional head, a scrolling list and a button that
 * closes the view. `Paragraphs` makes the numbered entries meant as its children, and `starred`
 * colours the marked words in them. Both share RULES_WIDTH, so the text fits the list.
 */
import {
  BlockInput,
  Layout,
  markup,
  RichText,
  Widget,
  wire,
  type Content,
  type Markup,
  type ScrollView,
  type Wire,
} from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { TextButton } from "./buttons";
import { ScrollBox } from "./lists";
import { Picture } from "./picture";
import { Popup } from "./popup";
import { INK, Text } from "./text";

export const RULES_WIDTH = 570;
/**
 * The handler is UIView's own, so the popup has to lie in the prefab of a view.
 */
const { close } = wire(UIView);

/** Numbered paragraphs; *starred* words stand out. `parts` are further components, one for each text. */
export function Paragraphs({ texts, parts }: { texts: readonly string[]; parts?: Content[] }): Content {
  return texts.map((text, index) => (
    <node name="rule" size={[RULES_WIDTH, 40]} anchor={[0.5, 1]}>
      <Layout kind="column" fitContent />
      <node name="text" x={24} color={INK}>
        <RichText
          text={starred(text)}
          fontSize={27}
          lineHeight={40}
          maxWidth={RULES_WIDTH - 56}
          align="left"
        />
        {parts?.[index]}
        <Picture name="number" frame="Common|Texture/disc_orange" size={[38, 38]}>
          <Widget left={-50} top={1} />
          <Text text={String(index + 1)} title fontSize={22} y={2} />
        </Picture>
      </node>
    </node>
  ));
}

function starred(text: string): Markup {
  // The captured words land at the odd indices: "Tap *here* now" gives "Tap ", "here", " now". A
  // text that starts with a star gives an empty first part, so the rule still holds. A single star
  // stays as it is.
  const parts = text.split(/\*(.+?)\*/);
  return markup`${parts.map((part, index) => (index % 2 ? markup`<color=#E2571B>${part}</color>` : part))}`;
}

interface RulesPopupProps {
  title: string;
  height?: number;
  /** 76 high, between the title and the rules. */
  head?: Content;
  scrollView?: Wire<ScrollView>;
  children: Content;
}

/** Rules to scroll through, for the prefab of any view. */
export function RulesPopup({ title, height = 980, head, scrollView, children }: RulesPopupProps): Content {
  // The head's 76 and a gap of 8. At height 980 the list is 760 high around y 46; with a head it
  // is 676 around y 4. Its lower edge is -334 both times, so only the top gives way.
  const room = head ? 84 : 0;
  return (
    <Popup name="panel" title={title} size={[660, height]}>
      <BlockInput />
      {head && (
        <node name="head" y={height / 2 - 102}>
          {head}
        </node>
      )}
      <ScrollBox
        name="rules"
        size={[RULES_WIDTH + 10, height - 220 - room]}
        y={46 - room / 2}
        gap={18}
        ends={6}
        scrollView={scrollView}
      >
        {children}
      </ScrollBox>
      <TextButton name="close" text="我知道了" size={[300, 96]} y={90 - height / 2} click={close} />
    </Popup>
  );
}
