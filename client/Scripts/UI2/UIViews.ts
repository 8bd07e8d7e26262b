import type { UIName, UIOptions } from "./UIOptions";
import type { UIEntry, UIOption } from "./UIType";
import type { UIView } from "./UIView2";

/** The class in the view's registry line. */
export type ViewOf<Name extends UIName> =
  // oxlint-disable-next-line typescript/no-explicit-any
  (typeof UIOptions)[Name] extends UIEntry<infer View extends UIView<any>> ? View : never;

/** What the view takes. Where the name may be one of several, it is what all of them take. */
export type ParamsOf<Name extends UIName> = (
  Name extends UIName ? (params: ViewOf<Name>["route"]["params"]) => void : never
) extends (params: infer Params) => void
  ? Params
  : never;

/** The names of the views that open with these parameters, for a field that holds one; else of those that need none. */
export type UINameFor<Params = undefined> = {
  [Name in UIName]: [Params] extends [ParamsOf<Name>] ? Name : never;
}[UIName];

/** What follows the name in a call. Parameters may be left out where the view can do without. */
export type OpenArgs<Name extends UIName> =
  undefined extends ParamsOf<Name>
    ? [params?: ParamsOf<Name>, options?: Partial<UIOption>]
    : [params: ParamsOf<Name>, options?: Partial<UIOption>];
