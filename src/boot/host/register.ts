import { LanguageUtil } from '#core/text/LanguageUtil';
import { Alert } from '#ui/alert/Alert';
import { onLocationReload } from '../page/startEngine';
import { clientSide } from './clientSide';
import { goBack } from './goBack';

const TEXT_NO_CONNECTION = 1;
const TEXT_OK = 3;

clientSide.goBack = goBack;
clientSide.showBrokenRequest = () => {
  const text = `${LanguageUtil.getStaticLanguage(TEXT_NO_CONNECTION)}  errorId:1`;
  Alert.show(text, LanguageUtil.getStaticLanguage(TEXT_OK), onLocationReload);
};
