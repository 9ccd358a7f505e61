import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';

const PARAM_CONTEST_DAY = 1264;

export const isOpen = (systemId: number): boolean => SystemOpenManager.getInstance().isSystempOpen(systemId);

/** The day of the server's life on which the season contest begins, while that is still to come; else 0. */
export function contestDayAhead(): number {
  const first = param(PARAM_CONTEST_DAY);
  const today = TimeUtil.getOPenDay(
    GameManager.getInstance().clientTime,
    CampaignHallManager.getInstance().openServerTime,
  );
  return first > today ? first : 0;
}
