/*
 * Schedules the notices of a merge and of the season after it, and has a GM command that merges
 * the server at once and sends the halls, the nation and the cities anew.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { tellNation } from '../country/Nation';
import { isMerged, tellAllCities } from '../countryCity/cities';
import { openServerTime, ServerDates } from '../events/Event';
import { sendHalls } from '../events/events.answers';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { DAY, HOUR } from '../time';

const NOTICE_DAYS = [40, 46] as const;
const SEASON_DAYS = 30;

export default function merge(game: Game): void {
  const plan = { days: NOTICE_DAYS, since: () => (isMerged(game) ? 0 : openServerTime(game)) };
  operateEvent(game, {
    ...plan,
    type: OPERATE_ACTIVITY_TYPE.MERGE_COUNTRY_NOTICE,
    parames: ({ end }) => ({
      maintain_start_time: end + 6 * HOUR,
      maintain_end_time: end + 10 * HOUR,
      merge_country_time: end + 10 * HOUR,
    }),
  });
  operateEvent(game, {
    ...plan,
    type: OPERATE_ACTIVITY_TYPE.NEW_SEASON_NOTICE,
    parames({ end }) {
      // Counted from the notice's end, not from the season's start 10 hours later, so the two
      // times sent lie 29 days and 14 hours apart.
      const seasonEnd = end + SEASON_DAYS * DAY;
      return {
        season_start_time: end + 10 * HOUR,
        season_end_time: seasonEnd,
        settle_acount_time: seasonEnd - 2 * HOUR,
      };
    },
  });

  game.onGm({ module: '国家', desc: '合服', cmd: 'merge server', example: 'merge server' }, () => {
    // Repeating the command keeps the first time, from which the seasons are counted. It is set
    // before the messages, since the cities' records depend on it.
    game.state(ServerDates).merged ||= game.now();
    sendHalls(game);
    tellNation(game);
    tellAllCities(game);
  });
}
