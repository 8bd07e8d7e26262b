import { component, Component, type Graphics, type Node } from "engine";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";

/** Where the line reaches each milestone. Between two lines it turns down at the edge, first on the right. */
export const MARKERS = [
  [106, -16],
  [320, -16],
  [522, -16],
  [420, -250],
  [220, -250],
  [210, -488],
  [420, -488],
  [420, -722],
  [220, -722],
  [320, -960],
] as const;

const START = [32, -16] as const;
const RADIUS = 48;
/** The x of the middles of the bends. */
const [LEFT, RIGHT] = [56, 580];
/** Degrees. */
const QUARTER = 90;

/** The line that winds through the officer's milestones. */
@component("InviteOfficerProgress")
export class InviteOfficerProgress extends Component {
  progressBg!: Graphics;
  progressBar!: Graphics;
  milestoneList: Node[] = [];

  override onLoad(): void {
    drawProgressShape(this.progressBg, MARKERS.length);
    this.setProgress(0);
  }

  setProgress(reached: number): void {
    drawProgressShape(this.progressBar, reached);
    for (const [index, marker] of this.milestoneList.entries())
      GrayUtil.changeGrayEffect(marker, index >= reached);
  }
}

function drawProgressShape(pen: Graphics, reached: number): void {
  pen.clear();
  if (!reached) return;
  pen.move(...START);
  let height: number = START[1];
  let isRight = true;
  for (const [x, y] of MARKERS.slice(0, reached)) {
    if (y !== height) {
      const [middle, outwards] = isRight ? [RIGHT, 0] : [LEFT, 2 * QUARTER];
      pen.arc(middle, height - RADIUS, RADIUS, QUARTER, outwards, isRight);
      pen.arc(middle, y + RADIUS, RADIUS, outwards, -QUARTER, isRight);
      [height, isRight] = [y, !isRight];
    }
    pen.line(x, y);
  }
  pen.stroke();
}
