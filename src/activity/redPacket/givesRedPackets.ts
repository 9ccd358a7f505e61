import { platform_Id } from '#boot/host/platform_Id';
import { ConfigManager } from '#boot/login/ConfigManager';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { CampaignHallManager } from '../hall/CampaignHallManager';

/** The days after a server's opening on which there are red packets. */
export const PARAM_DAYS = 837;
const PLATFORMS: readonly number[] = [platform_Id.WEIXIN, platform_Id.OTHER_WEIXIN];

/** Whether this host and this server have red packets now. */
export function givesRedPackets(): boolean {
  if (!PLATFORMS.includes(ConfigManager.pf_id)) return false;
  const { openServerTime } = CampaignHallManager.getInstance();
  return (
    SystemOpenManager.getInstance().isSystempOpen(SystemIconID.WECHAT_RED_PACKET_VIEW) &&
    TimeUtil.getOPenDay(GameManager.getInstance().serverSec, openServerTime) <= param(PARAM_DAYS)
  );
}
