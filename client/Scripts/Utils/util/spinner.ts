import { services } from "client/FirstScene/scripts/services";

const DELAY_MS = 500;

/** What is ready soon enough never flashes the spinner. It gives up after `limit` ms. */
export async function withSpinner<T>(work: Promise<T>, limit: number): Promise<T> {
  const timer = setTimeout(() => services.uiUtil.showLoading(limit), DELAY_MS);
  try {
    return await work;
  } finally {
    clearTimeout(timer);
    services.uiUtil.hideLoading();
  }
}
