/*
 * Lays out the party page as a poster with a pending and a finished section. One row is built for
 * each entry of partyRewards, all of them in the pending section; the view script then fills,
 * hides and moves these rows. Rows, rewards and server tasks are matched by position, so their
 * orders must agree.
 */
import { Layout, prefab, RichText, wire, type Content, type NodeProps } from "engine";
import { Poster, Ribbon } from "client/activities/Activity/Blocks/poster";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { ActHalloweenPartyView } from "../Scripts/ActHalloweenPartyView";
import { partyRewards } from "../Scripts/records";

const $ = wire(ActHalloweenPartyView);
const theme = "ActHalloweenParty";
const texture = (name: string) => `${theme}|Texture/${name}`;

/**
 * The column fits its content, so it follows the rows that move in and out. The ribbon is the
 * first child, and rows appended later come below it.
 */
function Section({ title, children, ...node }: NodeProps & { title: string; children?: Content }): Content {
  return (
    <node size={[714, 84]} {...node}>
      <Layout kind="column" gapY={18} fitContent />
      <Ribbon theme={theme} text={title} />
      {children}
    </node>
  );
}

function Row({ row }: { row: number }): Content {
  // All rows share one ref and so fill the taskItemList array in order. The script looks up
  // lab_task and btn by name, so these names must stay. Rewards stand 112 apart: the first at x
  // -136, the second at -24. The button passes its row as a string.
  return (
    <Picture ref={$.taskItemList} name={`task${row + 1}`} frame={texture("row")} sliced size={[700, 196]}>
      <Picture name="mark" frame={texture(`mark_${row}`)} x={-266} y={-24} />
      <Picture name="tag" frame={texture("tag")} x={-266} y={56}>
        <Text text={`任务${"一二三四五"[row]}`} title fontSize={27} />
      </Picture>
      <node name="lab_task" anchor={[0, 0.5]} x={-186} y={56}>
        <RichText fontSize={25} />
      </node>
      {partyRewards[row]!.map((reward, at) => (
        <RewardCell reward={reward} size={100} x={at * 112 - 136} y={-24} />
      ))}
      <PictureButton name="btn" size={[162, 70]} x={244} y={-24} click={$.onTouchTask} data={String(row)} />
    </Picture>
  );
}

export default prefab(
  ActHalloweenPartyView,
  { rulePopup: "ActHalloweenPartyRulePopup" },
  <Poster theme={theme} time={$.labTime} gap={24}>
    <Section ref={$.layerUndo} name="pending" title="派对任务">
      {partyRewards.map((_, row) => (
        <Row row={row} />
      ))}
    </Section>
    <Section ref={$.layerFinish} name="finished" title="已完成" />
  </Poster>,
);
