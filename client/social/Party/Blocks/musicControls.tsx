/*
 * Builds the music player bar with its pop-up volume slider. `PartyMusicCtrl` on the root node
 * receives the labels, sprites and taps, while `VolumeCtrl` on the pop-up handles the slider and
 * its icon. The two meet through `$.volumeBar`, so the pop-up only works inside the tree of the
 * controls.
 */
import { BlockInput, Button, ProgressBar, Slider, Sprite, wire, type Content, type NodeProps } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CONTROLS_HEIGHT } from "../Scripts/Music/PartyMusicChooseList";
import { PartyMusicCtrl, VolumeCtrl } from "../Scripts/Music/PartyMusicCtrl";
import { GREEN } from "../Scripts/Music/PartyMusicItem";
import { plate } from "./songs";

const [$, $volume, $slider] = [wire(PartyMusicCtrl), wire(VolumeCtrl), wire(Slider)];

const BAR = "Party|Texture/PartyMusic/bar";
/**
 * Shared by the volume button and its pop-up, so that the pop-up stays centred above the button
 * when either is moved.
 */
const VOLUME_X = 216;

/**
 * The slider node carries both a `ProgressBar` and a `Slider`. The bar is handed to the slider
 * through `$slider.bar`, and the bar in turn gets the green picture as the part it resizes.
 */
function Volume(): Content {
  // Track and fill share this look, so they cover each other exactly at full volume. The fill is
  // anchored at its lower end and placed at y -100, the bottom of the 200 high track, so it grows
  // upwards.
  const track = { frame: "Common|Texture/dash", sliced: true, size: [12, 200] } as const;
  return (
    <node name="volumeBar" size={[88, 310]} x={VOLUME_X} y={206} active={false}>
      <VolumeCtrl ref={$.volumeBar} />
      <BlockInput />
      <Picture name="ground" {...plate} size={[88, 310]} color={0x54419c} />
      <node name="slider" size={[88, 200]} y={22}>
        <ProgressBar ref={$slider.bar} kind="vertical" />
        <Slider ref={$volume.volumeSlider} vertical changed={$volume.onVolumeChange} />
        <Picture name="track" {...track} opacity={60} />
        <Picture
          name="fill"
          {...track}
          anchor={[0.5, 0]}
          y={-100}
          color={GREEN}
          sprite={wire(ProgressBar).bar}
        />
        <Picture ref={$slider.handle} name="knob" frame="Party|Texture/PartyMusic/knob" />
      </node>
      <Picture name="icon" frame="Party|Texture/icon/volume_on" y={-122} sprite={$volume.volumeIcon} />
    </node>
  );
}

/** The player at the foot of the music sheet. */
export function MusicControls(node: NodeProps): Content {
  const line = { align: "left", anchor: [0, 0.5], x: -343, color: 0xffffff } as const;
  // The ground is 40 taller than the controls and moved down by 20, so its top edge stays put and
  // the extra 40 hangs below. The volume mask comes just before `Volume`, which keeps the pop-up
  // above it; mask and button share one handler, so a tap beside the pop-up counts as another tap
  // on the button.
  return (
    <node name="controls" size={[750, CONTROLS_HEIGHT]} {...node}>
      <PartyMusicCtrl />
      <BlockInput />
      <Picture name="ground" {...plate} size={[750, CONTROLS_HEIGHT + 40]} y={-20} color={0x140c30} />
      <Picture name="track" frame={BAR} y={62} opacity={50} />
      <node name="progress" size={[686, 8]} y={62} color={GREEN}>
        <Sprite ref={$.progressBar} frame={BAR} kind="filled" fill="horizontal" fillRange={0} />
      </node>
      <Text name="name" bold fontSize={32} size={[300, 44]} y={12} label={$.songName} {...line} />
      <Text name="singer" fontSize={24} size={[300, 34]} y={-30} opacity={170} label={$.singer} {...line} />
      <PictureButton
        name="play"
        frame="Party|Texture/icon/icon_play"
        x={30}
        y={-8}
        sprite={$.btnPlay}
        click={$.onTogglePlay}
      />
      <PictureButton name="next" frame="Party|Texture/icon/icon_next" x={128} y={-8} click={$.onPlayNext} />
      <PictureButton
        name="volume"
        frame="Party|Texture/icon/icon_sound_on"
        x={VOLUME_X}
        y={-8}
        sprite={$.btnVolume}
        click={$.onToggleVolumeCtrl}
      />
      <PictureButton
        name="mode"
        frame="Party|Texture/icon/icon_sort"
        x={304}
        y={-8}
        sprite={$.playMode}
        click={$.onChangeMode}
      />
      <node ref={$.volumeBarMask} name="volumeMask" size={[750, 3600]} active={false}>
        <Button transition="none" click={$.onToggleVolumeCtrl} />
      </node>
      <Volume />
    </node>
  );
}
