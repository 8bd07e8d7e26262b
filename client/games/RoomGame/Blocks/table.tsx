import {
  Mask,
  Skeleton,
  Sprite,
  wire,
  type ConcreteClass,
  type Content,
  type NodeProps,
  type Ref,
} from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";
import { Seat } from "client/social/Party/Blocks/seat";
import { AUDIENCE_Y, AudienceLayer, MAX_AUDIENCE_COUNT } from "../Scripts/AudienceLayer";
import { SeatCountdown } from "../Scripts/SeatCountdown";

/** The strip of the room's seats, a child of the view's root. `layer` is the game's own class. */
export function Audience({
  layer: Layer = AudienceLayer,
}: {
  layer?: ConcreteClass<AudienceLayer>;
}): Content {
  return (
    <Picture name="audienceLayer" frame="Party|Texture/line" sliced size={[718, 88]} y={AUDIENCE_Y.pending}>
      <Layer sprOnwer="RoomGame|Texture/mark_owner" sprGamer="RoomGame|Texture/mark_gamer" />
      {Array.from({ length: MAX_AUDIENCE_COUNT }, (_, index) => (
        <Seat name={`seat${index}`} size={66} x={(index - 3.5) * 87} y={2} seat={wire(AudienceLayer).seats} />
      ))}
    </Picture>
  );
}

/** How wide a countdown effect is at its usual scale. */
const WORN_RING = 76;

interface CountdownProps extends Omit<NodeProps, "size"> {
  /** The diameter of the plain ring. */
  size: number;
  countdown: Ref<SeatCountdown>;
}

/** The time left, as a ring around an avatar. */
export function Countdown({ size, countdown, ...node }: CountdownProps): Content {
  const $ = wire(SeatCountdown);
  return (
    <node name="CountDown" {...node}>
      <SeatCountdown ref={countdown} />
      <node name="CountDownProgressBar" size={[size, size]} active={false}>
        <Sprite ref={$.bar} frame="RoomGame|Texture/countdown" kind="filled" fill="radial" fillStart={0.25} />
      </node>
      <node name="worn" scale={size / WORN_RING}>
        <node name="SpineCountDown" size={[400, 400]} active={false}>
          <Mask inverted />
          <SpineProgressBar ref={$.ring} />
          <node name="spine">
            <Skeleton ref={wire(SpineProgressBar).spineNode} />
          </node>
        </node>
      </node>
    </node>
  );
}
