/*
 * Lays out the confirmation of which accounts to keep. It carries two alternative bodies: one
 * shows the account that stays and warns that the other will be closed, the other says that both
 * stay.
 */
import { BlockInput, markup, prefab, RichText, wire } from "engine";
import { AccountRow } from "client/Common/Blocks/account";
import { TextButton } from "client/Common/Blocks/buttons";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { INK, Text } from "client/Common/Blocks/text";
import { SaveAccount } from "../../Scripts/SaveAccount";

const $ = wire(SaveAccount);

/**
 * The two bodies overlap and are both active here, so SaveAccount has to hide one of them. Closing
 * the popup calls reSelect, which makes it a way back to the choice and not a way past it.
 */
export default prefab(
  SaveAccount,
  {},
  <node name="SaveAccountAlert" size={[610, 780]}>
    <Shade />
    <Popup name="panel" title="保留账号" size={[610, 780]} close={$.reSelect}>
      <BlockInput />
      <node ref={$.chooseOne} name="one">
        <AccountRow name="account" y={160} card={$.card} />
        <node name="text" size={[500, 100]} y={-24} color={INK}>
          <RichText
            text={markup`今后APP和微信小游戏都将登录此账号，<color=#F6617F>另一个账号将会被注销</color>`}
            fontSize={30}
            lineHeight={46}
            maxWidth={500}
          />
        </node>
      </node>
      <Text
        ref={$.chooseTwo}
        name="two"
        text="您选择同时保留两个账号，今后APP和微信小游戏将登录不同账号。"
        fontSize={32}
        lineHeight={50}
        size={[490, 200]}
        y={70}
      />
      <TextButton name="confirm" text="确定" fontSize={38} size={[340, 96]} y={-262} click={$.onConfirm} />
    </Popup>
  </node>,
);
