/** The common library, as `Util.strClamp(…)`. */
export * as Util from "./util/index";
