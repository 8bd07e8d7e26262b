/*
 * Builds a poster with three rank rows and a shop of three goods. The rows are wired one by one,
 * but for the goods only their panel is, and the script looks for the cells inside it.
 */
import { prefab, wire } from "engine";
import { Panel, Poster } from "client/activities/Activity/Blocks/poster";
import { GoodsCell, RankRow } from "client/activities/Activity/Blocks/rows";
import { PosterKitView } from "../Scripts/PosterKitView";

const $ = wire(PosterKitView);

export default prefab(
  PosterKitView,
  {},
  <Poster name="PosterKit" theme="Activity" hasRules={false}>
    <Panel theme="Activity" title="排行榜" height={480}>
      {[114, -16, -146].map((y) => (
        <RankRow row={$.ranks} y={y} />
      ))}
    </Panel>
    <Panel ref={$.shop} theme="Activity" title="兑换商店" height={390}>
      {[-216, 0, 216].map((x) => (
        <GoodsCell x={x} y={-14} />
      ))}
    </Panel>
  </Poster>,
);
