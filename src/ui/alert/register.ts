/*
 * Lets code that knows only `App` open an alert through `App.ask`.
 */
import { App } from '#core/app/App';
import { Alert } from './Alert';

App.ask = Alert.show;
