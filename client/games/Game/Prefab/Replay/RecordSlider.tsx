/*
 * Builds the replay control strip: a progress slider and a speed button, both reporting to
 * RecordSlider. The groove and the knob are wired to the Slider component itself, which moves
 * them, while the script hears of changes through onTouchSliderChange.
 */
import { BlockInput, prefab, Slider, wire } from "engine";
import { Bar } from "client/Common/Blocks/bar";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { RecordSlider } from "../../Scripts/Replay/RecordSlider";

const $ = wire(RecordSlider);
/**
 * Width of the slider's node. The groove is drawn 10 wider, 410, so it reaches 5 past the track at
 * either end.
 */
const TRACK = 400;

export default prefab(
  RecordSlider,
  {},
  <node name="RecordSlider" size={[750, 108]}>
    <Picture name="ground" frame="Common|Texture/shade" sliced size={[726, 92]}>
      <BlockInput />
    </Picture>
    <Text text="回放进度" title fontSize={28} x={-282} />
    <node name="track" size={[TRACK, 88]} x={8}>
      <Slider ref={$.slider} changed={$.onTouchSliderChange} />
      <Bar name="groove" bar={wire(Slider).bar} width={TRACK + 10} />
      <Picture ref={wire(Slider).handle} name="knob" frame="Common|Texture/knob" />
    </node>
    <PictureButton name="speed" frame="Common|Texture/disc_blue" x={302} click={$.onTouchSpeed}>
      <Picture ref={$.iconYuan} name="ring" frame="Game|Texture/Replay/ring" />
      <Text name="value" title fontSize={34} y={15} label={$.labSpeed} />
      <Text text="倍速" title fontSize={20} y={-13} />
    </PictureButton>
  </node>,
);
