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

const SLOT = [750, 860] as const;
const ACTION = [300, 92] as const;

const infoTab = (
  <node ref={tabs.tabContentNodes} name="ProfileInfo" size={SLOT}>
    <ProfileInfo
      ref={$.info}
      thumbFrames={[
        "MainAb|Texture/PersonalProfileAlert/unlike",
        "MainAb|Texture/PersonalProfileAlert/liked",
      ]}
    />
    <Text ref={info.loadingNode} name="loading" text="加载中..." color={FAINT} active={false} />
    <node ref={info.content} name="content" size={SLOT}>
      <ProfileFacts ref={info.facts} />
      <ProfileHead y={322} />
      <ScrollBox name="details" size={[750, 532]} y={-56} gap={8} ends={4}>
        <SeatActions />
        <node ref={wire(ProfileFacts).titles} name="titles" size={[WIDTH, 48]}>
          <Layout kind="grid" columns={3} left={12} gapX={20} gapY={8} fitContent />
        </node>
        <Bio />
        <Standing />
        <Clan />
        <WinRates />
      </ScrollBox>
      <node name="actions" y={-378}>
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

export default prefab(
  Profile,
  { idFrames: ["MainAb|Texture/Profile/uid_bg", "MainAb|Texture/Profile/vip_uid_bg"] },
  <node name="Profile" size={[750, 976]}>
    <Widget bottom={0} />
    <ProfileTabs
      ref={$.tabs}
      tabContents={[null, ProfileGift, ProfileGameRecord]}
      tabBgFrames={["MainAb|Texture/Profile/tab_off", "MainAb|Texture/Profile/tab_on"]}
    />
    {["资料", "礼物", "战绩"].map((text, index) => (
      <PictureButton
        ref={tabs.tabs}
        name={`tab${index}`}
        frame="MainAb|Texture/Profile/tab_off"
        sliced
        size={[140, 76]}
        x={-272 + index * 146}
        y={450}
      >
        <Text text={text} bold fontSize={32} y={-1} />
      </PictureButton>
    ))}
    <Picture name="id" frame="MainAb|Texture/Profile/uid_bg" sliced size={[236, 48]} x={234} y={452}>
      <Text bold color={0xffffff} fontSize={25} size={[204, 36]} label={$.idLabel} />
    </Picture>
    <Picture name="sheet" frame="Common|Texture/sheet" sliced size={[750, 906]} y={-35} />
    <node ref={tabs.contentSlot} name="slot" size={SLOT} y={-38}>
      {infoTab}
    </node>
  </node>,
);
