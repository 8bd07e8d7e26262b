/*
 * Lays out a toast as a stretchable plate with its text inside, and hands Toast both the plate and
 * the label through wired references.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Toast } from "client/Scripts/Component/Toast";

const $ = wire(Toast);

export default prefab(
  Toast,
  {},
  <node name="Toast">
    <Picture ref={$.plate} name="plate" frame="LoadScene|Texture/toast" sliced size={[200, 88]}>
      <Text name="text" fontSize={32} lineHeight={46} color={0xffffff} label={$.textLabel} />
    </Picture>
  </node>,
);
