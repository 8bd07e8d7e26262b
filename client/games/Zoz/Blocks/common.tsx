import {
  BlockInput,
  BoneFollower,
  Skeleton,
  type Content,
  type NodeProps,
  type Sprite,
  type Wire,
} from "engine";
import { Picture } from "client/Common/Blocks/picture";

/** The table is laid out 1080 units wide, on a screen of 750. */
export const TABLE_SCALE = 750 / 1080;
/** A card that lies on the table, in the table's units. */
export const CARD_SIZE = [250, 350] as const;

interface FigureProps extends NodeProps {
  data?: string;
  /** Plays from the start, in a loop. */
  animation?: string;
  skeleton?: Wire<Skeleton>;
  children?: Content;
}

export function Figure({ data, animation, skeleton, children, ...node }: FigureProps): Content {
  return (
    <node {...node}>
      <Skeleton ref={skeleton} data={data} animation={animation} />
      {children}
    </node>
  );
}

/** Within a `Figure`: goes with that bone. */
export function OnBone({ bone, children }: { bone: string; children?: Content }): Content {
  return (
    <node name={bone}>
      <BoneFollower bone={bone} />
      {children}
    </node>
  );
}

interface TurningCardProps {
  skeleton: Wire<Skeleton>;
  face: Wire<Sprite>;
  back: Wire<Sprite>;
  size: readonly [number, number];
}

export function TurningCard({ skeleton, face, back, size }: TurningCardProps): Content {
  return (
    <Figure name="turning" data="Zoz|Spine/card" skeleton={skeleton} active={false}>
      <OnBone bone="back">
        <Picture size={size} sprite={back} />
      </OnBone>
      <OnBone bone="front">
        <Picture size={size} sprite={face} />
      </OnBone>
    </Figure>
  );
}

/** Darkens the whole screen from within the table, however tall it is, and takes its touches. */
export function TableShade({ opacity }: { opacity: number }): Content {
  return (
    <Picture name="shade" frame="Common|Texture/mask" sliced size={[4000, 4000]} opacity={opacity}>
      <BlockInput />
    </Picture>
  );
}
