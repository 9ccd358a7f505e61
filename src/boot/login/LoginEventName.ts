import { textsFromNames } from '#core/bus/textsFromNames';

/** The events of the login, which are sent on the bus. */
export const LoginEventName = textsFromNames({
  LOGIN_NOTICE_UPDATE: 0,
});
