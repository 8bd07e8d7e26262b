/*
 * Lays out the popup for a single dress, with a preview over a niche, a term line, and either a
 * way to obtain it or a price. The preview node starts empty, and the script gets the large avatar
 * as a prefab.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { PriceButton } from "client/Common/Blocks/price";
import { Popup } from "client/Common/Blocks/popup";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { DressDialog } from "../../Scripts/Store/DressDialog";

const $ = wire(DressDialog);
const avatar = wire(AvatarComp);

const LargeAvatar = prefab(
  AvatarComp,
  {},
  <node name="Avatar" size={[220, 220]}>
    <Picture name="picture" round size={[220, 220]} sprite={avatar.imageSprite} />
  </node>,
);

/**
 * The price button lies over the `obtain` text, at y -226 against -206, and starts inactive.
 * Activating it without hiding the text would make the two overlap.
 */
export default prefab(
  DressDialog,
  { avatarPrefab: LargeAvatar },
  <node name="DressDialog">
    <Popup ref={$.content} name="content" title="我的装扮" label={$.title} size={[600, 680]} close={$.close}>
      <Picture ref={$.niche} name="niche" frame="Find|Texture/Store/niche" sliced size={[500, 390]} y={76} />
      <node ref={$.area} name="preview" y={76} />
      <Text name="term" label={$.term} fontSize={24} color={FAINT} y={-150} />
      <Text name="obtain" label={$.obtain} bold fontSize={28} color={ACCENT} size={[482, 130]} y={-206} />
      <PriceButton price={$.button} click={$.onClickBtn} size={[300, 96]} y={-226} active={false} />
    </Popup>
  </node>,
);
