import { page } from './page';

const keyOf = (account: string) => `qzt_${account}`;

/** Finds out whether the account must still be asked for its consent. */
export function checkHasShowProtocolView(account: string): void {
  try {
    page.isShowProtocolView = localStorage.getItem(keyOf(account)) === null;
  } catch {
    // A browser that keeps nothing may refuse even to be asked; then every start asks the player.
    page.isShowProtocolView = true;
  }
}

/** Keeps the consent of the account that `consent`, a JSON text, names as its `user_id`. */
export function callAgreeProtocol(consent: string): void {
  const { user_id } = JSON.parse(consent) as { user_id: string };
  page.isShowProtocolView = false;
  try {
    localStorage.setItem(keyOf(user_id), 'true');
  } catch (reason) {
    console.warn(`the consent is not kept: ${reason}`);
  }
}
