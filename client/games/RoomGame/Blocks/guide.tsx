/*
 * Lays out a paged guide and wires its parts to a `GuidePopup`: the page view, the dots, and the
 * button with its label. A tap on a dot or the button goes to the component, which turns the page
 * and then marks the dots and the label anew.
 */
import { Mask, PageView, Toggle, wire, type Content } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { ACCENT, Text } from "client/Common/Blocks/text";
import { GuidePopup } from "../Scripts/GuidePopup";

const $ = wire<GuidePopup<never>>(GuidePopup);
/**
 * Shared by the page view and each page, so that one page fills the view exactly.
 */
const PAGE = [620, 700] as const;

/** The root of a `GuidePopup`'s prefab. */
export function Guide({ title, pages }: { title: string; pages: Content[] }): Content {
  // Pages and dots come from the same array and must stay equal in number, since the component
  // finds its last page by counting dots. The dots are centred: four of them stand at -66, -22, 22
  // and 66. Each carries its index as a string, which `onTouchDot` turns back into a number.
  return (
    <Popup title={title} size={[680, 960]}>
      <node name="pageView" size={PAGE} y={66}>
        <Mask />
        <PageView ref={$.pageView} />
        <node ref={wire(PageView).content} name="content">
          {pages}
        </node>
      </node>
      <node name="toggleLayout" y={-308}>
        {pages.map((_, page) => (
          <node name="dot" size={[44, 44]} x={(page - (pages.length - 1) / 2) * 44}>
            <Toggle ref={$.dots} click={$.onTouchDot} data={String(page)} />
            <Picture frame="RoomGame|Texture/dot" size={[18, 18]} color={0xe3c9a0} />
            <Picture ref={wire(Toggle).mark} frame="RoomGame|Texture/dot" size={[24, 24]} color={0xff9a1f} />
          </node>
        ))}
      </node>
      <TextButton
        name="ok"
        text="下一页"
        label={$.buttonLabel}
        size={[300, 92]}
        y={-388}
        click={$.onTapButton}
      />
    </Popup>
  );
}

/** One page: its children, up to 600 × 440, between a heading and a paragraph. */
export function GuidePage({
  title,
  text,
  children,
}: {
  title: string;
  text: string;
  children?: Content;
}): Content {
  return (
    <node name="page" size={PAGE}>
      <Text name="heading" text={title} bold fontSize={38} color={ACCENT} y={312} />
      <Picture name="picture" frame="Common|Texture/well" sliced size={[600, 450]} y={48}>
        {children}
      </Picture>
      <Text name="text" text={text} fontSize={27} lineHeight={39} size={[580, 160]} y={-268} />
    </node>
  );
}
