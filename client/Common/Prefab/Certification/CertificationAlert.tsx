/*
 * Lays out the dialog in which a player types a legal name and an ID number. Both input boxes
 * report to the same three Certification handlers, which tell them apart by the box they are
 * passed. Closing the popup goes through closeAlert, not a plain close, because somebody may be
 * waiting for the outcome.
 */
import { BlockInput, EditBox, prefab, RichText, wire, type Content, type Wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { FAINT, INK, Text } from "client/Common/Blocks/text";
import { Certification } from "../../Scripts/Certification";

const $ = wire(Certification);

interface FieldProps {
  title: string;
  placeholder: string;
  y: number;
  longest: number;
  box: Wire<EditBox>;
}

/**
 * Builds one labelled input. The title is anchored by its right edge at -122, and the ground, 390
 * wide and centred at 76, starts at -119, so titles of different lengths end at the same 3 point
 * gap.
 */
function Field({ title, placeholder, y, longest, box }: FieldProps): Content {
  return (
    <node name={title} y={y}>
      <Text text={title} bold align="right" fontSize={30} anchor={[1, 0.5]} x={-122} />
      <Picture name="ground" frame="Common|Texture/input" sliced size={[390, 80]} x={76}>
        <node name="box" size={[340, 60]} color={INK}>
          <EditBox
            ref={box}
            placeholder={placeholder}
            fontSize={30}
            maxLength={longest}
            began={$.onEditBegan}
            changed={$.onEditChanged}
            ended={$.onEditEnded}
          />
        </node>
      </Picture>
    </node>
  );
}

/**
 * The limit of 18 on the ID number equals the longer of the two forms that Certification accepts.
 * Masking keeps the number of characters, so the starred text fits the same limit.
 */
export default prefab(
  Certification,
  {},
  <node name="CertificationAlert" size={[650, 820]}>
    <Shade />
    <Popup name="panel" title="实名认证" size={[650, 820]} close={$.closeAlert}>
      <BlockInput />
      <node name="notice" size={[550, 200]} y={228} color={0x634bb9}>
        <RichText
          text="根据国家新闻出版署颁布的《关于进一步严格管理切实防止未成年人沉迷网络游戏的通知》，未实名认证的用户不得进行游戏，请您尽快实名认证。"
          fontSize={28}
          lineHeight={42}
          maxWidth={550}
        />
      </node>
      <Field title="姓名：" placeholder="请填写真实姓名" y={60} longest={30} box={$.nameEditBox} />
      <Field
        title="身份证号："
        placeholder="请填写身份证号"
        y={-42}
        longest={18}
        box={$.idCardNumberEditBox}
      />
      <Text
        name="note"
        text="*您提供的个人信息仅用于实名认证，我们会严格按照相关法律法规保护，不用做其他用途"
        align="left"
        fontSize={24}
        lineHeight={36}
        color={FAINT}
        size={[550, 80]}
        y={-146}
      />
      <TextButton
        name="submit"
        text="认证"
        fontSize={38}
        size={[340, 96]}
        y={-280}
        click={$.onSubmitIdentity}
      />
    </Popup>
  </node>,
);
