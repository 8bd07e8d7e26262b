/*
 * Builds popups that hold a scrolling list, in an activity's theme. `scoreLogPopup` makes a prefab
 * of `LogSheet`, which fills one row with a time and a rich text and passes it to `ListSheet`.
 * That one sets the row, the list and the empty tip into a `PosterPopup` and ties them to the
 * fields of `ListPopup`.
 */
import {
  Layout,
  prefab,
  RichText,
  wire,
  type ComponentProps,
  type Content,
  type Label,
  type Ref,
} from "engine";
import { EmptyTip, LoopBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, INK, Text } from "client/Common/Blocks/text";
import { ActScoreLog, ActScoreLogRow } from "../Scripts/ActScoreLog";
import { ListPopup } from "../Scripts/ListPopup";
import { PosterPopup } from "./popups";
import { Counter, type Theme } from "./poster";

const list = wire(ListPopup);

const ROW_WIDTH = 570;
const SUMMARY_HEIGHT = 64;

interface ListSheetProps {
  theme: Theme;
  title: string;
  titleLabel?: Ref<Label>;
  /** The text in place of a list without rows. */
  empty?: string;
}

/** The root for a `ListPopup`. The children are the content of its row; `heading` stands above the list. */
export function ListSheet({
  empty = "这里啥也没有～",
  heading,
  rowHeight,
  children,
  ...popup
}: ListSheetProps & { heading?: Content; rowHeight: number; children?: Content }): Content {
  // The heading takes its room from the list's top only. Without one the list is 690 high around y
  // = -12, from 333 down to -357; with one it is 626 high around y = -44, from 269 down to the
  // same -357.
  const strip = heading ? SUMMARY_HEIGHT : 0;
  return (
    <PosterPopup {...popup} frame={list.frame} height={800}>
      <node y={306}>{heading}</node>
      <LoopBox
        name="list"
        list={list.loopList}
        size={[ROW_WIDTH, 690 - strip]}
        gap={10}
        y={-12 - strip / 2}
      />
      <Picture
        ref={list.itemPrefab}
        name="row"
        frame="Common|Texture/row"
        sliced
        size={[ROW_WIDTH, rowHeight]}
        active={false}
      >
        {children}
      </Picture>
      <EmptyTip node={list.emptyNode} picture="Activity|Texture/nobody" text={empty} />
    </PosterPopup>
  );
}

/**
 * Also takes the props of `ActScoreLogRow`. Whatever `LogSheet` does not pick out by name goes on
 * to that component, so a new prop of the sheet has to be picked out there.
 */
interface LogSheetProps extends ListSheetProps, ComponentProps<ActScoreLogRow> {
  hasSummary?: boolean;
  /** The pictures that `suffix` names. */
  images?: string[];
}

/** The root for an `ActScoreLog` or a subclass of it. */
export function LogSheet({
  theme,
  title,
  titleLabel,
  empty,
  hasSummary,
  images = [],
  ...row
}: LogSheetProps): Content {
  const $ = wire(ActScoreLogRow);
  // With a left anchor, x = 24 - 570 / 2 = -261 starts both texts 24 units inside the row. The
  // description's width of 570 - 48 = 522 ends at 261, which leaves the same margin on the right.
  const left = { anchor: [0, 0.5], x: 24 - ROW_WIDTH / 2 } as const;
  // Falsy without `hasSummary`, so `ListSheet` keeps no strip free.
  const summary = hasSummary && (
    <Counter name="summary" label={wire(ActScoreLog).summary} width={ROW_WIDTH} />
  );
  return (
    <ListSheet
      theme={theme}
      title={title}
      titleLabel={titleLabel}
      empty={empty}
      heading={summary}
      rowHeight={112}
    >
      <ActScoreLogRow {...row} />
      <node name="lines" size={[ROW_WIDTH, 60]}>
        <Layout kind="column" gapY={4} fitContent />
        <Text name="lab_time" label={$.labTime} fontSize={21} color={FAINT} {...left} />
        <node name="lab_desc" color={INK} {...left}>
          <RichText ref={$.labDesc} fontSize={26} lineHeight={30} maxWidth={ROW_WIDTH - 48} images={images} />
        </node>
      </node>
    </ListSheet>
  );
}

/** A whole prefab, opened with `{ act_id }`. */
export function scoreLogPopup(sheet: LogSheetProps) {
  return prefab<ActScoreLog>(ActScoreLog, {}, <LogSheet {...sheet} />);
}
