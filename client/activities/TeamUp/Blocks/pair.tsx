import { wire, type ComponentProps, type Content, type NodeProps, type Ref } from "engine";
import { Counter, themed, type Theme } from "client/activities/Activity/Blocks/poster";
import { PictureButton, TextButton, type Click, type TextButtonProps } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { RewardRow } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { PairPanel } from "../Scripts/PairPanel";
import { PairTask } from "../Scripts/PairTask";
import { PlayerFace } from "../Scripts/PlayerFace";
import { Column, Line, Section, WIDTH } from "./section";

const panel = wire(PairPanel);
const face = wire(PlayerFace);
const task = wire(PairTask);

/** As the `ref` of a pair card's button, these show it only without a partner, or only with one. */
export const { whileSingle, whilePaired } = panel;

interface PairCardProps {
  theme: Theme;
  pair: Ref<PairPanel>;
  /** Before the points: "游玩值：". */
  caption: string;
  /** The picture between the two. */
  link?: string;
  faces?: ComponentProps<PlayerFace>;
  /** What a tap on the empty seat does. */
  seatClick: Click;
  /** Further components of the plate of points. */
  scoreParts?: Content;
  hasScoreWhileSingle?: boolean;
  /** `CardButton`s. */
  buttons: Content;
  /** Under the buttons. */
  children?: Content;
}

/** The player and the partner: `this.pair.show(cp_uid, score)`. */
export function PairCard({
  theme,
  pair,
  caption,
  link = "TeamUp|Texture/heart",
  faces,
  seatClick,
  scoreParts,
  hasScoreWhileSingle = true,
  buttons,
  children,
}: PairCardProps): Content {
  const side = (name: "self" | "partner", x: number) => (
    <node name={name} x={x} y={20}>
      <PlayerFace ref={panel[name]} vacant="虚位以待" {...faces} />
      <Avatar avatar={face.avatar} size={128} />
      <PictureButton ref={face.emptySeat} name="seat" frame="TeamUp|Texture/seat" click={seatClick} />
      <Text name="lab_nickname" label={face.nickname} bold fontSize={26} size={[240, 36]} y={-92} />
    </node>
  );
  return (
    <Column name="pair">
      <PairPanel ref={pair} caption={caption} />
      <Section theme={theme} gap={12}>
        <node name="faces" size={[WIDTH, 184]}>
          <Picture frame={themed(theme, "pill")} sliced size={[260, 44]} y={20} />
          {side("self", -150)}
          {side("partner", 150)}
          <Picture name="link" frame={link} y={26} />
        </node>
        <node ref={hasScoreWhileSingle ? undefined : whilePaired} name="score" size={[380, 52]}>
          {scoreParts}
          <Counter label={panel.labScore} width={380} />
        </node>
        <Line name="buttons" height={72} gap={10}>
          {buttons}
        </Line>
        {children}
      </Section>
    </Column>
  );
}

/** A button of the pair's card. Three fit in one line. */
export function CardButton(button: TextButtonProps): Content {
  return <TextButton size={[204, 72]} fontSize={29} {...button} />;
}

/** The button of the `PairTask` around it. */
export function ClaimButton({ size = [176, 68], ...node }: Omit<NodeProps, "color">): Content {
  return (
    <TextButton
      ref={task.button}
      name="claim"
      text=""
      label={task.label}
      size={size}
      click={task.onTouchBtn}
      {...node}
    />
  );
}

/** A task with up to three rewards under its text. */
export function OfferRow({ row, ...props }: ComponentProps<PairTask> & { row: Ref<PairTask> }): Content {
  return (
    <Picture name="offer" frame="Common|Texture/row" sliced size={[WIDTH, 196]}>
      <PairTask ref={row} {...props} />
      <Text label={task.title} bold fontSize={27} align="left" size={[590, 38]} y={64} />
      <RewardRow row={task.rewards} size={112} anchor={[0, 0.5]} x={-296} y={-20} />
      <ClaimButton x={212} y={-20} />
    </Picture>
  );
}
