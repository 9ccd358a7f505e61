import { textsFromNames } from '#core/bus/textsFromNames';

/** The events of the login, on the global bus. */
export const LoginEventName = textsFromNames({
  LOGIN_NOTICE_UPDATE: 0,
});
