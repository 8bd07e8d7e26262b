/*
 * Popup of the countdown effects, one row per config entry. The effect picture and the avatar are
 * left empty for the script to fill. A tap passes the row's dressId to onPreview as a string.
 */
import { Button, prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { ImageComp } from "client/Scripts/Component/ImageComp";
import { VipGoods } from "client/Scripts/Service/Constant";
import { LevelsPreview } from "../../Blocks/preview";
import { VipCountDownPreview } from "../../Scripts/previews";

const $ = wire(VipCountDownPreview);

/**
 * Rows are 156 high so that the 144 high avatar node fits with 6 to spare above and below.
 */
export default prefab(
  VipCountDownPreview,
  {},
  <LevelsPreview
    title="倒计时特效"
    description="让华丽陪伴我每一个回合"
    rows={VipGoods.VIP_COUNT_DOWN_CONFIG}
    rowHeight={156}
    gives={({ dressId }) => (
      <node name="avatar" size={[144, 144]} x={40}>
        <Button click={$.onPreview} data={String(dressId)} />
        <Picture name="effect" size={[144, 144]} sprite={$.pictures} />
        <Picture round size={[88, 88]} y={-2}>
          <ImageComp ref={$.avatars} />
        </Picture>
      </node>
    )}
  />,
);
