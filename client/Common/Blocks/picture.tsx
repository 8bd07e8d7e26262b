import { Sprite, type Content, type NodeProps, type Ref } from "engine";

export interface PictureProps extends NodeProps {
  /** "Bundle|path"; without one the picture is set later. */
  frame?: string;
  /** Keeps its borders and stretches its middle. Without a size a picture has its own. */
  sliced?: boolean;
  /** Only the disc in the middle of the picture, with a soft edge. */
  round?: boolean;
  /** The field that takes the sprite itself. */
  sprite?: Ref<Sprite>;
  children?: Content;
}

export function Picture({ frame, sliced, round, sprite, children, ...node }: PictureProps): Content {
  return (
    <node {...node}>
      <Sprite
        ref={sprite}
        frame={frame}
        kind={sliced ? "sliced" : round ? "round" : "simple"}
        sizeMode={node.size ? "fixed" : "raw"}
      />
      {children}
    </node>
  );
}
