/*
 * Lays out the popup of friend requests: a shade, a titled panel, a list, and a tip wired to
 * emptyTip. FriendApplyAlert supplies the list's rendering and the close handler, while the two
 * buttons in the row template answer to FriendListItem.
 */
import { BlockInput, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { EmptyTip, ListBox } from "client/Common/Blocks/lists";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { FriendRow } from "../../Blocks/friends";
import { FriendApplyAlert } from "../../Scripts/Friend/FriendApplyAlert";
import { FriendListItem } from "../../Scripts/Friend/FriendListItem";

const $ = wire(FriendApplyAlert);
/**
 * Both row buttons share this handler. The data string alone tells them apart, "1" for agree and
 * "2" for refuse, so these strings and the handler's reading of them have to change together.
 */
const { onDealApply } = wire(FriendListItem);

export default prefab(
  FriendApplyAlert,
  {},
  <node name="FriendApplyAlert" size={[680, 860]}>
    <Shade />
    <Popup ref={$.frame} name="panel" title="好友申请" size={[680, 860]} close={$.close}>
      <BlockInput />
      <ListBox
        name="people"
        size={[610, 720]}
        y={-16}
        row={
          <FriendRow width={610} compact>
            <TextButton
              name="btn_agree"
              text="同意"
              color="green"
              size={[116, 68]}
              click={onDealApply}
              data="1"
            />
            <TextButton
              name="btn_refuse"
              text="拒绝"
              color="grey"
              size={[116, 68]}
              click={onDealApply}
              data="2"
            />
          </FriendRow>
        }
        render={$.onListRender}
        list={$.list}
      />
      <EmptyTip node={$.emptyTip} picture="Home|Texture/Tab/Friend/empty" text="暂无好友请求" />
    </Popup>
  </node>,
);
