import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import type { ApiError } from "client/Scripts/Service/ApiError";
import { pauseAfter, sleep } from "client/Scripts/Utils/util/time";
import { LoginError } from "./LoginError";

const ATTEMPTS = 3;
const FIRST_PAUSE_MS = 1000;

type Answered<Answer> = Extract<Answer, readonly [error: null, ...rest: unknown[]]>;

/** The last answer of up to three, each a little later than the one before. */
export async function tryThrice<Answer>(
  ask: () => Promise<Answer>,
  isGood: (answer: Answer) => boolean,
): Promise<Answer> {
  for (let attempt = 1; ; attempt++) {
    const answer = await ask();
    if (attempt === ATTEMPTS || isGood(answer)) return answer;
    await sleep(pauseAfter(attempt, FIRST_PAUSE_MS));
  }
}

/** For what the start cannot do without, since a server may be busy. `call` names the request in the log. */
export async function askThrice<Answer extends readonly [error: ApiError | null, ...rest: unknown[]]>(
  call: string,
  failure: string,
  ask: () => Promise<Answer>,
): Promise<Answered<Answer>> {
  const isGood = ([error]: Answer) => {
    if (error) report(call, failure, error);
    return !error;
  };
  const answer = await tryThrice(ask, isGood);
  const [error] = answer;
  if (error) throw new LoginError(error.getMessage(), error.getCode(), `api.${call}`, error);
  return answer as Answered<Answer>;
}

function report(call: string, failure: string, error: ApiError): void {
  const message = error.getMessage();
  console.error(failure, message);
  aliLogger.log(LogScope.LOGIN, { call: `Api.${call}`, msg: failure, data: message });
}
