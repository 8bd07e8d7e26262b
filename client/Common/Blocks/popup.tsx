import { BlockInput, type Content, type Label, type NodeProps, type Ref } from "engine";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { PictureButton, type Click } from "./buttons";
import { Picture } from "./picture";
import { Text } from "./text";

interface PopupProps extends NodeProps {
  title?: string;
  /** The field that takes the title's label. */
  label?: Ref<Label>;
  size: readonly [width: number, height: number];
  close?: Click;
  children?: Content;
}

/** Darkens what lies beneath a dialog and keeps touches from it, where the view manager does not. */
export function Shade({ opacity = 178 }: { opacity?: number }): Content {
  return (
    <Picture name="mask" frame="Common|Texture/mask" sliced size={[750, 1334]} opacity={opacity}>
      <CoverScreen />
      <BlockInput />
    </Picture>
  );
}

/** The frame of every dialog: a panel, its title on a ribbon, and the way out in the corner. */
export function Popup({ title, label, size, close, children, ...node }: PopupProps): Content {
  const [width, height] = size;
  // One that ends after its rows hangs from its upper edge.
  const top = height * (1 - (node.anchor?.[1] ?? 0.5));
  return (
    <Picture frame="Common|Texture/popup" sliced size={size} {...node}>
      {title ? (
        <Picture
          name="ribbon"
          frame="Common|Texture/ribbon"
          sliced
          size={[Math.min(width - 120, Math.max(320, title.length * 48 + 170)), 84]}
          y={top - 6}
        >
          <Text name="title" text={title} title fontSize={42} y={8} label={label} />
        </Picture>
      ) : null}
      {children}
      {close && (
        <PictureButton
          name="close"
          frame="Common|Texture/close"
          x={width / 2 - 18}
          y={top - 18}
          click={close}
        />
      )}
    </Picture>
  );
}
