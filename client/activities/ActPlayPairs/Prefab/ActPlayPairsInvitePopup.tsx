/*
 * Lists the players that were invited. The shared ActInviteList script drives it directly, so the
 * activity supplies only texts, sizes and the remind picture.
 */
import { prefab, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { InviteeRow } from "client/activities/Activity/Blocks/userRow";
import { ActInviteList } from "client/activities/Activity/Scripts/People/ActInviteList";
import { EmptyTip, ListBox } from "client/Common/Blocks/lists";

const $ = wire(ActInviteList);

/**
 * The pattern for the list's rows, which ListBox takes together with onListRender. The remind path
 * must match the key under which the activity's art stores that picture.
 */
const row = <InviteeRow scene="成双大作战" remind="ActPlayPairs|Texture/btn_remind" />;

export default prefab(
  ActInviteList,
  {},
  <PosterPopup theme="ActPlayPairs" title="我的邀请" frame={$.frame} height={800}>
    <ListBox list={$.list} row={row} render={$.onListRender} size={[580, 690]} gap={10} y={-12} />
    <EmptyTip node={$.emptyTip} picture="Activity|Texture/nobody" text="暂无邀请列表" />
  </PosterPopup>,
);
