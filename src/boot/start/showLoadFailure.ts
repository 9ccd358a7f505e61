import { LanguageUtil } from '#core/text/LanguageUtil';
import { backToLogin } from '../connection/backToLogin';
import { tellFailure } from '../login/tellFailure';

const TEXT_FAILED = 47;

/** Something that the game can't start without didn't come, however often it was asked for. */
export function showLoadFailure(): void {
  tellFailure(LanguageUtil.getStaticLanguage(TEXT_FAILED), backToLogin);
}
