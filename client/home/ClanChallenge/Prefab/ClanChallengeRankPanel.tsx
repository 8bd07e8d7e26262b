/*
 * Lays out the small ranking panel as one button that opens the full ranking. Each place frame
 * gives a row, whose name label is wired into the script's list of names, so that list is in order
 * of place. A label has to stay a direct child of its row, because the script hides the row
 * through the label's parent.
 */
import { prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { placeFrames } from "client/Common/Blocks/ranking";
import { FAINT, Text } from "client/Common/Blocks/text";
import { ClanChallengeRankPanel } from "../Scripts/ClanChallengeRankPanel";

const $ = wire(ClanChallengeRankPanel);

export default prefab(
  ClanChallengeRankPanel,
  {},
  <PictureButton
    name="ClanChallengeRankPanel"
    frame="Common|Texture/panel"
    sliced
    size={[216, 192]}
    click={$.onOpenRanks}
  >
    <Text text="战队排行" bold fontSize={27} x={-12} y={64} />
    <Picture frame="Common|Texture/next" size={[28, 28]} x={66} y={64} />
    {placeFrames.map((frame, place) => (
      <node name="row" y={22 - 40 * place}>
        <Picture name="icon_rank" frame={frame} size={[38, 38]} x={-68} />
        <Text name="lab_name" bold fontSize={25} anchor={[0, 0.5]} x={-40} label={$.names} />
      </node>
    ))}
    <Text ref={$.emptyNode} text="暂无排名" bold fontSize={26} color={FAINT} y={-16} />
  </PictureButton>,
);
