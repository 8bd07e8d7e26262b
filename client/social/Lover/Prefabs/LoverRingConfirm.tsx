/*
 * Lays out a popup that asks for a yes or no about a ring, with title, description, box and ring
 * wired to LoverRingConfirm.
 */
import { BlockInput, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { LoverRingConfirm } from "../Scripts/LoverRingConfirm";

const $ = wire(LoverRingConfirm);

/**
 * No close handler is passed to the popup, so its two buttons carry the answer. The ring's node of
 * 240 shares its centre with the box of 290, which leaves a rim of 25 around it.
 */
export default prefab(
  LoverRingConfirm,
  {},
  <Popup name="LoverRingConfirm" size={[620, 700]}>
    <BlockInput />
    <Text name="title" label={$.title} bold fontSize={38} size={[530, 60]} y={268} />
    <Picture ref={$.box} name="box" frame="Lover|Texture/box" sliced size={[290, 290]} y={66} />
    <node ref={$.ring} name="ring" size={[240, 240]} y={66} />
    <Text name="description" label={$.description} fontSize={28} size={[530, 44]} y={-130} />
    <TextButton
      name="cancel"
      text="取消"
      color="grey"
      size={[220, 92]}
      x={-130}
      y={-244}
      click={$.onCancel}
    />
    <TextButton name="confirm" text="确定" size={[220, 92]} x={130} y={-244} click={$.onConfirm} />
  </Popup>,
);
