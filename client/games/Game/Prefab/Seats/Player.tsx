/*
 * Builds one seat at the table: avatar, name plate, card count, countdown, status marks and the
 * arrow for choosing a target. Player holds references to the parts and switches them, as the
 * marks for death, leaving, autoplay, team and voice all start inactive. A tap on the avatar and a
 * tap on the arrow both end in onChoose, so a choice takes the same path from either. The turn
 * ripple, the arrow and the exchange emblem move through clips that code has to start by name.
 */
import { Button, clip, ClipPlayer, Mask, prefab, Skeleton, Sprite, wire, type Content } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";
import { fadeOut, Rays, through } from "../../Blocks/motion";
import { Player } from "../../Scripts/Seats/Player";
import { SeatCountdown } from "../../Scripts/Seats/SeatCountdown";

const $ = wire(Player);
const $clock = wire(SeatCountdown);
/**
 * Takes a bare name, so it can be handed to map: "mate" becomes "Game|Texture/Seat/mate".
 */
const art = (name: string) => `Game|Texture/Seat/${name}`;

/**
 * The track key is the name of a child node, so renaming "ripple" in the tree would leave the clip
 * without a target. That node rests at opacity 0 and is seen only while the clip runs, growing
 * from 0.9 to 1.9 as it fades.
 */
const currentGamerChange = clip({
  duration: 0.5,
  tracks: {
    ripple: {
      scale: [
        [0, 0.9],
        [0.5, 1.9, "quadOut"],
      ],
      ...fadeOut(0, 0.5),
    },
  },
});

/** Bobs at that height, pointing at the seat. */
const point = (y: number) =>
  clip({
    duration: 0.7,
    loop: true,
    tracks: { "": { angle: [[0, y > 0 ? 180 : 0]], y: through(0, 0.7, y, y * 1.16, y) } },
  });

/**
 * The empty key targets the node that carries the ClipPlayer. One full turn in either direction
 * ends at the angle it began with, so the loop shows no jump.
 */
const whirl = (degrees: number) =>
  clip({
    duration: 0.6,
    loop: true,
    tracks: {
      "": {
        angle: [
          [0, 0],
          [0.6, degrees],
        ],
      },
    },
  });

/**
 * Holds two looks for one timer: a plain radial ring, active at first, and a skinned Spine bar,
 * inactive at first. The small clock with the seconds is a sibling of both, with a higher zIndex
 * than the skinned one, so it stays readable with either. The whole node is inactive until a
 * countdown is wanted.
 */
function Countdown(): Content {
  return (
    <node name="CountDown" active={false}>
      <SeatCountdown ref={$.countdown} />
      <Picture ref={$clock.countDownNode} name="plain" frame={art("ring_groove")} size={[128, 128]}>
        <node name="ring" size={[128, 128]}>
          <Sprite ref={$clock.ring} frame={art("ring")} kind="filled" fill="radial" fillStart={0.25} />
        </node>
      </Picture>
      <node ref={$clock.spineCountDownNode} name="skinned" zIndex={1} active={false}>
        <Mask inverted />
        <SpineProgressBar ref={$clock.spineProgressBar} />
        <node name="spine">
          <Skeleton ref={wire(SpineProgressBar).spineNode} />
        </node>
      </node>
      <Picture name="clock" frame={art("clock")} size={[44, 44]} x={-42} y={34} zIndex={2}>
        <Text name="seconds" bold fontSize={23} y={2} label={$clock.secondsLabel} />
      </Picture>
    </node>
  );
}

/**
 * The frame lists are positional: "mate" is at index 0 of the team marks, followed by "team_1" and
 * "team_2", so reordering them changes which picture an index gives. The arrow's two clips differ
 * in height and direction: the Down clip bobs between 112 and about 130, turned by 180 degrees,
 * and the Up clip between -150 and -174, unturned.
 */
export default prefab(
  Player,
  {
    teamMarkSpriteFrames: ["mate", "team_1", "team_2"].map(art),
    superCardTagSpriteFrames: ["super", "super_used"].map(art),
    selectedSpriteFrames: ["pick_1", "pick_2"].map(art),
  },
  <node name="Player">
    <ClipPlayer clips={{ currentGamerChange }} />
    <Picture name="ripple" frame={art("ring")} color={0xfff08a} opacity={0} />
    <node ref={$.portrait} name="BtnAvatar" size={[120, 120]}>
      <Button ref={$.button} click={$.onChoose} transition="none" />
      <Rays ref={$.spotlight} reach={124} active={false} />
      <Avatar size={106} avatar={$.avatarComp} click={null} />
      <Countdown />
    </node>
    <Picture
      name="plate"
      frame="Common|Texture/pill"
      sliced
      size={[148, 38]}
      y={-74}
      sprite={$.nickNameBgSprite}
    >
      <Text name="NickName" bold color={0xffffff} fontSize={22} size={[138, 30]} label={$.nickNameLabel} />
    </Picture>
    <Picture name="CardCount" size={[50, 50]} x={48} y={-32} sprite={$.cardCountBg}>
      <Text name="count" title fontSize={28} y={1} label={$.cardCountLabel} />
    </Picture>
    <Picture name="TeamMark" frame={art("mate")} y={-106} active={false} sprite={$.teamMark} />
    <Picture name="SuperCard" size={[44, 44]} x={50} y={40} active={false} sprite={$.superCardTag} />
    <Picture ref={$.micNode} name="Mic" frame={art("mic")} x={60} y={6} active={false} />
    <Picture ref={$.deadNode} name="Dead" frame={art("out")} active={false} />
    <Picture ref={$.leaveNode} name="Leave" frame={art("left")} y={-40} active={false} />
    <Picture ref={$.depositNode} name="Deposit" frame={art("auto")} y={4} active={false} />
    <PictureButton
      ref={$.showHandCardsBtn}
      name="ShowHandCards"
      frame={art("look")}
      x={-46}
      y={-30}
      click={$.onShowMateHandCards}
    />
    <Picture name="SuperExchange" frame="Common|Texture/CardEmblem/exchange" size={[120, 120]} active={false}>
      <ClipPlayer ref={$.superExchange} clips={{ first: whirl(360), second: whirl(-360) }} />
    </Picture>
    <Picture name="Selected" size={[72, 72]} active={false} sprite={$.selectedSprite} />
    <Picture name="ChooseArrow" frame={art("arrow")} active={false}>
      <ClipPlayer
        ref={$.chooseArrow}
        clips={{ chooseArrowAniDown: point(112), chooseArrowAniUp: point(-150) }}
      />
      <Button click={$.onChoose} transition="none" />
    </Picture>
  </node>,
);
