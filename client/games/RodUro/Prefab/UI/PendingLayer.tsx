/*
 * Lays out the lobby: an animated title, four places in a row, the cost, and two rows of buttons
 * whose clicks go to handlers of RodUroPendingLayer. A place is a Slot prefab with its own
 * RodUroPendingAvatar, and the four of them are handed to the layer through its avatars field. The
 * clips address the title parts by node path, so renaming title, logo, flash or start in the tree
 * would cut them off from their tracks.
 */
import { clip, ClipPlayer, Layout, prefab, wire } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { PartyEmojiShower } from "client/social/Party/Scripts/Seat/PartyEmojiShower";
import { GameButton, PALE, WHITE } from "../../Blocks/parts";
import { RodUroPendingAvatar } from "../../Scripts/Component/RodUroPendingAvatar";
import { RodUroPendingLayer, TITLE_SECONDS } from "../../Scripts/Layer/RodUroPendingLayer";

/**
 * The tree of Slot uses $slot and the exported tree uses $, because each prefab fills the fields
 * of its own component.
 */
const [$, $slot] = [wire(RodUroPendingLayer), wire(RodUroPendingAvatar)];

/**
 * Holds the empty and the taken look of a place on top of each other, and RodUroPendingAvatar.init
 * picks between them. The waiting text and labName share the line at y -100, so nodeEmpty has to
 * be inactive as soon as somebody sits here.
 */
const Slot = prefab(
  RodUroPendingAvatar,
  {},
  <node name="slot" size={[120, 120]}>
    <PartyEmojiShower ref={$slot.emojiShower} />
    <Picture ref={$slot.nodeEmpty} name="empty" frame="RodUro|Texture/vacant">
      <Text text="等待加入" fontSize={24} color={PALE} opacity={170} y={-100} />
    </Picture>
    <Avatar size={120} avatar={$slot.avatarComp} />
    <Picture ref={$slot.nodeOwner} name="nodeOwner" frame="RodUro|Texture/leader" y={64} />
    <Picture ref={$slot.nodeReady} name="nodeReady" frame="RodUro|Texture/ready" y={-58}>
      <Picture name="icon" frame="RodUro|Texture/check" x={-38} />
      <Text text="已准备" bold fontSize={21} color={WHITE} edge={2} x={12} />
    </Picture>
    <Text name="labName" bold fontSize={26} color={WHITE} size={[152, 36]} y={-100} label={$slot.labName} />
  </node>,
);

/**
 * The wait clip has a single key per track and so puts the title into its resting pose, with the
 * start picture invisible. The start clip swells the logo to 1.12 and fades it out by 0.35
 * seconds, while flash and start come in from 0.3. Its first flash keys repeat the 0.7 and 70 of
 * the resting pose, so nothing jumps. TITLE_SECONDS has to stay above 0.6, or the last keys of the
 * start picture would be out of order.
 */
const clips = {
  wait: clip({
    duration: 0.1,
    tracks: {
      "title/logo": { scale: [[0, 1]], opacity: [[0, 255]] },
      "title/flash": { scale: [[0, 0.7]], opacity: [[0, 70]] },
      "title/start": { opacity: [[0, 0]] },
    },
  }),
  start: clip({
    duration: TITLE_SECONDS,
    tracks: {
      "title/logo": {
        scale: [
          [0, 1],
          [0.15, 1.12],
          [0.35, 0.4],
        ],
        opacity: [
          [0.15, 255],
          [0.35, 0],
        ],
      },
      "title/flash": {
        scale: [
          [0.3, 0.7],
          [0.6, 1.3, "quadOut"],
        ],
        opacity: [
          [0.3, 70],
          [0.5, 255],
        ],
        angle: [
          [0, 0],
          [TITLE_SECONDS, -70],
        ],
      },
      "title/start": {
        scale: [
          [0.3, 2.6],
          [0.6, 1, "backOut"],
          [TITLE_SECONDS, 1.08],
        ],
        opacity: [
          [0.3, 0],
          [0.42, 255],
        ],
      },
    },
  }),
};

/**
 * Two of these and the gap of 20 make up the 660 of btnPanel: 320 + 20 + 320.
 */
const main = { size: [320, 100] } as const;
/**
 * Likewise for btnPanel2: 210 + 20 + 210 is 440.
 */
const minor = { size: [210, 76] } as const;

/**
 * The four places are centred by index - 1.5, which gives x values of -249, -83, 83 and 249. The
 * step of 166 is wider than the 152 of a name label, so neighbouring names can't run into each
 * other.
 */
export default prefab(
  RodUroPendingLayer,
  {},
  <node name="PendingLayer">
    <ClipPlayer ref={$.titleAnim} clips={clips} />
    <node name="title" y={-206}>
      <Picture name="flash" frame="Common|Texture/rays" size={[700, 700]} />
      <Picture name="logo" frame="RodUro|Texture/logo" />
      <Picture name="start" frame="RodUro|Texture/start" />
    </node>
    <Picture name="playerLayout" frame="RodUro|Texture/plate" sliced size={[702, 256]} y={-506}>
      {[0, 1, 2, 3].map((index) => (
        <Slot name={`place${index}`} x={(index - 1.5) * 166} y={22} component={$.avatars} />
      ))}
    </Picture>
    <Picture name="costPanel" frame="RodUro|Texture/banner" sliced size={[290, 60]} y={-640}>
      <Picture name="coin" frame="Common|Texture/coin" size={[38, 38]} x={-106} />
      <Text name="labCost" text="初级场200金币" bold fontSize={28} color={0xffd241} x={20} />
    </Picture>
    <node name="btnPanel" size={[660, 100]} y={-736}>
      <Layout gapX={20} fitContent />
      <GameButton
        ref={$.btnJoin}
        name="btnJoin"
        text="加入对局"
        color="green"
        label={$.labJoin}
        click={$.onTouchJoin}
        {...main}
      />
      <GameButton
        ref={$.btnReady}
        name="btnReady"
        text="准备"
        color="green"
        click={$.onTouchReady}
        {...main}
      />
      <GameButton
        ref={$.btnUnready}
        name="btnUnready"
        text="取消准备"
        color="grey"
        click={$.onTouchUnready}
        {...main}
      />
      <GameButton ref={$.btnStart} name="btnStart" text="开始游戏" click={$.onTouchStart} {...main} />
      <GameButton ref={$.btnMatch} name="btnMatch" text="匹配开局" click={$.onTouchMatch} {...main} />
      <GameButton
        ref={$.btnUnmatch}
        name="btnUnmatch"
        text="取消匹配"
        color="red"
        click={$.onTouchUnmatch}
        {...main}
      >
        <Picture
          name="time"
          frame="Common|Texture/pill"
          sliced
          size={[110, 44]}
          x={196}
          y={2}
          anchor={[0.25, 0.5]}
        >
          <Text name="lab_time" text="00:01" bold fontSize={26} color={WHITE} x={27} label={$.labTime} />
        </Picture>
      </GameButton>
    </node>
    <node name="btnPanel2" size={[440, 76]} y={-836}>
      <Layout gapX={20} fitContent />
      <GameButton
        ref={$.btnLeave}
        name="btnLeave"
        text="离开"
        color="grey"
        click={$.onTouchLeave}
        {...minor}
      />
      <GameButton name="btnInvite" text="邀请好友" color="blue" click={$.onTouchInvite} {...minor} />
    </node>
  </node>,
);
