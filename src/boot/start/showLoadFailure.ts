import { LanguageUtil } from '#core/text/LanguageUtil';
import { backToLogin } from '../connection/backToLogin';
import { tellFailure } from '../login/tellFailure';

const TEXT_FAILED = 47;

/** Tells the player that something that the game needs couldn't be loaded, even after several attempts. */
export function showLoadFailure(): void {
  tellFailure(LanguageUtil.getStaticLanguage(TEXT_FAILED), backToLogin);
}
