/*
 * Builds the shared dialog for getting keys: a shade, a titled popup around the caller's content,
 * and a line with the key count. Closing goes through KeyExchangeAlert, whichever content is
 * inside.
 */
import { Label, wire, type Content } from "engine";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { INK } from "client/Common/Blocks/text";
import { KeyExchangeAlert } from "../Scripts/Treasure/KeyExchangeAlert";
import { KeyCount } from "../Scripts/Treasure/keys";

interface KeyPopupProps {
  name: string;
  title: string;
  size: readonly [width: number, height: number];
  children: Content;
}

/** The frame of both ways to get keys, with the player's own at its foot. */
export function KeyPopup({ name, title, size, children }: KeyPopupProps): Content {
  // The count hangs on the popup's height to stay 76 above its lower edge: with a height of 600
  // the edge is at -300 and the line at -224.
  return (
    <node name={name}>
      <Shade />
      <Popup name="dialog" title={title} size={size} close={wire(KeyExchangeAlert).close}>
        {children}
        <node name="keys" color={INK} y={76 - size[1] / 2}>
          <Label bold fontSize={30} />
          <KeyCount prefix="我的钥匙：" suffix="个" />
        </node>
      </Popup>
    </node>
  );
}
