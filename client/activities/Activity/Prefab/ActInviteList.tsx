/*
 * Popup that lists the player's invitations as `InviteeRow`s, with a share button below that stays
 * in place whether the list has rows or not.
 */
import { BlockInput, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { EmptyTip, ListBox } from "client/Common/Blocks/lists";
import { Popup } from "client/Common/Blocks/popup";
import { InviteeRow } from "../Blocks/userRow";
import { ActInviteList } from "../Scripts/People/ActInviteList";

const $ = wire(ActInviteList);

/**
 * The list, 630 high around y = 46, ends at -269. The button's upper edge is at -338 + 44 = -294,
 * which leaves 25 units between them.
 */
export default prefab(
  ActInviteList,
  {},
  <Popup ref={$.frame} name="ActInviteList" title="我的邀请" size={[660, 860]} close={$.close}>
    <BlockInput />
    <ListBox list={$.list} row={<InviteeRow />} render={$.onListRender} size={[580, 630]} gap={10} y={46} />
    <EmptyTip
      node={$.emptyTip}
      picture="Activity|Texture/nobody"
      text="还未邀请过，快去邀请好友吧～"
      y={46}
    />
    <TextButton text="分享" color="green" size={[300, 88]} y={-338} click={$.share} />
  </Popup>,
);
