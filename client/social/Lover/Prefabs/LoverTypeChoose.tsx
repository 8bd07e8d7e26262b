/*
 * Asks which kind of nest is wanted and holds the nest itself on the same page. Both choices are
 * built from one table and call the same handler, which tells them apart by their data. The nest
 * waits in a second node, so it can take the place of the choice without another page being
 * opened.
 */
import { prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Page } from "client/Common/Blocks/page";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { BACKGROUND, banners, Nest } from "../Blocks/nest";
import { LoverHome } from "../Scripts/LoverHome";
import { LoverTypeChoose } from "../Scripts/LoverTypeChoose";

const $ = wire(LoverTypeChoose);

/**
 * `data` is what `onTypeChoose` gets; it is text, so "true" here is a string and not a boolean.
 */
const kinds = [
  { picture: "Lover|Texture/single", title: "独自精彩", line: "戴上单身戒，开启单身小窝", data: "true" },
  { picture: "Lover|Texture/couple", title: "携手同行", line: "用婚戒求婚，开启情侣小窝", data: "" },
];

/**
 * The index places the buttons at -10 and -286. The home node starts both inactive and
 * transparent, so activating it alone would not make it visible. Nest brings only nodes, so
 * LoverHome has to stand beside it here, with the same banners as on its own page.
 */
export default prefab(
  LoverTypeChoose,
  {},
  <Page name="LoverTypeChoose" title="小窝" back={$.back} background={BACKGROUND}>
    <node ref={$.choice} name="choice">
      <Picture frame="Common|Texture/glow" size={[420, 420]} y={370} />
      <Avatar size={190} y={370} avatar={$.avatar} />
      <Text text="想要一个怎样的小窝？" title fontSize={44} y={196} />
      {kinds.map(({ picture, title, line, data }, index) => (
        <PictureButton
          name={`kind${index}`}
          frame={picture}
          y={-10 - 276 * index}
          click={$.onTypeChoose}
          data={data}
        >
          <Text text={title} title fontSize={58} anchor={[0, 0.5]} x={-282} y={32} />
          <Text text={line} bold fontSize={25} color={0xffffff} edge={3} anchor={[0, 0.5]} x={-282} y={-38} />
        </PictureButton>
      ))}
    </node>
    <node name="home" active={false} opacity={0}>
      <LoverHome ref={$.nest} {...banners} />
      <Nest />
    </node>
  </Page>,
);
