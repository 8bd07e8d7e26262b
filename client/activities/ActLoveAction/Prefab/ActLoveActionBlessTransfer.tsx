/*
 * Lays out the sheet where a blessing is chosen and passed on. The box at the top shows the
 * current word and toggles the list of options, which starts hidden; the button below sends the
 * word. ActLoveActionBlessTransfer fills the options and the remaining count from what its opener
 * hands over.
 */
import { Button, prefab, wire } from "engine";
import { PosterSheet } from "client/activities/Activity/Blocks/sheet";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActLoveActionBlessTransfer } from "../Scripts/ActLoveActionBlessTransfer";

const $ = wire(ActLoveActionBlessTransfer);
const theme = "ActLoveAction";

/**
 * The single option in the scroll box is the pattern for the whole list. The component finds an
 * option's text as its first Label and its tick by the name "Checked", so both must survive a
 * change of layout. The box is 312 high and an option 70, so no more than four fit whole and the
 * others need scrolling.
 */
export default prefab(
  ActLoveActionBlessTransfer,
  {},
  <PosterSheet theme={theme} title="草叶传情" height={700}>
    <PictureButton
      name="select"
      frame="Common|Texture/input"
      sliced
      size={[600, 92]}
      y={216}
      click={$.onToggleWordOptions}
    >
      <Text label={$.currentWordLabel} text="请选择你的祝福……" bold fontSize={32} size={[480, 50]} x={-24} />
      <Picture frame={`${theme}|Texture/down`} x={252} />
    </PictureButton>
    <Picture frame={`${theme}|Texture/leaf`} scale={1.2} y={46} />
    <Text label={$.remainMatchCount} bold fontSize={28} color={0x007f85} y={-90} />
    <TextButton ref={$.btn} text="传递" size={[360, 100]} y={-236} click={$.onTransfer} />
    <Picture
      ref={$.wordOptionsNode}
      name="options"
      frame={`${theme}|Texture/options`}
      sliced
      size={[600, 340]}
      y={-4}
      active={false}
    >
      <ScrollBox name="words" size={[570, 312]} scrollView={$.words}>
        <node name="option" size={[570, 70]}>
          <Button transition="none" />
          <Text bold fontSize={30} anchor={[0, 0.5]} x={-256} />
          <Picture name="Checked" frame={`${theme}|Texture/checked`} x={240} />
        </node>
      </ScrollBox>
    </Picture>
  </PosterSheet>,
);
