/*
 * Lays out the lottery tab as a column of sections: bags for sharing, boxes for inviting, old
 * friends and the week's ranking. It holds no state: labels, bars and buttons are bound through
 * `$` to fields and handlers of `InviteLottery`, and the friends have a second wire, to
 * `RecommendInvitees`. Parts that depend on data, such as the friends, the opening hours, the box
 * count and the ranking lines, start inactive.
 */
import { Button, Layout, ProgressBar, wire, type Content, type Label, type Node, type Wire } from "engine";
import { Bar } from "client/Common/Blocks/bar";
import { TextButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { RankLine } from "client/Common/Blocks/ranking";
import { RewardRow } from "client/Common/Blocks/rewards";
import { FAINT, Text } from "client/Common/Blocks/text";
import { TaskType } from "client/Scripts/Service/inviteRecords";
import { InviteLottery } from "../Scripts/InviteLottery";
import { RecommendInvitees } from "../Scripts/RecommendInvitees";
import { Section } from "./section";

const $ = wire(InviteLottery);
/**
 * Shared by the player's own line and the line in `rankList`, so that the two look alike. The
 * width equals that of the `rows` node.
 */
const RANKER = { width: 650, nameLength: 6, active: false };

/**
 * `pictureY` lifts the picture where something has to fit below it: the small box sits at 36
 * instead of 14, above its count at -48. `children` come after the state picture in the card.
 */
interface PrizeProps {
  task: TaskType;
  picture: string;
  pictureY?: number;
  text: string;
  children?: Content;
}

/** A bag or a box: the daily one on the left, the weekly one on the right. */
function Prize({ task, picture, pictureY = 14, text, children }: PrizeProps): Content {
  // An even `task` counts as big and goes to the right. Cards 316 wide at -164 and 164 run from
  // -322 to -6 and from 6 to 322, which leaves a gap of 12. The prizes share one handler, so the
  // button's data carries the task number, as a string.
  const isBig = task % 2 === 0;
  return (
    <Picture
      name={`prize${task}`}
      frame="Common|Texture/row"
      sliced
      size={[316, 290]}
      x={isBig ? 164 : -164}
      y={-204}
    >
      <Button click={$.onOpen} data={`${task}`} />
      <Text text={text} bold fontSize={26} y={116} />
      <Picture frame={picture} scale={isBig ? 0.9 : 0.74} y={pictureY} />
      <Picture name="state" frame="InviteNew|Texture/Img/locked" sprite={$.states} y={-102} />
      {children}
    </Picture>
  );
}

/**
 * The label is a child of the bar and so moves with it. The bar has to fit between the cards,
 * which end at -349, and the rewards around -476: 44 high at -388, it runs from -366 to -410.
 */
function Progress({ bar, label }: { bar: Wire<ProgressBar>; label: Wire<Label> }): Content {
  return (
    <Bar bar={bar} fill="green" width={640} height={44} y={-388}>
      <Text label={label} bold color={0xffffff} edge={3} fontSize={25} />
    </Bar>
  );
}

/**
 * Five places 130 apart, from -260 to 260, so buttons 112 wide leave 18 between neighbours. The
 * invite buttons and the list of invitees go to `InviteLottery`; the refresh goes to
 * `RecommendInvitees`, which also holds the avatars and the text for an empty list.
 */
function OldFriends(): Content {
  const $friends = wire(RecommendInvitees);
  return (
    <Section name="friends" title="邀请老朋友" height={350}>
      <RecommendInvitees ref={$.recommended} />
      {[-2, -1, 0, 1, 2].map((place) => (
        <node name="friend" x={place * 130} y={-116} active={false}>
          <Avatar size={96} avatar={$friends.avatars} />
          <TextButton
            name="invite"
            text="邀请"
            color="green"
            size={[112, 58]}
            fontSize={26}
            y={-86}
            click={$.onShare}
          />
        </node>
      ))}
      <Text ref={$friends.inviteeListEmpty} text="暂无老朋友" color={FAINT} y={-150} active={false} />
      <node name="refresh" size={[190, 70]} x={-150} y={-286}>
        <Button click={$friends.refreshInvitee} />
        <Picture ref={$friends.refreshIcon} frame="InviteNew|Texture/refresh" x={-56} />
        <Text text="换一换" bold x={14} />
      </node>
      <TextButton
        name="invitees"
        text="我的邀请"
        color="blue"
        size={[210, 70]}
        x={150}
        y={-286}
        click={$.onOpenInviteRecords}
      />
    </Section>
  );
}

/**
 * The root starts with no height, and its column layout fits it to the content: sections of 664,
 * 664, 350 and 1520 with three gaps of 12 make 3234. The sections therefore take no `y`, and their
 * order here is their order on the page. `stateFrames` begins with the locked picture, which the
 * prizes also show at first.
 */
export function LotteryTab({ tab }: { tab: Wire<Node[]> }): Content {
  return (
    <node ref={tab} name="InviteLottery" size={[702, 0]}>
      <InviteLottery
        stateFrames={[
          "InviteNew|Texture/Img/locked",
          "InviteNew|Texture/Img/unlocked",
          "InviteNew|Texture/Img/claimed",
        ]}
      />
      <Layout kind="column" gapY={12} fitContent />
      <Section name="bags" title="分享得福袋" height={664}>
        <Prize task={TaskType.DAILY_SHARE} picture="InviteNew|Texture/bag_small" text="每日分享1次" />
        <Prize task={TaskType.WEEKLY_SHARE} picture="InviteNew|Texture/bag_big" text="每周分享5次">
          <Picture
            ref={$.luckyBagOpenTip}
            frame="Common|Texture/pill"
            sliced
            size={[300, 62]}
            y={-102}
            active={false}
          >
            <Text text="周六0点～周日24点之间开启" color={0xffffff} fontSize={22} size={[280, 40]} />
          </Picture>
        </Prize>
        <Progress bar={$.luckyBagProgress} label={$.luckyBagProgressLabel} />
        <RewardRow row={$.luckyBagRewards} canPreview={false} size={96} y={-476} />
        <TextButton name="share" text="立即分享" size={[340, 92]} y={-588} click={$.onShare} />
      </Section>
      <Section name="boxes" title="邀请开宝箱" height={664}>
        <Prize
          task={TaskType.DAILY_INVITE}
          picture="InviteNew|Texture/box_small"
          pictureY={36}
          text="每邀请1位新玩家"
        >
          <Picture name="count" frame="Common|Texture/badge" sliced size={[230, 38]} y={-48} active={false}>
            <Text label={$.sTreasureBoxCount} bold color={0xffffff} fontSize={22} />
          </Picture>
        </Prize>
        <Prize task={TaskType.WEEKLY_INVITE} picture="InviteNew|Texture/box_big" text="每周邀请7位" />
        <Progress bar={$.treasureBoxProgress} label={$.treasureBoxProgressLabel} />
        <RewardRow row={$.treasureBoxRewards} canPreview={false} size={96} y={-476} />
        <TextButton name="invite" text="立即邀请" size={[340, 92]} y={-588} click={$.onShare} />
      </Section>
      <OldFriends />
      <Section name="rank" title="本周邀请榜" height={1520}>
        <RankLine name="own" row={$.selfRankComp} {...RANKER} y={-116} />
        <node ref={$.rankList} name="rows" size={[650, 0]} anchor={[0.5, 1]} y={-200}>
          <Layout kind="column" gapY={8} fitContent />
          <RankLine {...RANKER} />
        </node>
        <TextButton
          name="rankRewards"
          text="榜单奖励"
          color="blue"
          size={[240, 72]}
          y={-1448}
          click={$.onOpenTopInviterRewards}
        />
      </Section>
    </node>
  );
}
