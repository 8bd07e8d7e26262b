/*
 * Asks a player to agree to or reject a request to swap seats. ChangeSeatAlert fills in the tip
 * and handles both answers.
 */
import { BlockInput, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { ChangeSeatAlert } from "../../Scripts/ChangeSeatAlert";

const $ = wire(ChangeSeatAlert);

/**
 * The caption of the reject button is wired as well, so the script can rewrite it while the popup
 * is open. There is no close button: the two answers are the ways out offered here.
 */
export default prefab(
  ChangeSeatAlert,
  {},
  <node name="ChangeSeatAlert" size={[620, 420]}>
    <Popup name="panel" title="申请换位" size={[620, 380]}>
      <BlockInput />
      <Text name="tip" fontSize={32} size={[520, 100]} lineHeight={46} y={56} label={$.tipLabel} />
      <TextButton
        name="reject"
        text="拒绝"
        color="grey"
        size={[240, 96]}
        x={-134}
        y={-86}
        label={$.rejectLabel}
        click={$.onRejectClick}
      />
      <TextButton
        name="agree"
        text="同意"
        color="green"
        size={[240, 96]}
        x={134}
        y={-86}
        click={$.onAgreeClick}
      />
    </Popup>
  </node>,
);
