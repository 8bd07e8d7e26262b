import type { MessageName, Messages, Partly } from "client/Scripts/Service/protobuf";
import type { AnswerOf, OwnFields, Path } from "client/Scripts/Service/RouteTable";
import type { Fields } from "./fields";
import type { Connection } from "./socket";
import type { World } from "./world";

/** Thrown by handlers; the client shows the message. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

/** One HTTP request. `Name` is the names of the fields that its route may read. */
export interface Call<Name extends string = never> {
  world: World;
  /** The signed-in player; 0 on the routes that need no sign-in. */
  uid: number;
  fields: Fields<Name>;
  /** The host name and port under which the client reached the server. */
  host: string;
}

/** Answers the `data` of the reply, or throws a `Refusal`. */
export type Route<P extends Path> = (
  call: Call<keyof OwnFields<P> & string>,
) => AnswerOf<P> | Promise<AnswerOf<P>>;
export type Routes = { [P in Path]?: Route<P> };

export interface Ask<Message> {
  world: World;
  /** The player the connection is bound to; 0 before. */
  uid: number;
  /** The room the client says it is in. */
  rid: number;
  message: Message;
  connection: Connection;
}

type Answer = Extract<MessageName, `${string}Rsp`>;
type Asked<A extends Answer> = A extends `${infer Stem}Rsp` ? Messages[`${Stem}Req` & MessageName] : never;

/**
 * Socket handlers by the name of their answer. Each returns the answer, or nothing for an empty one, or throws a
 * `Refusal`.
 */
export type Handlers = {
  [A in Answer]?: (ask: Ask<Asked<A>>) => Partly<Messages[A]> | void | Promise<Partly<Messages[A]> | void>;
};
