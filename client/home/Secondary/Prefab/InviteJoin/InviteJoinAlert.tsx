/*
 * Shows an invitation to join, with the inviter's avatar and name, a tip and two answers.
 * InviteJoinAlert writes all the texts except the caption of the agree button, and receives both
 * choices.
 */
import { BlockInput, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { InviteJoinAlert } from "../../Scripts/InviteJoinAlert";

const $ = wire(InviteJoinAlert);

/**
 * The root is taller than the panel to make room for the ribbon, whose top lies at 196 + 42 - 20 =
 * 218, within the root's upper edge of 240. Both buttons are wired as nodes besides their
 * handlers, so the script can move or hide them. The avatar is given no click action.
 */
export default prefab(
  InviteJoinAlert,
  {},
  <node name="InviteJoinAlert" size={[620, 480]}>
    <Picture name="panel" frame="Common|Texture/popup" sliced size={[620, 400]} y={-20}>
      <BlockInput />
      <Picture name="ribbon" frame="Common|Texture/ribbon" sliced size={[480, 84]} y={196}>
        <Text name="title" title fontSize={38} size={[360, 60]} y={8} label={$.titleLabel} />
      </Picture>
      <Avatar size={140} x={-186} y={58} avatar={$.avatarComp} click={null} />
      <Text
        name="inviter"
        bold
        fontSize={36}
        size={[340, 48]}
        anchor={[0, 0.5]}
        align="left"
        x={-96}
        y={86}
        label={$.inviteName}
      />
      <Text
        name="tip"
        fontSize={28}
        size={[356, 44]}
        anchor={[0, 0.5]}
        align="left"
        x={-96}
        y={30}
        label={$.tipLabel}
      />
      <TextButton
        ref={$.rejectNode}
        name="reject"
        text="拒绝"
        color="grey"
        size={[246, 96]}
        fontSize={34}
        x={-136}
        y={-104}
        label={$.rejectLabel}
        click={$.onReject}
      />
      <TextButton
        ref={$.agreeNode}
        name="agree"
        text="同意"
        color="green"
        size={[246, 96]}
        x={136}
        y={-104}
        click={$.onReceive}
      />
    </Picture>
  </node>,
);
