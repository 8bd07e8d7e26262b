/*
 * Lays out the level rewards: a header with the player's avatar, name, level and experience, and
 * below it a list of levels with their prizes. LevelReward fills the header and, through
 * `onRender`, the rows of the list. Each row has a LevelRewardItem, which gets the prefab for its
 * prize tiles and takes the tap on its own claim button.
 */
import { Layout, prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { FAINT, Text } from "client/Common/Blocks/text";
import { LevelReward, LevelRewardItem, XP_BAR_WIDTH } from "../../Scripts/LevelReward/LevelReward";
import RewardItem from "../Reward/RewardItem";

const [$, row] = [wire(LevelReward), wire(LevelRewardItem)];

/**
 * Lock and claim button share one spot at x 212, and the button comes later, so the lock shows
 * while the button is hidden. Tiles start at x -112 and run to the right, so a row with fewer
 * prizes stays aligned with its neighbours.
 */
const Row = prefab(
  LevelRewardItem,
  {
    tilePrefab: RewardItem,
    claimFrame: "Find|Texture/LevelReward/claim",
    claimedFrame: "Find|Texture/LevelReward/claimed",
  },
  <Picture name="LevelRewardItem" frame="Common|Texture/row" sliced size={[600, 152]}>
    <Picture frame="Common|Texture/disc_blue" x={-208} y={20}>
      <Text name="level" label={row.level} title fontSize={38} y={3} />
    </Picture>
    <Text name="description" label={row.description} bold fontSize={22} x={-208} y={-44} />
    <node ref={row.tiles} name="tiles" anchor={[0, 0.5]} x={-112} y={4}>
      <Layout kind="row" gapX={6} fitContent />
    </node>
    <Picture name="lock" frame="Common|Texture/lock" size={[48, 48]} x={212} opacity={110} />
    <PictureButton
      name="claim"
      frame="Find|Texture/LevelReward/claim"
      x={212}
      button={row.button}
      click={row.onReceiveReward}
    />
  </Picture>,
);

/**
 * The green bar is anchored at its left end, so a change of width moves the right end alone. If
 * XP_BAR_WIDTH were 200, the trough would be 210 wide, the bar would start at -100, and at half
 * its width it would end at 0. The nickname box, 420 wide around x 54, starts at -156, in line
 * with the level below it.
 */
export default prefab(
  LevelReward,
  {},
  <node name="LevelReward">
    <Shade />
    <Popup name="dialog" title="等级奖励" size={[680, 1000]} close={$.close}>
      <Picture name="header" frame="Common|Texture/row_yellow" sliced size={[600, 132]} y={372}>
        <Avatar size={104} x={-226} avatar={$.avatar} click={null} />
        <Text
          name="nickname"
          label={$.nickname}
          bold
          fontSize={31}
          align="left"
          size={[420, 42]}
          x={54}
          y={26}
        />
        <Text name="level" label={$.level} title fontSize={30} anchor={[0, 0.5]} x={-156} y={-24} />
        <Picture frame="Common|Texture/bar" sliced size={[XP_BAR_WIDTH + 10, 34]} x={44} y={-24}>
          <Picture
            ref={$.bar}
            name="bar"
            frame="Common|Texture/bar_green"
            sliced
            size={[XP_BAR_WIDTH, 24]}
            anchor={[0, 0.5]}
            x={-XP_BAR_WIDTH / 2}
          />
        </Picture>
        <Text name="xp" label={$.xp} bold fontSize={22} align="left" size={[140, 32]} x={218} y={-24} />
      </Picture>
      <Text text="达到相应等级即可领取福利奖励" fontSize={25} color={FAINT} y={276} />
      <ListBox
        name="levels"
        size={[600, 708]}
        gap={10}
        y={-108}
        row={Row}
        list={$.list}
        render={$.onRender}
      />
    </Popup>
  </node>,
);
