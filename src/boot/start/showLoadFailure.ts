import { LanguageUtil } from '#core/text/LanguageUtil';
import { Alert } from '#ui/alert/Alert';
import { backToLogin } from '../connection/backToLogin';

const TEXT_FAILED = 47;
const TEXT_OK = 3;

/** Something that the game can't start without didn't come, however often it was asked for. */
export function showLoadFailure(): void {
  Alert.show(LanguageUtil.getStaticLanguage(TEXT_FAILED), LanguageUtil.getStaticLanguage(TEXT_OK), backToLogin);
}
