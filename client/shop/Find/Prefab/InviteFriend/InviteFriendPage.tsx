/*
 * Lays out the invitation page, with a share button in the footer and a scrolling column of panels
 * above it: coins earned, old friends, new friends, the coin draw and the weekly board.
 * InviteFriendPage receives the taps on the page and fills the wired labels. It is also handed two
 * prefabs, one for a friend to invite and one for a line of the board, with the strip and the
 * `ranks` node as wired places for rows. The player's own line is built into the page and has its
 * own component.
 */
import { Layout, prefab, Widget, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import { INVITE_DRAW_PRICES } from "client/Scripts/Service/freeRewards";
import { FriendAvatar, InviteRankListItem } from "../../Scripts/InviteFriend/cells";
import { InviteFriendPage } from "../../Scripts/InviteFriend/InviteFriendPage";

/**
 * `friend` and `rank` belong to the components of single cells; `$` belongs to the page.
 */
const [$, friend, rank] = [wire(InviteFriendPage), wire(FriendAvatar), wire(InviteRankListItem)];

/**
 * Ordered from first place to third. The board's prefab and the player's own line share this list,
 * so a change here reaches both.
 */
const medals = ["Common|Texture/medal_gold", "Common|Texture/medal_silver", "Common|Texture/medal_bronze"];

/**
 * A tap on the button goes to the cell's own FriendAvatar and not to the page, so the cell itself
 * has to know which friend it shows.
 */
const Friend = prefab(
  FriendAvatar,
  {},
  <node name="FriendAvatar" size={[116, 150]}>
    <Avatar size={92} y={30} avatar={friend.avatar} />
    <TextButton
      name="invite"
      text="邀请"
      frame="Common|Texture/button_green_small"
      size={[108, 56]}
      fontSize={26}
      y={-48}
      click={friend.onInvite}
    />
  </node>,
);

/**
 * The look shared by the board's lines and the player's own. In the Rank prefab the
 * InviteRankListItem is the prefab's component; the own line is no prefab, so it passes the
 * component in as a child. The `rank` wires need one or the other.
 */
function RankRow({ name, ground, children }: { name: string; ground: string; children?: Content }): Content {
  // Medal and place share x -256, and the place comes later, so its text lies over the medal. The
  // nickname is anchored at its left end and grows to the right from -94.
  return (
    <Picture name={name} frame={ground} sliced size={[640, 100]}>
      {children}
      <Picture name="medal" size={[64, 64]} x={-256} sprite={rank.medal} />
      <Text name="place" label={rank.place} bold fontSize={28} x={-256} />
      <Avatar size={76} x={-146} avatar={rank.avatar} />
      <Text name="nickname" label={rank.nickname} bold anchor={[0, 0.5]} x={-94} />
      <Text name="count" label={rank.count} bold fontSize={32} color={ACCENT} x={226} />
    </Picture>
  );
}

const Rank = prefab(
  InviteRankListItem,
  { medals },
  <RankRow name="InviteRankListItem" ground="Common|Texture/row" />,
);

/** In the upper left corner of a coloured plate. */
function Heading({ title, line }: { title: string; line: string }): Content {
  // The widget ties the heading to the top of its plate, so the plates may differ in height. Both
  // texts are anchored at the left and start at the node's x, -308.
  return (
    <node name="heading" x={-308}>
      <Widget top={58} />
      <Text text={title} title fontSize={42} anchor={[0, 0.5]} />
      <Text
        text={line}
        bold
        fontSize={24}
        color={0xffffff}
        edge={3}
        align="left"
        size={[500, 36]}
        anchor={[0, 0.5]}
        y={-54}
      />
    </node>
  );
}

/**
 * `times` decides everything but the text and place: 10 gives the name "draw10", the orange
 * button, the data "10" and the price INVITE_DRAW_PRICES[10]. The handler gets the number as a
 * string.
 */
function Draw({ times, text, x }: { times: 1 | 10; text: string; x: number }): Content {
  // The node is the middle of the button, and the price sits 60 below it, so `x` moves the two
  // together.
  return (
    <node x={x} y={-62}>
      <TextButton
        name={`draw${times}`}
        text={text}
        color={times === 1 ? "green" : "orange"}
        size={[260, 84]}
        click={$.onLottery}
        data={`${times}`}
      />
      <Text text={`${INVITE_DRAW_PRICES[times]}喵币`} title fontSize={24} y={-60} />
    </node>
  );
}

/**
 * Spread into the three small buttons of the page; size and place stay with each of them.
 */
const small = { frame: "Common|Texture/button_orange_small", fontSize: 26 };

/**
 * The old friends' panel starts in its empty state, with the "old_empty" picture and the change
 * button hidden; `oldPanels` gives the script both pictures, the filled one first. The own line
 * receives `medals` directly, as it doesn't come from `rankPrefab`. The `ranks` node starts with
 * height 0 and takes its height from its rows, and the board around it fits its content in turn.
 * Fixed widths keep the headings at x -256, -70 and 226 near their columns.
 */
export default prefab(
  InviteFriendPage,
  {
    friendPrefab: Friend,
    rankPrefab: Rank,
    oldPanels: ["Find|Texture/InviteFriend/old", "Find|Texture/InviteFriend/old_empty"],
  },
  <Page
    name="InviteFriendPage"
    title="好友邀请"
    back={$.close}
    footerHeight={180}
    footer={
      <Picture name="bar" frame="Common|Texture/sheet" sliced size={[766, 260]} y={-40}>
        <Text text="每日分享立得1喵币，推荐分享到群里" bold fontSize={25} y={94} />
        <node ref={$.shareButton} name="pulse" y={18}>
          <TextButton name="share" text="立即分享" size={[380, 92]} click={$.onShare} />
        </node>
      </Picture>
    }
  >
    <ScrollBox
      name="page"
      size={[750, 1000]}
      gap={16}
      ends={[8, 24]}
      fade={56}
      parts={<Widget top={0} bottom={0} />}
    >
      <Picture name="earned" frame="Common|Texture/panel" sliced size={[690, 104]}>
        <Picture frame="Find|Texture/InviteFriend/coin" x={-294} />
        <Text text="累计获得" bold anchor={[0, 0.5]} x={-260} />
        <Text name="total" label={$.total} title fontSize={38} color={0xffd93b} anchor={[0, 0.5]} x={-136} />
        <TextButton
          name="invitees"
          text="我的邀请"
          {...small}
          size={[170, 60]}
          x={158}
          click={$.onClickMyInviteList}
        />
        <PictureButton name="rule" frame="Common|Texture/help" x={290} click={$.onClickRule} />
      </Picture>
      <Picture name="old" frame="Find|Texture/InviteFriend/old_empty" sprite={$.oldPanel}>
        <Heading title="邀请老朋友" line="每邀1人最近七日首次进入游戏则得1喵币" />
        <TextButton
          ref={$.changeButton}
          name="change"
          text="换一换"
          {...small}
          size={[140, 56]}
          x={20}
          y={128}
          click={$.onOldChange}
          active={false}
        />
        <node ref={$.strip} name="strip" y={-64}>
          <Layout kind="row" gapX={10} fitContent />
        </node>
      </Picture>
      <Picture name="new" frame="Find|Texture/InviteFriend/new">
        <Heading title="邀请新朋友" line="每邀1人得2喵币，新人首次游戏再得2喵币" />
      </Picture>
      <Picture name="lottery" frame="Find|Texture/InviteFriend/lottery">
        <Heading title="喵币抽奖" line="有机会抽到1~8钻石、250~800金币、6~10钥匙奖励" />
        <Picture frame="Common|Texture/pill" sliced size={[250, 48]} x={20} y={106}>
          <Text name="balance" label={$.balance} bold fontSize={25} color={0xffffff} size={[220, 36]} />
        </Picture>
        <Draw times={1} text="抽一次" x={-150} />
        <Draw times={10} text="抽十次" x={150} />
      </Picture>
      <Picture name="board" frame="Common|Texture/panel" sliced size={[690, 400]}>
        <Layout kind="column" gapY={8} top={16} bottom={30} fitContent />
        <node name="head" size={[640, 150]}>
          <Text text="喵币榜" bold fontSize={38} anchor={[0, 0.5]} x={-306} y={40} />
          <Text
            text="根据本周累计消耗喵币排名"
            fontSize={24}
            color={FAINT}
            anchor={[0, 0.5]}
            x={-304}
            y={-6}
          />
          <TextButton
            name="prizes"
            text="榜单奖励"
            {...small}
            size={[170, 60]}
            x={226}
            y={28}
            click={$.onClickReward}
          />
          <Text text="排名" bold fontSize={24} x={-256} y={-56} />
          <Text text="榜上玩家" bold fontSize={24} x={-70} y={-56} />
          <Text text="本周消耗喵币" bold fontSize={24} x={226} y={-56} />
        </node>
        <RankRow name="own" ground="Common|Texture/row_yellow">
          <InviteRankListItem ref={$.ownRank} medals={medals} />
        </RankRow>
        <node ref={$.ranks} name="ranks" size={[640, 0]}>
          <Layout kind="column" gapY={8} fitContent />
        </node>
      </Picture>
    </ScrollBox>
  </Page>,
);
