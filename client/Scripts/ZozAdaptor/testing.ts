import { encode, type MessageName, type Messages, type Partly } from "client/Scripts/Service/protobuf";
import { DataSerializer } from "./DataSerializer";
import { emitPush } from "./ZozEmitter";

/** As if the socket had got this push: what the body leaves out has the protocol's default. */
export function receivePush<Name extends MessageName>(
  action: Name,
  body: Partly<Messages[Name]> & object,
): void {
  emitPush(
    DataSerializer.decode(
      encode("connector.RspBody", { action, dataType: "push", body: encode<string>(action, body) }),
    ),
  );
}
