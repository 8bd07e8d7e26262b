/*
 * Builds one row of the final ranking, sized for the number of players who share the place.
 * `SettleRow` draws the background and the rank, then stacks a `PlayerLine` for each player. The
 * wires lead to a `SettleRankItem` that this block does not place itself: the prefab using the row
 * must have it as its root component. Each line adds its own `SettePlayerItemTeam` to that item's
 * `players`.
 */
import { wire, type Content } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { PowerBuff } from "client/Common/Blocks/clans";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { SettePlayerItemTeam, SettleRankItem } from "../Scripts/settle/SettleRankItem";

const WIDTH = 610;
const LINE = 90;
/** Between two rows. */
const GAP = 12;

/** A place of the ranking, with a line for each of its players. */
export function SettleRow({ players }: { players: number }): Content {
  const $ = wire(SettleRankItem);
  // Two players give 2 * 90 + 8 = 188 for the background, and 200 for the row with its gap. The
  // gap belongs to the outer node, so rows stacked by their size stay apart without stretching the
  // background.
  const height = players * LINE + 8;
  // The lines are spread evenly about the middle, first player on top: two players get y 47 and
  // -43, a single one gets 2.
  return (
    <node name="row" size={[WIDTH, height + GAP]}>
      <Picture
        frame="Zoz|ui/settle_popup/teamItem_0"
        sliced
        size={[WIDTH, height]}
        sprite={$.bgSprite}
        ref={$.contentNode}
      >
        <Picture x={-258} sprite={$.imgRank} />
        <Text name="rank" bold fontSize={40} x={-258} y={2} label={$.lblRank} />
        {Array.from({ length: players }, (_, index) => (
          <PlayerLine y={((players - 1) / 2 - index) * LINE + 2} />
        ))}
      </Picture>
    </node>
  );
}

function PlayerLine({ y }: { y: number }): Content {
  const $ = wire(SettePlayerItemTeam);
  // The state picture shares the avatar's x and starts hidden, as does the tip for one more game.
  // The friend button starts visible, so `SettePlayerItemTeam` has to hide it where it does not
  // apply.
  return (
    <node name="player" y={y}>
      <SettePlayerItemTeam ref={wire(SettleRankItem).players} />
      <Avatar size={78} x={-174} avatar={$.avatarComp} click={$.onClickAvatar} />
      <Picture size={[26, 26]} x={-144} y={-26} sprite={$.imgGender} />
      <Picture name="left" x={-174} scale={0.55} sprite={$.imgState} active={false} />
      <Text name="name" bold fontSize={28} align="left" size={[176, 40]} x={-32} y={-6} label={$.lblName} />
      <Picture frame="Common|Texture/coin" size={[38, 38]} x={112} />
      <Text name="coin" bold fontSize={30} align="left" size={[100, 40]} x={186} label={$.lblCoin} />
      <PictureButton
        name="addFriend"
        frame="Common|Texture/plus"
        size={[48, 48]}
        x={266}
        ref={$.btnAddFriend}
        click={$.onClickAddFriend}
      />
      <Picture
        name="oneMore"
        frame="Zoz|ui/settle_popup/one_more"
        x={-68}
        y={29}
        ref={$.oneMoreGameTips}
        active={false}
      >
        <Text text="再来一局" bold fontSize={21} y={1} color={0x1e4a08} />
      </Picture>
      <PowerBuff x={72} scale={0.7} buff={$.teamPowerBuff} />
    </node>
  );
}
