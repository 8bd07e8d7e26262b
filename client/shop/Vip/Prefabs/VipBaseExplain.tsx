/*
 * Builds the popup that explains the VIP levels: two paragraphs and two tables that tick which
 * level grants which privilege. Rows come from the lists in Vip and ticks from VipPrivilegeConfig,
 * so a change of the configuration shows here without an edit. It has no state of its own and uses
 * the plain UIView just to close.
 */
import { BlockInput, prefab, wire, type Content } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { VipPrivilegeConfig } from "client/Scripts/Service/Constant";
import { UIView } from "client/Scripts/UI2/UIView2";
import { LEVELS } from "../Scripts/progress";
import { basePrivileges, plusPrivileges } from "../Scripts/Vip";

const SIZE = [700, 1040] as const;
/**
 * Height of a table row; the table's height and the position of its rows derive from it.
 */
const ROW = 48;
const paragraph = { fontSize: 25, lineHeight: 36, align: "left", size: [610, 76] } as const;

/**
 * Centre of a level's column: V1 is at -140 and V8 at 280, inside the table's right edge at 310.
 * The header and the ticks both use it and so stay aligned.
 */
const columnOf = (level: number) => -200 + level * 60;

/**
 * Draws one table downwards from `top`. The extra row in the height is the header, which is 52
 * high; the first row is centred at -1.5 * 48 - 8 = -80, just below it.
 */
function table(title: string, rows: typeof basePrivileges, top: number): Content {
  return (
    <Picture
      name="table"
      frame="Common|Texture/row"
      sliced
      size={[620, (rows.length + 1) * ROW + 20]}
      anchor={[0.5, 1]}
      y={top}
    >
      <Picture frame="Common|Texture/row_yellow" sliced size={[620, ROW + 4]} y={-ROW / 2 - 2}>
        <Text text={title} bold fontSize={24} x={-238} y={2} />
        {LEVELS.map((level) => (
          <Text text={`V${level}`} bold fontSize={24} x={columnOf(level)} y={2} />
        ))}
      </Picture>
      {rows.map(({ id, name }, index) => (
        <node name="row" y={-(index + 1.5) * ROW - 8}>
          <Text text={name} fontSize={23} x={-238} />
          {LEVELS.filter((level) => VipPrivilegeConfig[level]!.privileges.includes(id)).map((level) => (
            <Picture frame="Vip|Textures/tick" x={columnOf(level)} />
          ))}
        </node>
      ))}
    </Picture>
  );
}

/**
 * The tops are fixed and don't follow the number of rows. Between 266 and -206 there are 472
 * units: eight base rows take 9 * 48 + 20 = 452, while a ninth would run into the PLUS table.
 */
export default prefab(
  UIView,
  {},
  <node name="VipBaseExplain" size={SIZE}>
    <Popup name="panel" title="荣耀大明星" size={SIZE} close={wire(UIView).close}>
      <BlockInput />
      <Text text="荣耀大明星是闪电狐内的贵族系统，消耗钻石可以提升大明星的等级。" {...paragraph} y={410} />
      <Text text="各等级可以获得的权益如下，具体权益效果可查看权益弹窗说明。" {...paragraph} y={324} />
      {table("基础权益", basePrivileges, 266)}
      {table("PLUS权益", plusPrivileges, -206)}
    </Popup>
  </node>,
);
