import type { Content, NodeProps, Wire } from "engine";
import { PictureButton } from "./buttons";
import { Picture } from "./picture";
import { Text } from "./text";

export interface PopupProps extends NodeProps {
  title?: string;
  size: readonly [width: number, height: number];
  // oxlint-disable-next-line typescript/no-explicit-any
  close?: Wire<(...args: any[]) => unknown>;
  children?: Content;
}

/** The frame of every dialog: a panel, its title on a ribbon, and the way out in the corner. */
export function Popup({ title, size, close, children, ...node }: PopupProps): Content {
  const [width, height] = size;
  return (
    <Picture frame="Common|Texture/popup" sliced size={size} {...node}>
      {title ? (
        <Picture
          name="ribbon"
          frame="Common|Texture/ribbon"
          sliced
          size={[Math.min(width - 120, Math.max(320, title.length * 48 + 170)), 84]}
          y={height / 2 - 6}
        >
          <Text name="title" text={title} title fontSize={42} y={8} />
        </Picture>
      ) : null}
      {children}
      {close && (
        <PictureButton
          name="close"
          frame="Common|Texture/close"
          x={width / 2 - 18}
          y={height / 2 - 18}
          click={close}
        />
      )}
    </Picture>
  );
}
