import { Canvas, prefab, wire, type Content } from "engine";
import { Page } from "client/Common/Blocks/page";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { FitScreen } from "client/Scripts/Component/FitScreen";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { Game, TableSeat } from "./Scripts/Game";

const $ = wire(Game);
const $seat = wire(TableSeat);

/** Around the table, the first one nearest to the viewer. */
function Seats({ count }: { count: number }): Content {
  return Array.from({ length: count }, (_, index) => (
    <node
      name={`seat${index}`}
      size={[180, 210]}
      x={-Math.sin((index / count) * 2 * Math.PI) * 262}
      y={-Math.cos((index / count) * 2 * Math.PI) * 330}
      scale={index ? 0.94 : 1.16}
      active={false}
    >
      <TableSeat />
      <Avatar size={140} y={14} avatar={$seat.avatar} />
      <Picture name="plate" frame="Common|Texture/pill_cream" sliced size={[176, 44]} y={-78}>
        <Text bold fontSize={26} size={[156, 36]} y={1} label={$seat.nameLabel} />
      </Picture>
    </node>
  ));
}

export default prefab(
  Game,
  {},
  <node name="Canvas" size={[750, 1334]}>
    <Canvas />
    <FitScreen />
    <Page name="table" title={DisplayNames.Diru} background="Common|Texture/table" back={$.back}>
      <Picture name="desk" frame="Game|Texture/desk" size={[480, 480]} />
      <node ref={$.fiveSeats} name="five">
        <Seats count={5} />
      </node>
      <node ref={$.sixSeats} name="six" active={false}>
        <Seats count={6} />
      </node>
    </Page>
  </node>,
);
