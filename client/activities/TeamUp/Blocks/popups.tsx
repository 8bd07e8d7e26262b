import { prefab, RichText, wire, type ComponentProps, type Content, type Wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { Bar, themed, type Theme } from "client/activities/Activity/Blocks/poster";
import { TextButton } from "client/Common/Blocks/buttons";
import { EmptyTip, LoopBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { INK, Text } from "client/Common/Blocks/text";
import type { UIName } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { PlayerFace } from "../Scripts/PlayerFace";
import { ListPopup } from "../Scripts/Popups/ListPopup";
import { PairScoreLogRow } from "../Scripts/Popups/PairScoreLog";
import { PairScoreRule } from "../Scripts/Popups/PairScoreRule";
import { TeamInviteList, TeamInviteRow } from "../Scripts/Popups/TeamInviteList";
import { TeamInviterList, TeamInviterRow } from "../Scripts/Popups/TeamInviterList";
import { TeamLeave } from "../Scripts/Popups/TeamLeave";
import { Column, FAINT, Note } from "./section";

const { close } = wire(UIView);
const list = wire(ListPopup);
const face = wire(PlayerFace);

const ROW_WIDTH = 570;
const NOTHING = "这里啥也没有～";

interface ListSheetProps {
  theme: Theme;
  title: string;
  empty?: string;
  /** Stands above the list, in a strip that is 60 high. */
  heading?: Content;
}

/** The root for a `ListPopup`. The children are the content of its row. */
function ListSheet({
  theme,
  title,
  empty = NOTHING,
  heading,
  rowHeight,
  children,
}: ListSheetProps & { rowHeight: number; children?: Content }): Content {
  const strip = heading ? 60 : 0;
  return (
    <PosterPopup theme={theme} title={title} height={800}>
      <node y={308}>{heading}</node>
      <LoopBox
        name="list"
        list={list.loopList}
        size={[ROW_WIDTH, 690 - strip]}
        gap={10}
        y={-12 - strip / 2}
      />
      <Picture
        ref={list.itemPrefab}
        name="row"
        frame="Common|Texture/row"
        sliced
        size={[ROW_WIDTH, rowHeight]}
        active={false}
      >
        {children}
      </Picture>
      <EmptyTip node={list.emptyNode} picture="Activity|Texture/nobody" text={empty} />
    </PosterPopup>
  );
}

/** The root for a `PairScoreLog` or a subclass of it. `images` are those that the row's suffix names. */
export function LogSheet({
  row,
  images = [],
  ...sheet
}: ListSheetProps & { row?: ComponentProps<PairScoreLogRow>; images?: string[] }): Content {
  const $ = wire(PairScoreLogRow);
  const left = { anchor: [0, 0.5], x: 24 - ROW_WIDTH / 2 } as const;
  return (
    <ListSheet {...sheet} rowHeight={104}>
      <PairScoreLogRow {...row} />
      <node name="lab_desc" color={INK} {...left} y={18}>
        <RichText ref={$.labDesc} fontSize={27} images={images} />
      </node>
      <Text name="lab_time" label={$.labTime} fontSize={22} color={FAINT} {...left} y={-20} />
    </ListSheet>
  );
}

/** The left end of a row about somebody. */
function Face({ field, caption = "#" }: { field: Wire<PlayerFace>; caption?: string }): Content {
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
  successPopup: UIName,
  { button = "邀请", empty = NOTHING, staysOpen = false } = {},
) {
  const $ = wire(TeamInviteRow);
  return prefab(
    TeamInviteList,
    { successPopup, staysOpen },
    <ListSheet theme={theme} title="邀请组队" empty={empty} rowHeight={116}>
      <TeamInviteRow />
      <Face field={$.face} />
      <Text label={$.labCareValue} fontSize={23} color={FAINT} anchor={[0, 0.5]} x={-162} y={-18} />
      <TextButton name="invite" text={button} size={[148, 66]} x={196} y={2} click={$.onTouchInvite} />
    </ListSheet>,
  );
}

/** A whole prefab, opened with `{ inviters }`. Each name takes the place of "#" in `caption`. */
export function inviterListPopup(theme: Theme, caption: string, props: ComponentProps<TeamInviterList> = {}) {
  const $ = wire(TeamInviterRow);
  const button = { size: [190, 66], y: -42 } as const;
  return prefab(
    TeamInviterList,
    props,
    <ListSheet theme={theme} title="组队信息" rowHeight={184}>
      <TeamInviterRow />
      <Face field={$.face} caption={caption} />
      <Text name="index" label={$.labIndex} title fontSize={32} x={-258} y={62} />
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
  const $ = wire(TeamLeave);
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
  return prefab(
    UIView,
    {},
    <PosterPopup theme={theme} title={title} height={380} hasClose={false}>
      <Text text={text} bold fontSize={32} lineHeight={48} size={[540, 150]} y={42} />
      <TextButton text={button} size={[300, 92]} y={-98} click={close} />
    </PosterPopup>,
  );
}

/** A whole prefab, opened with `{ todayScore }`. The ways to earn points may have markup. */
export function scoreRulePopup(theme: Theme, title: string, caption: string, ways: readonly string[]) {
  const $ = wire(PairScoreRule);
  return prefab(
    PairScoreRule,
    { caption },
    <PosterPopup theme={theme} title={title} height={660} hasClose={false}>
      <Column size={[540, 0]} y={120}>
        {ways.map((way) => (
          <Note text={way} width={540} align="left" />
        ))}
      </Column>
      <Picture frame={themed(theme, "plate")} sliced size={[550, 136]} y={-100}>
        <Text label={$.todayScore} title fontSize={31} y={26} />
        <Bar bar={$.progress} width={470} y={-22} />
      </Picture>
      <TextButton text="我知道了" size={[300, 92]} y={-238} click={close} />
    </PosterPopup>,
  );
}
