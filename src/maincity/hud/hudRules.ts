import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';

const PARAM_CONTEST_DAY = 1264;

export const isOpen = (systemId: number): boolean => SystemOpenManager.getInstance().isSystempOpen(systemId);

/** The day, counted from the server's opening, on which the season contest begins. 0 if it has begun already. */
export function contestDayAhead(): number {
  const first = param(PARAM_CONTEST_DAY);
  const today = TimeUtil.getOPenDay(
    GameManager.getInstance().clientTime,
    CampaignHallManager.getInstance().openServerTime,
  );
  return first > today ? first : 0;
}
