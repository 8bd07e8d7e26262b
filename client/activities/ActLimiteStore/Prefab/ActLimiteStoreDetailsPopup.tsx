import { prefab, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { Counter, Ribbon, themed } from "client/activities/Activity/Blocks/poster";
import { EmptyTip, ListBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActLimiteStoreDetailsPopup } from "../Scripts/popups";

const $ = wire(ActLimiteStoreDetailsPopup);
const theme = "ActLimiteStore";

export default prefab(
  ActLimiteStoreDetailsPopup,
  {},
  <PosterPopup theme={theme} title="" height={800}>
    <Ribbon theme={theme} text="返场币明细" label={$.title} y={392} />
    <Counter label={$.total} width={440} y={306} />
    <ListBox
      name="log"
      list={$.list}
      size={[580, 620]}
      gap={8}
      y={-48}
      render={$.onListRender}
      row={
        <Picture name="entry" frame="Common|Texture/row" sliced size={[570, 92]}>
          <Text bold fontSize={26} align="left" size={[526, 38]} y={18} />
          <Text fontSize={21} color={0x9a7b66} align="left" size={[526, 30]} y={-18} />
        </Picture>
      }
    />
    <EmptyTip node={$.empty} picture={themed(theme, "crest")} text="这里空空如也～" />
  </PosterPopup>,
);
