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
/** For contests of this type, the values are ids of cities in the campaign. */
const BY_CITY = 10028;
const FIRST_SKIN = 2000;
/** The texts that name a contest's values. The first one belongs to skin type 2000. */
const VALUE_TEXTS = [
  66110, 66111, 66112, 66113, 66114, 66115, 66116, 66117, 66118, 66124, 66125, 66126, 66127, 66128, 66129, 66130, 66131,
  66132, 66133, 66134, 66135,
];

/** A moment on a day of the server, in the server's time zone. */
function momentOn(serverDay: number, hour: number): number {
  const { openServerTime } = CampaignHallManager.getInstance();
  const sameTime = openServerTime + (serverDay - 1) * TimeUtil.DAY_SECOND;
  return TimeUtil.getTimeByTimeAndZoneHours(sameTime * 1000, hour) / 1000;
}

/** A contest closes on the evening before its entry's last day. That day is left for claims. */
export const closingTime = ({ endOPenSeverDay }: CampaignHallVo): number => momentOn(endOPenSeverDay - 1, CLOSING_HOUR);

export function periodText(contest: CampaignHallVo): string {
  const [from, to] = [momentOn(contest.startOPenSeverDay, 0), closingTime(contest)];
  return LanguageUtil.getLanguage(TEXT_PERIOD, TimeUtil.getTimeStr2(from), TimeUtil.getTimeStr2(to));
}

export function timeLeftText(seconds: number): string {
  if (seconds <= 0) return HtmlUtil.color(LanguageUtil.getLanguage(TEXT_EVENT_OVER), ColorUtil.RED_NUM);
  const left = TimeUtil.getTimeStrBySeconds(seconds, LanguageUtil.getLanguage(TEXT_DURATION), true);
  return LanguageUtil.getLanguage(TEXT_TIME_LEFT, HtmlUtil.color(left, ColorUtil.GREEN_NUM));
}

/** The heading of the column with the players' values. */
export function valueHeading({ skinType }: CampaignHallVo): string {
  const text = VALUE_TEXTS[skinType - FIRST_SKIN];
  return text ? LanguageUtil.getLanguage(text) : '';
}

export const valueText = ({ id }: CampaignHallVo, value: number): string =>
  `${id === BY_CITY ? (MapManager.getInstance().getCityData(value)?.sort ?? 0) : value}`;
