/*
 * Builds the page of a recharge festival around `RebateView`: a showcase of prizes, a panel for
 * the extra diamonds and a panel with one row per tier. Whatever comes from `tiers` is fixed when
 * the prefab is built, while the view later fills the wired labels and rows from the player's
 * record. The two meet by position, so the tiers must stand in the same order as the record's
 * `task_array`.
 */
import { prefab, wire, type Content, type Label, type NodeProps, type Wire } from "engine";
import { Counter, Panel, Poster, themed, type Theme } from "client/activities/Activity/Blocks/poster";
import type { Rewards } from "client/activities/Activity/Scripts/ActRewardPopup";
import { ActView } from "client/activities/Activity/Scripts/ActView";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { ActCustomRewardItem } from "client/Common/Scripts/Reward/ActCustomRewardItem";
import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { RebateRow, RebateView } from "../Scripts/RebateView";
import { offerText } from "../Scripts/record";
import type { Tier } from "../Scripts/tiers";

/**
 * Stands for the view's fields: a label or row given one of these ends up in that field of
 * `RebateView`.
 */
const $ = wire(RebateView);
/**
 * Both the height of a row's picture and the base of the step between rows, so a change here keeps
 * the rows from overlapping.
 */
const ROW_HEIGHT = 196;

export interface RebateMember {
  theme: Theme;
  tiers: readonly Tier[];
  rulePopup: UINameFor;
  rewardPopup: UINameFor<Rewards>;
  /** The caption on the button of a tier that is not reached. */
  lockedCaption?: string;
  /** Writes the offer from the record. */
  describesOffer?: boolean;
  /**
   * Without it no time label is wired, `labTime` stays null and the view skips it.
   */
  showsEnd?: boolean;
}

/** The whole page of a festival's rebate. */
export function rebate({ theme, tiers, lockedCaption, describesOffer, showsEnd, ...fields }: RebateMember) {
  // `fields` holds what the destructuring left over, the names of the two popups, and they become
  // properties of the view.
  return prefab<RebateView>(
    RebateView,
    fields,
    <Poster theme={theme} time={showsEnd ? $.labTime : undefined}>
      <Showcase tiers={tiers} />
      <BonusOffer theme={theme} chance={$.labChance} desc={describesOffer ? $.labDesc : undefined} />
      <TierOffer theme={theme} title="充值福利二" tiers={tiers} lockedCaption={lockedCaption} />
    </Poster>,
  );
}

/** The best prizes, on the first screen: the tiers themselves begin below it. */
export function Showcase({ tiers }: { tiers: readonly Tier[] }): Content {
  // Needs at least one tier, and a last tier with both a title and a gift; the assertions below
  // only quiet the compiler.
  const { box, title, gift } = tiers.at(-1)!;
  // Only the ids are kept, so the cells get no count. For `tiers.qixi` these are 2091, 2092 and
  // 2095, placed at x = -176, -62 and 52.
  const cards = [tiers[0]!.box, box, gift!].map(({ id }) => ({ type: RewardType.GiftCard, id }));
  return (
    <node name="showcase" size={[714, 104]}>
      <Text text={"累充\n可得"} title fontSize={38} lineHeight={46} color={0xffe36e} x={-292} />
      {cards.map((card, at) => (
        <RewardCell reward={card} size={100} x={-176 + at * 114} />
      ))}
      <TitleCell reward={title!} x={208} />
    </node>
  );
}

/**
 * Labels are passed in as wires, so the panel can serve a page whose view is not a `RebateView`.
 */
interface BonusOfferProps {
  theme: Theme;
  chance: Wire<Label>;
  desc?: Wire<Label>;
  text?: string;
}

/** The extra diamonds, and the way to the store. */
export function BonusOffer({
  theme,
  chance,
  desc,
  text = offerText({ rebate_rate: 0.2, max_rebate_count: 20 }),
}: BonusOfferProps): Content {
  // The default text reads 20% and 20 times. With `desc` wired, the view overwrites it from the
  // record; without it, this text stays, whatever the record says.
  return (
    <Panel theme={theme} title="充值福利一" height={300}>
      <Picture frame="Rebate|Texture/bonus" x={-252} y={26} />
      <Text
        text={text}
        label={desc}
        bold
        fontSize={25}
        lineHeight={40}
        align="left"
        size={[500, 88]}
        x={76}
        y={38}
      />
      <Counter label={chance} width={370} x={-130} y={-72} />
      <TextButton text="去充值" size={[230, 84]} x={196} y={-70} click={wire(ActView).onTouchRecharge} />
    </Panel>
  );
}

/**
 * The tiers' panel always wires its progress label and rows to `RebateView`, so it belongs on a
 * page of that view.
 */
interface TierOfferProps extends Pick<RebateMember, "theme" | "tiers" | "lockedCaption"> {
  title: string;
  /** Dark letters on the buttons, in place of white ones with an edge. */
  isPlain?: boolean;
}

/**
 * Lays the rows out from the top down around the panel's centre. Five tiers give a step of 208, a
 * height of 1240 and a top of 620; the first row is centred at y = 352 and the fifth at -480,
 * which leaves 42 below the last row. The names `tier1`, `tier2` and so on are the paths by which
 * the tests find a row's button.
 */
export function TierOffer({ title, tiers, ...row }: TierOfferProps): Content {
  const step = ROW_HEIGHT + 12;
  // The 200 covers the 170 above the first row, for the title, the note and the counter, and the
  // margin at the bottom.
  const height = tiers.length * step + 200;
  const top = height / 2;
  return (
    <Panel theme={row.theme} title={title} height={height}>
      <Text text="活动期间，累计充值达到金额可获得对应奖励" bold fontSize={26} y={top - 76} />
      <Counter label={$.labProgress} width={400} y={top - 130} />
      {tiers.map((tier, at) => (
        <TierRow name={`tier${at + 1}`} tier={tier} {...row} y={top - 170 - ROW_HEIGHT / 2 - at * step} />
      ))}
    </Panel>
  );
}

/** Its texts tell the counts, so its cells show none. */
function TierRow({
  theme,
  tier,
  lockedCaption = "未解锁",
  isPlain,
  ...node
}: NodeProps & Omit<TierOfferProps, "title" | "tiers"> & { tier: Tier }): Content {
  // These wires belong to the `RebateRow` placed inside the same picture, so each row fills its
  // own labels and button.
  const row = wire(RebateRow);
  // The first tier of a ladder has neither title nor gift; both cells are then left out and
  // `extras` is empty.
  const { yuan, box, title, gift, extras } = tier;
  // Shared by the two lines of text. With extras they sit at y = 73 and 42, on either side of the
  // money plate's 58; without them the single line moves to 58.
  const line = { bold: true, align: "left", x: 76 } as const;
  // `$.rows` gathers one component per row. Captions are looked up by state, while plates and
  // colours have two entries, the second for a reward that can be claimed; changing their order
  // changes what the player sees.
  return (
    <Picture frame="Common|Texture/row" sliced size={[640, ROW_HEIGHT]} {...node}>
      <RebateRow
        ref={$.rows}
        captions={[lockedCaption, "立即领取", "已领取"]}
        plates={[
          isPlain ? "Rebate|Texture/button_pale" : "Common|Texture/button_grey",
          "Common|Texture/button_orange",
        ]}
        captionColors={isPlain ? [0x8a8a8a, 0x000000] : [0xffffff, 0xffffff]}
      />
      <Picture frame={themed(theme, "pill")} sliced size={[144, 56]} x={-234} y={58}>
        <Text name="lab_money" text={`${yuan}元`} label={row.labMoney} title fontSize={33} />
      </Picture>
      <Text
        text={`可获得${box.least}～${box.most}个${box.name}`}
        {...line}
        fontSize={26}
        size={[450, 34]}
        y={extras.length ? 73 : 58}
      />
      <Text text={extras.join(" ")} {...line} fontSize={22} color={0xe0562c} size={[450, 30]} y={42} />
      <RewardCell name="box" reward={{ type: RewardType.GiftCard, id: box.id }} size={100} x={-256} y={-32} />
      {title && <TitleCell reward={title} x={-106} y={-32} />}
      {gift && <RewardCell reward={{ ...gift, num: 0 }} size={100} x={44} y={-32} />}
      <PictureButton
        name="btn"
        sprite={row.plate}
        button={row.button}
        sliced
        size={[188, 76]}
        x={214}
        y={-34}
        click={row.onTouchReceive}
      >
        <Text name="lab" label={row.lab} title={!isPlain} bold={isPlain} fontSize={30} y={3} />
        <Picture ref={row.redPoint} name="red_point" frame="Common|Texture/dot" x={80} y={28} />
      </PictureButton>
    </Picture>
  );
}

/** A title is too wide to be read in a square. */
function TitleCell({ reward, ...node }: NodeProps & { reward: ActReward }): Content {
  // The reward is drawn into the inner node, which at 168 by 80 leaves a margin of at least 8
  // inside the cell.
  return (
    <Picture name="reward_title" frame="Common|Texture/Reward/cell" sliced size={[184, 100]} {...node}>
      <ActCustomRewardItem reward={reward} />
      <node ref={wire(ActCustomRewardItem).rewardShower} size={[168, 80]} y={3} />
    </Picture>
  );
}
