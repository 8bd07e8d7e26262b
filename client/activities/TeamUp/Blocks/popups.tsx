/*
 * Builds the popups for teaming up in pairs: asking friends, answering invitations, leaving a
 * partner, short notices and the rules for points. Each function takes a theme and texts and
 * returns a prefab around its script, so an activity supplies wording and options while the
 * behaviour stays in the scripts. Inside, wires tie labels and buttons to the script's fields and
 * handlers. `Face` is shared by the two lists, and `usualWays` supplies lines that can be passed
 * to `scoreRulePopup`.
 */
import { markup, prefab, wire, type ComponentProps, type Content, type RichContent, type Wire } from "engine";
import { ListSheet } from "client/activities/Activity/Blocks/listPopups";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { themed, type Theme } from "client/activities/Activity/Blocks/poster";
import { Bar } from "client/Common/Blocks/bar";
import { TextButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { UIView } from "client/Scripts/UI2/UIView2";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { PlayerFace } from "../Scripts/PlayerFace";
import { PairScoreRule } from "../Scripts/Popups/PairScoreRule";
import { TeamInviteList, TeamInviteRow } from "../Scripts/Popups/TeamInviteList";
import { TeamInviterList, TeamInviterRow } from "../Scripts/Popups/TeamInviterList";
import { TeamLeave } from "../Scripts/Popups/TeamLeave";
import { Column, Note } from "./section";

/**
 * Closing comes from the base view, so a popup without a script of its own can use it too.
 */
const { close } = wire(UIView);
/**
 * Used for every face here; the avatar and name stand beside their `PlayerFace` in the same node,
 * and where two faces share a row each has its own node.
 */
const face = wire(PlayerFace);

/** The left end of a row about somebody. */
function Face({ field, caption = "#" }: { field: Wire<PlayerFace>; caption?: string }): Content {
  // A caption of "#" is the name alone: one line at y = 20, which leaves room for a second text
  // below. A longer caption gets a box of 420 by 70, enough to wrap, and sits higher at y = 42,
  // above the row's buttons.
  return (
    <node name="face" x={-222} y={2}>
      <PlayerFace ref={field} caption={caption} />
      <Avatar avatar={face.avatar} size={90} />
      <Text
        label={face.nickname}
        bold
        fontSize={26}
        align="left"
        size={caption === "#" ? [260, 36] : [420, 70]}
        anchor={[0, 0.5]}
        x={60}
        y={caption === "#" ? 20 : 42}
      />
    </node>
  );
}

/** A whole prefab: the friends to ask. */
export function inviteListPopup(
  theme: Theme,
  successPopup: UINameFor,
  {
    button = "邀请",
    empty,
    staysOpen = false,
  }: { button?: string; empty?: string; staysOpen?: boolean } = {},
) {
  // Wires to the row, not to the list: the label and button below belong to the friend shown in
  // that row.
  const $ = wire(TeamInviteRow);
  // The children of the sheet describe a single row of height 116, with `TeamInviteRow` as its
  // script; `successPopup` and `staysOpen` go to the list itself.
  return prefab(
    TeamInviteList,
    { successPopup, staysOpen },
    <ListSheet theme={theme} title="邀请组队" empty={empty} rowHeight={116}>
      <TeamInviteRow />
      <Face field={$.face} />
      <Text label={$.labCareValue} fontSize={23} color={FAINT} anchor={[0, 0.5]} x={-162} y={-18} />
      <TextButton
        name="invite"
        text={button}
        color="green"
        size={[148, 66]}
        x={196}
        y={2}
        click={$.onTouchInvite}
      />
    </ListSheet>,
  );
}

/** A whole prefab, opened with `{ actId, inviters }`. Each name takes the place of "#" in `caption`. */
export function inviterListPopup(
  theme: Theme,
  caption: string,
  { hasShortNames = false, ...props }: ComponentProps<TeamInviterList> & { hasShortNames?: boolean } = {},
) {
  // As in the invite list, these are fields of one row, so each answer concerns that row's
  // inviter.
  const $ = wire(TeamInviterRow);
  // Both answers share size and height; each adds only its x and its handler.
  const button = { size: [190, 66], y: -42 } as const;
  // `hasShortNames` only chooses the layout and is kept out of `props`, which go to the list. With
  // it, a second `PlayerFace` writes a name cut to a `longestName` of 4 under the avatar;
  // otherwise the row's index stands at the upper left.
  return prefab(
    TeamInviterList,
    props,
    <ListSheet theme={theme} title="组队信息" rowHeight={184}>
      <TeamInviterRow />
      <Face field={$.face} caption={caption} />
      {hasShortNames ? (
        <node name="shortName" x={-222} y={-58}>
          <PlayerFace ref={$.shortName} longestName={4} />
          <Text label={face.nickname} bold fontSize={22} size={[104, 30]} />
        </node>
      ) : (
        <Text name="index" label={$.labIndex} bold fontSize={28} x={-258} y={64} />
      )}
      <TextButton text="委婉拒绝" color="blue" {...button} x={-66} click={$.onTouchReject} />
      <TextButton text="确认组队" {...button} x={142} click={$.onTouchAgree} />
    </ListSheet>,
  );
}

/** A whole prefab, opened with `{ cpUid }`. */
export function leavePopup(
  theme: Theme,
  warning: string,
  { button = "确认解除", doneText = "解除成功" } = {},
) {
  // Only the partner's face and the confirming button are wired to the script; the button for
  // staying simply closes the view.
  const $ = wire(TeamLeave);
  // With no closing cross, the player has to pick one of the two buttons. The avatar's click is
  // null, so a tap on it does not lead away from the question.
  return prefab(
    TeamLeave,
    { doneText },
    <PosterPopup theme={theme} title="解除组队" height={540} hasClose={false}>
      <node name="partner" y={134}>
        <PlayerFace ref={$.partner} caption="是否要与#解除组队？" longestName={5} />
        <Avatar avatar={face.avatar} size={128} click={null} />
        <Text label={face.nickname} bold fontSize={32} size={[550, 46]} y={-108} />
      </node>
      <Text text={warning} fontSize={26} lineHeight={36} color={0xe0562c} size={[480, 76]} y={-50} />
      <TextButton text={button} color="red" x={-134} y={-172} click={$.onTouchDisbind} />
      <TextButton text="继续组队" color="green" x={134} y={-172} click={close} />
    </PosterPopup>,
  );
}

/** A whole prefab: a few words and a button that closes it. */
export function noticePopup(theme: Theme, title: string, text: string, button = "我知道了") {
  // `UIView` itself is the component, with no properties to set, because closing is all that this
  // popup does.
  return prefab(
    UIView,
    {},
    <PosterPopup theme={theme} title={title} height={380} hasClose={false}>
      <Text text={text} bold fontSize={32} lineHeight={48} size={[540, 150]} y={42} />
      <TextButton text={button} size={[300, 92]} y={-98} click={close} />
    </PosterPopup>,
  );
}

/**
 * Taken from the shared display names, so the rules follow when a mode is renamed there.
 */
const { Diru, DiziVive, RodUro } = DisplayNames;

/** The modes whose games earn a pair's points. */
export const SCORING_GAMES = `${Diru}、${DiziVive}以及${RodUro}`;

/** Diamonds and games as ways to earn `points`, with the figures in `color`. */
export function usualWays(points: string, color: string): RichContent[] {
  // The figures are plain text and steer nothing, so they must be kept in step with how points are
  // really counted. By them, three games give 90 points and a fourth reaches the day's limit of
  // 100. The lines carry their own numbers, so a further way added after them starts at 3.
  return [
    markup`1、组队成功后，双方所消耗的钻石均可累计为${points}<color=${color}>（1钻石等于1${points}）</color>`,
    markup`2、每日共同游玩${SCORING_GAMES}均可增加${points}<color=${color}>（成功游玩1局游戏，双方均可增加30${points}，每日每人最多可获得100${points}）</color>`,
  ];
}

/** A whole prefab, opened with `{ todayScore }`, and with `totalTurn` where it `hasLaps`. */
export function scoreRulePopup(
  theme: Theme,
  title: string,
  caption: string,
  ways: readonly RichContent[],
  { hasLaps = false } = {},
) {
  // The script fills the day's score and the bar, and the number of laps where that label exists.
  const $ = wire(PairScoreRule);
  // The 48 extra units make room for the line of laps. At 184 the score sits at y = 50, the bar at
  // 2 and the laps at -46; at 136 the first two sit at 26 and -22, the same distance from the
  // upper edge.
  const plate = hasLaps ? 184 : 136;
  // The notes, the plate and the button stand in one column, so longer ways push the rest down;
  // the popup's height is fixed at 660, or 760 with laps, and does not grow with them.
  return prefab(
    PairScoreRule,
    { caption },
    <PosterPopup theme={theme} title={title} height={hasLaps ? 760 : 660} hasClose={false}>
      <Column y={-10} gap={18}>
        {ways.map((way) => (
          <Note text={way} width={540} align="left" />
        ))}
        <Picture frame={themed(theme, "plate")} sliced size={[550, plate]}>
          <Text label={$.todayScore} title fontSize={31} y={plate / 2 - 42} />
          <Bar bar={$.progress} width={470} y={plate / 2 - 90} />
          {hasLaps && <Text label={$.totalTurn} title fontSize={31} y={-46} />}
        </Picture>
        <TextButton text="我知道了" size={[300, 92]} click={close} />
      </Column>
    </PosterPopup>,
  );
}
