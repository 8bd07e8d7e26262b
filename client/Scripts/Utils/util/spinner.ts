import { services } from "client/FirstScene/scripts/services";

const DELAY_MS = 500;
const LIMIT_MS = 5000;

let underWay = 0;

/**
 * Shows the spinner if the work takes longer than half a second. It keeps touches from the screen for `limit` ms; with 0 it
 * is only a sign, and the player can go back meanwhile. It hides when the last work has ended and none follows at once, so
 * that the steps of a longer one turn it without a gap.
 */
export async function withSpinner<T>(work: Promise<T>, limit = LIMIT_MS): Promise<T> {
  underWay++;
  const timer = setTimeout(() => services.uiUtil.showLoading(limit, true), DELAY_MS);
  try {
    return await work;
  } finally {
    clearTimeout(timer);
    underWay--;
    setTimeout(() => underWay || services.uiUtil.hideLoading());
  }
}
