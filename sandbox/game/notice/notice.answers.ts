/*
 * Announces functions that open as the player advances and hands out one award for each. A
 * notice's state is not stored: recordOf derives it from the claimed ids and from isDue. The full
 * list goes out on entering, and later changes send just the records that told regards as news.
 */
import { rowsOf } from '#content/tables';
import { MainCityMapId } from '#core/const/MainCityMapId';
import type { FunctionNoticeRow } from '#guide/notice/FunctionNoticeVo';
import {
  C_FUNCTION_NOTICE_GET,
  M_FUNCTION_NOTICE_GET,
  M_FUNCTION_NOTICE_INFO,
  M_FUNCTION_NOTICE_UPDATE,
  NoticeGoal,
  NoticeState,
} from '#guide/notice/messages';
import { addItems } from '../bag/items';
import { Campaign } from '../campaign/Campaign';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { isReached, Told } from '../task/goals';

const NOTICES = rowsOf<FunctionNoticeRow>('functionNotice');
/**
 * Object keys are strings, while claimed and the requests use numbers.
 */
const IDS = Object.keys(NOTICES).map(Number);

class Notices {
  readonly claimed = new Set<number>();
  readonly told = new Told();
}

function isDue(game: Game, { type, typeValue: count }: FunctionNoticeRow): boolean {
  // For this type typeValue is not an amount but the id of the city that must be taken.
  if (type === NoticeGoal.CITY) return game.state(Campaign).taken.has(count);
  if (type === NoticeGoal.CITY_LEVEL) return isReached(game, { kind: 'cityLevel', count });
  // Any type other than the two above is measured by the level of the main building.
  return isReached(game, { kind: 'buildingLevel', of: MainCityMapId.MAINCITY, count });
}

export default function notice(game: Game): void {
  const state = () => game.state(Notices);

  function recordOf(id: number) {
    const open = isDue(game, NOTICES[id]!) ? NoticeState.CLAIMABLE : NoticeState.AHEAD;
    return { type: id, value: state().claimed.has(id) ? NoticeState.CLAIMED : open };
  }

  function tellNews(): void {
    const list = IDS.map(recordOf).filter(({ type, value }) => state().told.isNews(type, value));
    if (list.length) game.send(M_FUNCTION_NOTICE_UPDATE, { list });
  }

  game.onEnter(() => game.send(M_FUNCTION_NOTICE_INFO, { list: IDS.map(recordOf) }));
  game.onChange(tellNews);

  game.on(C_FUNCTION_NOTICE_GET, ({ id: { value: id } }) => {
    const row = need(NOTICES[id], Refused.GONE);
    need(!state().claimed.has(id), Refused.CLAIMED);
    need(isDue(game, row), Refused.NOT_MET);
    // Marked before tellNews, so that the update already shows the notice as claimed.
    state().claimed.add(id);
    addItems(
      game,
      row.awardList.map(({ propid, propnum }) => ({ tid: propid, count: propnum })),
    );
    tellNews();
    game.send(M_FUNCTION_NOTICE_GET, { id });
  });
}
