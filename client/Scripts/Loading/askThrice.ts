import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import type { ApiError } from "client/Scripts/Service/ApiError";
import { sleep } from "client/Scripts/Utils/util/time";
import { LoginError } from "./LoginError";

const ATTEMPTS = 3;
const PAUSE_MS = 1000;

type Answered<Answer> = Extract<Answer, readonly [error: null, ...rest: unknown[]]>;

/** For what the start cannot do without: a busy server is asked up to three times. `call` names the request in the log. */
export async function askThrice<Answer extends readonly [error: ApiError | null, ...rest: unknown[]]>(
  call: string,
  failure: string,
  ask: () => Promise<Answer>,
): Promise<Answered<Answer>> {
  for (let attempt = 1; ; attempt++) {
    const answer = await ask();
    const [error] = answer;
    if (!error) return answer as Answered<Answer>;
    const message = error.getMessage();
    console.error(failure, message);
    aliLogger.log(LogScope.LOGIN, { call: `Api.${call}`, msg: failure, data: message });
    if (attempt === ATTEMPTS) throw new LoginError(message, error.getCode(), `api.${call}`, error);
    await sleep(PAUSE_MS * attempt);
  }
}
