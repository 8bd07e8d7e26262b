import { services } from "client/FirstScene/scripts/services";

const DELAY_MS = 500;

/** Shows the spinner if the work takes longer than half a second, for at most `limit` ms. */
export async function withSpinner<T>(work: Promise<T>, limit: number): Promise<T> {
  const timer = setTimeout(() => services.uiUtil.showLoading(limit), DELAY_MS);
  try {
    return await work;
  } finally {
    clearTimeout(timer);
    services.uiUtil.hideLoading();
  }
}
