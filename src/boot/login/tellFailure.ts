import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Alert } from '#ui/alert/Alert';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';

const TEXT_OK = 3;

/** Tells the player about an error before the game has started. `next` runs when he closes the message. */
export function tellFailure(text: string, next: () => void): void {
  const { isLoadedPreload, isLoadedThemeConfig } = GameManager.getInstance();
  // Until the first pictures are loaded, the page shows the message. The client's dialog would have no pictures, and
  // the page's own loading screen would cover it.
  const byPage = typeof document !== 'undefined' && !(isLoadedPreload && isLoadedThemeConfig);
  if (byPage) WebInterfaceUtil.showFailure(text, next);
  else Alert.insist(text, LanguageUtil.getStaticLanguage(TEXT_OK), next);
}
