/*
 * Lays out the form for changing one's picture, nickname, city, gender and bio. Each line comes
 * from a helper that sets a caption beside its control, and the controls report to the script when
 * they change or are tapped. Nothing is stored by the layout: the save button calls onSave, and a
 * label above it is wired for the cost.
 */
import { BlockInput, Button, EditBox, prefab, Toggle, ToggleGroup, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { ACCENT, INK, Text } from "client/Common/Blocks/text";
import { ImageComp } from "client/Scripts/Component/ImageComp";
import { Gender } from "client/Scripts/Service/Constant";
import { ProfileEdit } from "../../Scripts/Profile/ProfileEdit";

const $ = wire(ProfileEdit);

const SIZE = [660, 920] as const;
/**
 * Shared by the nickname, city and bio boxes. The bio gives size and x after the spread, so its
 * 562 by 156 at x = 0 win over these; put before the spread they would be lost.
 */
const input = { frame: "Common|Texture/input", sliced: true, size: [450, 80], x: 56 } as const;

/**
 * The control is placed from the centre of the line, so a 450 wide box at 56 runs from -169 to
 * 281, right of the caption that starts at -280. Without a control only the caption is drawn, as
 * for the bio, whose box needs the full width and follows below.
 */
function field(text: string, y: number, control?: Content): Content {
  return (
    <node name="field" y={y}>
      <Text text={text} bold fontSize={30} anchor={[0, 0.5]} x={-280} />
      {control}
    </node>
  );
}

/**
 * The node is named with the enum value, not the shown text, so the name must stay as it is when
 * the text changes. The empty checkbox is always drawn, and the ticked one lies over it as the
 * toggle's mark.
 */
function gender(name: string, text: string, x: number): Content {
  return (
    <node name={name} size={[160, 72]} x={x}>
      <Toggle ref={$.genderToggles} transition="none" />
      <Picture frame="Common|Texture/checkbox_off" x={-44} />
      <Picture ref={wire(Toggle).mark} frame="Common|Texture/checkbox_on" x={-44} />
      <Text text={text} fontSize={30} x={14} />
    </node>
  );
}

/**
 * The group sits on the parent of the two gender toggles, and both are bound to genderToggles,
 * male first.
 */
export default prefab(
  ProfileEdit,
  {},
  <node name="ProfileEdit" size={SIZE}>
    <Popup name="panel" title="修改资料" size={SIZE} close={$.close}>
      <BlockInput />
      {field(
        "头像:",
        316,
        <node name="avatar" size={[450, 140]} x={56}>
          <Button transition="none" click={$.onChooseImage} />
          <Picture frame="Common|Texture/avatar_ground" size={[140, 140]} x={-152} />
          <Picture name="picture" round size={[126, 126]} x={-152}>
            <ImageComp ref={$.picture} />
          </Picture>
          <Picture frame="MainAb|Texture/Profile/edit" size={[48, 48]} x={-100} y={-46} />
        </node>,
      )}
      {field(
        "昵称:",
        186,
        <Picture {...input}>
          <node name="nickname" size={[406, 60]} color={INK}>
            <EditBox
              ref={$.nicknameBox}
              fontSize={30}
              maxLength={24}
              placeholder="请输入"
              ended={$.onNicknameChanged}
            />
          </node>
        </Picture>,
      )}
      {field(
        "城市:",
        88,
        <PictureButton name="city" {...input} click={$.onShowCityPicker}>
          <Text fontSize={30} align="left" size={[366, 44]} x={-20} label={$.cityLabel} />
          <Picture frame="MainAb|Texture/Profile/next" x={194} />
        </PictureButton>,
      )}
      {field(
        "性别:",
        -4,
        <node name="gender">
          <ToggleGroup changed={$.onGenderChanged} />
          {[gender(`${Gender.Male}`, "男", -98), gender(`${Gender.Female}`, "女", 90)]}
        </node>,
      )}
      {field("个性签名:", -80)}
      <Picture {...input} size={[562, 156]} x={0} y={-190}>
        <node name="bio" size={[518, 124]} color={INK}>
          <EditBox
            ref={$.bioBox}
            kind="lines"
            fontSize={26}
            maxLength={100}
            placeholder="请输入"
            changed={$.onBioChanged}
          />
        </node>
      </Picture>
      <Text fontSize={24} color={ACCENT} y={-298} label={$.costTip} />
      <TextButton name="save" text="保存" size={[320, 96]} y={-370} click={$.onSave} />
    </Popup>
  </node>,
);
