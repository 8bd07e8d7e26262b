/*
 * Lays out the choice between two linked game accounts, of which the player may keep either or
 * both. Each account is a row with a card and a checkbox, and both rows report to the same
 * onSelect. The popup is given no close handler, so confirming is the way on that this layout
 * offers.
 */
import {
  BlockInput,
  Button,
  markup,
  prefab,
  RichText,
  wire,
  type Content,
  type Node,
  type Wire,
} from "engine";
import { AccountRow } from "client/Common/Blocks/account";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { INK } from "client/Common/Blocks/text";
import { AccountOrigin, type AccountCard } from "../../Scripts/AccountCard";
import { SelectAccount } from "../../Scripts/SelectAccount";

const $ = wire(SelectAccount);

/**
 * Builds one selectable account. The origin goes to onSelect as a string, "1" or "2", and has to
 * be turned back into a number there for comparing with AccountOrigin. The mark lies exactly over
 * the empty box and starts hidden; as the two marks are separate wires and not a toggle group,
 * both can be on.
 */
function Choice(
  name: string,
  origin: AccountOrigin,
  y: number,
  card: Wire<AccountCard>,
  mark: Wire<Node>,
): Content {
  return (
    <AccountRow name={name} y={y} card={card}>
      <Button click={$.onSelect} data={String(origin)} />
      <Picture name="box" frame="Common|Texture/checkbox_off" x={214} />
      <Picture ref={mark} name="mark" frame="Common|Texture/checkbox_on" x={214} active={false} />
    </AccountRow>
  );
}

export default prefab(
  SelectAccount,
  {},
  <node name="SelectAccount" size={[610, 780]}>
    <Shade />
    <Popup name="panel" title="选择账号" size={[610, 780]}>
      <BlockInput />
      <node name="text" size={[510, 100]} y={242} color={INK}>
        <RichText
          text={markup`您的微信号绑定了两个游戏账号，请选择需要保留的账号<color=#F6617F>（可多选）</color>。`}
          fontSize={30}
          lineHeight={46}
          maxWidth={510}
        />
      </node>
      {Choice("miniGame", AccountOrigin.MiniGame, 86, $.miniGame, $.miniGameSelect)}
      {Choice("app", AccountOrigin.App, -80, $.app, $.appSelect)}
      <TextButton name="confirm" text="确定" fontSize={38} size={[340, 96]} y={-262} click={$.onConfirm} />
    </Popup>
  </node>,
);
