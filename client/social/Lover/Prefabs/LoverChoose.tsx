/*
 * Lays out the stage on which a partner is chosen. The list makes a Candidate for each row and
 * LoverChoose fills it, but the invite button calls the row's own component. The rule and the
 * empty notice start with the texts of `usualRule`, and both labels are wired so that LoverChoose
 * can reach them.
 */
import { prefab, Widget, wire } from "engine";
import { HelpButton, TextButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, ROSE, Text } from "client/Common/Blocks/text";
import { Line, Nothing, Stage } from "../Blocks/nest";
import { LoverCandidate, LoverChoose, usualRule } from "../Scripts/LoverChoose";

const [$, row] = [wire(LoverChoose), wire(LoverCandidate)];

/**
 * The name and the care text are anchored at their left ends, so they grow to the right whatever
 * their length. The small heart, 30 wide around -189, begins at -204, in line with the name.
 */
const Candidate = prefab(
  LoverCandidate,
  {},
  <Picture name="LoverCandidate" frame="Common|Texture/row" sliced size={[680, 128]}>
    <Avatar size={96} x={-270} avatar={row.avatar} />
    <Text name="nickname" label={row.nickname} bold fontSize={30} anchor={[0, 0.5]} x={-204} y={22} />
    <Picture frame="Lover|Texture/love_pink" size={[30, 29]} x={-189} y={-22} />
    <Text name="care" label={row.care} fontSize={26} color={ROSE} anchor={[0, 0.5]} x={-166} y={-22} />
    <TextButton
      name="invite"
      text="邀请"
      frame="Lover|Texture/button"
      size={[150, 76]}
      x={246}
      click={row.onInvite}
    />
  </Picture>,
);

/**
 * The least height of 420 holds three rows: 3 * 128 + 2 * 12 = 408. The list begins 120 below the
 * stage's top, under the two lines of text.
 */
export default prefab(
  LoverChoose,
  {},
  <Stage name="LoverChoose" leastRows={420}>
    <Line top={30}>
      <Text name="rule" text={usualRule.rule} label={$.rule} bold fontSize={32} />
      <Text text="使用婚戒成功邀请另一半后可开启携手同行的小窝空间" fontSize={24} color={FAINT} y={-52} />
      <HelpButton x={310} click={$.onOpenLoverExplain} />
    </Line>
    <ListBox
      name="candidates"
      size={[680, 690]}
      gap={12}
      ends={[0, 40]}
      row={Candidate}
      list={$.list}
      render={$.onRenderCandidate}
      parts={<Widget top={120} bottom={0} />}
    />
    <Nothing node={$.empty} label={$.emptyLabel} picture="Lover|Texture/nobody" text={usualRule.nobody} />
  </Stage>,
);
