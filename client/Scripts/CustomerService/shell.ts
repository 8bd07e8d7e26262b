import type { Customer } from "./customer";

type ShellAnswer<T = unknown> = Promise<[error: string | null, value: T]>;

export interface ShellUpload {
  code?: number;
  url?: string;
  /** The upload credentials have expired; the client fetches new ones and tries again. */
  credentialExpired?: boolean;
}

/** What customer service needs of the native app around the client. */
export interface Shell {
  readonly isAndroid: boolean;
  openCustomerService(who: Customer & { title: string; url?: string }): ShellAnswer;
  uploadFile(file: object): ShellAnswer<ShellUpload | null>;
  getAppInfo(): ShellAnswer<{ appVersionName?: string } | null>;
  /** Requests of the app to the client; each gets one `response` under its callback. */
  on(methodName: string, handler: (params: unknown, callback: string) => void): void;
  response(answer: {
    methodName: string;
    code: number;
    message: string;
    callback: string;
    params: object;
  }): void;
}
