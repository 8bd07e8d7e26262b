/*
 * Passes tag, props, key and source on to `jsx` and drops the static flag, which changes nothing
 * here.
 */
import { jsx } from "./jsx-runtime";

export { Fragment } from "./jsx-runtime";
export type { JSX } from "./jsx-runtime";

type Parameters_ = Parameters<typeof jsx>;

export function jsxDEV(
  tag: Parameters_[0],
  props: Parameters_[1],
  key: unknown,
  _static: boolean,
  source?: Parameters_[3],
): ReturnType<typeof jsx> {
  return jsx(tag, props, key, source);
}
