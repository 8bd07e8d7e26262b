/*
 * Lays out the bar at the bottom of the screen with its voice buttons, gift button and message
 * button, and the quick chat panel that opens above it. Three components share the root node:
 * ChatToolbar, QuickChat and VoiceButtons, and the tree is wired to all three. A single button can
 * serve two of them: the message button gives its sprite to ChatToolbar but sends its click to
 * QuickChat. The voice group, the hint and the message layer start inactive and wait for their
 * components to show them.
 */
import { BlockInput, Button, EditBox, Layout, prefab, Widget, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { INK, Text } from "client/Common/Blocks/text";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { VoipScene } from "client/Scripts/Utils/VoipState";
import { ChatToolbar } from "../../Scripts/ChatToolbar/ChatToolbar";
import { PANEL_HEIGHT, PLACEHOLDER, QuickChat } from "../../Scripts/ChatToolbar/QuickChat";
import { VoiceButtons } from "../../Scripts/ChatToolbar/VoiceButtons";

const $ = wire(ChatToolbar);
const $chat = wire(QuickChat);
const $voice = wire(VoiceButtons);

const BAR_HEIGHT = 92;
const PANEL_WIDTH = 520;
const ROUND = [76, 76] as const;
const art = (name: string) => `Common|Texture/ChatToolbar/${name}`;
/**
 * Gives the pictures of a device in the fixed order on, off, disabled. For "mic" that is mic_on,
 * mic_off, mic_disabled. The microphone and the ear share this order, so VoiceButtons can index
 * both arrays alike.
 */
const looksOf = (device: string) => ["on", "off", "disabled"].map((state) => art(`${device}_${state}`));

/**
 * Both channel buttons call the same onVoipTabClick; the scene passed as data tells the handler
 * which one was pressed.
 */
const channels = [
  { ref: $voice.voipTabGame, scene: VoipScene.Game, text: "游戏" },
  { ref: $voice.voipTabParty, scene: VoipScene.Party, text: "派对" },
];

/**
 * The frames given here are just the first look of the two buttons. Their sprites are wired to
 * VoiceButtons, which also holds the frames for the other states.
 */
function Voice(): Content {
  return (
    <node ref={$voice.voIPChatNode} name="Voice" active={false}>
      <PictureButton
        name="EarNode"
        frame={art("ear_on")}
        x={-334}
        sprite={$voice.earSprite}
        click={$voice.onToggleEar}
      />
      <PictureButton
        name="MicNode"
        frame={art("mic_off")}
        x={-262}
        sprite={$voice.micSprite}
        click={$voice.onToggleMic}
      />
      <node name="Channels" size={[74, 0]} x={-184}>
        <Layout kind="column" fitContent />
        {channels.map(({ ref, scene, text }) => (
          <PictureButton
            ref={ref}
            name={`${text}语音频道`}
            frame={art("channel")}
            click={$voice.onVoipTabClick}
            data={scene}
          >
            <Text name="Text" title text={text} fontSize={24} />
          </PictureButton>
        ))}
      </node>
    </node>
  );
}

/** It grows out of the message button, and its points count from the middle of its lower edge. */
function Panel(): Content {
  // The origin lies on the bar's top edge, half of BAR_HEIGHT above its middle. At x 104 a 520
  // wide plate reaches from -156 to 364, which keeps it inside the 375 of the half screen. The
  // eight phrases fill two columns from the top: cell 5 is odd, so it goes right to 121, and its
  // row is 2, so y is 272 - 2 * 71 = 130. The cell number travels to quickSend as a string. The
  // return key and the send button share sendMessage.
  return (
    <node ref={$chat.panel} name="Panel" x={104} y={BAR_HEIGHT / 2}>
      <Picture
        ref={$chat.plate}
        name="plate"
        frame="Common|Texture/panel"
        sliced
        size={[PANEL_WIDTH, PANEL_HEIGHT.phrases]}
        anchor={[0.5, 0]}
      >
        <BlockInput />
      </Picture>
      <node name="MessagePanel">
        {Array.from({ length: 8 }, (_, cell) => (
          <PictureButton
            name={`cell${cell}`}
            frame="Common|Texture/row"
            sliced
            size={[234, 66]}
            x={cell % 2 ? 121 : -121}
            y={272 - Math.floor(cell / 2) * 71}
            click={$chat.quickSend}
            data={`${cell}`}
          >
            <Text name="New Label" bold fontSize={29} size={[210, 44]} y={2} label={$chat.phraseLabels} />
          </PictureButton>
        ))}
        <node ref={$chat.inputRow} name="Typing" y={352}>
          <Picture name="ground" frame="Common|Texture/input" sliced size={[350, 68]} x={-63} />
          <node name="EditBox" size={[314, 52]} x={-63} color={INK}>
            <EditBox
              ref={$chat.input}
              placeholder={PLACEHOLDER}
              fontSize={28}
              maxLength={30}
              returnKind="send"
              returned={$chat.sendMessage}
            />
          </node>
          <TextButton
            name="btn_send"
            text="发送"
            frame="Common|Texture/button_green_small"
            size={[118, 68]}
            fontSize={30}
            x={179}
            click={$chat.sendMessage}
          />
        </node>
      </node>
      <PictureButton
        name="Tab"
        frame={art("scope_all")}
        anchor={[0.5, 0]}
        sprite={$chat.scopeSwitch}
        click={$chat.toggleDanmuScope}
      >
        <Picture ref={$chat.knob} name="TabBtn" frame={art("scope_knob")} y={34} />
        <Text name="all" title text="全员" fontSize={30} x={-64} y={35} />
        <Text name="team" title text="队内" fontSize={30} x={64} y={35} />
      </PictureButton>
    </node>
  );
}

/**
 * The mask is a huge invisible button behind the panel, so a tap beside the panel closes it. It
 * has to come before Panel, or it would lie over the phrases and take their taps. Its 4000 by 4000
 * size covers the 750 by 1334 layout although it is centred on the bar and not on the screen.
 */
export default prefab(
  ChatToolbar,
  {},
  <node name="ChatToolbar" size={[750, 1334]}>
    <WidgetCanvas left={0} right={0} top={0} bottom={0} />
    <QuickChat tabAllSF={art("scope_all")} tabTeamSF={art("scope_team")} />
    <VoiceButtons micFrames={looksOf("mic")} earFrames={looksOf("ear")} />
    <node name="Buttons" size={[750, BAR_HEIGHT]}>
      <Widget bottom={4} />
      <Voice />
      <PictureButton
        name="GiftIcon"
        frame={art("gift")}
        size={ROUND}
        x={238}
        sprite={$.giftBtnSprite}
        click={$.showGiftPanel}
      />
      <PictureButton
        name="MsgIcon"
        frame={art("message")}
        size={ROUND}
        x={324}
        sprite={$.msgBtnSprite}
        click={$chat.showMessagePanel}
      />
      <PictureButton
        ref={$.hintNode}
        name="HintBg"
        frame="Common|Texture/pill_cream"
        sliced
        size={[470, 52]}
        x={-130}
        y={76}
        active={false}
        click={$.hideTip}
      >
        <Text text="游戏语音暂只支持在游戏开局后使用" fontSize={26} />
      </PictureButton>
      <node ref={$chat.messageLayer} name="Message" active={false}>
        <node name="Mask" size={[4000, 4000]}>
          <Button click={$chat.hideMessagePanel} transition="none" />
        </node>
        <Panel />
      </node>
    </node>
  </node>,
);
