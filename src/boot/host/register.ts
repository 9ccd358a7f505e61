/*
 * Fills in two hooks of `clientSide` when imported. A broken request shows the static text, with
 * `onLocationReload` handed over as the follow-up.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { tellFailure } from '../login/tellFailure';
import { onLocationReload } from '../page/reload';
import { clientSide } from './clientSide';
import { goBack } from './goBack';

const TEXT_NO_CONNECTION = 1;

clientSide.goBack = goBack;
clientSide.showBrokenRequest = () => {
  tellFailure(`${LanguageUtil.getStaticLanguage(TEXT_NO_CONNECTION)}  errorId:1`, onLocationReload);
};
