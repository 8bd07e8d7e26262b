/*
 * Lets the player compose a team emblem from an icon and a ground, with a preview above the
 * choices. The tabs and both sets of pictures are toggle groups that report their changes to
 * ChooseTeamIconAlert, and the button at the foot leads to its `onConfirm`.
 */
import { Layout, prefab, Toggle, ToggleGroup, wire, type Content, type Wire } from "engine";
import { TextButton, type Click } from "client/Common/Blocks/buttons";
import { ClanEmblem } from "client/Common/Blocks/clans";
import { Picture } from "client/Common/Blocks/picture";
import { Tab } from "client/Common/Blocks/tabs";
import { Dialog } from "../../Blocks/frames";
import { ChooseTeamIconAlert } from "../../Scripts/Team/ChooseTeamIconAlert";

const $ = wire(ChooseTeamIconAlert);
/**
 * Index 0 gives "1" and index 9 gives "10". The string is both the toggle's `data` and the end of
 * a texture name, so each number needs a picture for `icon` and for `bg`.
 */
const numbers = Array.from({ length: 10 }, (_, index) => String(index + 1));
const cell = [104, 104] as const;

function Choices({
  part,
  group,
  changed,
}: {
  part: string;
  group: Wire<ToggleGroup>;
  changed: Click;
}): Content {
  // The cells fill this size exactly: five of 104 with four gaps of 10 make 560, and two rows with
  // one gap make 218. More numbers or a larger cell need a new size.
  return (
    <node name={`${part}s`} size={[560, 218]}>
      <ToggleGroup ref={group} changed={changed} />
      <Layout kind="grid" columns={5} gapX={10} gapY={10} />
      {numbers.map((number) => (
        <Picture name={`${part}${number}`} frame="Common|Texture/row" sliced size={cell}>
          <Toggle data={number} />
          <Picture ref={wire(Toggle).mark} name="on" frame="Common|Texture/panel_orange" sliced size={cell} />
          <Picture frame={`Common|Texture/Team/team_${part}_${number}`} size={[76, 76]} y={2} />
        </Picture>
      ))}
    </node>
  );
}

/**
 * Both sets of choices stand on the same spot in the well and would cover each other if both were
 * active, so the tab switch has to leave just one showing.
 */
export default prefab(
  ChooseTeamIconAlert,
  {},
  <Dialog name="ChooseTeamIconAlert" title="战队标志" size={[680, 820]} close={$.close}>
    <ClanEmblem size={190} y={240} plain still emblem={$.preview} />
    <node name="tabs" x={-110} y={84}>
      <ToggleGroup ref={$.tabs} changed={$.onSwicthTab} />
      <Tab name="icon" text="图标" size={[158, 72]} x={-84} />
      <Tab name="bg" text="底板" size={[158, 72]} x={84} />
    </node>
    <Picture frame="Common|Texture/well" sliced size={[596, 256]} y={-76}>
      <Choices part="icon" group={$.icons} changed={$.onSelectIcon} />
      <Choices part="bg" group={$.grounds} changed={$.onSelectBg} />
    </Picture>
    <TextButton name="confirm" text="确定" size={[320, 100]} y={-296} click={$.onConfirm} />
  </Dialog>,
);
