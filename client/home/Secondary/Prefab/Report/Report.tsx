/*
 * Lays out the report page and ties it to `Report`, whose fields and handlers are reached through
 * `$`. The form scrolls from the reported player and the reason through the picture proofs to an
 * optional note, and the button in the footer submits it. `Thumbnail` is a prefab of its own with
 * its own component: it has no place in the page, but is handed to `Report` as `reportItemPrefab`.
 */
import { Button, EditBox, Layout, prefab, Widget, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { ListPanel, ScrollBox } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, INK, Text } from "client/Common/Blocks/text";
import { REASONS, Report } from "../../Scripts/Report/Report";
import { ReportPreviewItem } from "../../Scripts/Report/ReportPreviewItem";

const $ = wire(Report);
const item = wire(ReportPreviewItem);

/**
 * Rows, headings and the proof grid share this width. Four thumbnails of 148 with three gaps of 16
 * fill it exactly, 592 + 48 = 640, so changing one of these numbers alone breaks the grid.
 */
const WIDTH = 640;
const row = { frame: "Common|Texture/row", sliced: true } as const;
/**
 * The anchor is the right end, so `x` says where a text stops and a longer one grows to the left.
 * The reason stops at 266, short of the arrow at 288.
 */
const right = { anchor: [1, 0.5], color: FAINT } as const;

/**
 * The picture of 132 leaves a rim of 8 in the frame of 148. The close button reaches 56 + 24 = 80
 * from the centre, 6 beyond the frame's edge at 74.
 */
const Thumbnail = prefab(
  ReportPreviewItem,
  {},
  <Picture name="ReportPreviewItem" frame="Common|Texture/input" sliced size={[148, 148]}>
    <PictureButton name="picture" size={[132, 132]} sprite={item.picture} click={item.onPreview} />
    <Picture ref={item.videoMark} frame="Secondary|Texture/Report/video" />
    <PictureButton
      name="btn_close"
      frame="Common|Texture/close"
      size={[48, 48]}
      x={56}
      y={56}
      click={item.onDelete}
    />
  </Picture>,
);

/**
 * Positions count from the middle of the line: the title starts at -320 + 4 = -316, and what is
 * put `beside` it must bring its own `x`.
 */
function heading(text: string, beside?: Content): Content {
  return (
    <node name="heading" size={[WIDTH, 52]}>
      <Text text={text} bold fontSize={30} anchor={[0, 0.5]} x={-WIDTH / 2 + 4} />
      {beside}
    </node>
  );
}

export default prefab(
  Report,
  { reportItemPrefab: Thumbnail },
  <Page
    name="Report"
    title="举报"
    back={$.close}
    footerHeight={170}
    footer={<TextButton name="submit" text="提交" size={[420, 100]} click={$.submitReport} />}
  >
    <ListPanel name="panel" size={[714, 1000]} top={10}>
      <ScrollBox name="form" size={[690, 960]} gap={16} ends={16} parts={<Widget top={10} bottom={16} />}>
        {heading("当前举报")}
        <Picture name="target" {...row} size={[WIDTH, 128]}>
          <Picture name="avatar" round size={[92, 92]} x={-254} sprite={$.targetAvatarSprite} />
          <Text fontSize={30} align="left" size={[480, 44]} x={54} label={$.targetNameLabel} />
        </Picture>
        <Picture name="reason" {...row} size={[WIDTH, 100]}>
          <Button transition="none" click={$.showActionSheet} />
          <Text text="举报内容" bold fontSize={30} anchor={[0, 0.5]} x={-298} />
          <Text text={REASONS[0]} {...right} x={266} label={$.reportTypeLabel} />
          <Picture frame="Secondary|Texture/Report/next" x={288} />
        </Picture>
        {heading("图片证据", <Text text="0/9" {...right} x={314} label={$.proofNumLabel} />)}
        <node ref={$.reportItemContainer} name="proofs" size={[WIDTH, 148]}>
          <Layout kind="grid" columns={4} gapX={16} gapY={16} fitContent />
          <PictureButton
            ref={$.uploadBtnNode}
            name="BtnUpload"
            frame="Secondary|Texture/Report/add"
            zIndex={10}
            click={$.chooseMedia}
          />
        </node>
        {heading("备注（选填）")}
        <Picture frame="Common|Texture/input" sliced size={[WIDTH, 220]}>
          <node name="note" size={[596, 184]} color={INK}>
            <EditBox ref={$.reportNotEditBox} kind="lines" maxLength={100} placeholder="请输入备注..." />
          </node>
        </Picture>
      </ScrollBox>
    </ListPanel>
  </Page>,
);
