/*
 * Holds the building blocks of the battle pass whose look a season may change. Each block draws a
 * bundled default and adds a small component that carries the key of its replacement. One name
 * does it all: it picks the default texture, the remote key and the name of the node. The larger
 * blocks, a button and a popup frame, are put together from these, so they follow the skin as
 * well.
 */
import { BlockInput, Button, Widget, type Content, type Label, type Wire } from "engine";
import type { Click } from "client/Common/Blocks/buttons";
import { Picture, type PictureProps } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { BattlePassRemoteLabelReplace } from "../Scripts/RemoteConfig/BattlePassRemoteLabelReplace";
import { BattlePassRemoteSpriteReplace } from "../Scripts/RemoteConfig/BattlePassRemoteSpriteReplace";
import {
  EBattlePassRemoteNodeColorKey,
  EBattlePassRemoteSpriteFrameKey,
  type PictureName,
  type StyleName,
} from "../Scripts/RemoteConfig/keys";

/**
 * The frame is left out because it follows from the picture's name: "bg_popup" gives
 * BattlePass|Texture/bg_popup. A caller who could set both might pair a default with the wrong
 * replacement.
 */
interface SkinnedProps extends Omit<PictureProps, "frame"> {
  as: PictureName;
}

/** Makes the sprite of its node take the skin's picture. */
export function Skin({ as }: { as: PictureName }): Content {
  return <BattlePassRemoteSpriteReplace key={EBattlePassRemoteSpriteFrameKey[as]} />;
}

/** Makes its node take the skin's style. */
export function Style({ as }: { as: StyleName }): Content {
  return <BattlePassRemoteLabelReplace key={EBattlePassRemoteNodeColorKey[as]} />;
}

/** A picture that the season may replace. */
export function Skinned({ as, children, ...picture }: SkinnedProps): Content {
  // The remaining props follow the name, so a caller can rename the node without changing which
  // skin key it uses, as PassPopup does.
  return (
    <Picture name={as} frame={`BattlePass|Texture/${as}`} {...picture}>
      <Skin as={as} />
      {children}
    </Picture>
  );
}

/** A plain area in the colour of the page. */
export function Ground({ children, ...picture }: PictureProps): Content {
  return (
    <Picture frame="BattlePass|Texture/ground" sliced color={0x55399e} {...picture}>
      <Style as="bg_splash" />
      {children}
    </Picture>
  );
}

/** Fades the end of a scrolling panel into the page, behind the button at its foot. */
export function LowerVeil(): Content {
  return (
    <Picture name="lowerVeil" frame="BattlePass|Texture/veil_low" size={[750, 170]}>
      <Widget bottom={0} />
      <Style as="gradient_mask2" />
    </Picture>
  );
}

/** A text that the season may restyle. */
export function Styled({ as, ...text }: Parameters<typeof Text>[0] & { as: StyleName }): Content {
  // Here too a later name wins: the task amounts use the style lab_task_reward_count on a node
  // called lab_count.
  return (
    <Text name={as} {...text}>
      <Style as={as} />
    </Text>
  );
}

interface SkinnedButtonProps extends SkinnedProps {
  text?: string;
  fontSize?: number;
  /**
   * Styles the caption only. Without it the text keeps its default look, though the picture still
   * follows the skin.
   */
  style?: StyleName;
  label?: Wire<Label>;
  button?: Wire<Button>;
  click: Click;
}

export function SkinnedButton({
  text,
  fontSize = 28,
  style,
  label,
  button,
  click,
  ...picture
}: SkinnedButtonProps): Content {
  // The Button is a child of the picture, so a ref given to this block means the picture's node,
  // while the button prop reaches the Button component itself.
  return (
    <Skinned {...picture}>
      <Button ref={button} click={click} />
      <Text text={text} label={label} title fontSize={fontSize} y={3}>
        {style && <Style as={style} />}
      </Text>
    </Skinned>
  );
}

interface PassPopupProps {
  name: string;
  size: readonly [width: number, height: number];
  title: readonly [text: string, picture: PictureName, style: StyleName];
  children: Content;
}

/** It closes by a tap beside it. */
export function PassPopup({ name, size, title: [text, ribbon, style], children }: PassPopupProps): Content {
  // BlockInput keeps taps on the panel from counting as taps beside it. Ribbon and hint are placed
  // from the height: with 800 the ribbon's centre is at 400 - 6 = 394, near the top edge, and the
  // hint's at -400 - 34 = -434, below the panel.
  return (
    <Skinned as="bg_popup" name={name} sliced size={size}>
      <BlockInput />
      <Skinned as={ribbon} y={size[1] / 2 - 6}>
        <Styled as={style} text={text} title fontSize={42} y={8} />
      </Skinned>
      {children}
      <Picture name="hint" frame="Common|Texture/pill" sliced size={[230, 44]} y={-size[1] / 2 - 34}>
        <Text text="点击空白处关闭" fontSize={24} color={0xffffff} />
      </Picture>
    </Skinned>
  );
}
