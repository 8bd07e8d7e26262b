/*
 * Builds the page of the cat collection and connects its nodes to the scripts that run them. From
 * top to bottom come the board of nine cats with the combine button, the tasks with an invitation
 * row, the prize wheel and the rules. The refs are the link: each names the script field that a
 * node or component fills, so a change in nesting or order here can break code there.
 */
import { Button, prefab, wire, type Content } from "engine";
import { Counter, Panel, Poster, Ribbon } from "client/activities/Activity/Blocks/poster";
import { ROW, TaskList } from "client/activities/Activity/Blocks/rows";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ChipItem } from "../Scripts/ChipItem";
import { ChipLottery, RewardPosArray } from "../Scripts/ChipLottery";
import { ChipRewardItem } from "../Scripts/ChipRewardItem";
import { ChipTask } from "../Scripts/ChipTask";
import { CollectChip } from "../Scripts/CollectChip";

/**
 * Refs through this one fill fields of the page's own script; the cats, the wheel and the prizes
 * have their own.
 */
const $ = wire(CollectChip);
const theme = "ActCollectChip";
/**
 * Turns "wheel" into "ActCollectChip|Texture/wheel".
 */
const texture = (name: string) => `${theme}|Texture/${name}`;

/**
 * `at` runs from 0 to 8, row by row, three to a row. For 5 the column is 2 and the row 1, so x =
 * 214 and y = 262 - 206 = 56. The count's text must stay a direct child of the badge, because
 * ChipItem hides the label's parent when the count is 0.
 */
function Cat({ at }: { at: number }): Content {
  const chip = wire(ChipItem);
  return (
    <Picture
      name={`chip${at + 1}`}
      frame="Common|Texture/row"
      sliced
      size={[202, 196]}
      x={((at % 3) - 1) * 214}
      y={262 - Math.floor(at / 3) * 206}
    >
      <ChipItem ref={$.chipItems} />
      <Button click={chip.onChipTap} />
      <Picture name="cat" sprite={chip.picture} size={[144, 144]} y={20} />
      <Text label={chip.chipName} bold fontSize={27} y={-70} />
      <Picture ref={chip.lockNode} name="lock" frame="Common|Texture/lock" size={[48, 48]} x={68} y={-62} />
      <Picture name="badge" frame="Common|Texture/pill_green" sliced size={[62, 42]} x={66} y={-66}>
        <Text label={chip.chipCount} title fontSize={25} />
      </Picture>
    </Picture>
  );
}

/**
 * The prizes are made in the order of `RewardPosArray`, so that `cells[i]` lies where the
 * animation takes the paw for prize `i`. The button's two pictures go in as off, then on, since
 * ChipLottery picks them by 0 or 1. The claw's picture sits off-centre inside its node: the script
 * moves the node to a prize's centre, and the paw appears up and to the right of it.
 */
function Wheel(): Content {
  const [lottery, prize] = [wire(ChipLottery), wire(ChipRewardItem)];
  return (
    <node name="lottery" size={[714, 830]}>
      <ChipLottery ref={$.chipLottery} lotteryBtnSpriteFrame={[texture("draw_off"), texture("draw_on")]} />
      <Picture name="wheel" frame={texture("wheel")} scale={1.05} y={-14} />
      <Ribbon theme={theme} text="招财抽奖" y={372} />
      <Picture ref={lottery.highlightBg} name="highlight" frame={texture("highlight")} active={false} />
      {RewardPosArray.map((place) => (
        <Picture name="prize" frame="Common|Texture/panel_white" sliced size={[146, 146]} {...place}>
          <ChipRewardItem ref={lottery.cells} />
          <node ref={prize.rewardShower} name="icon" size={[84, 84]} y={24} />
          <Text label={prize.rewardNum} bold fontSize={20} lineHeight={21} size={[130, 42]} y={-42} />
          <Picture
            ref={prize.receivedMask}
            name="received"
            frame="Common|Texture/shade"
            sliced
            size={[140, 140]}
          >
            <Text text="已获得" title fontSize={32} />
          </Picture>
        </Picture>
      ))}
      <PictureButton
        name="draw"
        size={[190, 190]}
        sprite={lottery.lotteryBtn}
        y={-14}
        click={lottery.onLottery}
      />
      <node ref={lottery.catclaw} name="claw" active={false}>
        <Picture frame={texture("claw")} x={58} y={56} angle={20} />
      </node>
      <Counter label={lottery.lotteryCountLabel} y={-386} />
    </node>
  );
}

export default prefab(
  CollectChip,
  { rulePopup: "ActChipRule" },
  <Poster theme={theme} time={$.actTimeLabel}>
    <Panel name="board" theme={theme} title="九命招财猫" height={840}>
      {Array.from({ length: 9 }, (_, at) => (
        <Cat at={at} />
      ))}
      <TextButton text="九命合体" color="red" size={[380, 100]} y={-322} click={$.onCombine} />
    </Panel>
    <Panel theme={theme} title="收集招财猫" height={750}>
      <TaskList list={$.chipTaskList} kind={ChipTask} y={312}>
        <Text label={wire(ChipTask).statusDesc} bold fontSize={26} color={0xe0562c} x={-10} y={2} />
        <Picture frame={texture("some_cat")} x={90} y={4} />
      </TaskList>
      <Picture name="invite" frame="Common|Texture/row_yellow" sliced size={[ROW.width, ROW.height]} y={-268}>
        <Text text="每邀请1位新玩家得2只" bold fontSize={27} anchor={[0, 0.5]} x={-298} y={2} />
        <Picture frame={texture("some_cat")} x={90} y={4} />
        <TextButton
          text="去邀请"
          color="green"
          size={[148, 64]}
          fontSize={29}
          x={230}
          y={2}
          click={$.showInviteList}
        />
      </Picture>
    </Panel>
    <Wheel />
    <Text
      label={$.actRuleLabel}
      color={0xffffff}
      fontSize={25}
      lineHeight={36}
      overflow="grow"
      size={[660, 36]}
    />
  </Poster>,
);
