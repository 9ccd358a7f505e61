import { page } from './page';

const keyOf = (account: string) => `qzt_${account}`;

/** Checks whether the account has to be asked for its consent. */
export function checkHasShowProtocolView(account: string): void {
  try {
    page.isShowProtocolView = localStorage.getItem(keyOf(account)) === null;
  } catch {
    // Some browsers don't allow access to stored data. The player is then asked at every start.
    page.isShowProtocolView = true;
  }
}

/** Stores the consent of an account. `consent` is a JSON text with its `user_id`. */
export function callAgreeProtocol(consent: string): void {
  const { user_id } = JSON.parse(consent) as { user_id: string };
  page.isShowProtocolView = false;
  try {
    localStorage.setItem(keyOf(user_id), 'true');
  } catch (reason) {
    console.warn(`the consent is not kept: ${reason}`);
  }
}
