import { prefab, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { Bar, themed } from "client/activities/Activity/Blocks/poster";
import { Column, Note } from "client/activities/TeamUp/Blocks/section";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { ActWinterAdventureScoreRule } from "../Scripts/ActWinterAdventureScoreRule";

const $ = wire(ActWinterAdventureScoreRule);
const { Diru, DiziVive, RodUro } = DisplayNames;
const WAYS = [
  "1、组队成功后，双方所消耗的钻石均可累计为奇遇值<color=#E0562C>（1钻石等于1奇遇值）</color>",
  `2、每日共同游玩${Diru}、${DiziVive}以及${RodUro}均可增加奇遇值<color=#E0562C>（成功游玩1局游戏，双方均可增加30奇遇值，每日每人最多可获得100奇遇值）</color>`,
  "3、每完成1圈雪球大战可增加300奇遇值",
];

export default prefab(
  ActWinterAdventureScoreRule,
  { caption: "今日已获得奇遇值：" },
  <PosterPopup theme="ActWinterAdventure" title="增加奇遇值" height={740} hasClose={false}>
    <Column size={[540, 0]} y={156}>
      {WAYS.map((way) => (
        <Note text={way} width={540} align="left" />
      ))}
    </Column>
    <Picture frame={themed("ActWinterAdventure", "plate")} sliced size={[550, 184]} y={-114}>
      <Text label={$.todayScore} title fontSize={31} y={50} />
      <Bar bar={$.progress} width={470} y={4} />
      <Text label={$.totalTurn} title fontSize={31} y={-44} />
    </Picture>
    <TextButton text="我知道了" size={[300, 92]} y={-278} click={$.close} />
  </PosterPopup>,
);
