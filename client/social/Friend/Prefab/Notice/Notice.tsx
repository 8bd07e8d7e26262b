/*
 * Lays out the page of system notices: a list of mails, a delete button beside the title and a tip
 * for an empty mailbox. Notice counts and fills the rows, while the NoticeItem on each row holds
 * its labels, picture and jump link.
 */
import { Button, prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { EmptyTip } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { ImageComp } from "client/Scripts/Component/ImageComp";
import { fromLeft, SheetList } from "../../Blocks/frames";
import { Notice } from "../../Scripts/Notice/Notice";
import { NoticeItem } from "../../Scripts/Notice/NoticeItem";

const [$, item] = [wire(Notice), wire(NoticeItem)];
/**
 * Distance from the row's middle to the edges of its content. Half of the 664 wide row is 332,
 * which leaves a margin of 21, and the 622 wide body text runs exactly from -311 to 311.
 */
const EDGE = 311;

/**
 * The anchor at the top middle makes each `y` count down from the row's top edge, so title and
 * time keep their place if the row's height changes. The picture is 140 wide, and `EDGE - 70` puts
 * its right side on the margin.
 */
const row = (
  <Picture name="NoticeItem" frame="Common|Texture/row" sliced size={[664, 144]} anchor={[0.5, 1]}>
    <NoticeItem />
    <Text bold fontSize={31} anchor={fromLeft} x={-EDGE} y={-42} label={item.title} />
    <Text fontSize={23} color={FAINT} anchor={[1, 0.5]} x={EDGE} y={-42} label={item.time} />
    <Text
      fontSize={26}
      lineHeight={40}
      color={FAINT}
      align="left"
      overflow="grow"
      size={[622, 40]}
      anchor={[0, 1]}
      x={-EDGE}
      y={-74}
      label={item.text}
    />
    <Picture name="picture" size={[140, 140]} x={EDGE - 70} y={-146}>
      <ImageComp ref={item.picture} />
    </Picture>
    <Text
      name="jump"
      bold
      fontSize={27}
      lineHeight={40}
      color={0x1f6fd6}
      anchor={[0, 1]}
      x={-EDGE}
      label={item.jumpLabel}
    >
      <Button transition="none" click={item.onJump} />
    </Text>
  </Picture>
);

/**
 * The delete button starts inactive and is switched on by `show` once there are mails to delete.
 */
export default prefab(
  Notice,
  {},
  <Page
    name="Notice"
    title="通知消息"
    back={$.close}
    bottom={12}
    aside={
      <PictureButton
        ref={$.deleteButton}
        name="delete"
        frame="Friend|Texture/delete"
        active={false}
        click={$.onDelete}
      />
    }
  >
    <SheetList
      row={row}
      render={$.onRenderList}
      list={$.list}
      overlay={<EmptyTip node={$.emptyTip} picture="Friend|Texture/no_mail" text="暂无通知消息" />}
    />
  </Page>,
);
