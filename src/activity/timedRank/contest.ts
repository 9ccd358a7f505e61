import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_EVENT_OVER, TEXT_TIME_LEFT } from '#core/text/words';
import { MapManager } from '#pve/campaign/data/MapManager';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import type { CampaignHallVo } from '../hall/CampaignHallVo';

const TEXT_PERIOD = 1000358;
const TEXT_DURATION = 1000587;
const CLOSING_HOUR = 22;
/** Its values are ids of campaign cities. */
const BY_CITY = 10028;
const FIRST_SKIN = 2000;
/** What is ranked, by the skin types from 2000 on. */
const VALUE_TEXTS = [
  66110, 66111, 66112, 66113, 66114, 66115, 66116, 66117, 66118, 66124, 66125, 66126, 66127, 66128, 66129, 66130, 66131,
  66132, 66133, 66134, 66135,
];

/** On the server's calendar, wherever the player is. */
function momentOn(serverDay: number, hour: number): number {
  const { openServerTime } = CampaignHallManager.getInstance();
  const sameTime = openServerTime + (serverDay - 1) * TimeUtil.DAY_SECOND;
  return TimeUtil.getTimeByTimeAndZoneHours(sameTime * 1000, hour) / 1000;
}

/** In the evening before the entry's last day, which is for claiming. */
export const closingTime = ({ endOPenSeverDay }: CampaignHallVo): number => momentOn(endOPenSeverDay - 1, CLOSING_HOUR);

export function periodText(contest: CampaignHallVo): string {
  const [from, to] = [momentOn(contest.startOPenSeverDay, 0), closingTime(contest)];
  return LanguageUtil.getLanguage(TEXT_PERIOD, TimeUtil.getTimeStr2(from), TimeUtil.getTimeStr2(to));
}

export function timeLeftText(seconds: number): string {
  if (seconds <= 0) return HtmlUtil.color(LanguageUtil.getLanguage(TEXT_EVENT_OVER), ColorUtil.RED_NUM);
  const pattern = seconds < TimeUtil.DAY_SECOND ? undefined : LanguageUtil.getLanguage(TEXT_DURATION);
  const left = TimeUtil.getTimeStrBySeconds(seconds, pattern, true);
  return LanguageUtil.getLanguage(TEXT_TIME_LEFT, HtmlUtil.color(left, ColorUtil.GREEN_NUM));
}

/** What a contest ranks by, as the heading of its values. */
export function valueHeading({ skinType }: CampaignHallVo): string {
  const text = VALUE_TEXTS[skinType - FIRST_SKIN];
  return text ? LanguageUtil.getLanguage(text) : '';
}

export const valueText = ({ id }: CampaignHallVo, value: number): string =>
  `${id === BY_CITY ? (MapManager.getInstance().getCityData(value)?.sort ?? 0) : value}`;
