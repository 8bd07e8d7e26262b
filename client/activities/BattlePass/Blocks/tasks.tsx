/*
 * Lays out the task page of the battle pass: a daily and a weekly section in one scrolling list,
 * with a button over its foot that claims everything. The layer's script gets the two row
 * containers and the button through its wires. Each container holds a single row as a pattern,
 * whose parts are wired to the row's own script. Heights follow the content, so sections grow with
 * their rows.
 */
import { Layout, Widget, wire, type Content, type Node, type Wire } from "engine";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import type { PictureName } from "../Scripts/RemoteConfig/keys";
import { BattlePassTaskLayer } from "../Scripts/Tasks/BattlePassTaskLayer";
import { BattlePassTaskRow } from "../Scripts/Tasks/BattlePassTaskRow";
import { LowerVeil, Skinned, SkinnedButton, Styled } from "./skinned";

const $ = wire(BattlePassTaskLayer);
const row = wire(BattlePassTaskRow);

/** What the node of a `BattlePassTaskLayer` holds. */
export function Tasks(): Content {
  // Order is depth here: the veil lies over the list and the button over the veil. The button's
  // foot takes 30 + 104 = 134 units at the bottom, so the list ends with 150 units of room and its
  // last row can be scrolled clear of it.
  return (
    <>
      <ScrollBox
        name="tasks"
        size={[750, 900]}
        gap={14}
        ends={[4, 150]}
        parts={<Widget top={0} bottom={0} />}
      >
        <Section
          name="daily"
          ribbon="daily_label"
          title="每日任务"
          note="每天24点刷新"
          rows={$.dailyLayout}
        />
        <Section
          name="weekly"
          ribbon="week_label"
          title="每周任务"
          note="每周日24点刷新"
          rows={$.weeklyLayout}
        />
      </ScrollBox>
      <LowerVeil />
      <node name="foot" size={[750, 104]}>
        <Widget bottom={30} />
        <SkinnedButton
          as="btn_big"
          ref={$.btnGetAll}
          text="一键领取"
          style="lab_getAll"
          fontSize={40}
          click={$.onTouchGetAll}
        />
      </node>
    </>
  );
}

interface SectionProps {
  name: string;
  ribbon: PictureName;
  title: string;
  note: string;
  /**
   * The node that holds the rows, handed to the layer so that it can tell daily tasks from weekly
   * ones.
   */
  rows: Wire<Node>;
}

function Section({ name, ribbon, title, note, rows }: SectionProps): Content {
  // The height of 460 is only a start, as the column layout fits the panel to its content. The
  // rows container fits itself in the same way, so a longer list pushes the panel's lower edge
  // down and the next section with it.
  return (
    <Skinned as="task_background" name={name} sliced size={[714, 460]}>
      <Layout kind="column" top={28} bottom={40} fitContent />
      <node name="head" size={[650, 72]}>
        <Skinned as={ribbon} x={-184}>
          <Text text={title} title fontSize={32} y={7} />
        </Skinned>
        <Styled as="lab_refresh" text={note} fontSize={24} color={FAINT} anchor={[1, 0.5]} x={316} y={4} />
      </node>
      <node ref={rows} name="rows" size={[650, 100]}>
        <Layout kind="column" gapY={8} fitContent />
        <Row />
      </node>
    </Skinned>
  );
}

function Row(): Content {
  // The claimed mark and the three buttons share one place at the right, so only one of them may
  // be active at a time. The two amounts stand side by side below the description, 120 units
  // apart.
  return (
    <Picture name="task" frame="Common|Texture/row" sliced size={[650, 100]}>
      <BattlePassTaskRow />
      <Styled as="lab_task" label={row.desc} bold align="left" size={[440, 38]} x={-84} y={23} />
      <Amount name="integralReward" icon="icon_integral" badge={row.integralReward} x={-286} />
      <Amount name="coinReward" icon="icon_coin" badge={row.coinReward} x={-166} />
      <node name="state" x={232} y={2}>
        <Styled as="lab_finished" ref={row.claimedMark} text="已领取" bold color={FAINT} />
        <SkinnedButton as="btn_claim" ref={row.btnClaim} text="领取" click={row.onClaim} />
        <SkinnedButton as="btn_toFinish" ref={row.btnToFinish} text="去完成" click={row.onGo} />
        <Skinned as="btn_waitFinish" ref={row.btnWaitFinish}>
          <Text text="待完成" title y={3} />
        </Skinned>
      </node>
    </Picture>
  );
}

/**
 * The wire leads to the icon's node and not to the label, so hiding the badge hides its number
 * too. Code that sets the number has to find the label below it, which is why that child has the
 * fixed name lab_count. The label is anchored at its left edge, so longer numbers grow away from
 * the icon.
 */
function Amount(props: { name: string; icon: PictureName; badge: Wire<Node>; x: number }): Content {
  return (
    <Skinned as={props.icon} ref={props.badge} name={props.name} x={props.x} y={-19}>
      <Styled
        as="lab_task_reward_count"
        name="lab_count"
        bold
        fontSize={25}
        color={ACCENT}
        anchor={[0, 0.5]}
        x={26}
      />
    </Skinned>
  );
}
