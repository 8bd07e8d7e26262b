/*
 * Lays out a player's profile as three tabs over one sheet. The facts tab is built right here
 * inside the slot, while the gift and record tabs are passed to ProfileTabs as prefabs. Three
 * scripts share the tree: Profile has the id label, ProfileTabs the tab buttons and the slot, and
 * ProfileInfo the contents of the first tab. The wires decide which script owns a node, wherever
 * it stands in the tree.
 */
import { Layout, prefab, Widget, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { Bio, Clan, SeatActions, Standing, WIDTH, WinRates } from "../../Blocks/profileBody";
import { ProfileHead } from "../../Blocks/profileHead";
import { Profile } from "../../Scripts/Profile/Profile";
import { ProfileFacts } from "../../Scripts/Profile/ProfileFacts";
import { ProfileInfo } from "../../Scripts/Profile/ProfileInfo";
import { ProfileTabs } from "../../Scripts/Profile/ProfileTabs";
import ProfileGameRecord from "./ProfileGameRecord";
import ProfileGift from "./ProfileGift";

const $ = wire(Profile);
const tabs = wire(ProfileTabs);
const info = wire(ProfileInfo);

/**
 * This is the room the slot has in a profile 976 high: 976 - 96 - 20 = 860. The widgets' margins
 * and this size must change together.
 */
const SLOT = [750, 860] as const;
/**
 * Centred at -166 and 166, two buttons of 300 leave 32 units between them.
 */
const ACTION = [300, 92] as const;

/**
 * The friend and message buttons lie in the same place at x = -166, so if both are active one
 * covers the other. The scrolled details get 860 - 220 - 108 = 532 units between the head and
 * these buttons.
 */
const infoTab = (
  <node ref={tabs.tabContentNodes} name="ProfileInfo" size={SLOT}>
    <Widget top={0} bottom={0} />
    <ProfileInfo
      ref={$.info}
      thumbFrames={[
        "MainAb|Texture/PersonalProfileAlert/unlike",
        "MainAb|Texture/PersonalProfileAlert/liked",
      ]}
    />
    <Text ref={info.loadingNode} name="loading" text="加载中..." color={FAINT} active={false} />
    <node ref={info.content} name="content" size={SLOT}>
      <Widget top={0} bottom={0} />
      <ProfileFacts ref={info.facts} />
      <ProfileHead />
      <ScrollBox
        name="details"
        size={[750, 532]}
        gap={8}
        ends={[4, 16]}
        parts={<Widget top={220} bottom={108} />}
      >
        <SeatActions />
        <node ref={wire(ProfileFacts).titles} name="titles" size={[WIDTH, 48]}>
          <Layout kind="grid" columns={3} left={12} gapX={20} gapY={8} fitContent />
        </node>
        <Bio />
        <Standing />
        <Clan />
        <WinRates />
      </ScrollBox>
      <node name="actions">
        <Widget bottom={52} />
        <TextButton
          ref={info.addFriendButton}
          text="加好友"
          color="green"
          size={ACTION}
          x={-166}
          click={info.onAddFriend}
        />
        <TextButton
          ref={info.messageButton}
          text="发消息"
          color="blue"
          size={ACTION}
          x={-166}
          click={info.onOpenConversion}
        />
        <TextButton text="送礼物" size={ACTION} x={166} click={info.onSendGift} />
      </node>
    </node>
  </node>
);

/**
 * The tab texts, tabContents and the registered content nodes go by the same index. The first
 * entry of tabContents is null because infoTab already stands in the slot. The buttons start at
 * -272 and step by 146, so their centres are -272, -126 and 20 with 6 units between them, and a
 * fourth at 166 would run into the id plate, which begins at 116.
 */
export default prefab(
  Profile,
  { idFrames: ["MainAb|Texture/Profile/uid_bg", "MainAb|Texture/Profile/vip_uid_bg"] },
  <node name="Profile" size={[750, 976]}>
    {/* It leaves the same room above it on every screen. */}
    <Widget top={358} bottom={0} />
    <ProfileTabs
      ref={$.tabs}
      tabContents={[null, ProfileGift, ProfileGameRecord]}
      tabBgFrames={["MainAb|Texture/Profile/tab_off", "Common|Texture/tab_on"]}
    />
    {["资料", "礼物", "战绩"].map((text, index) => (
      <PictureButton
        ref={tabs.tabs}
        name={`tab${index}`}
        frame="MainAb|Texture/Profile/tab_off"
        sliced
        size={[140, 76]}
        x={-272 + index * 146}
      >
        <Widget top={0} />
        <Text text={text} title fontSize={32} y={-1} />
      </PictureButton>
    ))}
    <Picture name="id" frame="MainAb|Texture/Profile/uid_bg" sliced size={[236, 48]} x={234}>
      <Widget top={12} />
      <Text bold color={0xffffff} fontSize={25} size={[204, 36]} label={$.idLabel} />
    </Picture>
    <Picture name="sheet" frame="Common|Texture/sheet" sliced size={[750, 906]}>
      <Widget top={70} bottom={0} />
    </Picture>
    <node ref={tabs.contentSlot} name="slot" size={SLOT}>
      <Widget top={96} bottom={20} />
      {infoTab}
    </node>
  </node>,
);
