import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Alert } from '#ui/alert/Alert';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';

const TEXT_OK = 3;

/** Says what keeps the player from the game. His answer leads to the next step. */
export function tellFailure(text: string, next: () => void): void {
  const { isLoadedPreload, isLoadedThemeConfig } = GameManager.getInstance();
  // Until the first pictures are there the dialog would have none, and the page's own screen lies over it.
  const byPage = typeof document !== 'undefined' && !(isLoadedPreload && isLoadedThemeConfig);
  if (byPage) WebInterfaceUtil.showFailure(text, next);
  else Alert.insist(text, LanguageUtil.getStaticLanguage(TEXT_OK), next);
}
