/*
 * A popup that lists the kinds of lantern, each with its picture, name and the way to get it. All
 * of it is fixed text, so it needs no script of its own.
 */
import { prefab } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { UIView } from "client/Scripts/UI2/UIView2";
import { texture, theme } from "../Blocks/choice";
import { KINDS, lanternNames } from "../Scripts/records";

/**
 * Keyed by kind, so a kind added to `KINDS` needs a line here too.
 */
const ways = { 1: "每日登录获得1盏", 2: "每玩1局获得1盏，每日最多3盏", 3: "每消耗100钻石获得1盏" };

/**
 * Kinds 1, 2 and 3 land at y 144, -12 and -168, which leaves 12 units between rows.
 */
export default prefab(
  UIView,
  {},
  <PosterPopup theme={theme} title="获取花灯" height={590}>
    {KINDS.map((kind) => (
      <Picture frame="Common|Texture/row" sliced size={[560, 144]} y={(2 - kind) * 156 - 12}>
        <Picture frame={texture(`lantern_${kind}`)} scale={0.7} x={-206} y={2} />
        <Text
          text={lanternNames[kind]}
          bold
          fontSize={32}
          color={0xc93a30}
          anchor={[0, 0.5]}
          x={-130}
          y={26}
        />
        <Text text={ways[kind]} fontSize={26} anchor={[0, 0.5]} x={-130} y={-20} />
      </Picture>
    ))}
  </PosterPopup>,
);
