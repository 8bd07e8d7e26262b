import { BlockInput, prefab, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { EmptyTip, ListBox } from "client/Common/Blocks/lists";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { UserRow } from "../Blocks/userRow";
import { ActInviteItem, ActInviteList } from "../Scripts/People/ActInviteList";

const $ = wire(ActInviteList);
const item = wire(ActInviteItem);

const row = (
  <UserRow>
    <ActInviteItem
      btnSpriteFrames={[
        "Activity|Texture/State/remind",
        "Activity|Texture/State/reminded",
        "Activity|Texture/State/add_friend",
      ]}
    />
    <Text label={item.desc} fontSize={24} color={0x9a7b66} anchor={[0, 0.5]} x={-168} y={-20} />
    <PictureButton
      name="action"
      sprite={item.btnSp}
      button={item.button}
      size={[148, 64]}
      x={204}
      y={2}
      click={item.onBtnClick}
    />
  </UserRow>
);

export default prefab(
  ActInviteList,
  {},
  <Popup name="ActInviteList" title="我的邀请" size={[660, 860]} close={$.close}>
    <BlockInput />
    <ListBox list={$.list} row={row} render={$.onListRender} size={[580, 630]} gap={10} y={46} />
    <EmptyTip node={$.emptyTip} picture="Activity|Texture/nobody" text="还未邀请过，快去邀请好友吧～" />
    <TextButton text="分享" color="green" size={[300, 88]} y={-338} click={$.share} />
  </Popup>,
);
