/*
 * Builds the page where a player picks a short id: a search field, nine offered numbers, and
 * buttons to refresh the offer or confirm the choice. VipUidChoose fills the cells through $.cells
 * and handles the taps, while VipUidItem on each cell keeps its number and colours.
 */
import { Button, EditBox, prefab, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, INK, Text } from "client/Common/Blocks/text";
import { VipUidChoose, VipUidItem } from "../Scripts/VipUidChoose";

const $ = wire(VipUidChoose);

/**
 * The search key of the keyboard and the search button both call onSearch. The nine cells form a 3
 * by 3 grid: index 4 is the middle one, at x 0 and y 34 - 130 = -96. Their Button has no handler
 * here because VipUidChoose listens for the click on the cell's node. The cell's starting colour
 * equals the unselected colour in VipUidItem. The refresh price is written out in the button's
 * text, whereas the dialog and the payment check take it from REFRESH_PRICE, so the two must
 * change together.
 */
export default prefab(
  VipUidChoose,
  {},
  <Page name="VipUidChoose" title="ID靓号" back={$.close} background="Vip|Textures/night">
    <Picture name="panel" frame="Common|Texture/panel" sliced size={[706, 1000]}>
      <Picture frame="Common|Texture/input" sliced size={[630, 92]} y={412}>
        <node name="number" size={[490, 64]} x={-44} color={INK}>
          <EditBox
            ref={$.input}
            kind="number"
            fontSize={30}
            maxLength={4}
            placeholder="输入号码查询靓号状态"
            returnKind="search"
            returned={$.onSearch}
          />
        </node>
        <PictureButton name="search" frame="Vip|Textures/search" x={268} click={$.onSearch} />
      </Picture>
      <Text text="请选择你的靓号" bold fontSize={34} y={304} />
      <Text
        text="下列号码将为你锁定5分钟，若有中意的号码请尽快选用，5分钟后这些号码可能会被其他用户选用；号码选择后不可更改。"
        fontSize={25}
        lineHeight={38}
        color={FAINT}
        align="left"
        size={[630, 130]}
        y={198}
      />
      {Array.from({ length: 9 }, (_, index) => (
        <Picture
          name="offer"
          frame="Vip|Textures/number"
          sliced
          size={[198, 112]}
          color={0xdacdff}
          x={((index % 3) - 1) * 216}
          y={34 - Math.floor(index / 3) * 130}
        >
          <VipUidItem ref={$.cells} />
          <Button />
          <Text bold fontSize={44} label={wire(VipUidItem).label} />
        </Picture>
      ))}
      <TextButton
        name="refresh"
        text="换一批 5000金币"
        color="blue"
        fontSize={32}
        size={[340, 96]}
        x={-145}
        y={-392}
        click={$.onRefresh}
      />
      <TextButton name="confirm" text="确定" size={[270, 96]} x={180} y={-392} click={$.onConfirm} />
    </Picture>
  </Page>,
);
