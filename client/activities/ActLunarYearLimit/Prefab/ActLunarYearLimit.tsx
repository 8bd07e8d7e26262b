/*
 * Lays out a page of two panels: the limited days with today's task, and the gifts whose charm
 * counts double. The day cells and pictures are made from `LIMIT_DAYS` and the gift cells from
 * `DOUBLED_GIFTS`, so the page follows those lists. The script fills in what changes: it marks
 * today's cell, shows either the task or the placeholder, and sets the charm label and bar.
 */
import { prefab, wire } from "engine";
import { Panel, Poster } from "client/activities/Activity/Blocks/poster";
import { TaskRow } from "client/activities/Activity/Blocks/rows";
import { Bar } from "client/Common/Blocks/bar";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { FAINT, Text } from "client/Common/Blocks/text";
import { RewardType } from "client/Scripts/Service/ActReward";
import { ActLunarYearLimit } from "../Scripts/ActLunarYearLimit";
import { DOUBLED_GIFTS, LIMIT_DAYS } from "../Scripts/days";

/**
 * Ties nodes to the script's fields; a field used by several nodes, such as `dateCells`, collects
 * them in order.
 */
const $ = wire(ActLunarYearLimit);
const theme = "ActLunarYearLimit";

/**
 * Order matters here: `dateGrounds` holds the ordinary ground at 0 and today's at 1, and
 * `datePictures` follows `LIMIT_DAYS`, because the script picks from both by index. The offsets
 * centre each row: six cells at (at - 2.5) * 108 run from -270 to 270, and four gifts at (at -
 * 1.5) * 156 from -234 to 234. The month is fixed text, so "0214" gives just its "14" to the
 * label.
 */
export default prefab(
  ActLunarYearLimit,
  {
    rulePopup: "ActLunarYearLimitRule",
    dateGrounds: [`${theme}|Texture/date_bg`, `${theme}|Texture/date_bg_active`],
    datePictures: LIMIT_DAYS.map(({ date }) => `${theme}|Texture/${date}`),
  },
  <Poster theme={theme}>
    <Panel theme={theme} title="每日限定" height={560}>
      {LIMIT_DAYS.map(({ date, name, reward }, at) => (
        <Picture name={date} sprite={$.dateCells} sliced size={[104, 172]} x={(at - 2.5) * 108} y={138}>
          <Text text={name} bold fontSize={22} y={58} />
          <RewardCell reward={reward} size={84} y={2} />
          <Text text={`2月${date.slice(2)}日`} fontSize={20} y={-56} />
        </Picture>
      ))}
      <node ref={$.today} name="today">
        <TaskRow row={$.limitTask} y={-24} />
        <Picture name="date" sprite={$.currentDateSprite} x={-150} y={-166} />
        <TextButton
          name="jump"
          text=""
          label={$.jumpBtnLabel}
          color="blue"
          size={[260, 92]}
          x={176}
          y={-166}
          click={$.onJump}
        />
      </node>
      <node ref={$.placeholderNode} name="placeholder" y={-100}>
        <Text
          text={"限定企划将在限定日期开启，\n登录游戏完成任务即可领取特别奖励噢！"}
          bold
          fontSize={30}
          lineHeight={52}
        />
      </node>
    </Panel>
    <Panel theme={theme} title="魅力翻倍" height={450}>
      <Text text="收到以下礼物，魅力值按2倍计算" bold fontSize={27} y={146} />
      {DOUBLED_GIFTS.map((id, at) => (
        <RewardCell reward={{ type: RewardType.GiftCard, id }} size={128} x={(at - 1.5) * 156} y={38}>
          <Picture frame={`${theme}|Texture/double`} x={48} y={48} />
        </RewardCell>
      ))}
      <Text label={$.labelCharmGain} bold fontSize={30} color={0xe0562c} y={-74} />
      <Bar bar={$.charmBar} width={600} y={-120} />
      <Text text="每日上限10000，V5及以上为20000" fontSize={22} color={FAINT} y={-164} />
    </Panel>
  </Poster>,
);
