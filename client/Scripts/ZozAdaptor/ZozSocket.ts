import { deviceNow, host, inTime, type HostSocket } from "engine";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { runHooks } from "client/Scripts/hooks";
import { isUnanswered } from "client/Scripts/Service/ApiError";
import { serverNow, setServerTime } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { withResolvers, type Resolvers } from "client/Scripts/Utils/SyncPromise";
import { pauseAfter, sleep } from "client/Scripts/Utils/util/time";
import { ask, askGame } from "./ask";
import { DataSerializer, type SocketAnswer, type SocketRequest } from "./DataSerializer";
import { MatchRequests } from "./MatchRequests";
import { watch } from "./moves";
import { PendingAnswers } from "./PendingAnswers";
import { SocketError } from "./SocketError";
import { emitPush, NetStateEvents, ZozEmitter } from "./ZozEmitter";
import { ZozStaticData } from "./ZozStaticData";

/**
 * Milliseconds allowed for opening a socket. A server that has just restarted needs more, so from the fourth attempt on
 * each gets twice the time of the one before.
 */
const [CONNECT_TIMEOUT, LONGEST_TIMEOUT] = [3000, 24_000];
const HEARTBEAT_MS = 3000;
/** Milliseconds for which a request waits for the bind. Later the player would wonder what it brings. */
const BIND_PATIENCE = 1500;
/** The player leaves a lobby without it, and no move is made by a table's old picture. */
const withoutBind = /^(cgame\.|tmproom\.[BL]C|kmatch\.ExitTeamReq$)/;
/** The pause before another attempt, after one that was refused. */
const [RETRY_MS, LONGEST_RETRY_MS] = [2000, 6000];
/** The pause before a connection that has closed is renewed. It doubles while connections do not last. */
const RENEWAL_MS = 500;
const LONGEST_RENEWAL_MS = 16_000;
/**
 * Milliseconds by chance before that, since a restart of the server cuts off all players in one moment. For whom others
 * wait in a team, room or game, there are fewer.
 */
const [SPREAD_MS, AWAITED_SPREAD_MS] = [5000, 1000];
/** A connection that has held for so many milliseconds counts as a good one. */
const LASTING_MS = 10_000;
const MAX_RETRY_COUNT = 3;
const ATTEMPTS_PER_HOST = 3;

/** What the scripted tutorial game puts in the place of a connection. */
export interface ScriptedSocket extends HostSocket {
  nextMessage(): void;
}

type Socket = HostSocket | ScriptedSocket;

/** The answer codes that games look at. */
export const ERR_CODE = { GAME_INVALID: 501 } as const;

/** The one connection for all requests and pushes. It binds to the player and reconnects by itself. */
export class ZozSocket extends MatchRequests {
  uid = 0;
  /** Goes with every request: the room that the player is in. */
  rid = 0;
  packetId = 1;
  /** Connect time-outs since the last bind; they choose the host. */
  reconnectTimes = 0;
  wsHostList: string[] = [];
  isMock = false;
  /** While a Duver Izu game runs, it wants heartbeats of its own. */
  zozHeartBeatOpen = false;
  /** Set by the tutorial game, whose script plays the server. */
  createMockSocket: ((uid: number) => ScriptedSocket) | null = null;

  private secret = "";
  private socket: Socket | null = null;
  private bound = false;
  private reachable = true;
  /** Whether anything has come since the last heartbeat. */
  private isHeard = false;
  /** When the last push or answer came over a bound connection, in ms by the server's clock. */
  private heardAt = 0;
  private currentRetryCount = 0;
  /** How many attempts have failed since the last bind, or since somebody has asked for a connection. */
  private failures = 0;
  private readonly answers = new PendingAnswers();
  private connected: Resolvers<void> | null = null;
  private renewalPause = RENEWAL_MS;
  private boundAt = 0;
  private connectTimer: ReturnType<typeof setTimeout> | undefined;
  private heartbeatTimer: ReturnType<typeof setTimeout> | undefined;

  /** Resolves at the first bind, however many attempts that takes; rejects when the sign-in is refused. */
  connect(mock = false, uid = 0): Promise<void> {
    this.failures = 0;
    return this.attempt(mock, uid);
  }

  private attempt(mock = false, uid = 0): Promise<void> {
    this.cleanUp();
    this.isMock = mock;
    this.connected ??= withResolvers();
    const { promise } = this.connected;
    // An automatic reconnect has no caller, so its rejection must not count as unhandled.
    promise.catch(() => undefined);
    if (!mock) this.open();
    else if (this.createMockSocket) this.attach(this.createMockSocket(uid));
    else throw new Error("The tutorial game has not loaded its script");
    return promise;
  }

  private cleanUp(): void {
    clearTimeout(this.connectTimer);
    clearTimeout(this.heartbeatTimer);
    const old = this.socket;
    this.socket = null;
    this.bound = false;
    old?.close(1000, "重置链接");
    this.currentRetryCount = 0;
    this.packetId = 1;
  }

  private open(): void {
    if (!this.wsHostList.length) this.wsHostList = [Enviroment.wsDomain2];
    this.giveUpAfter(this.patience);
    const socket = host().openSocket(this.address);
    this.attach(socket);
    // After 3 s the player reads that the connection is lost, though the bind is still awaited.
    setTimeout(() => this.socket === socket && !this.bound && this.setReachable(false), CONNECT_TIMEOUT);
  }

  private get patience(): number {
    const growth = 2 ** Math.max(0, this.failures - 2);
    return Math.min(CONNECT_TIMEOUT * growth, LONGEST_TIMEOUT) * (1 + Math.random() / 4);
  }

  private get address(): string {
    const turn = Math.floor(this.reconnectTimes / ATTEMPTS_PER_HOST);
    return this.wsHostList[turn % this.wsHostList.length]!;
  }

  /** Unless this attempt has bound the player by then, the next one begins. */
  private giveUpAfter(ms: number): void {
    clearTimeout(this.connectTimer);
    this.connectTimer = setTimeout(() => {
      this.log({ msg: "超时重连", data: { host: this.address } });
      this.reconnectTimes++;
      this.failures++;
      this.attempt();
    }, ms);
  }

  /** Events of a socket that has been replaced are ignored. */
  private attach(socket: Socket): void {
    this.socket = socket;
    const current = () => this.socket === socket;
    socket.onopen = () => current() && void this.bind(socket);
    socket.onmessage = ({ data }: { data: unknown }) => {
      if (current()) this.onMessage(new Uint8Array(data as ArrayBuffer));
    };
    socket.onerror = (error: unknown) => {
      if (current()) this.log({ call: "zozSocket.onError", msg: "socket error", error });
    };
    socket.onclose = ({ code, reason }: { code: number; reason: string }) => {
      if (!current()) return;
      this.log({ call: "zozSocket.onClose", msg: `${code}${reason}` });
      const wasBound = this.bound;
      this.bound = false;
      if (wasBound) ZozEmitter.emit(NetStateEvents.Disconnect);
      if (this.isMock) return;
      this.setReachable(false);
      if (!current()) return;
      if (wasBound) this.renewSoon();
      // Without a network each attempt fails at once, and the player is to be back soon after it is.
      else this.giveUpAfter(pauseAfter(this.failures + 1, RETRY_MS, LONGEST_RETRY_MS));
    };
  }

  /** A server that closes each connection after its bind must not be asked without a pause. */
  private renewSoon(): void {
    clearTimeout(this.heartbeatTimer);
    if (deviceNow() - this.boundAt >= LASTING_MS) this.renewalPause = RENEWAL_MS;
    const isAwaited = this.rid > 0 || TeamStore.teamInfo.tid > 0;
    const spread = Math.random() * (isAwaited ? AWAITED_SPREAD_MS : SPREAD_MS);
    this.connectTimer = setTimeout(() => this.connect(), this.renewalPause + spread);
    this.renewalPause = Math.min(2 * this.renewalPause, LONGEST_RENEWAL_MS);
  }

  /** The device has another network, over which the old connection does not run; it may never tell so. */
  changeNetwork(): void {
    if (this.socket && !this.isMock) this.connect();
  }

  private async bind(socket: Socket): Promise<void> {
    const info = Account.getAuthInfo();
    if (info) {
      this.uid = ZozStaticData.uid = info.uid;
      this.secret = ZozStaticData.secret = info.sid_new;
    }
    try {
      if (!this.isMock) {
        // Asked once more, a busy server would only have more to do.
        this.giveUpAfter(LONGEST_TIMEOUT);
        await this.bindUser();
      }
    } catch (error) {
      if (this.socket !== socket) return;
      if (error instanceof SocketError && error.code === 401) this.refused(error.desc);
      else this.giveUpAfter(this.patience);
      return;
    }
    if (this.socket !== socket) return;
    clearTimeout(this.connectTimer);
    this.reconnectTimes = 0;
    this.bound = true;
    this.boundAt = deviceNow();
    this.setReachable(true);
    this.connected?.resolve();
    this.connected = null;
    ZozEmitter.emit(NetStateEvents.ReconnectSuccess, serverNow() - this.heardAt);
    if (!this.isMock) this.heartbeat();
  }

  async bindUser(): Promise<void> {
    const askedAt = deviceNow();
    const { body } = await ask(this, "connector.BindUser", { secret: this.secret });
    keepTime(body.serverTimeMs, askedAt);
  }

  /** The sign-in is no longer valid, so no further attempt would succeed. */
  private refused(reason: string): void {
    this.cleanUp();
    this.connected?.reject(new Error("socket bind user failed"));
    this.connected = null;
    ZozEmitter.emit(NetStateEvents.SignedOut, reason);
  }

  heartbeat(interval = HEARTBEAT_MS): void {
    clearTimeout(this.heartbeatTimer);
    this.heartbeatTimer = setTimeout(() => this.beat(interval), interval);
  }

  /** A heartbeat fails without an answer until the next is due, unless something else has come meanwhile. */
  private async beat(interval: number): Promise<void> {
    const { socket } = this;
    this.isHeard = false;
    const late = () => new SocketError({ code: 500, desc: "连接超时" });
    const failure: unknown = await inTime(this.sendBeats(), interval, late).then(
      () => null,
      (why: unknown) => why,
    );
    // A newer connection has a heartbeat of its own.
    if (this.socket !== socket) return;
    const isLate = isUnanswered(failure);
    const hasFailed = isLate ? !this.isHeard : failure !== null;
    this.currentRetryCount = hasFailed ? this.currentRetryCount + 1 : 0;
    this.setReachable(!isLate || this.isHeard);
    if (this.currentRetryCount >= MAX_RETRY_COUNT) this.connect();
    else if (isLate) this.beat(interval);
    else this.heartbeat(interval);
  }

  private async sendBeats(): Promise<void> {
    await this.reqHeartBeat();
    if (this.zozHeartBeatOpen) await this.reqZozHeartBeat();
  }

  private setReachable(reachable: boolean): void {
    if (reachable && this.reachable) return;
    this.reachable = reachable;
    ZozEmitter.emit(NetStateEvents.Reachable, reachable);
  }

  async reqHeartBeat(): Promise<void> {
    const askedAt = deviceNow();
    keepTime((await ask(this, "connector.Heartbeat", {})).body.serverTimeMs, askedAt);
  }

  reqZozHeartBeat(): Promise<unknown> {
    const { uid, rid } = ZozStaticData;
    return askGame(this, "angry_cat", { uid, rid, command: "CMD_HEART_BEAT" });
  }

  get usable(): boolean {
    return this.socket?.readyState === 1;
  }

  /** Rejects with a `SocketError`, whether the server refused or nobody answered. */
  async send(request: SocketRequest): Promise<SocketAnswer> {
    const { typeUrl } = request;
    const isBind = typeUrl === "connector.BindUserReq";
    // Callers set the room's id for this request alone.
    const { rid } = this;
    if (!isBind && !this.bound && !withoutBind.test(typeUrl)) await this.bindUnderWay();
    const reqPayload = isBind ? { ...request, param: {} } : request;
    const call = "zozSocket.send";
    // Until the bind is answered, the server does not know whose request it is.
    if (!this.usable || !(this.bound || isBind)) {
      this.log({ call, msg: "发送失败", socketState: this.socket?.readyState, reqPayload });
      throw new SocketError({ code: 500, desc: "连接中断" });
    }
    const { packetId, uid } = this;
    const frame = DataSerializer.encode({ ...request, packetId, uid, rid });
    if (!isHeartbeat(request.action)) console.log("socket =>", packetId, reqPayload);
    this.packetId++;
    const tell = () => this.log({ call, msg: "超时未响应", reqPayload });
    // A bind is given up by the connect timer before.
    const answer = this.answers.wait(packetId, tell, isBind ? 2 * LONGEST_TIMEOUT : undefined);
    this.socket!.send(frame);
    watch(typeUrl, answer);
    return await answer;
  }

  /**
   * A tap right after the return to the app comes before the bind is answered, and waits for it. Without a network the socket
   * has closed, and there is nothing to wait for.
   */
  private async bindUnderWay(): Promise<void> {
    const isClosed = !this.socket || this.socket.readyState > 1;
    if (isClosed || !this.connected) return;
    await Promise.race([Promise.allSettled([this.connected.promise]), sleep(BIND_PATIENCE)]);
  }

  private onMessage(frame: Uint8Array): void {
    this.isHeard = true;
    if (this.bound) this.heardAt = serverNow();
    let answer: SocketAnswer;
    try {
      answer = DataSerializer.decode(frame);
    } catch (error) {
      console.error("A frame of the socket cannot be read:", error);
      return;
    }
    if (!isHeartbeat(answer.action)) console.log("socket <=", answer.action, answer);
    if (answer.dataType === "push") {
      emitPush(answer);
      return;
    }
    if (answer.code !== 200) this.log({ call: "zozSocket.onMessage", msg: "响应失败", res: answer });
    this.answers.settle(answer);
  }

  close(): void {
    this.socket?.close(1000, "重置链接");
  }

  getUid(): number {
    return this.uid;
  }

  /** The next scripted push of the tutorial game. */
  nextMessage(): void {
    if (this.socket && "nextMessage" in this.socket) this.socket.nextMessage();
  }

  private log(record: object): void {
    aliLogger.log(LogScope.WEB_SOCKET, record);
  }
}

/** What was drawn by a wrong clock is drawn again: a countdown may have ended before its time. */
function keepTime(ms: number, askedAt: number): void {
  // A server that does not tell its time answers 0.
  if (ms && setServerTime(ms, askedAt)) void runHooks("outdated");
}

function isHeartbeat(action: string): boolean {
  return action === "connector.HeartbeatRsp";
}

export const zozSocket = new ZozSocket();

/** Makes a `send` that calls `before` first; services use it to set the room id of each request. */
export function wrapSendWithInterceptor(before: (request: SocketRequest) => void, after?: () => void) {
  return (request: SocketRequest): Promise<SocketAnswer> => {
    before(request);
    const answer = zozSocket.send(request);
    after?.();
    return answer;
  };
}
