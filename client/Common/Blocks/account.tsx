/*
 * Builds one row of account data as a framed picture that holds an `AccountCard` component. The
 * pictures and texts are drawn here with fixed positions, and the wires in `$` tie them to the
 * card's fields, so the card can fill them in while the caller reaches it through `card`.
 */
import { wire, type Content, type NodeProps, type Wire } from "engine";
import { AccountCard } from "../Scripts/AccountCard";
import { Picture } from "./picture";
import { Text } from "./text";

interface AccountCardProps extends Omit<NodeProps, "size"> {
  card: Wire<AccountCard>;
  /** In the right end of the row. */
  children?: Content;
}

const $ = wire(AccountCard);

/** A row with picture, name, level and id of an account, and where it was made. */
export function AccountRow({ card, children, ...node }: AccountCardProps): Content {
  // The offsets assume the 520 by 150 frame, hence no `size` prop: the ring's left edge is at -184
  // - 56 = -240, 20 inside the row's edge at -260. Both small icons share one spot, so they
  // overlap whenever both are visible.
  return (
    <Picture frame="Common|Texture/row" sliced size={[520, 150]} {...node}>
      <AccountCard ref={card} />
      <Picture name="ring" frame="Common|Texture/avatar_ground" size={[112, 112]} x={-184} y={2} />
      <Picture
        name="avatar"
        frame="Common|Texture/avatar_default"
        round
        size={[102, 102]}
        x={-184}
        y={2}
        sprite={$.avatar}
      />
      <Picture ref={$.appIcon} name="app" frame="Common|Texture/account_app" x={-140} y={-38} />
      <Picture
        ref={$.miniGameIcon}
        name="miniGame"
        frame="Common|Texture/account_mini_game"
        x={-140}
        y={-38}
      />
      <Text
        name="nickName"
        bold
        align="left"
        fontSize={32}
        anchor={[0, 0.5]}
        x={-106}
        y={28}
        label={$.nickName}
      />
      <Text name="level" align="left" fontSize={26} anchor={[0, 0.5]} x={24} y={28} label={$.level} />
      <Text name="id" align="left" fontSize={26} anchor={[0, 0.5]} x={-106} y={-24} label={$.id} />
      {children}
    </Picture>
  );
}
