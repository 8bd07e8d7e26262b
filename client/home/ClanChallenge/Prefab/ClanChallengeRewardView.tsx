/*
 * Lays out the rewards page as a scrolling column: a note on when the rewards are sent, then four
 * groups. Each group wires its reward row into the script's list, so the order of the groups here
 * decides which of the server's reward groups each one shows.
 */
import { markup, prefab, RichText, Widget, wire, type Content } from "engine";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { RewardRow } from "client/Common/Blocks/rewards";
import { INK, Text } from "client/Common/Blocks/text";
import { ClanChallengeRewardView } from "../Scripts/ClanChallengeRewardView";

const $ = wire(ClanChallengeRewardView);
const WHEN = markup`<color=#E2571B>每周日24点</color>将基于战队排名给<color=#E2571B>战队所有成员</color>发放对应奖励`;

function Group({ index, condition }: { index: number; condition?: string }): Content {
  // A condition takes 40 more. The title hangs from the upper edge and the rewards stay 122 above
  // the lower one, at 7 for a height of 230 and at -13 for 270, so the added room opens up between
  // them.
  const height = condition ? 270 : 230;
  return (
    <Picture name={`group${index}`} frame="Common|Texture/panel" sliced size={[702, height]}>
      <Picture name="reward_title" frame={`ClanChallenge|Texture/group_${index}`} y={height / 2 - 4} />
      {!!condition && <Text text={condition} bold fontSize={25} y={76} />}
      <RewardRow row={$.rows} size={128} gap={48} named y={122 - height / 2} />
    </Picture>
  );
}

export default prefab(
  ClanChallengeRewardView,
  {},
  <Page title="排行榜奖励" back={$.close}>
    <ScrollBox name="groups" size={[750, 1200]} gap={42} ends={[0, 30]} parts={<Widget top={0} bottom={0} />}>
      <Picture name="when" frame="Common|Texture/pill_cream" sliced size={[702, 56]}>
        <node color={INK}>
          <RichText text={WHEN} fontSize={24} />
        </node>
      </Picture>
      <Group index={0} />
      <Group index={1} />
      <Group index={2} />
      <Group index={3} condition="排名未达到前10，但战队积分达到30分" />
    </ScrollBox>
  </Page>,
);
