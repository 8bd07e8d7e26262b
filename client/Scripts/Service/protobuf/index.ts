export { decode, encode, isMessageName, type MessageName, type Partly } from "./codec";
export type { Messages } from "./schema";
export * as cgame from "./cgame";
export * as chat from "./chat";
export * as connector from "./connector";
export * as group from "./group";
export * as kmatch from "./kmatch";
export * as tmproom from "./tmproom";
