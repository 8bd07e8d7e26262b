import {
  ClipPlayer,
  Particles,
  confetti,
  type Content,
  type NodeProps,
  type ScrollView,
  type Wire,
  type Node,
} from "engine";
import { TextButton, type Click } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { turn } from "../Scripts/movements";

/** Turning light behind a prize, and paper that rains over it. */
export function Glory({ size = 620, ...node }: Omit<NodeProps, "size"> & { size?: number }): Content {
  return (
    <node name="glory" {...node}>
      <Picture name="glow" frame="Common|Texture/glow" size={[size, size]} />
      <Picture name="rays" frame="Common|Texture/rays" size={[size, size]}>
        <ClipPlayer clips={{ turn }} playOnLoad />
      </Picture>
      <node name="confetti" size={[300, 10]} y={-60}>
        <Particles frame="Common|Texture/dash" style={confetti} />
      </node>
    </node>
  );
}

export function RewardTitle({ text = "恭喜获得", ...node }: NodeProps & { text?: string }): Content {
  return (
    <Picture name="ribbon" frame="Common|Texture/ribbon" sliced size={[440, 96]} {...node}>
      <Text name="title" text={text} title fontSize={48} y={8} />
    </Picture>
  );
}

/** Where `layOutRewards` puts its cells, and the button that ends it. */
export function RewardList({
  alone,
  list,
  receive,
}: {
  alone: Wire<Node | Node[]>;
  list: Wire<ScrollView | ScrollView[]>;
  receive: Click;
}): Content {
  return (
    <>
      <Glory size={760} />
      <RewardTitle y={360} />
      <node ref={alone} name="alone" scale={1.3} />
      <ScrollBox name="list" size={[690, 560]} columns={3} gap={[15, 18]} scrollView={list} y={10} />
      <TextButton name="receive" text="收下" size={[300, 100]} y={-370} click={receive} />
    </>
  );
}
