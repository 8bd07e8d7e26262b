/*
 * Builds the results popup shared by the two settlement prefabs: a title over a masked board with
 * rows of players and a button to close it. `Settlement` works out its size from the number of
 * rows and stamps out `Row` that many times, handing the row components to the popup in order from
 * the top.
 */
import { Mask, prefab, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { RodUroSettlementRow, SettlementPopup } from "../Scripts/Popup/settlement";

/**
 * Wired to the base popup class, so the tree may use only what both popups inherit, not members of
 * one of them.
 */
const [$, $row] = [wire<SettlementPopup<never>>(SettlementPopup), wire(RodUroSettlementRow)];
const ROW = [610, 108] as const;
/**
 * Rows are 108 high, so this leaves 8 between them.
 */
const PITCH = 116;

/**
 * The rank's picture and its number lie at the same x, so just one of them should show at a time.
 * The list has pictures for places 1 to 3 only; fourth place has none.
 */
const Row = prefab(
  RodUroSettlementRow,
  {
    rankSprList: [1, 2, 3].map((place) => `Common|Texture/Results/place_${place}`),
  },
  <Picture name="row" frame="Common|Texture/row" sliced size={ROW}>
    <Picture ref={$row.bgSelf} name="bg_self" frame="Common|Texture/Results/own" sliced size={ROW} />
    <Picture name="icon_rank" size={[68, 86]} x={-256} sprite={$row.iconRank} />
    <Text name="lab_rank" bold fontSize={40} x={-256} label={$row.labRank} />
    <Avatar name="avatarNode" size={84} x={-168} avatar={$row.avatarComp} />
    <Text
      name="lab_nickname"
      bold
      fontSize={30}
      align="left"
      size={[176, 42]}
      x={-22}
      label={$row.labNickname}
    />
    <node ref={$row.coins} name="coins" x={100}>
      <Picture name="icon_coin" frame="Common|Texture/coin" size={[44, 44]} />
      <Text name="lab_coin" bold fontSize={32} align="left" size={[92, 42]} x={76} label={$row.labCoin} />
    </node>
    <PictureButton
      ref={$row.btnAdd}
      name="btn_add"
      frame="Common|Texture/plus"
      x={260}
      active={false}
      click={$row.onTouchAdd}
    />
  </Picture>,
);

/** The root of a `SettlementPopup`'s prefab. `title` is a picture. */
export function Settlement({ title, rows }: { title: string; rows: number }): Content {
  // The 230 is for the space above the rows and the button below. Four rows give 694 and one gives
  // 346; either way 28 remain between the last row and the button.
  const height = rows * PITCH + 230;
  // The board's upper edge, 287 for four rows. The mask is anchored there, so what is inside it is
  // measured downwards. The board's middle falls 60 below the root's, leaving room for the title,
  // which stays outside the mask to escape clipping.
  const top = height / 2 - 60;
  return (
    <node name="Settlement" size={[680, height + 320]}>
      <Picture name="glow" frame="Common|Texture/glow" size={[620, 620]} y={top + 110} opacity={170} />
      <node ref={$.mask} name="mask" size={[680, height]} anchor={[0.5, 1]} y={top}>
        <Mask />
        <Picture name="board" frame="Common|Texture/popup" sliced size={[680, height]} y={-height / 2} />
        {Array.from({ length: rows }, (_, index) => (
          <Row y={-130 - index * PITCH} component={$.rows} />
        ))}
        <TextButton name="ok" text="确定" size={[300, 92]} y={88 - height} click={$.close} />
      </node>
      <Picture ref={$.sprTitle} name="sprTitle" frame={title} y={top + 68} />
    </node>
  );
}
