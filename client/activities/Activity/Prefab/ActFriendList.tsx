/*
 * Popup for choosing a friend. `ActFriendList` renders the list through `onListRender`, while each
 * row's button goes to its own `ActUserItem`. The row extends the shared `UserRow` with level,
 * rating and that button.
 */
import { BlockInput, prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { EmptyTip, ListBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { FAINT, Text } from "client/Common/Blocks/text";
import { UserRow } from "../Blocks/userRow";
import { ActFriendList } from "../Scripts/People/ActFriendList";
import { ActUserItem } from "../Scripts/People/ActUserItem";

const $ = wire(ActFriendList);
const user = wire(ActUserItem);
/**
 * The left anchor makes x the start of a text, so a longer number grows to the right only.
 */
const small = { bold: true, fontSize: 23, color: FAINT, anchor: [0, 0.5], y: -20 } as const;

/**
 * The medal spans -78 to -34 on the second line. That leaves the level 90 units from its start at
 * -168, and the rating begins 4 units after the medal.
 */
const row = (
  <UserRow>
    <Text label={user.userLevelLabel} {...small} x={-168} />
    <Picture name="medal" sprite={user.mmrBgSprite} size={[44, 44]} x={-56} y={-20} />
    <Text label={user.mmrLabel} {...small} x={-30} />
    <PictureButton
      name="action"
      sprite={user.inviteBtn}
      size={[148, 64]}
      x={204}
      y={2}
      click={user.onActionBtnClick}
    />
  </UserRow>
);

export default prefab(
  ActFriendList,
  { actionBtnSpriteFrames: ["Activity|Texture/State/ask", "Activity|Texture/State/give"] },
  <Popup ref={$.frame} name="ActFriendList" title="选择好友" size={[660, 860]} close={$.close}>
    <BlockInput />
    <ListBox list={$.list} row={row} render={$.onListRender} size={[580, 750]} gap={10} y={-14} />
    <EmptyTip node={$.emptyTip} picture="Activity|Texture/nobody" text="还没有好友, 快去添加好友吧~" />
  </Popup>,
);
