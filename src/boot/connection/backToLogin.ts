import { clientSide } from '../host/clientSide';
import { GAME_APP_TYPE } from '../host/GAME_APP_TYPE';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { ConfigManager } from '../login/ConfigManager';

/** A portal whose page would lose the player's account if it were loaded again. */
const KEEPS_PAGE = { platform: 8, channel: '731' };

/** Where everything ends that can't go on without a new login. */
export function backToLogin(): void {
  const keepsPage =
    WebInterfaceUtil.getGameAppType() === GAME_APP_TYPE.WEB_PAGE &&
    ConfigManager.pf_id === KEEPS_PAGE.platform &&
    WebInterfaceUtil.getChannelId() === KEEPS_PAGE.channel;
  if (keepsPage) clientSide.loginAnew?.();
  else clientSide.logout?.();
}
