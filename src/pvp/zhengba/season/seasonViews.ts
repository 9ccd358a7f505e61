import { EventName } from '#core/bus/EventName';
import { UrlManager } from '#core/url/UrlManager';

/** The events after which the red dot for awards may have changed. */
export const SEASON_CHANGES = [EventName.ZHENGBA_SEASON_INFO_UPDATE, EventName.ZHENGBA_SEASON_STAGE_AWARD_UPDATE];
export const SEASON_HELP = 1041;
/** The value for `HeadGrid` that shows the badges of the contest's camps. */
export const CAMP_STYLE = 3;

export const seasonPicture = (file: string): string => `${UrlManager.ROOT}image/zhengba/${file}`;
