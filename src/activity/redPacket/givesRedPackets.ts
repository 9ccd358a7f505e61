import { platform_Id } from '#boot/host/platform_Id';
import { ConfigManager } from '#boot/login/ConfigManager';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { CampaignHallManager } from '../hall/CampaignHallManager';

/** The id of the parameter that says how many days after a server's opening red packets are given. */
export const PARAM_DAYS = 837;
const PLATFORMS: readonly number[] = [platform_Id.WEIXIN, platform_Id.OTHER_WEIXIN];

/** Whether this platform and this server give red packets now. */
export function givesRedPackets(): boolean {
  if (!PLATFORMS.includes(ConfigManager.pf_id)) return false;
  const { openServerTime } = CampaignHallManager.getInstance();
  return (
    SystemOpenManager.getInstance().isSystempOpen(SystemIconID.WECHAT_RED_PACKET_VIEW) &&
    TimeUtil.getOPenDay(GameManager.getInstance().serverSec, openServerTime) <= param(PARAM_DAYS)
  );
}
