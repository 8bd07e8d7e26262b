/*
 * Lays out the page of the couple's token activity: the pair and its buttons on top, then the
 * events, the gift boxes and the new gifts. The nodes hold no state of their own. Refs hand them
 * to the page component, which fills them from the activity record, while each event row is drawn
 * and clicked through its own task item. Refs that occur several times gather in arrays, so the
 * order of the nodes here must match the order of the data there.
 */
import { Layout, prefab, wire, type Content } from "engine";
import { Poster } from "client/activities/Activity/Blocks/poster";
import { CardButton, PairCard, whileSingle } from "client/activities/TeamUp/Blocks/pair";
import { Note, Section, WIDTH } from "client/activities/TeamUp/Blocks/section";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell, RewardRow } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { ActLoveWalk } from "../Scripts/ActLoveWalk";
import { events } from "../Scripts/ActLoveWalkConfig";
import { ActLoveWalkTaskItem } from "../Scripts/ActLoveWalkTaskItem";

const theme = "ActLoveWalk";
/**
 * Two components are wired: the page through this one, and each single event row through the next.
 */
const $ = wire(ActLoveWalk);
const item = wire(ActLoveWalkTaskItem);

/** The events stand left and right in turn, with footprints between them. */
function Event({ index }: { index: number }): Content {
  // The first event has side -1 and is shifted 37 to the left, with its footprints on the right at
  // 278 and 288; the second is the mirror image.
  const side = index % 2 ? 1 : -1;
  // Shared by the event's name and its rewards, so that both begin at the same left edge.
  const left = { anchor: [0, 0.5], x: -118 } as const;
  return (
    <node name={`event${index + 1}`} size={[WIDTH, 184]}>
      <ActLoveWalkTaskItem ref={$.taskList} />
      {index < events.length - 1 &&
        [0, 1].map((step) => (
          <Picture
            frame="ActLoveWalk|Texture/steps"
            x={-side * (278 + step * 10)}
            y={-20 - step * 52}
            angle={180}
            opacity={110}
          />
        ))}
      <Picture frame="Common|Texture/row" sliced size={[566, 184]} x={side * 37}>
        <Picture frame={`${theme}|Texture/event_${index + 1}`} x={-200} y={2} />
        <Text text={events[index]!.name} bold fontSize={30} {...left} y={58} />
        <Text label={item.title} bold fontSize={23} color={0x5560c0} anchor={[1, 0.5]} x={262} y={57} />
        <node ref={item.rewardListNode} name="rewards" size={[100, 100]} {...left} y={-22}>
          <Layout gapX={8} fitContent />
          <RewardCell size={100} />
        </node>
        <PictureButton
          name="state"
          size={[148, 64]}
          sprite={item.currentStateSprite}
          x={190}
          y={-22}
          click={item.onTaskClick}
        >
          <Picture ref={item.reddot} name="dot" frame="Common|Texture/dot" x={64} y={24} />
        </PictureButton>
      </Picture>
    </node>
  );
}

/**
 * The name is only a caption. What the row shows depends on which box comes first, as the page
 * fills the rows by index from its list of gift boxes.
 */
function Box({ name }: { name: string }): Content {
  return (
    <Picture name="giftBox" frame="Common|Texture/row" sliced size={[WIDTH, 196]}>
      <Text text={name} bold fontSize={28} y={64} />
      <RewardRow row={$.giftBoxNodes} size={112} gap={10} canPreview={false} y={-20} />
    </Picture>
  );
}

/**
 * Placed on both buttons that open the task list; the page switches all these dots together.
 */
const dot = (x: number, y: number) => (
  <Picture ref={$.taskReddots} name="taskDot" frame="Common|Texture/dot" x={x} y={y} />
);

/**
 * The event list is mapped from the config, so a new event there also needs its own numbered
 * texture. The two new gift rows must both stay, because the page fills two without checking that
 * they exist.
 */
export default prefab(
  ActLoveWalk,
  { rulePopup: "ActLoveWalkRule", scoreLogPopup: "ActLoveWalkRewardRecords" },
  <Poster theme={theme}>
    <PairCard
      theme={theme}
      pair={$.pair}
      caption="共计获得信物："
      faces={{ vacant: "待加入", wearsFrame: false }}
      seatClick={$.onTouchBind}
      buttons={
        <>
          <CardButton ref={whileSingle} text="前往绑定" click={$.onTouchBind} />
          <CardButton text="获取信物" color="green" click={$.onOpenTaskList}>
            {dot(90, 26)}
          </CardButton>
          <CardButton text="信物明细" color="blue" click={$.onTouchDetail} />
        </>
      }
    >
      <Note text="活动期间，小窝绑定门槛下降至777守护值" />
    </PairCard>
    <Section theme={theme} title="七夕之约">
      {events.map((_, index) => (
        <Event index={index} />
      ))}
      <TextButton text="获取信物" color="green" size={[320, 92]} click={$.onOpenTaskList}>
        {dot(146, 34)}
      </TextButton>
    </Section>
    <Section theme={theme} title="戒指礼盒">
      <Note text="每收到一个礼盒，可随机获得其中一项奖励" />
      <Box name="缪斯宇宙礼盒" />
      <Box name="永恒誓言礼盒" />
    </Section>
    <Section theme={theme} title="礼物上新">
      {[0, 1].map(() => (
        <node size={[WIDTH, 188]}>
          <RewardRow row={$.newGiftRows} size={132} gap={50} named canPreview={false} y={28} />
        </node>
      ))}
    </Section>
  </Poster>,
);
