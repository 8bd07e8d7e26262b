/*
 * Shows the player's power for the week, the expected reward and the three ways to earn more.
 * TeamUserPowerAlert supplies the two totals and the progress of the first two tasks, while the
 * third has a button that opens the gifts instead. The layout itself calculates nothing.
 */
import { prefab, wire, type Content } from "engine";
import { HelpButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import { Dialog, fromLeft } from "../../Blocks/frames";
import { TeamUserPowerAlert } from "../../Scripts/Team/power";

const $ = wire(TeamUserPowerAlert);
/**
 * Anchored at its right edge, so a longer progress text grows to the left and still ends at 278,
 * 20 units inside the 596 wide task.
 */
const progress = { bold: true, fontSize: 25, color: ACCENT, anchor: [1, 0.5], x: 278 } as const;

interface TaskProps {
  icon: string;
  title: string;
  /**
   * Display text only: a rate such as 40 coins for 1 power is written into the caption, so a
   * changed rule has to be changed here as well.
   */
  rule: string;
  y: number;
  children: Content;
}

/**
 * Tasks are 128 high and their `y` goes down in steps of 142, from 56 to -86 to -228, which leaves
 * 14 between them. Children go at the right end, as the texts start at the left.
 */
function Task({ icon, title, rule, y, children }: TaskProps): Content {
  return (
    <Picture frame="Common|Texture/row" sliced size={[596, 128]} y={y}>
      <Picture frame={icon} size={[72, 72]} x={-244} />
      <Text text={title} bold fontSize={29} anchor={fromLeft} x={-192} y={22} />
      <Text text={rule} fontSize={24} color={FAINT} anchor={fromLeft} x={-192} y={-22} />
      {children}
    </Picture>
  );
}

/**
 * The "0" in power and reward stands there until the script writes to the labels. The help button
 * sends `reward`, the same `data` that the reward plate on the team card uses.
 */
export default prefab(
  TeamUserPowerAlert,
  {},
  <Dialog name="TeamUserPowerAlert" title="我的周战力" size={[680, 740]} close={$.close}>
    <Picture frame="Common|Texture/well" sliced size={[596, 150]} y={214}>
      <Text text="0" bold fontSize={52} color={ACCENT} x={-150} y={20} label={$.power} />
      <Text text="本周战力" fontSize={25} color={FAINT} x={-150} y={-38} />
      <Picture frame="Common|Texture/team_coin" size={[52, 52]} x={84} y={20} />
      <Text text="0" bold fontSize={52} color={ACCENT} anchor={fromLeft} x={118} y={20} label={$.reward} />
      <Text text="本周预计奖励" fontSize={25} color={FAINT} x={124} y={-38} />
      <HelpButton mark={44} x={232} y={-38} click={$.onShowTips} data="reward" />
    </Picture>
    <Task icon="Friend|Texture/task_match" title="参加个人赛/组队赛" rule="每赢40金币+1战力" y={56}>
      <Text label={$.matches} {...progress} />
    </Task>
    <Task icon="Friend|Texture/task_challenge" title="参加挑战赛" rule="胜利并退出+10战力" y={-86}>
      <Text label={$.challenges} {...progress} />
    </Task>
    <Task icon="Common|Texture/gift" title="给战队送礼物" rule="1钻石礼物+1战力" y={-228}>
      <TextButton name="gift" text="送礼" size={[140, 72]} x={210} click={$.showGiftPanel} />
    </Task>
  </Dialog>,
);
