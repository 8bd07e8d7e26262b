/*
 * Builds the start of a chat line: charm picture, VIP badge, owner tag and nickname in a row, with
 * the whole row opening the member's info. `PartySender` sits on that row and receives its parts,
 * and the caller gets the component through `sender`.
 */
import { Button, Layout, wire, type Content, type Wire } from "engine";
import { VipBadge } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { LINE, PartySender } from "../Scripts/Messages/templates";

const $ = wire(PartySender);

/** The plate behind every message. */
export const plate = {
  frame: "Party|Texture/line",
  sliced: true,
  size: [200, 62],
  anchor: [0, 0.5],
} as const;
/** Where a line's content begins. */
export const atStart = { anchor: [0, 0.5], x: LINE.padX } as const;

/**
 * Takes whatever `Picture` takes, including a ref, and spreads it last, so callers can place the
 * tag or override its size.
 */
export function OwnerTag(node: Parameters<typeof Picture>[0]): Content {
  return (
    <Picture name="ownerTag" frame="Party|Texture/owner_tag" size={[72, 36]} {...node}>
      <Text text="房主" bold fontSize={24} color={0xffffff} />
    </Picture>
  );
}

/** A member at the start of a line. */
export function Sender({ sender }: { sender: Wire<PartySender> }): Content {
  // The row starts with no width and `fitContent` lets the layout widen it to its children, so
  // what follows can line up after a name of any length. The badge has a sized place of its own
  // because the badge inside is scaled to 0.75.
  return (
    <node name="senderWrap" size={[0, LINE.height]} {...atStart}>
      <PartySender ref={sender} />
      <Layout gapX={6} right={6} fitContent />
      <Button transition="none" click={$.onOpenUserInfo} />
      <node name="charm" size={[52, 36]}>
        <Picture name="picture" scale={0.62} sprite={$.charm} />
      </node>
      <node ref={$.badgePlace} name="vip" size={[69, 36]}>
        <VipBadge badge={$.badge} scale={0.75} />
      </node>
      <OwnerTag ref={$.ownerTag} />
      <Text name="nickname" fontSize={28} color={0xcfc8ff} label={$.nickname} />
    </node>
  );
}
