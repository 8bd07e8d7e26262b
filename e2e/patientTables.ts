import { rules as classic } from "server/features/classic/rules";
import { rules as duverIzu } from "server/features/duverIzu/rules";
import { withoutTimeLimit } from "server/table/patient";

/** On a busy machine a page can need longer to show a turn than the turn lasts, so matched games wait for it. */
export function makeTablesPatient(): void {
  Object.assign(classic, withoutTimeLimit({ ...classic }));
  Object.assign(duverIzu, withoutTimeLimit({ ...duverIzu }));
}
