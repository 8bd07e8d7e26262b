/*
 * Draws the players' seats, and two pieces of a player's looks that other prefabs reuse. `Seats`
 * places the `PlayerList`, and each `Seat` wires its `Head` into that list's `players`, so a seat
 * belongs below a `PlayerList`. The `Head` in turn reaches its avatar, turn ring and name plate
 * through its own wires. `NamePlate` and `Portrait` take their wire from the caller, so they work
 * under other controllers too.
 */
import { Button, Mask, Sprite, wire, type Content, type NodeProps, type Wire } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";
import { ImageComponent } from "../Scripts/common/ImageComponent";
import { ScaleMode } from "../Scripts/support/scaleMode";
import { Head } from "../Scripts/head/Head";
import { PlayerList } from "../Scripts/head/PlayerList_DUMP";
import { PlayerNameCtrl } from "../Scripts/head/PlayerNameCtrl";
import { TurnRing } from "../Scripts/head/TurnRing";
import { Figure } from "./common";

/**
 * This many seats are built, `seat0` to `seat5`, however many players there are; they start
 * inactive, so an unused one stays unseen.
 */
const MOST_PLAYERS = 6;

export function Seats({ list }: { list: Wire<PlayerList> }): Content {
  return (
    <node name="Seats">
      <PlayerList ref={list} />
      {Array.from({ length: MOST_PLAYERS }, (_, index) => (
        <Seat name={`seat${index}`} />
      ))}
    </node>
  );
}

function Seat({ name }: { name: string }): Content {
  const $ = wire(Head);
  const $ring = wire(TurnRing);
  // The avatar's own click is null, so a tap on the 160-wide seat is left to the button and
  // `onClickPlayer`. The ring has two forms, a radially filled sprite and a skeleton progress bar,
  // both inactive at first and both wired to `TurnRing`. The state pictures have no frame here;
  // they need a sprite frame as well as activation before they show.
  return (
    <node name={name} size={[160, 160]} active={false}>
      <Head ref={wire(PlayerList).players} />
      <Button click={$.onClickPlayer} />
      <node name="catHead" ref={$.catHead} />
      <Avatar size={152} avatar={$.avatarComp} click={null} />
      <Picture name="dim" frame="Zoz|ui/game/disc" size={[152, 152]} opacity={0} ref={$.maskNode} />
      <node name="ring">
        <TurnRing ref={$.ring} />
        <node name="plain" size={[184, 184]} active={false}>
          <Sprite
            ref={$ring.imgCD}
            frame="Zoz|ui/game/progress1"
            kind="filled"
            fill="radial"
            fillStart={0.25}
          />
        </node>
        <node name="effect" size={[150, 150]} active={false}>
          <Mask inverted />
          <SpineProgressBar ref={$ring.spineProgressBar} />
          <Figure skeleton={wire(SpineProgressBar).spineNode} />
        </node>
      </node>
      <NamePlate plate={$.playerNameCtrl} />
      <Picture name="state" sprite={$.imgState} active={false} />
      <Picture name="cardState" y={104} scale={1.1} sprite={$.imgCardState} active={false} />
    </node>
  );
}

/** Under a player's picture, with the team tag at its upper left. */
export function NamePlate({ plate }: { plate: Wire<PlayerNameCtrl> }): Content {
  const $ = wire(PlayerNameCtrl);
  // The team label is a child of the tag picture, so hiding the tag hides its text too. The pill
  // is only a sibling of gender and name: switching `bgNode` leaves those as they are.
  return (
    <node name="name" y={-106}>
      <PlayerNameCtrl ref={plate} />
      <Picture frame="Common|Texture/pill_cream" sliced size={[158, 52]} ref={$.bgNode} />
      <Picture name="gender" size={[32, 32]} y={1} sprite={$.genderSprite} />
      <Text bold fontSize={33} x={16} y={1} label={$.nameLabel} />
      <Picture name="tag" x={-72} y={58} scale={1.1} sprite={$.tagSprite} active={false}>
        <Text title fontSize={27} y={3} label={$.tagLabel} />
      </Picture>
    </node>
  );
}

/** A player's bare picture in a white ring. */
export function Portrait({
  image,
  width,
  ...node
}: NodeProps & { image: Wire<ImageComponent>; width: number }): Content {
  // The inner picture takes 0.9 of the width and the rest shows as the ring: a width of 160 gives
  // a picture of 144 and a rim of 8. The other props go to the outer picture, so a caller's
  // position or `ref` covers the whole portrait.
  return (
    <Picture frame="Common|Texture/avatar_ground" size={[width, width]} {...node}>
      <Picture frame="Zoz|ui/game/pic_avatar_default" round size={[width * 0.9, width * 0.9]}>
        <ImageComponent ref={image} scaleMode={ScaleMode.Fill} />
      </Picture>
    </Picture>
  );
}
