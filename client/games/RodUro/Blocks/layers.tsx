/*
 * Lays out four layers of the RodUro view: the hand's tray, the two play buttons, the theme card
 * and the settings. Each function mounts its layer component and uses `wire` to tie nodes and
 * click handlers to that component's fields. What depends on the state of the game starts
 * inactive, so the components decide when it appears. The settings come in two layouts, both built
 * by `Switches`.
 */
import { Button, Layout, wire, type Content } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { SpriteToggle } from "client/Scripts/Component/SpriteToggle";
import { THEME_SCALE } from "../Scripts/Center/RodUroShowCardCenter";
import { RodUroButtonAudio } from "../Scripts/Component/RodUroButtonAudio";
import { RodUroBtnLayer } from "../Scripts/Layer/RodUroBtnLayer";
import { RodUroCardLayer } from "../Scripts/Layer/RodUroCardLayer";
import { RodUroSettingLayer } from "../Scripts/Layer/RodUroSettingLayer";
import { RodUroThemeLayer } from "../Scripts/Layer/RodUroThemeLayer";
import { cardFrames, GameButton, PALE, WHITE } from "./parts";

/**
 * Centres of the five slots: -202, -101, 0, 101 and 202. Shadows and slots both use them, so a
 * card in a slot lies exactly over its shadow.
 */
const SLOTS = [-2, -1, 0, 1, 2].map((step) => step * 101);
/** The x of the hand and its buttons, which lie beside the user's cat. */
const HAND_X = 94;

export function CardLayer(): Content {
  const $ = wire(RodUroCardLayer);
  // Shared by the three notes, which all start hidden. `labWait` and `labDie` set their own values
  // after the spread, because a later prop wins; put before it, they would be lost.
  const note = { bold: true, fontSize: 32, color: WHITE, active: false };
  return (
    <node name="cardLayer" x={HAND_X} y={-900}>
      <RodUroCardLayer />
      <Picture ref={$.tray} name="tray" frame="RodUro|Texture/plate" sliced size={[534, 164]} active={false}>
        <node ref={$.shadowLayout} name="shadowLayout">
          {SLOTS.map((x) => (
            <Picture name="shadow" frame="RodUro|Texture/slot" x={x} />
          ))}
        </node>
        <Text ref={$.labEmpty} name="labEmpty" text="卡牌已出完" y={14} {...note} />
        <Text
          ref={$.labWait}
          name="labWait"
          text="请等待其他玩家游戏"
          y={-30}
          {...note}
          fontSize={24}
          color={PALE}
        />
        <Text ref={$.labDie} name="labDie" text="玩家已被淘汰" {...note} color={0xff9d86} />
        {SLOTS.map((x, index) => (
          <node ref={$.slots} name={`slot${index}`} x={x} />
        ))}
      </Picture>
    </node>
  );
}

export function BtnLayer(): Content {
  const $ = wire(RodUroBtnLayer);
  // Both buttons start hidden. Their widths and the gap make 216 + 28 + 216 = 460, the width of
  // the layer, so a change to one of these numbers needs the others changed too.
  const look = { size: [216, 88], active: false } as const;
  return (
    <node name="btnLayer" size={[460, 88]} x={HAND_X} y={-748}>
      <RodUroBtnLayer />
      <Layout gapX={28} fitContent />
      <GameButton
        ref={$.btnQuestion}
        name="btnQuestion"
        text="质疑"
        color="red"
        click={$.onTouchQuestion}
        {...look}
      />
      <GameButton ref={$.btnPlayCard} name="btnPlayCard" text="出牌" click={$.onTouchPlayCard} {...look} />
    </node>
  );
}

export function ThemeLayer(): Content {
  // The card has the same 180 by 252 size as the one in the show-card center and takes its scale
  // from there, so the two stay in proportion. The tip and the caption are placed for the scaled
  // card, not the full one.
  const $ = wire(RodUroThemeLayer);
  return (
    <node name="themeLayer" size={[150, 190]} x={-282} y={-74} active={false}>
      <RodUroThemeLayer frames={cardFrames} />
      <Button click={$.onTouch} />
      <RodUroButtonAudio />
      <Picture ref={$.iconYuan} name="iconYuan" frame="RodUro|Texture/spotlight" size={[250, 250]} />
      <Picture name="sprCard" size={[180, 252]} scale={THEME_SCALE} sprite={$.sprCard} />
      <Picture ref={$.iconTip} name="iconTip" frame="RodUro|Texture/rule" size={[34, 34]} x={46} y={60} />
      <Picture ref={$.decsNode} name="decsNode" frame="Party|Texture/line" sliced size={[140, 38]} y={-92}>
        <Text text="本轮主题牌" bold fontSize={24} color={0xffd241} />
      </Picture>
    </node>
  );
}

/** The buttons for sounds, music and rules. Only the lobby has room for their captions. */
function Switches({ captions }: { captions: boolean }): Content {
  // No `RodUroSettingLayer` is mounted here: the wire refers to the one in `SettingLayer`. As this
  // is drawn twice, each of the toggle refs is given two toggles, one for each layout, and both
  // have to show the same setting.
  const $ = wire(RodUroSettingLayer);
  // The buttons run leftwards from the rule button at 0: -160 and -80 with captions, -144 and -72
  // without.
  const pitch = captions ? 80 : 72;
  // Gives false when captions are off, which draws nothing.
  const caption = (text: string) => captions && <Text text={text} fontSize={22} color={PALE} y={-50} />;
  return (
    <>
      <Picture name="btn_audio" frame="RodUro|Texture/audio_on" x={-pitch * 2}>
        <SpriteToggle
          ref={$.voiceToggles}
          checkedSpriteFrame="RodUro|Texture/audio_on"
          uncheckedSpriteFrame="RodUro|Texture/audio_off"
          onToggleEvent={$.onTouchToggleVoice}
        />
        <RodUroButtonAudio />
        {caption("音效")}
      </Picture>
      <Picture name="btn_bgm" frame="RodUro|Texture/bgm_on" x={-pitch}>
        <SpriteToggle
          ref={$.musicToggles}
          checkedSpriteFrame="RodUro|Texture/bgm_on"
          uncheckedSpriteFrame="RodUro|Texture/bgm_off"
          onToggleEvent={$.onTouchToggleMusic}
        />
        <RodUroButtonAudio />
        {caption("音乐")}
      </Picture>
      <PictureButton name="btn_rule" frame="RodUro|Texture/rule" click={$.onTouchRule}>
        <RodUroButtonAudio />
        {caption("规则")}
      </PictureButton>
    </>
  );
}

export function SettingLayer(): Content {
  // The layouts hold the same switches and both start hidden. The second is also scaled by 0.9, so
  // its pitch of 72 comes out as 64.8 in the layer.
  const $ = wire(RodUroSettingLayer);
  return (
    <node name="settingLayer" x={324} y={-30}>
      <RodUroSettingLayer />
      <node ref={$.layout1} name="layout1" active={false}>
        <Switches captions />
      </node>
      <node ref={$.layout2} name="layout2" scale={0.9} active={false}>
        <Switches captions={false} />
      </node>
    </node>
  );
}
