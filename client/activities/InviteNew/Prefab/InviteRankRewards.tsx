/*
 * Builds the popup that lists what each tier of the rank wins, one row for every entry of
 * `rankTiers`. A tier stores only its last rank, so the first one is worked out from the tier
 * before it. The reward rows are collected in `$.rows` in the same order, and the controller fills
 * them by index.
 */
import { BlockInput, prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { placeFrames } from "client/Common/Blocks/ranking";
import { RewardRow } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { rankTiers } from "client/Scripts/Service/inviteRecords";
import { InviteRankRewards } from "../Scripts/InviteRankRewards";

const $ = wire(InviteRankRewards);

export default prefab(
  InviteRankRewards,
  {},
  <node name="InviteRankRewards">
    <Popup name="panel" title="榜单奖励" size={[650, 930]} close={$.close}>
      <BlockInput />
      {rankTiers.map(({ lastRank }, index) => {
        // Tiers must be sorted by rank. If one ends at 3 and the next at 5, the second begins at
        // 4; the first tier has none before it and begins at 1.
        const firstRank = (rankTiers[index - 1]?.lastRank ?? 0) + 1;
        // A tier of a single rank shows one number instead of a range such as 4-5.
        const places = firstRank === lastRank ? lastRank : `${firstRank}-${lastRank}`;
        // The first three rows are yellow and have a place icon, so their text stands further
        // right.
        return (
          <Picture
            frame={index < 3 ? "Common|Texture/row_yellow" : "Common|Texture/row"}
            sliced
            size={[576, 126]}
            y={332 - index * 137}
          >
            {index < 3 && <Picture name="place" frame={placeFrames[index]} size={[72, 72]} x={-234} />}
            <Text text={`第${places}名`} bold fontSize={34} x={index < 3 ? -142 : -182} />
            <RewardRow row={$.rows} canPreview={false} size={104} x={98} />
          </Picture>
        );
      })}
    </Popup>
  </node>,
);
