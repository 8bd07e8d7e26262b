/*
 * Builds the rules popup of the board game as a five-page Guide inside a prefab for
 * VEzevGuidePopup. The first page draws a small copy of the board from the game's own geometry and
 * rule functions, and the next three hand picture entries to one shared three-column layout. The
 * last page lists the cards in rows. The page list is built once, when the module loads.
 */
import { prefab, type Content } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { getGridPosition } from "client/games/DiziVive/Scripts/Define/geometry";
import {
  getDiziVive,
  getSeatNumOfGridId,
  getTriggerBaseCost,
  GRID_COUNT,
} from "client/games/DiziVive/Scripts/Define/rules";
import { Guide, GuidePage } from "client/games/RoomGame/Blocks/guide";
import { VEzevGuidePopup } from "../Scripts/VEzevGuidePopup";

const game = (name: string) => `DiziVive|Texture/Game/${name}`;
const center = (name: string) => `DiziVive|Texture/Center/${name}`;

/** The types of the three grids after each base. */
const SIDE = [2, 4, 3];

function Board(): Content {
  return (
    <Picture frame={game("board")} scale={0.67}>
      {Array.from({ length: GRID_COUNT }, (_, index) => {
        // Grid ids start at 1 while the index starts at 0. A seat above 0 marks a base; other
        // grids take the frame grid5 and an icon from SIDE. Index 5 gives 5 % 4 = 1, so SIDE[0] =
        // 2 and icon_gridtype2. This needs a base at every index divisible by 4, because the
        // lookup there would be SIDE[-1], which is undefined.
        const seat = getSeatNumOfGridId(index + 1);
        const { x, y } = getGridPosition(index + 1);
        return (
          <Picture frame={game(`grid${seat > 0 ? seat : 5}`)} x={x} y={y + 4}>
            <Picture
              frame={game(seat > 0 ? `Item${seat}` : `icon_gridtype${SIDE[(index % 4) - 1]}`)}
              scale={1.2}
            />
          </Picture>
        );
      })}
      <Picture frame={game("dice5")} scale={1.7} angle={16} x={-62} y={50} />
      <Picture frame={center("coins")} scale={1.3} x={56} y={-50} />
    </Picture>
  );
}

type Entry = readonly [picture: string, name: string, note: string];

/** Three pictures side by side, each with its name and a few words. */
function Three({ entries }: { entries: Entry[] }): Content {
  // Columns sit at -190, 0 and 190, so the row is centred only when exactly three entries are
  // passed.
  return entries.map(([frame, name, note], index) => (
    <node x={(index - 1) * 190}>
      <Picture frame={frame} scale={0.95} y={84} />
      <Text text={name} bold fontSize={30} y={-44} />
      <Text text={note} fontSize={24} lineHeight={34} verticalAlign="top" size={[172, 120]} y={-136} />
    </node>
  ));
}

/**
 * Each row's y is (2 - index) * 84, from 168 down to -168, which centres exactly five rows.
 */
const cards: Entry[] = [
  [game("card1"), "拆除", "拆除踩到的炸弹，不用付喵币"],
  [game("card2"), "移动炮塔", "原地发射一次炸弹"],
  [game("card3"), "炸弹升级", "场上自己的炸弹全部升一级"],
  [game("card6"), "大大大", "下一次发射4到6颗炸弹"],
  [game("card5"), "祸福同享", "与一名玩家互相重复地格效果"],
];

/**
 * The toll and bomb prices come from the rule functions and follow them, but the round numbers,
 * hand limit and card counts are plain text to be changed by hand. Base pictures are drawn for
 * levels 1, 3 and 5, so another level also needs its art.
 */
const pages = [
  <GuidePage
    title="掷骰子，赚喵币"
    text={
      "轮流掷骰子，沿着环形路线前进。\n最先达到获胜喵币数的玩家获胜；\n回合数用完时，喵币最多的玩家获胜。"
    }
  >
    <Board />
  </GuidePage>,
  <GuidePage
    title="经营基地"
    text={
      "踩到别人的基地要缴纳过路费。\n回到自己的基地可以花喵币升级：\n过路费更高，新炸弹更强，还能获得卡牌。"
    }
  >
    <Three
      entries={[1, 3, 5].map((level) => [
        `DiziViveGuide|Texture/base${level}`,
        `${level}级基地`,
        `过路费\n${getTriggerBaseCost(level)}`,
      ])}
    />
  </GuidePage>,
  <GuidePage
    title="炮塔与炸弹"
    text={`踩到别人的炸弹，要把喵币付给它的主人：\n1级${getDiziVive(1)}，5级${getDiziVive(5)}，9级${getDiziVive(9)}。`}
  >
    <Three
      entries={[
        [center("cannon"), "踩到炮塔", "先掷骰子\n决定炸弹数量"],
        ["DiziViveGuide|Texture/dice", "发射炸弹", "再掷骰子\n决定炸弹落点"],
        ["DiziViveGuide|Texture/bomb", "叠加升级", "落在自己的\n炸弹上升一级"],
      ]}
    />
  </GuidePage>,
  <GuidePage
    title="随机事件"
    text={
      "踩到事件地格会触发一种随机事件。\n从第3回合起，每逢单数回合还有特殊事件：\n发放卡牌，或提升最低基地等级。"
    }
  >
    <Three
      entries={[
        [center("coins"), "喵币", "点数越大\n喵币越多"],
        [center("fire"), "火焰附魔", "自己的炸弹\n伤害翻倍"],
        [center("rampage"), "横冲直撞", "带上最强炸弹\n炸路过的玩家"],
      ]}
    />
  </GuidePage>,
  <GuidePage
    title="使用卡牌"
    text="踩到卡牌地格可以获得2张卡牌，手牌最多4张。拆除卡踩到炸弹时用，其他的在移动前用。"
  >
    {cards.map(([frame, name, note], index) => (
      <node y={(2 - index) * 84}>
        <Picture frame={frame} scale={0.37} x={-252} />
        <Text text={name} bold align="left" fontSize={27} size={[120, 40]} x={-148} />
        <Text text={note} align="left" fontSize={24} size={[360, 40]} x={104} />
      </node>
    ))}
  </GuidePage>,
];

export default prefab(VEzevGuidePopup, {}, <Guide title="玩法说明" pages={pages} />);
