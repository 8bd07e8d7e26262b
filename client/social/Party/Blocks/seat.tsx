/*
 * Draws a round seat that has two states in one tree: an empty picture that can be tapped, and a
 * `user` node with avatar, emoji, name and tags that starts inactive. `PartySeat` on the root
 * holds the seat's own parts, and `PartySeatUser` on the inner node holds those of the occupant.
 * Measures derive from the diameter, so one component serves small audience seats and large ones
 * alike.
 */
import { Button, Graphics, wire, type Content, type NodeProps, type Wire, type Ref } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { SoundWave } from "client/Scripts/Component/SoundWave";
import { PartyEmojiShower } from "../Scripts/Seat/PartyEmojiShower";
import { PartySeat } from "../Scripts/Seat/PartySeat";
import { PartySeatUser } from "../Scripts/Seat/PartySeatUser";
import { SeatWave } from "../Scripts/Seat/SeatWave";

const [$, $user] = [wire(PartySeat), wire(PartySeatUser)];

interface SeatProps extends Omit<NodeProps, "size"> {
  /** The picture's diameter. */
  size?: number;
  /** The field that takes the widget. */
  seat?: Ref<PartySeat>;
  /** Shows the occupant's name below it. */
  nickname?: boolean;
  /** The text below the seat while it is empty. */
  caption?: string;
  /**
   * Drawn last, above the seat's own parts, and positioned from the seat's middle.
   */
  children?: Content;
}

/** A seat of a party room: `<Seat seat={$.seats} nickname />`, then `seat.setSeat(record)`. */
export function Seat({ size = 108, seat, nickname = false, caption, children, ...node }: SeatProps): Content {
  const square = [size, size] as const;
  // The microphone mark is about a third of the seat but at least 26: a seat of 108 gives 37,
  // while one of 60 would give 20 and is raised to 26.
  const mark = Math.max(26, Math.round(size * 0.34));
  const corner = size * 0.36;
  // Caption and nickname share this place, one for the empty seat and one for the taken seat. At
  // size 108 the text is centred at y -78, is 162 wide and uses font size 24. Sizes below 90 get
  // 20, and sizes from 150 up get 32.
  const below = {
    y: -size / 2 - 24,
    fontSize: size < 90 ? 20 : size < 150 ? 24 : 32,
    size: [size * 1.5, 42],
    color: 0xffffff,
  } as const;
  // The wave comes first so that it lies behind the avatar. The caption has its own button because
  // it sits wholly below the picture's square, yet a tap on it should count as a tap on the seat.
  return (
    <node name="Seat" size={square} {...node}>
      <PartySeat ref={seat} />
      <Wave size={size} wave={$.soundWave} />
      <PictureButton
        name="empty"
        frame="Party|Texture/bg/seat_empty"
        size={square}
        sprite={$.bg}
        click={$.onTap}
      >
        {caption ? (
          <Text name="caption" text={caption} opacity={200} {...below}>
            <Button click={$.onTap} />
          </Text>
        ) : null}
      </PictureButton>
      <node ref={$.user} name="user" size={square} active={false}>
        <PartySeatUser />
        <Avatar size={size} avatar={$user.avatarComp} click={$user.openUserInfo} />
        <node name="face" size={square}>
          <PartyEmojiShower ref={$.emojiShower} />
        </node>
        {nickname && (
          <Text name="nickname" bold edge={2} edgeColor={0x241447} label={$user.nickname} {...below} />
        )}
        <Picture name="tag" y={-size * 0.44} active={false} sprite={$user.tag} />
        <Picture name="tag2" x={corner} y={corner} active={false} sprite={$user.tag2} />
      </node>
      <Picture
        name="micState"
        frame="Party|Texture/bg/mic_forbid"
        size={[mark, mark]}
        x={corner}
        y={-corner}
        active={false}
        sprite={$.micState}
      />
      {children}
    </node>
  );
}

/** The speaking wave, to lie behind an avatar of that size. */
export function Wave({ size, wave }: { size: number; wave: Wire<SeatWave> }): Content {
  return (
    <node name="speaking">
      <SeatWave ref={wave} />
      <node ref={wire(SeatWave).wave} name="wave" size={[size, size]} active={false}>
        <Graphics />
        <SoundWave duration={1} />
      </node>
    </node>
  );
}
