/*
 * Lays out the owner's seat above two rows of four numbered seats, all bound to PartySeatList.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Seat } from "../Blocks/seat";
import { OwnerTag } from "../Blocks/sender";
import { PartySeatList } from "../Scripts/Seat/PartySeatList";

const $ = wire(PartySeatList);

/**
 * Index 0 lands at x -264 and y -284, index 3 at x 264, and index 4 starts the second row at y
 * -458. Names and captions count from 1, one more than the index.
 */
export default prefab(
  PartySeatList,
  {},
  <node name="PartySeatList" size={[750, 560]} anchor={[0.5, 1]}>
    <Picture name="glow" frame="Common|Texture/glow" size={[320, 320]} y={-84} opacity={90} />
    <Seat name="ownerSeat" size={136} y={-84} seat={$.ownerSeat} nickname>
      <OwnerTag y={-58} />
    </Seat>
    {Array.from({ length: 8 }, (_, index) => (
      <Seat
        name={`seat${index + 1}`}
        x={((index % 4) - 1.5) * 176}
        y={index < 4 ? -284 : -458}
        seat={$.seats}
        nickname
        caption={`${index + 1}号麦`}
      />
    ))}
  </node>,
);
