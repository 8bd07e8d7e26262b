/*
 * Builds the root screen around the tabs: a background with drifting clouds, an empty container
 * for the pages, the head, and the tab bar at the bottom. TabBar is the main script and receives
 * the home page as a prefab. TabHeader and PartyBar sit on the same root, are wired to TabBar as
 * header and party, and get their own nodes from the head.
 */
import { ClipPlayer, prefab, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Avatar, HomePurse, VipBadge } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { PageLayout, TAB_BAR_HEIGHT } from "client/Scripts/Component/PageLayout";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { CountDot } from "../../Blocks/entries";
import { TierBanner } from "../../Blocks/groupBanners";
import { drift } from "../../Scripts/movements";
import { PartyBar } from "../../Scripts/Tab/PartyBar";
import { TabBar } from "../../Scripts/Tab/TabBar";
import { TabHeader } from "../../Scripts/Tab/TabHeader";
import HomePage from "./HomePage";

const $ = wire(TabBar);
const $header = wire(TabHeader);
/**
 * PartyBar's nodes are spread over the screen: the haze and both rows of the head, the tier plate,
 * and the button back to the top.
 */
const $party = wire(PartyBar);

/**
 * Both clouds cross the same span, from -540 to 540, which begins and ends beyond the edges of a
 * screen 750 wide. The small one takes 95 seconds against 70, so it moves more slowly, as a cloud
 * farther away would.
 */
function Cloud({ y, size, seconds }: { y: number; size: number; seconds: number }): Content {
  return (
    <Picture name="cloud" frame="Home|Texture/Tab/cloud" scale={size} x={-520} y={y}>
      <ClipPlayer clips={{ drift: drift(seconds, -540, 540) }} playOnLoad />
    </Picture>
  );
}

/**
 * The icon is the name of the node as well as part of the picture's path: friend gives the node
 * TabBar/friend, which tests tap, and the frame tab_friend. Renaming one means renaming all of
 * them. Each use adds to the same tabIcons and redDots fields.
 */
function Tab({ icon, text }: { icon: string; text: string }): Content {
  return (
    <node ref={$.tabIcons} name={icon} size={[120, 80]}>
      <Picture frame={`Home|Texture/Tab/tab_${icon}`} size={[54, 54]} y={15} />
      <Text text={text} title fontSize={24} edge={3} y={-20} />
      <CountDot dots={$.redDots} x={32} y={34} />
    </node>
  );
}

/**
 * Later siblings are drawn over earlier ones, so the pages lie above the clouds and below the head
 * and the tab bar. TopNode and PartyUI share one place in the head. The header of PartyUI starts
 * inactive and its refresh button transparent, so at first only the top row is seen. The button
 * back to the top is both inactive and transparent, so PartyBar has to change both; its margin
 * keeps it 30 units above the tab bar.
 */
export default prefab(
  TabBar,
  { homePage: HomePage },
  <node size={[750, 1334]}>
    <WidgetCanvas left={0} right={0} top={0} bottom={0} />
    <PageLayout />
    <TabHeader ref={$.header} />
    <PartyBar ref={$.party} />
    <Picture name="Bg" frame="Common|Texture/background" size={[750, 1624]}>
      <CoverScreen />
    </Picture>
    <node ref={$.bg2} name="Bg copy" size={[750, 1334]}>
      <Cloud y={470} size={1} seconds={70} />
      <Cloud y={-90} size={0.7} seconds={95} />
    </node>
    <node ref={$.tabContent} name="TabContent" size={[750, 1334]}>
      <WidgetCanvas left={0} right={0} top={0} bottom={0} />
    </node>

    <node ref={wire(PageLayout).header} name="head" size={[750, 0]}>
      <WidgetCanvas left={0} right={0} />
      <Picture
        ref={$party.haze}
        name="haze"
        frame="Home|Texture/Tab/haze"
        size={[1200, 320]}
        y={48}
        opacity={0}
      />
      <node ref={$party.topNode} name="TopNode" size={[750, 96]}>
        {/* Small and low enough for a worn frame to end below the top of the screen. */}
        <Avatar size={80} x={-320} y={-4} avatar={$header.avatarComp} click={$header.onUserInfoClick} />
        <Picture name="level" frame="Common|Texture/pill" sliced size={[78, 34]} x={-316} y={-42}>
          <Text bold color={0xffffff} fontSize={21} size={[64, 28]} label={$header.levelLabel} />
        </Picture>
        <HomePurse />
        <TierBanner plate={$party.tier} x={-173} y={-60} />
        <VipBadge mine x={136} />
      </node>
      <node ref={$party.partyUI} name="PartyUI" size={[750, 96]}>
        <node ref={$party.partyHeader} name="Header" size={[750, 96]} active={false}>
          <Text text={DisplayNames.partyRooms} title fontSize={44} x={-220} />
          <TextButton
            name="BtnCreate"
            text="创建"
            color="green"
            size={[130, 64]}
            x={26}
            click={$party.onCreatePartyRoom}
          />
        </node>
        <PictureButton
          ref={$party.partyRefreshBtn}
          name="BtnRefresh"
          frame="Home|Texture/Tab/refresh"
          x={146}
          opacity={0}
          click={$party.onPartyRefresh}
        />
      </node>
    </node>

    <PictureButton
      ref={$party.backToTopBtn}
      name="BackToTop"
      frame="Home|Texture/Tab/to_top"
      active={false}
      opacity={0}
      click={$party.onBackToTop}
    >
      <WidgetCanvas right={24} bottom={TAB_BAR_HEIGHT + 30} />
    </PictureButton>

    {/* Shows beneath the tab bar where that makes room for the device's home bar. */}
    <Picture name="floor" frame="Home|Texture/Tab/bar" sliced size={[750, TAB_BAR_HEIGHT]}>
      <WidgetCanvas left={0} right={0} bottom={0} />
    </Picture>
    <Picture ref={$.tabBar} name="TabBar" frame="Home|Texture/Tab/bar" sliced size={[750, TAB_BAR_HEIGHT]}>
      <WidgetCanvas left={0} right={0} bottom={0} />
      <Picture
        ref={$.tabCursor}
        name="cursor"
        frame="Home|Texture/Tab/cursor"
        sliced
        size={[288, 124]}
        y={8}
      />
      <Tab icon="find" text="发现" />
      <Tab icon="home" text="首页" />
      <Tab icon="friend" text="消息" />
    </Picture>
  </node>,
);
