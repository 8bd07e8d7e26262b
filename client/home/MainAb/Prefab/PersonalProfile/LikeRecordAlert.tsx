/*
 * Lays out the popup that lists who gave likes and when. The list makes its rows from a separate
 * prefab with a script of its own, and the window's script fills them through onListRender; a tip
 * is wired for the empty list.
 */
import { prefab, wire } from "engine";
import { EmptyTip, ListBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { FAINT, Text } from "client/Common/Blocks/text";
import { LikeRecordAlert, LikeRecordItem } from "../../Scripts/Profile/LikeRecordAlert";

const $ = wire(LikeRecordAlert);
const item = wire(LikeRecordItem);

/**
 * Five rows take 5 × 124 + 4 × 12 = 668 units, more than the 630 of the list, which is what lets
 * the first page scroll. At a height of 116 they would take 628 and fit.
 */
const Row = prefab(
  LikeRecordItem,
  {},
  <Picture name="LikeRecordItem" frame="Common|Texture/row" sliced size={[570, 124]}>
    <Avatar size={92} x={-222} avatar={item.avatar} />
    <Text bold fontSize={30} anchor={[0, 0.5]} x={-158} y={22} label={item.nickname} />
    <Text fontSize={24} color={FAINT} anchor={[0, 0.5]} x={-158} y={-22} label={item.time} />
    <Picture frame="MainAb|Texture/PersonalProfileAlert/liked" x={236} />
  </Picture>,
);

// The window is lower than a page of five, so that the first page scrolls and leads to the next.
export default prefab(
  LikeRecordAlert,
  {},
  <node name="LikeRecordAlert" size={[650, 750]}>
    <Shade />
    <Popup ref={$.frame} name="panel" title="点赞记录" size={[650, 750]} close={$.close}>
      <ListBox
        name="likes"
        size={[570, 630]}
        y={-18}
        gap={12}
        row={Row}
        render={$.onListRender}
        list={$.list}
      />
      <EmptyTip node={$.emptyTip} picture="MainAb|Texture/Profile/no_likes" text="暂无点赞记录" />
    </Popup>
  </node>,
);
