/*
 * Builds the popup with the player's invitees. `ListBox` gets one row template and the view's
 * `onListRender`, and the row is bound to an `InviteeItem`, which holds the avatar, the two texts
 * and the single action button. The tip for an empty list is wired to the view beside the list.
 */
import { BlockInput, prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { EmptyTip, ListBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { FAINT, Text } from "client/Common/Blocks/text";
import { InviteeItem } from "../Scripts/InviteeItem";
import type { InviteeList } from "../Scripts/InviteeList";

const $row = wire(InviteeItem);

/**
 * Positions count from the row's centre. The avatar ends at -180 and the left-anchored texts start
 * at -160, so longer names grow to the right. The line at -63 is 2 high and ends at -64, the row's
 * lower edge.
 */
const row = (
  <node name="invitee" size={[570, 128]}>
    <InviteeItem
      btnSpriteFrames={[
        "InviteNew|Texture/Img/remind",
        "InviteNew|Texture/Img/reminded",
        "InviteNew|Texture/Img/add_friend",
        "InviteNew|Texture/Img/send_gift",
      ]}
    />
    <Avatar size={92} avatar={$row.avatarComp} x={-226} />
    <Text label={$row.nickName} bold fontSize={30} anchor={[0, 0.5]} x={-160} y={20} />
    <Text label={$row.desc} fontSize={25} color={FAINT} anchor={[0, 0.5]} x={-160} y={-22} />
    <PictureButton
      name="action"
      size={[152, 68]}
      x={202}
      sprite={$row.btnSp}
      button={$row.button}
      click={$row.onBtnClick}
    />
    <Picture name="SplitLine" frame="Common|Texture/line" size={[560, 2]} y={-63} />
  </node>
);

/**
 * The view comes as an argument and its import is type-only, so this module does not load
 * `InviteeList` itself.
 */
export function inviteeListPrefab(view: typeof InviteeList) {
  const $ = wire(view);
  return prefab(
    view,
    {},
    <node name="InviteeList">
      <Popup ref={$.frame} name="panel" title="我的邀请" label={$.title} size={[640, 820]} close={$.close}>
        <BlockInput />
        <ListBox
          name="list"
          size={[570, 700]}
          y={-18}
          row={row}
          render={$.onListRender}
          list={$.inviteList}
        />
        <EmptyTip node={$.emptyWrap} picture="InviteNew|Texture/Img/nobody" text="快去邀请好友吧~" />
      </Popup>
    </node>,
  );
}
