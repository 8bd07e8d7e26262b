/** The pages of the tab root, from left to right. */
export const TabName = { Find: 0, Main: 1, Friend: 2 } as const;
export type TabName = (typeof TabName)[keyof typeof TabName];

const ACTIVE_WIDTH = 288;
const OTHER_WIDTH = 231;
const DESIGN_WIDTH = 750;

/** Scales a length that was designed for a 750-unit-wide screen to `screenWidth`. */
export function calcFitNumber(units: number, screenWidth: number): number {
  return (units / DESIGN_WIDTH) * screenWidth;
}

/** How wide the tabs are: the current one is broader. */
function tabWidths(current: TabName, screenWidth: number): number[] {
  return Object.values(TabName).map((tab) =>
    calcFitNumber(tab === current ? ACTIVE_WIDTH : OTHER_WIDTH, screenWidth),
  );
}

/** The x of each tab's centre, measured from the middle of the screen. */
export function tabCentres(current: TabName, screenWidth: number): number[] {
  let left = -screenWidth / 2;
  return tabWidths(current, screenWidth).map((width) => {
    left += width;
    return left - width / 2;
  });
}

/** The tab under a finger, `x` from the left edge of the screen. */
export function tabAt(x: number, current: TabName, screenWidth: number): TabName {
  const [first = 0, second = 0] = tabWidths(current, screenWidth);
  if (x < first) return TabName.Find;
  return x < first + second ? TabName.Main : TabName.Friend;
}
