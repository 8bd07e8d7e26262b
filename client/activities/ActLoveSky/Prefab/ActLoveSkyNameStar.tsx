/*
 * Lays out the popup in which a couple settles its star's name: a sample star, an input box, two
 * buttons and a hint. ActLoveSkyNameStar switches the lock, the buttons and the hint according to
 * the step the couple has reached.
 */
import { BlockInput, EditBox, Layout, prefab, Skeleton, wire } from "engine";
import { PosterSheet } from "client/activities/Activity/Blocks/sheet";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, INK, Text } from "client/Common/Blocks/text";
import { texture, theme } from "../Blocks/star";
import { LONGEST_STAR_NAME } from "../Scripts/ActLoveSkyConfig";
import { ActLoveSkyNameStar } from "../Scripts/ActLoveSkyNameStar";

const $ = wire(ActLoveSkyNameStar);

/**
 * The lock comes after the name box and has the size of the input picture, so that its BlockInput
 * keeps touches from the box while it is active. Proposing shows the confirm button alone,
 * answering shows both, and waiting shows neither.
 */
export default prefab(
  ActLoveSkyNameStar,
  {},
  <PosterSheet theme={theme} title="命名星星" height={720}>
    <Picture frame={texture("night")} sliced size={[660, 360]} y={110} />
    <node y={178} scale={1.2}>
      <Skeleton data="ActLoveSky|Spine/star" skin="橙色" animation="lv3" />
    </node>
    <Picture frame="Common|Texture/input" sliced size={[440, 88]} y={10}>
      <node name="nameBox" size={[390, 64]} color={INK}>
        <EditBox
          ref={$.nameEditBox}
          fontSize={36}
          align="center"
          maxLength={LONGEST_STAR_NAME}
          placeholder="点击命名"
        />
      </node>
      <node ref={$.lock} name="lock" size={[440, 88]}>
        <BlockInput />
      </node>
    </Picture>
    <node name="buttons" size={[280, 92]} y={-134}>
      <Layout gapX={30} fitContent />
      <TextButton ref={$.btnRename} text="重新命名" color="blue" size={[280, 92]} click={$.onRename} />
      <TextButton ref={$.btnConfirm} text="确认命名" size={[280, 92]} click={$.onConfirm} />
    </node>
    <Text label={$.tip} fontSize={23} lineHeight={32} color={FAINT} size={[670, 100]} />
  </PosterSheet>,
);
