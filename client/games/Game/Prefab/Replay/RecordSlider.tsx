import { BlockInput, prefab, ProgressBar, Slider, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { RecordSlider } from "../../Scripts/Replay/RecordSlider";

const $ = wire(RecordSlider);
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
      <Picture name="groove" frame="Common|Texture/bar" sliced size={[TRACK + 10, 34]}>
        <ProgressBar ref={wire(Slider).bar} length={TRACK} />
        <Picture
          name="fill"
          frame="Common|Texture/bar_orange"
          sliced
          size={[0, 24]}
          anchor={[0, 0.5]}
          x={-TRACK / 2}
          sprite={wire(ProgressBar).bar}
        />
      </Picture>
      <Picture ref={wire(Slider).handle} name="knob" frame="Common|Texture/knob" />
    </node>
    <PictureButton name="speed" frame="Common|Texture/disc_blue" x={302} click={$.onTouchSpeed}>
      <Picture ref={$.iconYuan} name="ring" frame="Game|Texture/Replay/ring" />
      <Text name="value" title fontSize={34} y={15} label={$.labSpeed} />
      <Text text="倍速" title fontSize={20} y={-13} />
    </PictureButton>
  </node>,
);
