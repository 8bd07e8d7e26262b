/*
 * Builds the home page as one scrolled column: passing offers at the top, the large card of the
 * classic game, a row of three modes, and a grid of entries. The tree keeps no state of its own.
 * It hands nodes, sprites and dots to the fields of the scripts through their wires, and taps come
 * back to methods of Home and ActEntries. What is declared inactive stays hidden until a script
 * turns it on.
 */
import { ClipPlayer, Layout, Mask, prefab, wire, type Content } from "engine";
import { breathe } from "client/start/Animation";
import { Banner } from "client/Common/Blocks/banner";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Fox } from "client/Common/Blocks/fox";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { PageLayout } from "client/Scripts/Component/PageLayout";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { SVGARender } from "client/Scripts/Lib/SVGASupport/SVGARender";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { Dot, Entry, Mode } from "../../Blocks/entries";
import { float, gleam } from "../../Scripts/movements";
import { ActEntries } from "../../Scripts/Tab/ActEntries";
import { ChallengeMode } from "../../Scripts/Tab/ChallengeMode";
import { Home, HomeMode } from "../../Scripts/Tab/Home";
import { PartyHost } from "../../Scripts/Tab/PartyHost";

/**
 * Classic, Contests and the two modes in the page below share onModeClicked. They differ in their
 * data, a HomeMode value, so that value is what tells the handler which mode was tapped.
 */
const $ = wire(Home);
const $act = wire(ActEntries);
const $challenge = wire(ChallengeMode);

/** The height of the page's own content in design units; the party rooms follow below. */
const OWN_HEIGHT = 1200;

/** The large card of the classic game. */
function Classic(): Content {
  // The whole card is the button; the orange start inside it is only a picture without a click of
  // its own. The Mask cuts the gleam to the shine node of 248 by 78. At x -190 the centre of the
  // gleam begins outside the left edge of that node, which is at -124, so the sweep enters from
  // the side.
  return (
    <PictureButton
      name="ModeZado"
      frame="Home|Texture/Tab/Home/mode_zado"
      size={[702, 392]}
      y={-330}
      click={$.onModeClicked}
      data={String(HomeMode.ZadoMode)}
    >
      <node name="cards" x={4} y={126}>
        <ClipPlayer clips={{ float }} playOnLoad />
        <Picture frame="Home|Texture/Tab/Home/card_fate" x={-24} y={4} angle={10} />
        <Picture frame="Home|Texture/Tab/Home/card_bomb" x={26} y={-4} angle={-12} />
      </node>
      <Fox x={-178} y={-146} scale={1.06} />
      <Text text={DisplayNames.Diru} title fontSize={82} x={198} y={64} />
      <Picture name="start" frame="Common|Texture/button_orange" sliced size={[276, 104]} x={182} y={-62}>
        <ClipPlayer clips={{ breathe }} playOnLoad />
        <node name="shine" size={[248, 78]} y={4}>
          <Mask />
          <Picture name="gleam" frame="Home|Texture/Tab/Home/gleam" x={-190}>
            <ClipPlayer clips={{ gleam }} playOnLoad />
          </Picture>
        </node>
        <Text text="开始游戏" title fontSize={46} y={4} />
      </Picture>
    </PictureButton>
  );
}

/**
 * Stands at the same y of -686 as the modes node of the page, so its button at x 0 fills the gap
 * between those at -239 and 239. Move one and the other has to follow. The button starts with the
 * closed frame, and its sprite is wired so that ChallengeMode can change it. Both tags sit at 50,
 * 126 and start hidden; shown together they would cover each other.
 */
function Contests(): Content {
  return (
    <node name="challenge" y={-686}>
      <ChallengeMode
        openFrame="Home|Texture/Tab/Home/mode_challenge_open"
        closedFrame="Home|Texture/Tab/Home/mode_challenge"
      />
      <Mode
        name="ModeChallenge"
        text="挑战赛"
        frame="Home|Texture/Tab/Home/mode_challenge"
        sprite={$challenge.challengeSprite}
        x={0}
        click={$.onModeClicked}
        data={HomeMode.ChallengeGame}
      >
        <node ref={$challenge.challengeOpenTag} name="challenge_tag" x={50} y={126} active={false}>
          <Picture name="Sprite" frame="Home|Texture/Tab/Home/tag_free" />
          <node name="Svga" size={[160, 80]} active={false}>
            <SVGARender />
          </node>
        </node>
        <Picture
          ref={$challenge.challengeClanOpenTag}
          name="challenge_clan_tag"
          frame="Home|Texture/Tab/Home/tag_clan"
          x={50}
          y={126}
          active={false}
        />
      </Mode>
    </node>
  );
}

/**
 * The row runs from right to left, so the first button stands at the right edge. Its width of 238
 * holds two entries: 112 + 14 + 112. The first button serves two tasks with one node and one
 * click, and the script picks which of its two pictures shows. Both banners are wired to the same
 * swipers field, and their rounding of 56 is half their size, which makes them circles.
 */
function PassingEntries(): Content {
  return (
    <node name="Act" size={[238, 112]} x={236} y={-62}>
      <ActEntries ref={$.entries} />
      <Layout kind="row" gapX={14} rightToLeft />
      <PictureButton
        ref={$act.newbieTaskNode}
        name="NewbieTask"
        size={[112, 112]}
        active={false}
        click={$act.onOpenNewbieTask}
      >
        <Picture ref={$act.newbieTaskSprite} frame="Home|Texture/Tab/Home/newbie_task" />
        <Picture ref={$act.returnTaskSprite} frame="Home|Texture/Tab/Home/return_task" active={false} />
        <Dot node={$act.newbieTaskRedPoint} x={44} y={44} />
      </PictureButton>
      <PictureButton
        ref={$act.firstChargePackNode}
        name="charge_task"
        frame="Home|Texture/Tab/Home/first_charge"
        size={[112, 112]}
        active={false}
        click={$act.onOpenFirstChargePack}
      />
      {[1, 2].map((number) => (
        <Banner name={`swiper${number}`} size={[112, 112]} round={56} swiper={$act.swipers} active={false} />
      ))}
    </node>
  );
}

/**
 * The grid places the entries, so their order here is their order on screen and they carry no
 * position. Three columns with two gaps of 15 leave (702 - 30) / 3 = 224 units for each. DailyTask
 * is the only entry that starts hidden.
 */
function Menu(): Content {
  return (
    <node name="menu" size={[702, 206]} y={-950}>
      <Layout kind="grid" columns={3} gapX={15} gapY={12} />
      <Entry name="TopList" text="排行榜" icon="Home|Texture/Tab/Home/top_list" click={$.onClickTopList}>
        <Picture
          ref={$.charmStarNode}
          name="charmStar"
          frame="Common|Texture/avatar_ground"
          size={[46, 46]}
          x={-44}
          y={-16}
          active={false}
        >
          <Picture round size={[40, 40]} sprite={$.charmStarAvatarSprite} />
        </Picture>
      </Entry>
      <Entry
        node={$.btnBattlePass}
        name="BattlePass"
        text={DisplayNames.battlePass}
        icon="Home|Texture/Tab/Home/battle_pass"
        click={$.onClickBattlePass}
        dot={$.battlePassRedPoint}
      />
      <Entry
        node={$.btnDailyTask}
        name="DailyTask"
        text="任务"
        icon="Home|Texture/Tab/Home/daily_task"
        click={$.onClicDailyTask}
        dot={$.dailyNodeRedPoint}
        active={false}
      />
      <Entry
        name="Team"
        text="战队"
        icon="Home|Texture/Tab/Home/team"
        click={$.onOpenTeamAlert}
        dot={$.teamRedPoint}
      />
      <Entry
        name="FriendStatus"
        text="好友在玩"
        icon="Home|Texture/Tab/Home/playing"
        click={$.onOpenFriendStatusList}
      >
        <Avatar size={46} x={-52} y={-16} avatar={$.avatarComp} click={null} />
      </Entry>
      <Entry name="Backpack" text="背包" icon="Home|Texture/Tab/Home/backpack" click={$.onOpenBackpack} />
      <Entry
        node={$.farm}
        name="Farm"
        text="青柚牧场"
        icon="Home|Texture/Tab/Home/farm"
        click={$.onJumpToHeronMiniGame}
        dot={$.jumpToTolvaneMiniGameRedDot}
      />
    </node>
  );
}

/**
 * The scroll box serves two scripts: PageLayout takes its node as the content to lay out, and
 * PartyHost takes its scroll view. The own node is anchored at its top edge, so the parts inside
 * count down from there with negative y. The lowest of them, the menu, is centred at -950 and 206
 * high, so it ends at about -1053, within OWN_HEIGHT.
 */
export default prefab(
  Home,
  {},
  <node name="Home" size={[750, 1334]}>
    <WidgetCanvas left={0} right={0} top={0} bottom={0} />
    <PageLayout adaptiveContentSize hasTabBar top={28} />
    <PartyHost />
    <ScrollBox
      ref={wire(PageLayout).content}
      name="New ScrollView"
      size={[750, 1100]}
      scrollView={wire(PartyHost).scroller}
    >
      <node name="own" size={[750, OWN_HEIGHT]} anchor={[0.5, 1]}>
        <PassingEntries />
        <Classic />
        <node name="modes" y={-686}>
          <Mode
            name="ModeAngry"
            text="休闲模式"
            frame="Home|Texture/Tab/Home/mode_angry"
            x={-239}
            click={$.onModeClicked}
            data={HomeMode.AngryMode}
          />
          <Mode
            name="ModeFriendGame"
            text="好友约局"
            frame="Home|Texture/Tab/Home/mode_friend"
            x={239}
            click={$.onModeClicked}
            data={HomeMode.FriendGame}
          />
        </node>
        <Contests />
        <Menu />
      </node>
    </ScrollBox>
  </node>,
);
