/*
 * Lays out a reward screen with two places for cells, `alone` and a list of four columns, above
 * the button that ends it.
 */
import type { Content, Node, ScrollView, Ref } from "engine";
import { TextButton, type Click } from "client/Common/Blocks/buttons";
import { Glory, RewardTitle } from "client/Common/Blocks/glory";
import { ScrollBox } from "client/Common/Blocks/lists";

/** Where `layOutRewards` puts its cells, and the button that ends it. */
export function RewardList({
  alone,
  list,
  receive,
}: {
  alone: Ref<Node>;
  list: Ref<ScrollView>;
  receive: Click;
}): Content {
  // The list is built larger than it appears: 940 by 830 at a scale of 0.72 covers about 677 by
  // 598.
  return (
    <>
      <Glory size={760} />
      <RewardTitle y={360} />
      <node ref={alone} name="alone" scale={1.3} />
      <ScrollBox
        name="list"
        size={[940, 830]}
        scale={0.72}
        columns={4}
        gap={[15, 18]}
        scrollView={list}
        y={-4}
      />
      <TextButton name="receive" text="收下" size={[300, 100]} y={-370} click={receive} />
    </>
  );
}
