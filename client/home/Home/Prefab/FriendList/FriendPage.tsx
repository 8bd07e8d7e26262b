/*
 * Lays out the friends page: three tabs above a sheet on which the list, the friend view, the
 * conversations and a notice bar lie over one another in the same area. Tab changes, list
 * rendering and the page's buttons go to Friend, while the add button within a row goes to
 * FriendListItem. The wired nodes friendView, conversations and noticeBar give Friend a handle on
 * each layer.
 */
import { prefab, ToggleGroup, Widget, wire, type Content } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { EmptyTip, ListBox, ListPanel } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Tab } from "client/Common/Blocks/tabs";
import { Text } from "client/Common/Blocks/text";
import { PageLayout } from "client/Scripts/Component/PageLayout";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { FriendTabName } from "client/Scripts/Service/Constant";
import { CountDot } from "../../Blocks/entries";
import { FriendRow } from "../../Blocks/friends";
import { Friend } from "../../Scripts/Friend/Friend";
import { FriendListItem } from "../../Scripts/Friend/FriendListItem";

const $ = wire(Friend);

/** The size of the tabs on the sheet's upper edge. */
const tabSize = [158, 76] as const;
/**
 * The distance between tab centres. Tabs 158 wide leave gaps of 10, and three of them span 2 * 168
 * + 158 = 494, which just fits the 500 of the tabs node; a fourth tab would need new numbers.
 */
const TAB_STEP = 168;

/** Offers notices of new mail, above the conversations. */
function NoticeBar(): Content {
  // The bar starts inactive and stays out of sight until something activates it through noticeBar.
  // The buttons cover x from 46 to 170 and from 182 to 306, inside the half width of 325, so a
  // longer caption has to fit the 330 by 60 box to their left.
  return (
    <Picture
      ref={$.noticeBar}
      name="notice"
      frame="Common|Texture/row_yellow"
      sliced
      size={[650, 120]}
      active={false}
    >
      <Widget top={12} />
      <Text text="打开通知及时查收好友消息" bold fontSize={26} size={[330, 60]} x={-140} />
      <TextButton
        name="setting"
        text="打开"
        color="green"
        frame="Common|Texture/button_green_small"
        size={[124, 64]}
        x={108}
        click={$.onSettingFriendMsgNotice}
      />
      <TextButton
        name="ignore"
        text="忽略"
        frame="Common|Texture/button_grey_small"
        size={[124, 64]}
        x={244}
        click={$.onIgnoreFriendMsgSetting}
      />
    </Picture>
  );
}

/**
 * The layer with the search and application buttons at its top and the invite button at its
 * bottom. It stretches over the same parent as the list and holds no list of its own, so the rows
 * have to show through the space between the buttons.
 */
function AroundFriends(): Content {
  // The upper buttons mirror each other about the centre: 300 wide at -162 and 162, they leave a
  // gap of 24. The dot on the applications button uses the same applyDots wire as the dot on the
  // friends tab, so that wire covers two places.
  return (
    <node ref={$.friendView} name="friendView" size={[680, 900]}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <node name="buttons" size={[680, 150]}>
        <Widget top={0} />
        <TextButton
          name="search"
          text="添加好友"
          color="green"
          size={[300, 92]}
          x={-162}
          click={$.onOpenSearchFriend}
        />
        <TextButton
          name="applications"
          text="好友申请"
          size={[300, 92]}
          x={162}
          click={$.onOpenFriendApplyAlert}
        >
          <CountDot dots={$.applyDots} x={136} y={38} />
        </TextButton>
      </node>
      <TextButton
        ref={$.inviteButton}
        name="invite"
        text="邀请微信好友"
        color="green"
        size={[420, 96]}
        click={$.onInviteFriend}
      >
        <Widget bottom={14} />
      </TextButton>
    </node>
  );
}

/**
 * The conversation list is given as a path, not imported, and the conversations node starts with
 * no content but its Widget. The tabs take their node names from FriendTabName, so the names stay
 * tied to the constants; the shown captions can change freely.
 */
export default prefab(
  Friend,
  { conversationPrefab: "IM|Prefab/IMConversationList" },
  <node name="Friend" size={[750, 1334]}>
    <WidgetCanvas left={0} right={0} top={0} bottom={0} />
    <PageLayout adaptiveContentSize hasTabBar top={28} bottom={16} />
    <node ref={wire(PageLayout).content} name="content" size={[750, 1000]}>
      <node name="tabs" size={[500, 76]} x={-95}>
        <Widget top={-70} />
        <ToggleGroup ref={$.tabs} changed={$.onTabChange} />
        <Tab name={FriendTabName.Message} text="消息" size={tabSize} x={-TAB_STEP} />
        <Tab name={FriendTabName.Friend} text="好友" size={tabSize}>
          <CountDot dots={$.applyDots} x={64} y={28} />
        </Tab>
        <Tab name={FriendTabName.Latest} text="最近" size={tabSize} x={TAB_STEP} />
      </node>
      <ListPanel name="sheet" size={[710, 1000]}>
        <node name="inside" size={[680, 970]}>
          <Widget top={10} bottom={18} />
          <ListBox
            name="people"
            size={[680, 900]}
            row={
              <FriendRow width={680}>
                <TextButton
                  ref={wire(FriendListItem).addFriendButton}
                  name="BtnAddFriend"
                  text="加好友"
                  color="green"
                  size={[150, 70]}
                  click={wire(FriendListItem).onAddFriend}
                />
              </FriendRow>
            }
            render={$.onListRender}
            list={$.list}
            parts={<Widget left={0} right={0} top={0} bottom={0} />}
          />
          <EmptyTip node={$.emptyTip} picture="Home|Texture/Tab/Friend/empty" text="这里还没有人" />
          <AroundFriends />
          <node ref={$.conversations} name="conversations" size={[680, 900]}>
            <Widget left={0} right={0} top={0} bottom={0} />
          </node>
          <NoticeBar />
        </node>
      </ListPanel>
    </node>
  </node>,
);
