/*
 * Builds the two blocks at the head of the team page: a card with emblem, name, experience and
 * power, and a board with notice, contact and member count. Neither block fills in live values
 * itself. Each places its script, TeamCard or TeamBoard, among the nodes and ties labels, input
 * boxes and taps to that script's members through `card` and `board`. The `field` wire from the
 * caller is set as the script's ref, which gives the page a way to reach it.
 */
import { EditBox, Layout, Widget, wire, type Content, type Label, type Wire } from "engine";
import { Bar } from "client/Common/Blocks/bar";
import { HelpButton, PictureButton, type Click } from "client/Common/Blocks/buttons";
import { ClanEmblem } from "client/Common/Blocks/clans";
import { Picture } from "client/Common/Blocks/picture";
import { ACCENT, FAINT, INK, Text } from "client/Common/Blocks/text";
import { TeamBoard } from "../Scripts/Team/TeamBoard";
import { TeamCard } from "../Scripts/Team/TeamCard";
import { fromLeft, Torch } from "./frames";

const [card, board] = [wire(TeamCard), wire(TeamBoard)];
export const WIDTH = 660;
/**
 * Width of the content inside the 660 of card and board, which leaves 20 on either side. Three
 * plates of 200 take 600 of it, so 20 remain for the gaps between them.
 */
const INNER = 620;

interface PlateProps {
  caption: string;
  label: Wire<Label>;
  /** In the corner of a plate that takes taps. */
  mark?: string;
  /** The picture of what the number counts. */
  coin?: string;
  /**
   * Reaches the ground together with `data` through the `tap` spread. `data` lets one handler
   * serve several places: `card.onShowTips` gets `reward` from a plate and `level` from the help
   * button.
   */
  click?: Click;
  data?: string;
}

/**
 * Plates set a `y` but no `x`. They share the ref `card.plates`, and TeamCard is given the width
 * for them as `platesWidth`, so a further plate has to fit into that width too.
 */
function Plate({ caption, label, mark, coin, ...tap }: PlateProps): Content {
  // A plate with a `mark` is a button and one without is a plain picture, so a `click` needs a
  // `mark` beside it. The team's weekly power has neither; the other two plates have both.
  const Ground = mark ? PictureButton : Picture;
  return (
    <Ground
      ref={card.plates}
      name="plate"
      frame="Common|Texture/well"
      sliced
      size={[200, 104]}
      y={-94}
      {...tap}
    >
      <Text bold fontSize={36} color={ACCENT} y={18} label={label} />
      {coin !== undefined && <Picture frame={coin} size={[34, 34]} x={-72} y={18} />}
      <Text text={caption} fontSize={23} color={FAINT} y={-24} />
      {mark !== undefined && (
        <Picture frame={mark} size={[30, 30]} y={18}>
          <Widget right={12} />
        </Picture>
      )}
    </Ground>
  );
}

/** Its children stand in the upper right corner. */
export function Card({ field, children }: { field: Wire<TeamCard>; children?: Content }): Content {
  // The texts on the left start at x -132, clear of the emblem, whose right edge lies at -230 + 78
  // = -152. The name is 290 wide and so ends at 158, just short of the torch, which begins at 200
  // - 32 = 168.
  return (
    <Picture name="card" frame="Common|Texture/row" sliced size={[WIDTH, 332]}>
      <TeamCard ref={field} platesWidth={INNER} />
      <ClanEmblem size={156} x={-230} y={70} still emblem={card.emblem} />
      <Text
        bold
        fontSize={38}
        align="left"
        size={[290, 52]}
        anchor={fromLeft}
        x={-132}
        y={118}
        label={card.nameLabel}
      />
      <Text fontSize={26} color={FAINT} anchor={fromLeft} x={-132} y={70} label={card.idLabel} />
      <Torch x={200} y={104} torch={card.torch} />
      {children}
      <Bar name="xp" bar={card.xpBar} fill="green" width={372} height={36} x={54} y={14}>
        <Text title fontSize={22} label={card.xpLabel} />
      </Bar>
      <HelpButton name="levels" mark={48} x={278} y={14} click={card.onShowTips} data="level" />
      <Plate caption="战队周战力" label={card.weekPower} />
      <Plate
        caption="我的周战力"
        label={card.myWeekPower}
        mark="Friend|Texture/next"
        click={card.onShowTaskAlert}
      />
      <Plate
        caption="本周预计奖励"
        label={card.reward}
        coin="Common|Texture/team_coin"
        mark="Common|Texture/help"
        click={card.onShowTips}
        data="reward"
      />
    </Picture>
  );
}

/**
 * The caption starts at -620 / 2 + 4 = -306, four units inside the line's left edge. Children
 * count their own `x` from the middle of the line.
 */
function Line({
  caption,
  children,
  ...node
}: {
  caption: string;
  /**
   * Passed on to the node by the spread. The contact line is the one that sets it, so TeamBoard
   * can reach that line as a whole.
   */
  ref?: typeof board.contactRow;
  children: Content;
}): Content {
  return (
    <node size={[INNER, 56]} {...node}>
      <Text text={caption} bold fontSize={28} anchor={fromLeft} x={-INNER / 2 + 4} />
      {children}
    </node>
  );
}

export function Board({ field }: { field: Wire<TeamBoard> }): Content {
  // Both edit buttons take the same ref, so `editButtons` stands for the pair, while name and
  // click are given at each button. The spread comes last there and its values win.
  const edit = { ref: board.editButtons, frame: "Friend|Texture/edit", x: 284 };
  // Notice and contact each have a label for reading and an input box whose frame starts inactive,
  // so the label is what shows at first. The end of an edit leads to the save method of that box.
  // The notice label can grow and the column layout has `fitContent`, so do not rely on 260 as the
  // board's final height.
  return (
    <Picture name="board" frame="Common|Texture/row" sliced size={[WIDTH, 260]}>
      <TeamBoard ref={field} />
      <Layout kind="column" top={12} bottom={14} gapY={4} fitContent />
      <Line caption="公告">
        <PictureButton name="editNotice" click={board.onEditNotice} {...edit} />
      </Line>
      <Text
        fontSize={26}
        lineHeight={38}
        color={FAINT}
        align="left"
        overflow="grow"
        size={[INNER - 8, 38]}
        label={board.notice}
      />
      <Picture frame="Common|Texture/input" sliced size={[INNER, 190]} active={false}>
        <node name="noticeBox" size={[INNER - 36, 160]} color={INK}>
          <EditBox
            ref={board.noticeBox}
            kind="lines"
            fontSize={26}
            maxLength={100}
            ended={board.onSaveNotice}
          />
        </node>
      </Picture>
      <Line caption="联络人" ref={board.contactRow}>
        <Text fontSize={26} anchor={fromLeft} x={-196} label={board.contact} />
        <Picture frame="Common|Texture/input" sliced size={[390, 60]} x={-10} active={false}>
          <node name="contactBox" size={[356, 44]} color={INK}>
            <EditBox
              ref={board.contactBox}
              placeholder="请输入联络人微信号"
              fontSize={26}
              maxLength={30}
              ended={board.onSaveContactWechat}
            />
          </node>
        </Picture>
        <node size={[120, 56]} x={250}>
          <Layout rightToLeft gapX={10} />
          <PictureButton name="editContact" click={board.onEditContactWechat} {...edit} />
          <PictureButton
            ref={board.copyButton}
            name="copy"
            frame="Friend|Texture/copy"
            click={board.copyContactWechat}
          />
        </node>
      </Line>
      <Line caption="人数">
        <Text fontSize={26} anchor={fromLeft} x={-196} label={board.memberCount} />
      </Line>
    </Picture>
  );
}
