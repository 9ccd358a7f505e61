/*
 * Runs a weekend gift campaign with one box each for Friday, Saturday and Sunday. A request gets
 * the box of the current weekday, once a week. What has been taken is worked out from the draw
 * times kept in the game's state, so a new week needs no reset.
 */
import * as wire from '#activity/weekend/messages';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { TimeUtil } from '#core/date/TimeUtil';
import { addItems, itemsOf } from '../bag/items';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { DAY, midnightOf } from '../time';

const BOXES = [
  { week: 5, awardList: itemsOf({ 100002: 50, 111102: 3, 113008: 2 }) },
  { week: 6, awardList: itemsOf({ 100002: 80, 110011: 1, 110033: 1 }) },
  { week: 7, awardList: itemsOf({ 100002: 100, 110001: 5, 110053: 1 }) },
];

class Weekend {
  /** When the box of each weekday was last drawn. */
  readonly drawn = new Map<number, number>();
}

export default function weekend(game: Game): void {
  // The clock runs in seconds, the helper takes milliseconds. A 0 becomes 7, so that Sunday closes
  // the week.
  const weekday = () => TimeUtil.getTimezoneDayByTime(game.now() * 1000) || 7;
  const drawList = () => {
    // On a Saturday (6), five days come off today's midnight. Draws from before that Monday no
    // longer count.
    const monday = midnightOf(game.now()) - (weekday() - 1) * DAY;
    return [...game.state(Weekend).drawn].filter(([, time]) => time >= monday).map(([week]) => week);
  };
  const event = hallEvent(game, {
    id: CampaignType.WEEKEND_WELFARE,
    hall: HallType.WELFARE,
    sort: 24,
    tell() {
      game.send(wire.M_WEEKEND_WELFARE_CDG, { cfgList: BOXES });
      game.send(wire.M_WEEKEND_WELFARE_INFO, { drawList: drawList() });
    },
  });
  event.on(wire.C_WEEKEND_WELFARE_GET, () => {
    // From Monday to Thursday no box matches, and the request is refused.
    const { week, awardList } = need(
      BOXES.find(({ week }) => week === weekday()),
      Refused.TOO_EARLY,
    );
    need(!drawList().includes(week), Refused.CLAIMED);
    // Noted before `tell`, so that the list it sends includes this box.
    game.state(Weekend).drawn.set(week, game.now());
    addItems(game, awardList);
    event.tell();
    game.send(wire.M_WEEKEND_WELFARE_GET, { awardList });
  });
  // From Friday (5) to Tuesday (2) it skips (2 - 5 + 7) % 7 = 4 days; today's own number skips
  // none.
  game.onGm(
    { module: '活动', desc: '跳到下一个星期几（1至7）', cmd: 'next weekday 星期', example: 'next weekday 6' },
    (week) => game.gm(`skip days ${(week - weekday() + 7) % 7}`),
  );
}
