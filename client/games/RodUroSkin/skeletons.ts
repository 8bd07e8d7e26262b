/*
 * Makes one skin's skeleton from its character's limbs and the shared movements.
 */
import type { Skeletons } from "tools/skeleton/recipe";
import { actions } from "tools/skeleton/gambler/actions";
import { characters } from "tools/skeleton/gambler/characters";
import { limbsOf } from "tools/skeleton/gambler/limbs";

export default function skin(member: string): Skeletons {
  const id = member.replace("RodUroSkin_", "");
  const character = characters[id]!;
  // `idle02` follows the spread, so the character's own show replaces any shared one.
  return { [id]: { limbs: limbsOf(character), movements: { ...actions, idle02: character.show } } };
}
