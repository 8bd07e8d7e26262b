import type { UIName } from "./UIOptions";
import type { UIOption } from "./UIType";
import type { UIView } from "./UIView2";

/**
 * The class of each view, by its name in the registry. A view enters itself, from its own file:
 *
 *     declare module "client/Scripts/UI2/UIViews" {
 *       interface Views { Mode: Mode }
 *     }
 */
// oxlint-disable-next-line typescript/no-empty-interface
export interface Views {}

/** A view that has not entered itself takes any parameters. */
export type ViewOf<Name extends UIName> = Name extends keyof Views ? Views[Name] : UIView<unknown>;

/** Where the name is only known at run time, so are the parameters. */
export type ParamsOf<Name extends UIName> = UIName extends Name ? unknown : ViewOf<Name>["route"]["params"];

/** What follows the name in a call. Parameters may be left out where the view can do without. */
export type OpenArgs<Name extends UIName> =
  undefined extends ParamsOf<Name>
    ? [params?: ParamsOf<Name>, options?: Partial<UIOption>]
    : [params: ParamsOf<Name>, options?: Partial<UIOption>];
