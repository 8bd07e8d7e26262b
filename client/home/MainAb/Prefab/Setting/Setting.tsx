/*
 * Lays out the settings window as one column of sections, buttons, links and the version. Small
 * helpers build the parts: a section holds rows, and a switch is a row with a toggle at its right
 * end. Two scripts are at work: Setting handles most taps, while HostButtons takes the switch for
 * friend requests and has the customer service and game club buttons wired to it. Setting holds a
 * reference to HostButtons, which sits on the same root node.
 */
import { Button, Layout, prefab, Toggle, wire, type Content, type Wire } from "engine";
import { TextButton, type Click } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { FAINT, Text } from "client/Common/Blocks/text";
import { HostButtons } from "../../Scripts/Setting/HostButtons";
import { Setting } from "../../Scripts/Setting/Setting";

const $ = wire(Setting);
const $host = wire(HostButtons);

/**
 * These name the edge a text is pinned to. Pinned at the right, a phone number ends at x = 226
 * however long it is, clear of the arrow that begins at 238.
 */
const [fromLeft, fromRight] = [
  [0, 0.5],
  [1, 0.5],
] as const;

/**
 * The fragment puts the heading and the plate straight into the column of the window, which spaces
 * them like its other children. The plate's height of 80 is only a start, since it fits its rows:
 * four rows make 4 + 4 × 74 + 8 = 308.
 */
function Section({ title, children }: { title: string; children: Content }): Content {
  return (
    <>
      <node name="heading" size={[590, 52]}>
        <Text text={title} bold fontSize={26} color={FAINT} anchor={fromLeft} x={-280} y={-4} />
      </node>
      <Picture name="rows" frame="Common|Texture/row" sliced size={[590, 80]}>
        <Layout kind="column" top={4} bottom={8} fitContent />
        {children}
      </Picture>
    </>
  );
}

/**
 * The text takes the room from -270 to 146, which leaves the right side for the control. A control
 * is placed from the centre of the row.
 */
function Row({ name, text, children }: { name: string; text: string; children: Content }): Content {
  return (
    <node name={name} size={[590, 74]}>
      <Text text={text} bold fontSize={29} align="left" size={[416, 44]} x={-62} />
      {children}
    </node>
  );
}

/**
 * The toggle sits on the picture of the off state, and the picture of the on state is its mark,
 * lying over it. So the tap area is the switch itself, not the row.
 */
function Switch({
  name,
  text,
  toggle,
  changed,
}: {
  name: string;
  text: string;
  /**
   * Passed in with its handler because the two may belong to either script, as with the friend
   * switch, which uses $host for both.
   */
  toggle: Wire<Toggle>;
  changed: Click;
}): Content {
  return (
    <Row name={name} text={text}>
      <Picture name="switch" frame="Common|Texture/toggle_off" x={222}>
        <Toggle ref={toggle} changed={changed} />
        <Picture ref={wire(Toggle).mark} name="on" frame="Common|Texture/toggle_on" />
      </Picture>
    </Row>
  );
}

/**
 * The node has no name and no picture; the button covers 170 by 56 units, more than the text, so
 * that it is easier to hit.
 */
function Link({ text, x, click }: { text: string; x: number; click: Click }): Content {
  return (
    <node size={[170, 56]} x={x}>
      <Button click={click} />
      <Text text={text} bold fontSize={26} color={0x2786d2} />
    </node>
  );
}

/**
 * The real name status ends at 276, across the place of its arrow from 238 to 274, so the arrow is
 * wired to the script and should not show together with the text. The customer service button is
 * wired to HostButtons, but its tap goes to Setting. The changeNet button starts inactive with an
 * empty text, and at y = -530 it lies below the panel, whose edge is at -480.
 */
export default prefab(
  Setting,
  {},
  <node name="Setting">
    <HostButtons ref={$.hostButtons} />
    <Shade />
    <Popup name="panel" title="设置" size={[670, 960]} y={-20} close={$.close}>
      <node name="content" size={[590, 800]} y={-10}>
        <Layout kind="column" fitContent />
        <Section title="账号与隐私">
          <Row name="bindPhone" text="绑定手机号">
            <Button click={$.onBindPhone} transition="none" />
            <Text label={$.phone} color={FAINT} anchor={fromRight} x={226} />
            <Picture frame="Common|Texture/next" size={[36, 36]} x={256} />
          </Row>
          <Row name="realName" text="实名认证">
            <Button click={$.onShowCertDialog} transition="none" />
            <Text label={$.realName} color={FAINT} anchor={fromRight} x={276} />
            <Picture ref={$.realNameArrow} frame="Common|Texture/next" size={[36, 36]} x={256} />
          </Row>
          <Switch
            name="addFriend"
            text="允许他人申请加我QQ"
            toggle={$host.addFriend}
            changed={$host.openSetting}
          />
          <Switch
            name="gameState"
            text="在消息页/好友在玩内展示实时状态"
            toggle={$.gameState}
            changed={$.onOpenGameState}
          />
        </Section>
        <Section title="声音与震动">
          <Switch name="voice" text="音效" toggle={$.voice} changed={$.onOpenVoice} />
          <Switch name="music" text="音乐" toggle={$.music} changed={$.onOpenMusic} />
          <Switch name="shake" text="震动" toggle={$.shake} changed={$.onOpenShake} />
        </Section>
        <node name="buttons" size={[590, 116]}>
          <node name="line" y={-12}>
            <Layout kind="row" gapX={14} fitContent />
            <TextButton
              ref={$host.customerService}
              text="联系客服"
              color="green"
              size={[186, 80]}
              click={$.onTapCustomerService}
            />
            <TextButton ref={$host.gameClub} text="游戏圈" color="blue" size={[186, 80]} />
            <TextButton text="切换账号" size={[186, 80]} click={$.onSwitchAccount} />
          </node>
        </node>
        <node name="links" size={[590, 56]}>
          <Link text="隐私政策" x={-100} click={$.onOpenPrivacy} />
          <Link text="用户协议" x={100} click={$.onOpenUserAgreement} />
        </node>
        <node name="version" size={[240, 36]}>
          <Button click={$.onVersionClick} transition="none" />
          <Text label={$.version} fontSize={24} color={FAINT} />
        </node>
      </node>
      <TextButton
        name="changeNet"
        text=""
        color="red"
        size={[300, 76]}
        y={-530}
        active={false}
        label={$.changeNet}
        click={$.onChangeNetClick}
      />
    </Popup>
  </node>,
);
