/*
 * Lays out the matchmaking game: a step banner, the owner and the guest with a wish bubble, the
 * choosers' stage, the audience and the action buttons. `GameFindMate` on the root receives the
 * seats, bubbles and buttons and handles the taps. The node is anchored at its top, so the y
 * values run downwards from 0.
 */
import { Button, prefab, wire, type Content } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Bid } from "../Blocks/bid";
import { Seat } from "../Blocks/seat";
import { OwnerTag } from "../Blocks/sender";
import { CHOOSERS, GameFindMate } from "../Scripts/FindMate/GameFindMate";
import { BUBBLE, Requirement } from "../Scripts/FindMate/Requirement";

const [$, $wish] = [wire(GameFindMate), wire(Requirement)];

/**
 * Five places at a step of 118 run from x -182 to 290, which leaves room for the heading on their
 * left.
 */
const AUDIENCE = 5;
/**
 * The four action buttons share one place and start hidden. They would cover each other, so at
 * most one should be active at a time.
 */
const action = { size: [300, 80], y: -672, active: false } as const;

/**
 * The speech bubble is anchored on its left at x -66, beside the guest seat whose edge is at -78,
 * so it grows to the right with a longer text. `Requirement` sits on the bubble and takes the
 * label and arrow, while the tap goes to `GameFindMate`. The text inset comes from `BUBBLE`,
 * shared with that script, so the two should change together.
 */
function Wish(): Content {
  return (
    <Picture
      name="requirement"
      frame="Party|Texture/FindMate/speech"
      sliced
      size={[160, 68]}
      anchor={[0, 0.5]}
      x={-66}
      y={-132}
    >
      <Requirement ref={$.requirement} />
      <Button transition="none" click={$.onRequirementTap} />
      <Text
        name="text"
        bold
        align="left"
        fontSize={24}
        lineHeight={30}
        anchor={[0, 0.5]}
        x={BUBBLE.left}
        label={$wish.label}
      />
      <Picture ref={$wish.iconArrorRight} name="arrow" frame="Party|Texture/FindMate/arrow" />
    </Picture>
  );
}

/**
 * Choosers and audience give their seats to the same `seats` wire and their bubbles to the same
 * `tooltips` wire, choosers first, so moving either group in the tree changes which seat is which.
 * The owner and guest have fields of their own and no bubble. The offset `index - 1.5` centres the
 * choosers only when there are four, at x -252, -84, 84 and 252; another `CHOOSERS` needs a new
 * offset.
 */
export default prefab(
  GameFindMate,
  { stepSpriteFrames: [0, 1, 2, 3].map((step) => `Party|Texture/FindMate/step_${step}`) },
  <node name="GameFindMate" size={[750, 700]} anchor={[0.5, 1]}>
    <Picture name="steps" frame="Party|Texture/line" sliced size={[610, 68]} y={-16}>
      <Picture name="picture" size={[292, 64]} x={-144} sprite={$.stepImg} />
      <Text name="text" bold fontSize={28} color={0xffe98a} size={[270, 44]} x={150} label={$.stepText} />
    </Picture>
    <Picture name="glow" frame="Common|Texture/glow" size={[280, 280]} x={-140} y={-132} opacity={90} />
    <Seat name="ownerSeat" size={92} x={-292} y={-148} seat={$.ownerSeat} nickname>
      <OwnerTag y={-38} />
    </Seat>
    <Seat name="guestSeat" size={124} x={-140} y={-132} seat={$.guestSeat} nickname caption="嘉宾位" />
    <Wish />
    <Picture name="chooseArea" frame="Party|Texture/FindMate/stage" sliced size={[702, 220]} y={-372}>
      <Picture name="tag" frame="Party|Texture/FindMate/tag" y={110}>
        <Text text="互选区" title fontSize={24} />
      </Picture>
      <node name="Seats" y={-6}>
        {Array.from({ length: CHOOSERS }, (_, index) => (
          <Seat
            name={`chooser${index + 1}`}
            size={96}
            x={(index - 1.5) * 168}
            seat={$.seats}
            nickname
            caption="虚位以待"
          >
            <Bid y={76} tooltip={$.tooltips} />
          </Seat>
        ))}
      </node>
    </Picture>
    <node name="audienceSeatList" y={-540}>
      <Text text="观众区" bold fontSize={26} color={0xffffff} opacity={210} x={-298} />
      {Array.from({ length: AUDIENCE }, (_, index) => (
        <Seat name={`audience${index + 1}`} size={76} x={index * 118 - 182} seat={$.seats} nickname>
          <Bid y={66} tooltip={$.tooltips} />
        </Seat>
      ))}
    </node>
    <TextButton name="next" text="下一阶段" button={$.btnNextStep} click={$.nextStep} {...action} />
    <TextButton ref={$.btnJoinWatcher} name="join" text="参与互选" click={$.joinWatcher} {...action} />
    <TextButton ref={$.btnUpPrice} name="raise" text="加价" click={$.upPrice} {...action} />
    <TextButton ref={$.btnChoose} name="choose" text="选择队友" click={$.choose} {...action} />
  </node>,
);
