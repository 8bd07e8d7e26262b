/*
 * Lays out the popup that shows what a treasure box can hold. The box's picture breathes at the
 * top, a three-column list of prizes with their chances fills the middle, and one price button for
 * each entry of DRAWS stands at the bottom. The script gets the prize row as a prefab, and the two
 * icons for prices in keys or team coins.
 */
import { ClipPlayer, prefab, wire } from "engine";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { PriceButton } from "client/Common/Blocks/price";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { FAINT, Text } from "client/Common/Blocks/text";
import { breathe } from "client/start/Animation";
import { DRAWS, TreasurePreview } from "../../Scripts/Treasure/TreasurePreview";
import { TreasurePreviewItem } from "../../Scripts/Treasure/TreasurePreviewItem";

const [$, item] = [wire(TreasurePreview), wire(TreasurePreviewItem)];

/**
 * One prize with its chance. Three rows of 192 and two gaps of 12 make exactly 600, the width of
 * the `chances` box, so a wider card would no longer fit three across.
 */
const Chance = prefab(
  TreasurePreviewItem,
  {},
  <Picture name="TreasurePreviewItem" frame="Common|Texture/row" sliced size={[192, 204]}>
    <Picture name="picture" size={[116, 116]} y={34} sprite={item.picture} />
    <Picture ref={item.fragmentMark} name="fragment" frame="Find|Texture/Treasure/fragment" x={-62} y={72} />
    <Picture name="tag" frame="Find|Texture/Store/extra" sliced size={[84, 36]} x={50} y={-8}>
      <Text label={item.tag} bold fontSize={21} color={0xffffff} size={[68, 28]} />
    </Picture>
    <Text name="title" label={item.title} bold fontSize={25} size={[176, 32]} y={-46} />
    <Text name="chance" label={item.chance} fontSize={22} color={FAINT} y={-76} />
  </Picture>,
);

/**
 * The first draw count goes to the left in green, and any other goes to x 152 in orange, so a
 * third entry in DRAWS would land on top of the second. Both buttons share the `costs` slot and
 * one handler, which is told the count through `data`.
 */
export default prefab(
  TreasurePreview,
  { rowPrefab: Chance, keyIcon: "Common|Texture/Store/key", teamCoinIcon: "Common|Texture/Store/teamcoin" },
  <node name="TreasurePreview">
    <Shade />
    <Popup name="dialog" title="宝箱里有什么" label={$.title} size={[690, 1020]} close={$.close}>
      <Picture name="niche" frame="Find|Texture/Store/niche" sliced size={[600, 290]} y={300} />
      <Picture name="rays" frame="Common|Texture/rays" size={[300, 290]} y={300} />
      <Picture name="picture" size={[270, 270]} y={304} sprite={$.picture}>
        <ClipPlayer clips={{ breathe }} playOnLoad />
      </Picture>
      <ScrollBox name="chances" size={[600, 424]} columns={3} gap={12} y={-72} scrollView={$.chances} />
      {DRAWS.map((count, index) => (
        <node name={`draw${count}`} x={index ? 152 : -152} y={-404}>
          <Text text={`开${count}次`} bold fontSize={28} y={76} />
          <PriceButton
            price={$.costs}
            click={$.onLotteryClick}
            data={`${count}`}
            frame={`Common|Texture/button_${index ? "orange" : "green"}`}
            size={[270, 96]}
          />
        </node>
      ))}
    </Popup>
  </node>,
);
