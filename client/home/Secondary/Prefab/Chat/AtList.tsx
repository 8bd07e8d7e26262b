/*
 * Lets a player pick which group member to mention, from a scrolling list in a popup. AtList fills
 * each row through onListRender.
 */
import { Button, ClipPlayer, prefab, wire } from "engine";
import { ListBox } from "client/Common/Blocks/lists";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { RankLine, springUp } from "client/Common/Blocks/ranking";
import { AtList } from "../../Scripts/Chat/AtList";

const $ = wire(AtList);

/**
 * A template for the list to repeat, as wide as the list itself. Its button names no handler here.
 */
const row = (
  <RankLine width={600} nameLength={6} hasVipColors={false} coins still>
    <Button />
  </RankLine>
);

export default prefab(
  AtList,
  {},
  <node name="AtList" size={[680, 900]}>
    <ClipPlayer clips={{ open: springUp() }} playOnLoad />
    <Shade />
    <Popup name="panel" title="选择提醒的人" size={[680, 900]} close={$.close}>
      <ListBox
        name="members"
        size={[600, 800]}
        y={-12}
        gap={10}
        row={row}
        render={$.onListRender}
        list={$.list}
      />
    </Popup>
  </node>,
);
