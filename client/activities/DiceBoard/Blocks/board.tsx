/*
 * Lays out the two parts of a dice board page that the player sees and touches: the ring of reward
 * cells with the dice field inside it, and the footer's throw buttons. The refs and click handlers
 * go through `$` to the fields and methods of `DiceBoardView`, which moves the piece, throws the
 * dice and blocks input. The view treats a cell's index in `cells` as its position on the board,
 * so the cells have to be laid out in walking order, the start first.
 */
import { BlockInput, clip, ClipPlayer, wire, type Content, type NodeProps } from "engine";
import { FooterGround, type Theme } from "client/activities/Activity/Blocks/poster";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { BoardCell } from "../Scripts/BoardCell";
import { DiceBoardView } from "../Scripts/DiceBoardView";

const $ = wire(DiceBoardView);

const hop = clip({
  duration: 0.9,
  loop: true,
  tracks: {
    "": {
      y: [
        [0, 0],
        [0.45, 12, "quadOut"],
        [0.9, 0, "quadIn"],
      ],
    },
  },
});

/** The fields of a `DiceBoardView` that name its bundle's `kit.diceFaces`. */
export function diceThemes(theme: Theme) {
  // Face n must stand at index n - 1, since `DiceAniMgr` looks a face up by its pips less one.
  const faces = (die: string) => [1, 2, 3, 4, 5, 6].map((pips) => `${theme}|Texture/${die}/${pips}`);
  return { diceThemeNormal: faces("DiceNormal"), diceThemeAdvance: faces("DiceAdvance") };
}

interface RingProps extends NodeProps {
  /** Its bundle has "field", "piece", "start_cell" and "reward_cell", the last two also "…_active". */
  theme: Theme;
  /**
   * Counts the corner cells too: 5 columns and 6 rows make 2 * (4 + 5) = 18 cells, or 17 with a
   * wide start.
   */
  columns: number;
  rows: number;
  /** From one cell's middle to the next. */
  pitch: number;
  /** The start takes two places, for a ring with an odd count. */
  hasWideStart?: boolean;
  /**
   * Index 0 is the colour without the piece, 1 with it. Left empty, `setCursor` finds no colour
   * and the outline stays as it is.
   */
  outlines?: readonly number[];
}

/** Cells along the edge of a rectangle, clockwise from the upper left, around the field that the dice land on. */
export function Ring({
  theme,
  columns,
  rows,
  pitch,
  hasWideStart,
  outlines = [],
  ...node
}: RingProps): Content {
  // The last column and row, counted from 0. Half of each is taken off below to centre the ring:
  // with 5 columns, 0 to 4 become -2 to 2 pitches.
  const [right, bottom] = [columns - 1, rows - 1];
  // Each side stops one short of its far corner, because the next side begins there. Otherwise
  // corners would appear twice and the positions after them would shift.
  const side = (length: number, place: (at: number) => [number, number]) =>
    Array.from({ length }, (_, at) => place(at));
  const places = [
    ...side(right, (at) => [at, 0]),
    ...side(bottom, (at) => [right, at]),
    ...side(right, (at) => [right - at, bottom]),
    ...side(bottom, (at) => [0, bottom - at]),
  ];
  // Replaces the first two places by one halfway between them, so 4 by 5 cells give 13 places
  // instead of 14.
  if (hasWideStart) places.splice(0, 2, [0.5, 0]);
  // Fits the hole inside the ring with 9 to spare on each side: 5 columns at a pitch of 120 leave
  // 366, and the field takes 348.
  const field = [(columns - 2) * pitch - 12, (rows - 2) * pitch - 12] as const;
  const cell = wire(BoardCell);
  const size = pitch - 6;
  // The landing area ends 10 above the task button: its lower edge is 90 over the field's, the
  // button's upper edge 80. `diceRoot` stays unshifted beside it, as the throw uses the area's
  // coordinates for the dice. A die is 116 wide, so the area must be larger than that both ways.
  return (
    <node ref={$.board} name="board" {...node}>
      <Picture name="field" frame={`${theme}|Texture/field`} size={field} />
      <TextButton
        name="btn_getStep"
        text="获取骰子"
        color="blue"
        size={[200, 68]}
        y={46 - field[1] / 2}
        click={$.onOpenTaskList}
      >
        <Picture ref={$.diceTaskRedPoint} name="dot" frame="Common|Texture/dot" x={88} y={24} />
      </TextButton>
      <node name="cells">
        {places.map(([column, row], at) => {
          const ground = `${theme}|Texture/${at ? "reward_cell" : "start_cell"}`;
          // A wide cell covers two places and the gap between them: at a pitch of 120 it is 114 +
          // 120 = 234 wide.
          const isWide = hasWideStart && !at;
          return (
            <Picture
              name={`cell${at}`}
              sprite={cell.sprFrame}
              frame={ground}
              sliced
              size={[isWide ? size + pitch : size, size]}
              x={(column - right / 2) * pitch}
              y={(bottom / 2 - row) * pitch}
            >
              <BoardCell ref={$.cells} grounds={[ground, `${ground}_active`]} outlines={outlines} />
              <RewardCell
                cell={cell.rewardItem}
                size={size - 12}
                ground={null}
                x={isWide ? pitch / 2 : 0}
                y={2}
              />
              {at ? null : (
                <Text
                  text="起点"
                  title
                  fontSize={isWide ? 36 : 24}
                  x={isWide ? -52 : 20}
                  y={isWide ? -6 : size / 2}
                />
              )}
              <node
                ref={cell.piece}
                name="piece"
                x={isWide ? -56 : -size / 4}
                y={size / 2 - 6}
                active={false}
              >
                <Picture frame={`${theme}|Texture/piece`}>
                  <ClipPlayer clips={{ hop }} playOnLoad />
                </Picture>
              </node>
            </Picture>
          );
        })}
      </node>
      <node ref={$.diceRangeNode} name="diceRange" size={[field[0] - 20, field[1] - 100]} y={40} />
      <node ref={$.diceStartNode} name="diceStart" y={-rows * pitch * 0.7} />
      <node ref={$.diceRoot} name="dice" />
    </node>
  );
}

/** For the poster's footer: a button for each kind of die, with how many the player has. */
export function DiceButtons({ theme, ...node }: NodeProps & { theme: Theme }): Content {
  // The order sets the place: the first goes left, the second right.
  const buttons = [
    {
      name: "btn_random",
      text: "随机投掷",
      color: "green",
      face: "DiceNormal/5",
      click: $.onRoll,
      count: $.normalDiceCount,
    },
    {
      name: "btn_specify",
      text: "指定步数",
      color: "orange",
      face: "DiceAdvance/5",
      click: $.onChooseSteps,
      count: $.advanceDiceCount,
    },
  ] as const;
  // The input blocker starts inactive; `roll` switches it on for the length of a move and off
  // again at its end.
  return (
    <node name="diceButtons" {...node}>
      <FooterGround theme={theme} rise={32} />
      {buttons.map(({ face, count, ...button }, at) => (
        <TextButton {...button} size={[300, 96]} fontSize={36} x={at ? 186 : -166}>
          <Picture frame={`${theme}|Texture/${face}`} size={[70, 70]} x={-138} y={10} angle={14} />
          <Picture frame="Common|Texture/pill" sliced size={[210, 44]} y={58}>
            <Text label={count} bold fontSize={23} color={0xffe9a0} size={[186, 34]} />
          </Picture>
        </TextButton>
      ))}
      <node ref={$.blockInputNode} name="blockInput" size={[2000, 4000]} active={false}>
        <BlockInput />
      </node>
    </node>
  );
}
