/*
 * Lays out the full-screen notice of a level reward: background, shade, rays of glory, title,
 * prize tiles and a button that closes it. LevelRewardAlert gets the tile prefab and the fanfare,
 * and the empty `tiles` row is wired to it.
 */
import { Layout, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Glory, RewardTitle } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { LevelRewardAlert } from "../../Scripts/LevelReward/alerts";
import RewardItem from "../Reward/RewardItem";

const $ = wire(LevelRewardAlert);

/**
 * The background is 1624 high against 1334 for the root, so it reaches 145 past either end. The
 * row's scale of 1.6 enlarges its gaps too: 40 becomes 64.
 */
export default prefab(
  LevelRewardAlert,
  { tilePrefab: RewardItem, fanfare: "Common|Sound/success" },
  <node name="LevelRewardAlert" size={[750, 1334]}>
    <Picture name="background" frame="Common|Texture/background" size={[750, 1624]}>
      <CoverScreen />
    </Picture>
    <Shade opacity={150} />
    <Glory size={760} y={20} />
    <RewardTitle y={290} />
    <node ref={$.tiles} name="tiles" scale={1.6} y={10}>
      <Layout kind="row" gapX={40} fitContent />
    </node>
    <TextButton name="confirm" text="好的" size={[320, 100]} y={-270} click={$.close} />
  </node>,
);
