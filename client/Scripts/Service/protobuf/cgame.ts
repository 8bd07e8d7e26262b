// Written by tools/protocol/generate.mjs from the .proto files beside it.

/** An action of the classic game (service "quarrow") or of Duver Izu ("angryCat"); data is UTF-8 JSON. */
export interface GameActionReq {
  data: Uint8Array;
}

export interface GameActionRsp {
  data: Uint8Array;
}

/** A game event of either mode; data is UTF-8 JSON with event, message and rid. */
export interface PushGameAction {
  data: Uint8Array;
}
