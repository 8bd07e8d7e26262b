/*
 * Builds the seats of the lobbies and the fox and table behind them. There are three kinds of
 * seat, each with a component of its own that holds refs to the parts: `SetAvatar`, `MatchSeat`
 * and `Seat`. Each kind stacks an empty place, an avatar that starts inactive and a name plate, so
 * a seat first appears empty. Taps go to the seat's component or to the page, which then needs the
 * index to tell the seats apart.
 */
import { Button, ClipPlayer, Skeleton, wire, type Content, type NodeProps, type Ref } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { tick } from "../Scripts/movements";
import { Lobby } from "../Scripts/Lobby";
import { Match } from "../Scripts/Match";
import { MatchSeat } from "../Scripts/MatchSeat";
import { Room } from "../Scripts/Room";
import { Seat } from "../Scripts/Seat";
import { SetAvatar } from "../Scripts/SetAvatar";
import { Strangers } from "../Scripts/Strangers";

/**
 * Only place and scale are open to the caller; size and name are fixed by the seat.
 */
interface SeatProps extends Pick<NodeProps, "x" | "y" | "scale"> {
  /** The seat's index in the team's `userArray`. */
  index: number;
}

/**
 * The eight frames run from `face_0` to `face_7`.
 */
const faces = Array.from({ length: 8 }, (_, index) => `Match|Texture/face_${index}`);

/**
 * The empty place and the avatar share this size, so one covers the other exactly.
 */
const AVATAR = 156;
/**
 * The avatar reaches down to -78 and the plate, 44 high, starts there too, so they touch without
 * overlapping.
 */
const NAME_Y = -100;
const nameSize = [176, 44] as const;

/** Seats at the table: the player's own in front, the others where the fox leaves room for them. */
export const atTable = [
  { x: 0, y: -280 },
  { x: -268, y: -76 },
  { x: -232, y: 196 },
  { x: 232, y: 196 },
  { x: 268, y: -76 },
] as const;

/**
 * `fox` is optional, so a page that does not steer the skeleton can leave it out.
 */
type FoxProps = Pick<NodeProps, "y" | "scale"> & { fox?: Ref<Skeleton> };

/** The fox. What is drawn after it hides its lower half. */
export function Fox({ fox, ...place }: FoxProps): Content {
  // `idle` is the animation it starts with. Moving it otherwise takes the ref.
  return (
    <node name="fox" {...place}>
      <Skeleton ref={fox} data="Home|Spine/fox" animation="idle" />
    </node>
  );
}

/** The table of single matches and single rooms, with the fox behind it. */
export function Table({ fox }: Pick<FoxProps, "fox">): Content {
  // The bomb and the cat are tied to `Lobby` here, while the fox's ref comes from the caller.
  const $lobby = wire(Lobby);
  // The fox comes first because later nodes are drawn over earlier ones: the table spans y -208 to
  // 192 and has to cover the fox's lower half. The bomb and the cat share one spot and the same
  // ticking clip; the cat starts inactive, so only the bomb shows at first.
  return (
    <>
      <Fox y={100} scale={0.74} fox={fox} />
      <Picture name="table" frame="Match|Texture/table" size={[400, 400]} y={-8}>
        <Picture ref={$lobby.bomb} name="bomb" frame="Match|Texture/bomb" y={6}>
          <ClipPlayer clips={{ tick }} playOnLoad />
        </Picture>
        <Picture ref={$lobby.cat} name="cat" frame="Match|Texture/cat" y={6} active={false}>
          <ClipPlayer clips={{ tick }} playOnLoad />
        </Picture>
      </Picture>
    </>
  );
}

/** The cycling faces on an empty seat, which the page shows during the matching. */
function Search({ index, isFoe = false }: { index: number; isFoe?: boolean }): Content {
  // `first` is the seat's index, so neighbouring seats do not start from the same face. The seats
  // go up to index 5, within the eight faces. Only a seat on the player's own side asks for its
  // plate to be hidden.
  const $ = wire(Strangers);
  return (
    <node name="search" active={false}>
      <Strangers faces={faces} first={index} hidesPlate={!isFoe} />
      <Picture name="face" sprite={$.face} size={[128, 128]} />
    </node>
  );
}

/** A seat in the single and 2v2 lobbies. */
export function FriendSeat({ index, ...place }: SeatProps): Content {
  // `SetAvatar` belongs to this one seat, whereas `Match` below is the page's component.
  const $ = wire(SetAvatar);
  // The node names are paths for the moments: `group/seat1/empty` leads here, so renaming a node
  // breaks those taps. The empty place reports to `SetAvatar`, which sits on this seat. The name
  // plate reports to the page instead and passes the index as text.
  return (
    <node name={`seat${index}`} size={[180, 236]} {...place}>
      <SetAvatar />
      <PictureButton
        ref={$.emptyBg}
        name="empty"
        frame="Match|Texture/seat_empty"
        size={[AVATAR, AVATAR]}
        click={$.seatClick}
      >
        <Search index={index} />
      </PictureButton>
      <Avatar size={AVATAR} avatar={$.avatar} active={false} />
      <Picture name="plate" frame="Common|Texture/pill_cream" sliced size={nameSize} y={NAME_Y}>
        <Button click={wire(Match).onSeatClick} data={`${index}`} />
        <Text text="邀请好友" bold fontSize={26} size={[156, 36]} y={1} label={$.nameLabel} />
      </Picture>
    </node>
  );
}

/** A seat in the 3v3 and contest lobbies. */
export function TeamSeat({ index, isFoe = false, ...place }: SeatProps & { isFoe?: boolean }): Content {
  // `MatchSeat` takes the taps itself, so no index is passed along with them.
  const $ = wire(MatchSeat);
  // A foe's seat has another frame and no buttons, so it cannot be tapped and `$.invite` gets no
  // button there. On the own side the empty place and the plate both lead to `onSeatTap`.
  return (
    <node name={`seat${index}`} size={[180, 236]} {...place}>
      <MatchSeat />
      <Picture
        name="empty"
        frame={isFoe ? "Match|Texture/seat_foe" : "Match|Texture/seat_empty"}
        size={[AVATAR, AVATAR]}
        sprite={$.seatSprite}
      >
        {!isFoe && <Button click={$.onSeatTap} />}
        <Search index={index} isFoe={isFoe} />
      </Picture>
      <Avatar size={AVATAR} avatar={$.avatarComp} active={false} />
      <Picture name="plate" frame="Common|Texture/pill_cream" sliced size={[200, 44]} y={NAME_Y}>
        {!isFoe && <Button ref={$.invite} click={$.onSeatTap} />}
        <Text bold fontSize={26} size={[178, 36]} y={1} label={$.nickname} />
      </Picture>
      <Picture ref={$.prepareSprite} name="ready" frame="Match|Texture/ready" y={-58} active={false} />
    </node>
  );
}

/** A seat in a custom room. Its buttons pass the seat's index to the page. */
export function RoomSeat({ index, ...place }: SeatProps): Content {
  // `Seat` holds the parts of this seat, `Room` the handlers shared by all of them.
  const $ = wire(Seat);
  const $room = wire(Room);
  // One text for the three buttons below: sit or invite, kick and exchange all reach `Room` with
  // the same index.
  const data = String(index);
  // Only the empty place starts active. Avatar, plate, badges and both small buttons wait for
  // `Seat` to fill them in.
  return (
    <node name={`seat${index}`} size={[180, 236]} {...place}>
      <Seat readyFrame="Match|Texture/ready" inGameFrame="Match|Texture/in_game" />
      <PictureButton
        ref={$.emptyBg}
        name="empty"
        frame="Match|Texture/seat_empty"
        size={[AVATAR, AVATAR]}
        click={$room.onSeatClick}
        data={data}
      />
      <Avatar size={AVATAR} avatar={$.avatar} active={false} />
      <Picture
        ref={$.nameBg}
        name="plate"
        frame="Common|Texture/pill_cream"
        sliced
        size={nameSize}
        y={NAME_Y}
        active={false}
      >
        <Text bold fontSize={26} size={[156, 36]} y={1} label={$.nameLabel} />
      </Picture>
      <Picture
        ref={$.statusOwner}
        name="owner"
        frame="Match|Texture/owner"
        x={-52}
        y={70}
        angle={24}
        active={false}
      />
      <Picture
        name="ready"
        frame="Match|Texture/ready"
        sprite={$.statusReady}
        size={[118, 44]}
        y={-58}
        active={false}
      />
      <PictureButton
        ref={$.btnKickOut}
        name="kick"
        frame="Match|Texture/kick"
        x={64}
        y={66}
        active={false}
        click={$room.kickOutUser}
        data={data}
      />
      <PictureButton
        ref={$.btnExchange}
        name="exchange"
        frame="Match|Texture/exchange"
        x={82}
        y={-6}
        active={false}
        click={$room.applyChangeSeat}
        data={data}
      />
    </node>
  );
}
