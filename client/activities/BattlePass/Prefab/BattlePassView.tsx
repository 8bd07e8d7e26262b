/*
 * Lays out the main page of the pass: a head with the level and the tabs, two panels below it, and
 * the unlock button at the foot. The panels fill the same area, so only one may be active at a
 * time. A touch on the tabs reaches the view's onToggleChange, which swaps them. Numbers, bar
 * width and red dots are set by BattlePassView when it renders.
 */
import { prefab, Widget, wire, type Content } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CountDowmHelper } from "client/Scripts/Component/CountDowmHelper";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { Ground, Skin, Skinned, SkinnedButton, Styled } from "../Blocks/skinned";
import { Tasks } from "../Blocks/tasks";
import { Track } from "../Blocks/track";
import { BattlePassToggleGroup } from "../Scripts/BattlePassToggleGroup";
import { BattlePassView } from "../Scripts/BattlePassView";
import { BattlePassTaskLayer } from "../Scripts/Tasks/BattlePassTaskLayer";
import { BattlePassRewardLayer } from "../Scripts/Track/BattlePassRewardLayer";

const $ = wire(BattlePassView);
/** The height of the level and the tabs above the two panels, in design units. */
const HEAD = 312;
/**
 * The look shared by the weekly limit, the score and the time left.
 */
const small = { bold: true, fontSize: 22, color: 0xffffff, edge: 3 } as const;

/**
 * The reward panel starts active and the task panel inactive, which matches tab 1, the tab the
 * toggle group selects as it loads. Both panels use the same Widget margins as the splash behind
 * them, so the three change together through HEAD.
 */
export default prefab(
  BattlePassView,
  {},
  <Page
    name="BattlePassView"
    title={DisplayNames.battlePass}
    back={$.close}
    background="BattlePass|Texture/background"
    skyParts={<Skin as="background" />}
    aside={<PictureButton name="rule" frame="Common|Texture/help" click={$.onTouchRule} />}
  >
    <Ground name="splash" size={[750, 900]}>
      <Widget top={HEAD} bottom={0} />
    </Ground>
    <node ref={$.panel1} name="panel1" size={[750, 900]}>
      <Widget top={HEAD} bottom={0} />
      <BattlePassRewardLayer ref={$.rewardLayer} />
      <Track />
    </node>
    <node ref={$.panel2} name="panel2" size={[750, 900]} active={false}>
      <Widget top={HEAD} bottom={0} />
      <BattlePassTaskLayer ref={$.taskLayer} />
      <Tasks />
    </node>
    <LevelPanel />
    <Tabs />
    <node name="foot" size={[750, 104]}>
      <Widget bottom={30} />
      <SkinnedButton
        as="btn_big"
        button={$.btnBuy}
        text="解锁高级奖励"
        fontSize={40}
        click={$.onTouchUnlockSpecial}
      />
    </node>
  </Page>,
);

/**
 * The bar is anchored at its left edge and placed at -228, half of its full width of 456, so it
 * grows to the right as the view changes its width. The same 456 stands in barDefaultWidth of
 * BattlePassView; change both together, and the x with them.
 */
function LevelPanel(): Content {
  // Level and remaining time start at the same left edge, so longer texts grow to the right and
  // stay aligned.
  const left = { anchor: [0, 0.5], x: -322 } as const;
  return (
    <Skinned as="level_panel">
      <Widget top={4} />
      <Skinned as="icon_battle" x={256} y={30} />
      <Styled as="lab_level" label={$.labLevel} title fontSize={60} {...left} y={52} />
      <Styled as="lab_limite" label={$.labLimite} {...small} anchor={[1, 0.5]} x={138} y={38} />
      <Skinned as="progress_bg" x={-91} y={-6}>
        <Skinned as="progress_bar" ref={$.progressBar} sliced size={[456, 24]} anchor={[0, 0.5]} x={-228} />
        <Styled as="lab_score" label={$.labScore} {...small} />
      </Skinned>
      <node name="time" y={-54}>
        <CountDowmHelper ref={$.labTime} />
        <Styled as="lab_time" label={wire(CountDowmHelper).labTime} {...small} {...left} />
      </node>
      <SkinnedButton
        as="btn_buyLevel"
        button={$.btnBuyLevel}
        text="购买等级"
        x={252}
        y={-52}
        click={$.onTouchBuyLevel}
      />
    </Skinned>
  );
}

/**
 * The toggle group sits on the background node and listens there, so the two highlights and the
 * texts need no touch handlers. Each highlight shares its x, -135 or 135, with its text. The dots
 * come last so that they are drawn over the tabs.
 */
function Tabs(): Content {
  // A second wire, since the highlights are fields of the toggle group while the dots belong to
  // the view.
  const tabs = wire(BattlePassToggleGroup);
  return (
    <Skinned as="toggle_bg">
      <Widget top={222} />
      <BattlePassToggleGroup toggleChangeEvent={$.onToggleChange} />
      <Skinned as="toggle_left" ref={tabs.toggle1} x={-135} />
      <Skinned as="toggle_right" ref={tabs.toggle2} x={135} />
      <Text text="奖励" title fontSize={36} x={-135} y={2} />
      <Text text="任务" title fontSize={36} x={135} y={2} />
      <Picture ref={$.redPointLeft} name="rewardDot" frame="Common|Texture/dot" x={-72} y={20} />
      <Picture ref={$.redPointRight} name="taskDot" frame="Common|Texture/dot" x={198} y={20} />
    </Skinned>
  );
}
