/*
 * Lays out the VIP page: two stacked night pictures behind a body that holds the level banners,
 * the progress bar and the two privilege panels. The component Vip drives it: references such as
 * $.strip and $.progressBar hand it the nodes to change, and the click handlers lead back to its
 * methods. Cells are built from the same basePrivileges and plusPrivileges lists that Vip later
 * walks by index, so the count and order of cells match the data without further bookkeeping.
 */
import { Button, prefab, Widget, wire, type Content, type Label, type Wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Fox } from "client/Common/Blocks/fox";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import { LEVELS } from "../Scripts/progress";
import { BANNER_STEP, basePrivileges, plusPrivileges, PROGRESSBAR_WIDTH, Vip } from "../Scripts/Vip";
import { VipBasePrivilegeItem, VipPlusPrivilegeItem } from "../Scripts/VipPrivilegeItem";

const $ = wire(Vip);
/**
 * Both kinds of cell use these wires for the icon, the name and the tap, because
 * VipPlusPrivilegeItem extends VipBasePrivilegeItem.
 */
const item = wire(VipBasePrivilegeItem);
/**
 * Needed only for the status plate, which base cells don't have.
 */
const plus = wire(VipPlusPrivilegeItem);

/**
 * Shared by the back and the front picture, so that they cover each other exactly while one fades
 * in over the other.
 */
const NIGHT = { frame: "Vip|Textures/night_1", sliced: true, size: [2600, 2000] } as const;
/**
 * Half the bar's width, 343: the bar and the two lines of text start or end at -343 and 343.
 */
const EDGE = PROGRESSBAR_WIDTH / 2;

/**
 * Places one privilege in a grid of four columns and puts `parts`, which include the item
 * component, on its node. Columns are centred on zero: -249, -83, 83 and 249. Index 5 is column 1
 * of the second row, so x is -83 and y is top - 164.
 */
function cell(index: number, top: number, parts: Content): Content {
  return (
    <node
      name="privilege"
      size={[160, 156]}
      x={((index % 4) - 1.5) * 166}
      y={top - Math.floor(index / 4) * 164}
    >
      {parts}
      <Button click={item.onPreview} />
      <Picture name="icon" size={[104, 104]} y={20} sprite={item.icon} />
      <Text fontSize={25} size={[156, 34]} y={-54} label={item.nameLabel} />
    </node>
  );
}

/**
 * Title on the left, then a count and a total that read as one text. The count ends at x 262 and
 * the total starts at 264, so they stay joined however many digits the script writes into `count`.
 */
function heading(text: string, count: Wire<Label>, total: string, y: number): Content {
  return (
    <node name="heading" y={y}>
      <Text text={text} bold fontSize={32} anchor={[0, 0.5]} x={-320} />
      <Text bold fontSize={25} color={ACCENT} anchor={[1, 0.5]} x={262} label={count} />
      <Text text={`/${total}`} fontSize={25} color={FAINT} anchor={[0, 0.5]} x={264} />
    </node>
  );
}

/**
 * The backgrounds are listed from V1 up, so index 0 holds night_1; Vip looks them up by level - 1.
 * The body hangs from its upper edge, which is why the y values of its sections are negative.
 * Banners stand BANNER_STEP apart, and Vip moves the strip by the same step. The order of the two
 * progressLines matters: the script writes the sentence into the first and the numbers into the
 * second. The bar starts with width 0 and is anchored at its left end, so setting its width makes
 * it grow to the right over the dark track.
 */
export default prefab(
  Vip,
  { backgrounds: LEVELS.map((level) => `Vip|Textures/night_${level}`) },
  <Page name="Vip" title="荣耀大明星" back={$.close} background="Vip|Textures/night">
    <Picture name="back night" {...NIGHT} sprite={$.backBackground} />
    <Picture name="front night" {...NIGHT} sprite={$.frontBackground} />
    <node ref={$.body} name="body" size={[750, 1166]} anchor={[0.5, 1]}>
      <Widget top={0} />
      <node name="banners" y={-135}>
        <node ref={$.strip} name="strip">
          {LEVELS.map((level) => (
            <Picture frame={`Vip|Textures/banner_${level}`} x={(level - 1) * BANNER_STEP} />
          ))}
        </node>
        <Text title fontSize={112} x={-160} y={40} label={$.levelLabel} />
        <TextButton
          name="rules"
          text="说明"
          color="blue"
          size={[132, 64]}
          x={-160}
          y={-66}
          click={$.onOpenBaseExplain}
        />
        <PictureButton
          ref={$.previousButton}
          name="previous"
          frame="Vip|Textures/previous"
          x={-334}
          click={$.onPrevious}
        />
        <PictureButton ref={$.nextButton} name="next" frame="Vip|Textures/next" x={334} click={$.onNext} />
      </node>
      <node name="progress" y={-302}>
        <Text bold fontSize={26} color={0xffffff} anchor={[0, 0.5]} x={-EDGE} label={$.progressLines} />
        <Text fontSize={24} color={0xfff08a} anchor={[1, 0.5]} x={EDGE} label={$.progressLines} />
        <Picture
          frame="Vip|Textures/bar"
          sliced
          size={[PROGRESSBAR_WIDTH, 20]}
          y={-40}
          color={0}
          opacity={110}
        />
        <Picture
          ref={$.progressBar}
          name="bar"
          frame="Vip|Textures/bar"
          sliced
          size={[0, 20]}
          anchor={[0, 0.5]}
          x={-EDGE}
          y={-40}
        />
      </node>
      <Picture name="base" frame="Common|Texture/panel" sliced size={[706, 436]} y={-598}>
        {heading("基础权益", $.baseCount, `${basePrivileges.length}项`, 168)}
        {basePrivileges.map((_, index) => cell(index, 52, <VipBasePrivilegeItem ref={$.baseCells} />))}
      </Picture>
      <Picture name="plus" frame="Common|Texture/panel" sliced size={[706, 332]} y={-998}>
        {heading("PLUS权益", $.plusCount, `${plusPrivileges.length}项`, 116)}
        <node name="help" size={[280, 56]} x={-12} y={116}>
          <Button click={$.onOpenPlusExplain} />
          <Text text="周期内消耗钻石激活" fontSize={22} color={FAINT} x={-22} />
          <Picture frame="Common|Texture/help" size={[36, 36]} x={100} />
        </node>
        {plusPrivileges.map((_, index) =>
          cell(index, 2, [
            <VipPlusPrivilegeItem ref={$.plusCells} />,
            <Picture
              ref={plus.statusPlate}
              name="status"
              frame="Vip|Textures/plate"
              sliced
              size={[156, 60]}
              y={-104}
            >
              <Text
                bold
                fontSize={22}
                lineHeight={24}
                color={0xffffff}
                edge={3}
                size={[146, 48]}
                label={plus.statusLabel}
              />
            </Picture>,
          ]),
        )}
      </Picture>
      {/* Only tall screens reach down to it. */}
      <Fox mood="happy" scale={0.66} y={-1512} />
    </node>
  </Page>,
);
