/*
 * Answers three kinds of posts: API forms, client reports and uploads. A form passes through
 * `answerForm` to `run`, which checks signature and tokens before it calls the route; a failure on
 * the way becomes a `{code, msg}` reply that still travels with HTTP status 200. Only `Dropped`
 * gets past that, and `answerPost` then cuts the connection. Reports and uploads tell of failure
 * by HTTP status instead. All three read their bytes through `body`, which enforces the size
 * limits.
 */
import type { IncomingHttpHeaders, IncomingMessage, ServerResponse } from "node:http";
import { withAddresses } from "./addresses";
import type { Backend } from "./backend";
import { Dropped } from "./faults";
import { Refusal } from "./feature";
import { Fields } from "./fields";
import { openRoutes, routes } from "./features";
import { signature, tokenOwner } from "./sign";
import { Visits } from "./visits";

const LIMIT = 1_000_000;
const UPLOAD_LIMIT = 30_000_000;

/** The request headers that the server reads. */
type Sender = Pick<IncomingHttpHeaders, "host" | "authorization">;

export async function answerPost(
  server: Backend,
  path: string,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  try {
    // The form is handed over unread, so that a failure to read it is caught in `answerForm` and
    // answered like any other refusal.
    const text = await answerForm(server, path, () => form(request), request.headers);
    response.writeHead(200, { "Content-Type": "application/json; charset=utf-8" }).end(text);
  } catch (error) {
    if (!(error instanceof Dropped)) throw error;
    request.socket.destroy();
  }
}

/** The JSON of `{code: 200, data}` or `{code, msg}`, whatever the form was. Rejects when a test has it dropped. */
export async function answerForm(
  server: Backend,
  path: string,
  readForm: () => Promise<string>,
  sender: Sender,
): Promise<string> {
  let reply: object;
  try {
    const fields = new Fields(await readForm());
    // Whatever this throws stops the request before its route has run.
    await server.faults.strike(path);
    const data = await run(server, path, fields, sender);
    reply = { code: 200, data };
  } catch (error) {
    if (error instanceof Dropped) throw error;
    reply = refusal(error, path);
  }
  return JSON.stringify(withAddresses(server.wording(reply), sender.host ?? "localhost"));
}

/** Takes what clients report about themselves: events and logs, as JSON. */
export async function takeReport(
  server: Backend,
  path: string,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  try {
    // An oversized body, an empty one and malformed JSON all end in the same 400.
    server.world.reports.add(path, JSON.parse((await body(request)).toString("utf8")));
    response.writeHead(204).end();
  } catch {
    response.writeHead(400, { "Content-Type": "text/plain" }).end("A report is one JSON value below 1 MB");
  }
}

/** Accepts an upload form as an object storage does, and reports failures by HTTP status. */
export async function takeUpload(
  server: Backend,
  request: IncomingMessage,
  response: ServerResponse,
  isBuiltIn: (key: string) => boolean,
): Promise<void> {
  try {
    const headers = { "Content-Type": request.headers["content-type"] ?? "" };
    // `Response` serves as the form parser here. It needs the request's own content type, which
    // carries the boundary between the parts.
    const form = new Response(new Uint8Array(await body(request, UPLOAD_LIMIT)), { headers }).formData();
    // A form that cannot be parsed counts as an empty one, which leaves the verdict to `add`.
    const key = await server.world.uploads.add(await form.catch(() => new FormData()), isBuiltIn);
    response
      .writeHead(200, { "Content-Type": "application/json; charset=utf-8" })
      .end(JSON.stringify({ key }));
  } catch (error) {
    const { code, msg } = refusal(error, "/upload");
    // The code becomes the HTTP status, so a `Refusal` thrown during an upload must carry a valid
    // one.
    response.writeHead(code, { "Content-Type": "text/plain; charset=utf-8" }).end(msg);
  }
}

export function refusal(error: unknown, where: string): { code: number; msg: string } {
  // Only the message of a `Refusal` reaches the client; other errors are logged and answered in
  // general terms.
  if (error instanceof Refusal) return { code: error.code, msg: error.message };
  console.error(`[${where}]`, error);
  return { code: 500, msg: "服务器内部错误" };
}

function run({ world, faults }: Backend, path: string, fields: Fields, headers: Sender): unknown {
  world.calendar.catchUp();
  // A prepared answer wins over everything below: it needs no route, signature or sign-in. `has`
  // lets it be undefined as well.
  if (faults.answers.has(path)) return faults.answers.get(path);
  const open = openRoutes.get(path);
  const route = open ?? routes.get(path);
  if (!route) {
    console.warn(`The local server has no route ${path}`);
    throw new Refusal(404, `接口不存在: ${path}`);
  }
  if (fields.text("sign", "") !== signature(path, fields.entries())) throw new Refusal(403, "签名错误");
  // Open routes need a signature too, but run with uid 0 and leave no visit.
  const uid = open ? 0 : signedIn(fields, headers.authorization ?? "");
  if (uid) world.part(Visits).note(uid);
  return route({ world, uid, fields, host: headers.host ?? "localhost" });
}

/** The two tokens of a player must not contradict each other; preview accounts may lack the first. */
function signedIn(fields: Fields, authorization: string): number {
  const uid = tokenOwner(fields.text("sid_new", ""));
  // The `uid` field may be absent, but if sent it must name the token's owner.
  if (!uid || (fields.has("uid") && fields.whole("uid") !== uid))
    throw new Refusal(401, "登录已失效，请重新登录");
  if (authorization && tokenOwner(authorization) !== uid) throw new Refusal(401, "登录已失效，请重新登录");
  return uid;
}

async function form(request: IncomingMessage): Promise<string> {
  const text = await body(request);
  const type = request.headers["content-type"] ?? "";
  // Compares only the beginning, as a charset may follow the type.
  if (!type.startsWith("application/x-www-form-urlencoded")) throw new Refusal(400, "请求不是表单");
  return text.toString("utf8");
}

async function body(request: IncomingMessage, limit = LIMIT): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    // Past the limit, bytes are counted but not kept, which bounds the memory. Throwing inside the
    // loop would destroy the request before the refusal could be sent.
    if (size <= limit) chunks.push(chunk);
  }
  if (size > limit) throw new Refusal(413, "请求内容过大");
  return Buffer.concat(chunks);
}
