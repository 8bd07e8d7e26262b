/*
 * Lists the contests a player can enter as a column of cards, with a scrolling notice in the
 * footer and a panel for when nothing is open. ChallengeListAlert owns the page and gathers the
 * cards, while a ChallengeItem on each card holds that card's labels. Cards, notice and closed
 * panel all start inactive, so the page shows little until the script has decided what is open.
 */
import { Layout, Mask, prefab, RichText, Widget, wire, type Content, type Label, type Wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Fox } from "client/Common/Blocks/fox";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { MatchType } from "client/Scripts/Service/Constant";
import { ChallengeItem, ChallengeListAlert } from "../../Scripts/Challenge/ChallengeListAlert";
import { KINDS } from "../../Scripts/Challenge/kinds";

const $ = wire(ChallengeListAlert);
/**
 * These wires belong to the ChallengeItem of a card, so elements using them have to sit inside a
 * Contest.
 */
const $item = wire(ChallengeItem);

/**
 * The name selects the texture, so "3v3" needs card_3v3, while the kind selects the title and the
 * match type. The two aren't checked against each other and must be paired by the caller.
 */
function Contest({ name, kind, children }: { name: string; kind: MatchType; children: Content }): Content {
  // One handler serves all the cards and learns which was pressed from data, where the kind
  // travels as a string and has to be turned back into a number before it is compared with
  // MatchType. A kind without an entry in KINDS would throw while the title is read.
  return (
    <PictureButton
      name={`ChallengeItem_${name}`}
      frame={`Secondary|Texture/Challenge/card_${name}`}
      size={[702, 280]}
      active={false}
      click={$.onOpenChallengePage}
      data={String(kind)}
    >
      <ChallengeItem ref={$.items} matchType={kind} />
      <Text text={KINDS[kind]!.title} title fontSize={52} anchor={[0, 0.5]} x={-74} y={76} />
      {children}
    </PictureButton>
  );
}

/**
 * A shaded line with a caption on the left, a number and a coin. The number is anchored at its
 * right edge, so longer amounts grow towards the caption and never run into the coin.
 */
function Amount({
  name,
  text,
  label,
  y,
}: {
  name: string;
  text: string;
  label: Wire<Label>;
  y: number;
}): Content {
  return (
    <Picture frame="Common|Texture/shade" sliced size={[390, 56]} x={122} y={y}>
      <Text text={text} bold color={0xffffff} fontSize={27} anchor={[0, 0.5]} x={-172} />
      <Text name={name} title color={0xffe14d} fontSize={36} anchor={[1, 0.5]} x={134} label={label} />
      <Picture frame="Common|Texture/coin" size={[42, 42]} x={164} />
    </Picture>
  );
}

/**
 * The two amounts stand 68 apart and are 56 high, which leaves a gap of 12. The single and 3v3
 * cards both use this block; the clan card has its own lines instead.
 */
function Coins(): Content {
  return (
    <>
      <Amount name="CurrentTotal" text="当前奖池" label={$item.totalRewardLabel} y={2} />
      <Amount name="CurrentMax" text="最高可得" label={$item.topRewardLabel} y={-66} />
      <Picture
        ref={$item.freeTip}
        name="free"
        frame="Secondary|Texture/Challenge/free"
        x={268}
        y={128}
        angle={-6}
      />
    </>
  );
}

/**
 * The contests node has no height of its own: it is anchored at the top and its column layout fits
 * it to its content. In the footer, the mask cuts the notice to a window 620 wide, so a longer
 * text can be moved through it.
 */
export default prefab(
  ChallengeListAlert,
  {},
  <Page
    title="挑战赛"
    back={$.close}
    footer={
      <Picture
        ref={$.peakBottom}
        name="peak"
        frame="Common|Texture/pill"
        sliced
        size={[710, 64]}
        active={false}
      >
        <node name="window" size={[620, 56]} x={26}>
          <Mask />
          <node name="text" anchor={[0, 0.5]} color={0xffffff}>
            <RichText ref={$.peakRichText} fontSize={28} />
          </node>
        </node>
        <Picture frame="Secondary|Texture/Challenge/horn" x={-318} />
      </Picture>
    }
  >
    <node name="contests" size={[750, 0]} anchor={[0.5, 1]}>
      <Widget top={8} />
      <Layout kind="column" gapY={32} fitContent />
      <Picture name="hours" frame="Common|Texture/pill_cream" sliced size={[380, 52]}>
        <Text text="每天20:00-23:00开放" bold />
      </Picture>
      <Contest name="single" kind={MatchType.SingleChallenge}>
        <Coins />
      </Contest>
      <Contest name="3v3" kind={MatchType.Team3v3Challenge}>
        <Coins />
      </Contest>
      <Contest name="team" kind={MatchType.Clan3v3}>
        <Text text="为战队而战，赢专属称号" bold color={0xffffff} edge={3} anchor={[0, 0.5]} x={-70} y={6} />
        <Picture frame="Common|Texture/shade" sliced size={[390, 56]} x={122} y={-66}>
          <Text text="周末19:00-22:00开放" bold color={0xffe14d} label={$item.labTime} />
        </Picture>
      </Contest>
    </node>
    <Picture
      ref={$.closeNode}
      name="closed"
      frame="Common|Texture/panel"
      sliced
      size={[640, 620]}
      y={30}
      active={false}
    >
      <Fox scale={1.1} y={-140} />
      <Text text="暂无赛事开放中" bold fontSize={40} y={-210} />
    </Picture>
  </Page>,
);
