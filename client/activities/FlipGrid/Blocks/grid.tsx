/*
 * Lays out a card-flipping page: a three by three grid of cards with a reward for each row and
 * column, a finale with its countdown, and a list of tasks that give chances to flip. Refs and
 * clicks go through `$` to `GridView`, which holds the state, while each line and task row has a
 * component of its own. `finaleConfirm` builds the popup that asks before the finale.
 */
import { Button, prefab, RichText, wire, type Content, type Label, type NodeProps, type Ref } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { Counter, FooterGround, Panel, Poster, type Theme } from "client/activities/Activity/Blocks/poster";
import { ROW, TaskList } from "client/activities/Activity/Blocks/rows";
import { Shine } from "client/activities/Activity/Blocks/shine";
import { Bar } from "client/Common/Blocks/bar";
import { ButtonPlate, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import type { RewardPreview } from "client/Common/Scripts/Reward/ActRewardPreviewer";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { ActMidAutumnConfirm } from "../Scripts/ActMidAutumnConfirm";
import { GridView } from "../Scripts/GridView";
import { GridLine, GridTask } from "../Scripts/rows";

const $ = wire(GridView);
/**
 * Serves as rows and as columns, and as the index into `XS` and `YS`.
 */
const THREE = [0, 1, 2];
/** The middles of the three columns and rows of cards, and of the line rewards behind them. */
const XS = [-240, -72, 96, 258];
/**
 * Index 3 holds the line rewards: `XS[3]` is right of the cards, `YS[3]` below them. The corner
 * where the two meet belongs to no line and takes the button to the tasks.
 */
const YS = [190, 22, -146, -304];

interface GridPageProps {
  theme: Theme;
  time?: Ref<Label>;
  /**
   * `grid`, `finale` and `tasks` are panel titles, `flip` is the footer's button, and `enjoy` and
   * `enjoyed` are the finale's button before and after its use.
   */
  captions: { grid: string; tasks: string; finale: string; flip: string; enjoy: string; enjoyed: string };
  description: string;
  /** What the finale can bring, each with a word under it. */
  showcase: readonly [ShownReward, string][];
  /**
   * Sets the height of the task panel, so it must match the number of rows shown.
   */
  taskCount: number;
  /** The previewer of a line that is locked or already claimed. */
  linePreviewer: UINameFor<RewardPreview>;
  /** The finale's button still takes taps after the finale; the server then refuses. */
  canRetry?: boolean;
}

/** The root of a `GridView`'s prefab. The theme's bundle has "card_back" and the banners. */
export function GridPage({
  theme,
  time,
  captions,
  description,
  showcase,
  taskCount,
  linePreviewer,
  canRetry,
}: GridPageProps): Content {
  // The 92 is room for the title and the margins. Rows of 300 in all make a panel of 392, with the
  // list placed at 196 - 56 = 140 above its middle.
  const tasksHeight = taskCount * (ROW.height + ROW.gap) + 92;
  // The order of the nodes matters to whoever reads `cards` and `lines` by index. Cards go row by
  // row, so the last card of the second row is 1 * 3 + 2 = 5; lines are the three rows from the
  // top, then the three columns from the left. The showcase is centred for any length: three
  // rewards stand at -158, 0 and 158. The waiting area and the finale's buttons share almost the
  // same spot and would overlap if both were shown. With `canRetry` the grey plate calls the same
  // handler as the button it replaces.
  return (
    <Poster
      theme={theme}
      time={time}
      scrollView={$.scrollView}
      footer={
        <>
          <FooterGround theme={theme} />
          <TextButton
            name="flip"
            text={captions.flip}
            color="green"
            size={[380, 100]}
            click={$.onTurnOverCard}
          />
        </>
      }
    >
      <Panel theme={theme} title={captions.grid} height={880}>
        <node y={34}>
          <Counter label={$.labelLotteryCount} width={300} x={-166} y={312} />
          <Counter label={$.labelChipCount} width={300} x={166} y={312} />
          {THREE.flatMap((row) =>
            THREE.map((column) => (
              <Picture
                name="Card"
                sprite={$.cards}
                frame={`${theme}|Texture/card_back`}
                x={XS[column]!}
                y={YS[row]!}
              />
            )),
          )}
          {THREE.map((row) => (
            <Line previewer={linePreviewer} x={XS[3]!} y={YS[row]!} />
          ))}
          {THREE.map((column) => (
            <Line previewer={linePreviewer} x={XS[column]!} y={YS[3]!} />
          ))}
          <TextButton
            name="toTasks"
            text="去完成"
            color="blue"
            size={[138, 68]}
            x={XS[3]!}
            y={YS[3]! - 16}
            click={$.onAnchorClick}
            data="翻牌任务"
          >
            <Text text="获取机会" bold fontSize={23} y={54} />
          </TextButton>
        </node>
        <Text text={description} fontSize={23} lineHeight={32} color={FAINT} size={[620, 66]} y={-372} />
      </Panel>
      <Panel theme={theme} title={captions.finale} height={650}>
        <Picture name="banner" sprite={$.banner} size={[640, 230]} y={154} />
        {showcase.map(([reward, word], at) => (
          <RewardCell reward={reward} size={124} x={(at - (showcase.length - 1) / 2) * 158} y={-44}>
            <Text text={word} bold fontSize={23} y={-82} />
          </RewardCell>
        ))}
        <node ref={$.waitArea} name="waiting" y={-220}>
          <Text label={$.labelCountDown} bold fontSize={30} color={0xe0562c} y={22} />
          <Bar bar={$.progressBar} width={600} y={-28} />
        </node>
        <node ref={$.enjoyArea} name="finale" y={-226}>
          <TextButton
            ref={$.enjoyBtn}
            name="enjoy"
            text={captions.enjoy}
            size={[320, 96]}
            click={$.onEnjoyMoon}
          />
          <ButtonPlate
            ref={$.enjoyedNode}
            name="enjoyed"
            text={captions.enjoyed}
            color="grey"
            size={[320, 96]}
          >
            {canRetry && <Button click={$.onEnjoyMoon} />}
          </ButtonPlate>
        </node>
      </Panel>
      <Panel theme={theme} title={captions.tasks} height={tasksHeight}>
        <TaskList list={$.taskWrap} kind={GridTask} y={tasksHeight / 2 - 56}>
          <Text label={wire(GridTask).chances} bold fontSize={26} color={ACCENT} x={70} y={2} />
        </TaskList>
      </Panel>
    </Poster>
  );
}

/**
 * One line's reward, at the place its caller gives. It joins the view's `lines`, but a tap goes to
 * its own `GridLine`, which also gets the previewer's name. The reward cell is laid out empty, and
 * `rewardListNode` and `currentStateSprite` give the component its hold on the reward and the
 * state mark.
 */
function Line({ previewer, ...node }: NodeProps & { previewer: UINameFor<RewardPreview> }): Content {
  const line = wire(GridLine);
  return (
    <node name="line" size={[116, 116]} {...node}>
      <GridLine ref={$.lines} previewer={previewer} />
      <Button click={line.onTaskClick} />
      <Shine size={230} />
      <node ref={line.rewardListNode} name="rewards">
        <RewardCell size={116} />
      </node>
      <Picture name="state" sprite={line.currentStateSprite} size={[46, 46]} x={46} y={46} />
    </node>
  );
}

/** A whole prefab. */
export function finaleConfirm(theme: Theme, title: string) {
  // The message has no text in the layout; `msgLabel` hands the label to `ActMidAutumnConfirm`,
  // whose `onConfirm` also answers the button.
  const confirm = wire(ActMidAutumnConfirm);
  return prefab(
    ActMidAutumnConfirm,
    {},
    <PosterPopup theme={theme} title={title} height={440}>
      <node name="message" y={46}>
        <RichText ref={confirm.msgLabel} fontSize={32} lineHeight={52} align="center" />
      </node>
      <TextButton name="confirm" text="确认" size={[300, 92]} y={-128} click={confirm.onConfirm} />
    </PosterPopup>,
  );
}
