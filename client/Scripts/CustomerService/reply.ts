/** What the native customer service gets for a request: 0 is success. */
export interface Reply {
  code: number;
  msg: string;
  data: object;
}

export function reply(code: number, msg: string, data: object = {}): Reply {
  return { code, msg, data };
}
