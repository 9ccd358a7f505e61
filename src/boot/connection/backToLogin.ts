import { clientSide } from '../host/clientSide';
import { GAME_APP_TYPE } from '../host/GAME_APP_TYPE';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { ConfigManager } from '../login/ConfigManager';

/** On this portal, the page would lose the player's account if it were reloaded. */
const KEEPS_PAGE = { platform: 8, channel: '731' };

/** Leads back to the login, after errors that only a new login can solve. */
export function backToLogin(): void {
  const keepsPage =
    WebInterfaceUtil.getGameAppType() === GAME_APP_TYPE.WEB_PAGE &&
    ConfigManager.pf_id === KEEPS_PAGE.platform &&
    WebInterfaceUtil.getChannelId() === KEEPS_PAGE.channel;
  if (keepsPage) clientSide.loginAnew?.();
  else clientSide.logout?.();
}
