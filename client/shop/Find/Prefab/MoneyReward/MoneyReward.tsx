/*
 * Lays out the bounty popup: a coin task and a diamond task one above the other, and a button at
 * the foot to swap them. Both tasks come from the same Panel block, each with its own BountyPanel
 * component that holds the texts, stamps and button. Taps on the action buttons, however, go to
 * MoneyReward, which has a handler for each currency. MoneyReward also reaches the two panels
 * through its own wires.
 */
import { Layout, Mask, prefab, Widget, wire, type Content, type Wire } from "engine";
import { PictureButton, type Click } from "client/Common/Blocks/buttons";
import { RewardTitle } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { FAINT, Text } from "client/Common/Blocks/text";
import { BountyPanel, PANEL_HEIGHT } from "../../Scripts/MoneyReward/BountyPanel";
import { MoneyReward } from "../../Scripts/MoneyReward/MoneyReward";

/**
 * `$` is the popup, `task` the panel in which the wire is used; both panels share the `task`
 * wires.
 */
const [$, task] = [wire(MoneyReward), wire(BountyPanel)];

interface PanelProps {
  name: string;
  /**
   * The field of MoneyReward that is to hold this panel's component, such as `$.coinPanel`.
   */
  panel: Wire<BountyPanel>;
  /**
   * The picture behind the whole panel; `heap` is the one in the niche.
   */
  ground: string;
  heap: string;
  click: Click;
}

/**
 * Progress, both stamps and the action button start inactive, so a fresh panel shows just the task
 * and its bounty until a script turns them on. The stamps lie on the same spot, so no more than
 * one should be active at a time.
 */
function Panel({ name, panel, ground, heap, click }: PanelProps): Content {
  // The common left edge of the words. The action button, 356 wide around x 82, starts at -96 as
  // well, so the two must move together.
  const left = { anchor: [0, 0.5], x: -96 } as const;
  // The panel starts at its plain height. The words are tied to its top and the button to its
  // bottom, so they keep their distance from the edges if the height changes. `plates` and
  // `currencies` are plain lists, so their order is part of the agreement with BountyPanel.
  return (
    <Picture name={name} frame={ground} sliced size={[580, PANEL_HEIGHT.plain]}>
      <BountyPanel
        ref={panel}
        plates={[
          "Common|Texture/button_green",
          "Find|Texture/Bounty/clock",
          "Common|Texture/button_grey",
          "Common|Texture/button_orange",
        ]}
        currencies={["Common|Texture/coin", "Common|Texture/diamond"]}
      />
      <Picture name="niche" frame="Common|Texture/row" sliced size={[156, 236]} x={-192} y={2}>
        <Text text="赏金" bold fontSize={26} color={FAINT} y={88} />
        <Picture frame={heap} size={[140, 140]} y={16} />
        <Text name="bounty" label={task.bounty} title fontSize={42} y={-76} />
      </Picture>
      <node name="words">
        <Widget top={50} />
        <Text name="title" label={task.title} title fontSize={38} {...left} />
        <Text
          name="description"
          label={task.description}
          bold
          fontSize={25}
          align="left"
          size={[366, 36]}
          {...left}
          y={-50}
        />
        <Text name="challengers" label={task.challengers} fontSize={22} {...left} y={-86} />
        <Text
          name="progress"
          label={task.progress}
          bold
          fontSize={26}
          color={0xc93a30}
          {...left}
          y={-126}
          active={false}
        />
        <Picture
          ref={task.finished}
          name="finished"
          frame="Find|Texture/Bounty/finished"
          x={204}
          y={8}
          angle={10}
          active={false}
        />
        <Picture
          ref={task.unfinished}
          name="unfinished"
          frame="Find|Texture/Bounty/unfinished"
          x={204}
          y={8}
          angle={10}
          active={false}
        />
      </node>
      <PictureButton
        name="action"
        frame="Common|Texture/button_green"
        sliced
        size={[356, 80]}
        x={82}
        click={click}
        button={task.button}
        active={false}
      >
        <Widget bottom={26} />
        <node name="line" y={3}>
          <Layout kind="row" gapX={10} fitContent />
          <Picture name="icon" size={[42, 42]} sprite={task.priceIcon} />
          <Text name="price" label={task.price} title fontSize={28} />
          <Text name="text" label={task.action} title fontSize={28} />
        </node>
      </PictureButton>
    </Picture>
  );
}

/**
 * The column adds up to the dialog's 828: head 66, tasks 574, foot 160 and 28 below. The mask cuts
 * off whatever reaches past the tasks' 600 by 574, such as a panel that has moved or grown. At the
 * foot, the free text and the diamond cost share y -48; the cost starts hidden, and showing both
 * would print one over the other.
 */
export default prefab(
  MoneyReward,
  { swapIcons: ["Find|Texture/Bounty/swap_video", "Find|Texture/Bounty/swap"] },
  <node name="MoneyReward">
    <Shade />
    <Picture name="dialog" frame="Common|Texture/popup" sliced size={[660, 828]}>
      <Layout kind="column" bottom={28} fitContent />
      <node name="head" size={[660, 66]}>
        <RewardTitle text="赏金任务" y={30} scale={0.9} />
        <PictureButton name="close" frame="Common|Texture/close" x={312} y={15} click={$.close} />
      </node>
      <node name="tasks" size={[600, 574]}>
        <Mask />
        <Layout kind="column" gapY={14} fitContent />
        <Panel
          name="coinTask"
          panel={$.coinPanel}
          ground="Find|Texture/Bounty/panel_coin"
          heap="Find|Texture/Bounty/coins"
          click={$.onCoinBtnClick}
        />
        <Panel
          name="diamondTask"
          panel={$.diamondPanel}
          ground="Find|Texture/Bounty/panel_diamond"
          heap="Find|Texture/Bounty/diamonds"
          click={$.onDiamondBtnClick}
        />
      </node>
      <node name="foot" size={[660, 160]}>
        <node ref={$.swapButton} name="pulse" y={20}>
          <PictureButton
            name="swap"
            frame="Common|Texture/button_orange"
            sliced
            size={[300, 84]}
            click={$.onChangeTask}
          >
            <Picture frame="Find|Texture/Bounty/swap" sprite={$.swapIcon} x={-90} y={3} />
            <Text text="更换任务" title fontSize={34} x={28} y={3} />
          </PictureButton>
        </node>
        <Text name="free" label={$.free} bold fontSize={25} color={FAINT} y={-48} />
        <node name="cost" y={-48} active={false}>
          <Picture frame="Common|Texture/diamond" size={[36, 36]} x={-22} />
          <Text label={$.cost} bold anchor={[0, 0.5]} x={2} />
        </node>
      </node>
    </Picture>
  </node>,
);
