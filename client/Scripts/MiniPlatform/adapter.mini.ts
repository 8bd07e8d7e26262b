import { lenient } from "engine/mini/lenient";
import type { HostGlobals } from "./mini/api";
import { ByteDance } from "./mini/ByteDance";
import { Oppo } from "./mini/Oppo";
import { QQ } from "./mini/QQ";
import { Wechat } from "./mini/Wechat";
import type { PlatformBase } from "./PlatformBase";

/** The order matters: ByteDance and QQ also offer an interface in WeChat's name. */
export function createAdapter({ tt, qq, wx, qg } = globalThis as HostGlobals): PlatformBase {
  if (tt) return new ByteDance(lenient(tt));
  if (wx) return qq ? new QQ(lenient(wx), lenient(qq)) : new Wechat(lenient(wx));
  if (qg) return new Oppo(lenient(qg));
  throw new Error("This package runs in a mini-game host only");
}
