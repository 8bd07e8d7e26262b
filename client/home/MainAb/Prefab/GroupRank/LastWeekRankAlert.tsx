/*
 * Lays out the popup with last week's ranking, which springs open by itself because its clip plays
 * on load. The script fills the list through onListRender, one RankLine for a row, and the row of
 * buttons below offers sharing and closing.
 */
import { ClipPlayer, Layout, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { RankLine, ShareButton, springUp } from "client/Common/Blocks/ranking";
import { ACCENT, Text } from "client/Common/Blocks/text";
import { LastWeekRankAlert } from "../../Scripts/GroupRank/LastWeekRankAlert";

const $ = wire(LastWeekRankAlert);

/**
 * The tip at y = -312 lies in the lower end of the list, which reaches from 431 down to -279
 * around its centre at 76, and the buttons, whose top is at -346.
 */
export default prefab(
  LastWeekRankAlert,
  {},
  <node name="LastWeekRankAlert" size={[680, 980]}>
    <ClipPlayer clips={{ open: springUp() }} playOnLoad />
    <Shade />
    <Popup name="panel" title="上周排名" size={[680, 980]}>
      <ListBox
        name="rows"
        size={[600, 710]}
        y={76}
        gap={10}
        row={<RankLine width={600} nameLength={6} hasVipColors={false} coins />}
        render={$.onListRender}
        list={$.list}
      />
      <node name="buttons" size={[520, 92]} y={-392}>
        <Layout kind="row" gapX={40} fitContent />
        <ShareButton />
        <TextButton name="ok" text="确定" size={[240, 92]} click={$.onCloseClick} />
      </node>
      <Text ref={$.tip} text="快去来局游戏，开启本周排名" bold color={ACCENT} y={-312} />
    </Popup>
  </node>,
);
