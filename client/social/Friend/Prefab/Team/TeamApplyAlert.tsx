/*
 * Lays out the popup in which applications to the team are approved or refused. TeamApplyAlert
 * counts and renders the rows, and the TeamApplyListItem on each row shows one applicant and takes
 * the verdict. It uses ListBox directly, as SheetList brings a panel made for a full page.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { EmptyTip, ListBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { Verdict } from "client/Scripts/Service/clanRules";
import { Dialog, fromLeft } from "../../Blocks/frames";
import { TeamApplyAlert, TeamApplyListItem } from "../../Scripts/Team/TeamApplyAlert";

const [$, item] = [wire(TeamApplyAlert), wire(TeamApplyListItem)];
/**
 * Shared by both buttons of a row, so one handler takes both answers; `data` carries the Verdict
 * as a string and is what tells them apart.
 */
const verdict = { size: [116, 68], click: item.onDealApply } as const;

/**
 * The row is 128 high, so its top edge is at 64, and the line, 2 thick at y 63, lies flush against
 * it. The line has a ref so that the item can reach it separately.
 */
const row = (
  <node name="TeamApplyListItem" size={[610, 128]}>
    <TeamApplyListItem />
    <Picture ref={item.line} name="line" frame="Common|Texture/line" sliced size={[470, 2]} x={60} y={63} />
    <Avatar size={96} x={-241} avatar={item.avatar} />
    <Text bold fontSize={32} anchor={fromLeft} x={-175} y={24} label={item.nickname} />
    <Picture name="charm" size={[48, 45]} x={-151} y={-26} sprite={item.charm} />
    <Picture name="medal" size={[50, 50]} x={-97} y={-25} sprite={item.medal} />
    <Text fontSize={24} color={FAINT} x={-44} y={-26} label={item.tier} />
    <TextButton name="refuse" text="拒绝" color="grey" x={96} data={String(Verdict.Refuse)} {...verdict} />
    <TextButton
      name="approve"
      text="同意"
      color="green"
      x={228}
      data={String(Verdict.Approve)}
      {...verdict}
    />
  </node>
);

/**
 * The ref is passed through Dialog to its Popup, so `frame` concerns the panel and not the shade
 * around it.
 */
export default prefab(
  TeamApplyAlert,
  {},
  <Dialog ref={$.frame} name="TeamApplyAlert" title="新成员申请" size={[680, 760]} close={$.close}>
    <ListBox name="rows" size={[610, 620]} y={-16} row={row} render={$.onRenderList} list={$.list} />
    <EmptyTip node={$.emptyTip} picture="Home|Texture/Tab/Friend/empty" text="暂无成员申请" />
  </Dialog>,
);
