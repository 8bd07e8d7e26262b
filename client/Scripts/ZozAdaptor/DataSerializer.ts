import { bytesOf, textOf } from "engine/portable";
import {
  decode,
  encode,
  isMessageName,
  type MessageName,
  type Messages,
} from "client/Scripts/Service/protobuf";
import { parseAnswer } from "client/Scripts/Utils/JSLang";

/** What a service asks the connector to send. */
export interface SocketRequest {
  /** The service that handles it. */
  cmd: "conn" | "match" | "quarrow" | "angry_cat" | "tmproom" | "chat" | "group";
  /** Full name of the request message. */
  typeUrl: MessageName;
  /** Full name of the answer that is expected. */
  action: MessageName;
  param: object;
}

/** An answer or a push, its body decoded. A body that no schema describes stays bytes. */
export interface SocketAnswer<Name extends MessageName = MessageName> extends Omit<
  Messages["connector.RspBody"],
  "body"
> {
  body: Messages[Name];
}

/** These carry a JSON record of the classic game or of Duver Izu. */
const JSON_CARRIERS = new Set(["cgame.GameActionRsp", "cgame.PushGameAction"]);

export class DataSerializer {
  static encode(request: SocketRequest & { packetId: number; uid: number; rid: number }): Uint8Array {
    const { cmd, action, typeUrl, param, uid, rid, packetId: seq } = request;
    const body = encode<string>(typeUrl, param);
    return encode("connector.ReqBody", { uid, rid, seq, cmd, action, body });
  }

  static decode(bytes: Uint8Array): SocketAnswer {
    const answer = decode("connector.RspBody", bytes);
    if (!isMessageName(answer.action)) return answer as unknown as SocketAnswer;
    const body = decode<string>(answer.action, answer.body);
    if (JSON_CARRIERS.has(answer.action)) body["data"] = this.buffer2Obj(body["data"] as Uint8Array);
    return { ...answer, body } as unknown as SocketAnswer;
  }

  static buffer2Obj(bytes: Uint8Array): Record<string, unknown> | undefined {
    if (!bytes.length) return {};
    const text = textOf(bytes);
    try {
      return parseAnswer(text) as Record<string, unknown>;
    } catch (error) {
      console.error("A game action is no JSON:", text, error);
      return undefined;
    }
  }

  static obj2Buffer(record: object): Uint8Array {
    return bytesOf(JSON.stringify(record));
  }
}
