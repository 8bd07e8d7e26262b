/*
 * Lays out the page of friends at play, with a list and a tip for when it is empty.
 * FriendStausList drives it: its `show` sets the number of rows and switches the tip, and
 * `onRenderItem` fills a row through the FriendStatusItem placed on it.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { EmptyTip } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { fromLeft, SheetList } from "../Blocks/frames";
import { FriendStatusItem, FriendStausList } from "../Scripts/FriendStausList";

const [$, item] = [wire(FriendStausList), wire(FriendStatusItem)];

/**
 * FriendStatusItem sits on the row's root because `onRenderItem` asks the row node itself for it.
 * The texts start at x -188, right of the avatar, which ends at -258 + 48 = -210.
 */
const row = (
  <Picture name="FriendStatusItem" frame="Common|Texture/row" sliced size={[660, 136]}>
    <FriendStatusItem />
    <Avatar size={96} x={-258} avatar={item.avatar} />
    <Text bold fontSize={32} anchor={fromLeft} x={-188} y={24} label={item.nickname} />
    <Text fontSize={26} color={0x3d8f1c} anchor={fromLeft} x={-188} y={-24} label={item.status} />
    <TextButton name="follow" text="跟随" color="green" size={[156, 76]} x={232} click={item.onFollow} />
  </Picture>
);

export default prefab(
  FriendStausList,
  {},
  <Page name="FriendStatusList" title="好友在玩" back={$.close} bottom={12}>
    <SheetList
      row={row}
      render={$.onRenderItem}
      list={$.list}
      overlay={
        <EmptyTip
          node={$.emptyTip}
          picture="Friend|Texture/no_friends"
          text="暂无好友在玩 可以多加几个好友哦～"
        />
      }
    />
  </Page>,
);
