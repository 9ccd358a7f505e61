import { EventName } from '#core/bus/EventName';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { type Claim, ClaimRow } from '../shared/ClaimRow';
import { claimStateOf } from '../shared/ClaimState';
import type { DailyAwardListVo } from './MonarchRoadManager';
import { M_ACTIVITY_KING_ROAD_GET, MonarchRoadTaskState } from './messages';

const TEXT_PROGRESS = 66120;
const TEXT_PLACE = 1000039;
const TEXT_LATER = 1000042;
/** The type of tasks that ask for a place in a ranking. There a smaller number is better. */
const PLACE_TASK = 13;

const { UNABLE, REACH, HAVEGET, WAITGET } = MonarchRoadTaskState;

/** A task, its awards, and the way to it. */
export class MonarchAward extends ClaimRow<DailyAwardListVo> {
  protected describe({ actId, actDescription, award, state, reachNum, actCondition, link }: DailyAwardListVo): Claim {
    return {
      title: actDescription,
      awards: award,
      state: claimStateOf(state, [UNABLE, REACH, HAVEGET]),
      progress: [reachNum, actCondition],
      lockedHint: state === WAITGET ? LanguageUtil.getLanguage(TEXT_LATER) : undefined,
      claim: () =>
        attempt(EventName.KING_ROAD_DAILY_AWARD, actId)
          .until(M_ACTIVITY_KING_ROAD_GET, ({ id, state }) => id.value === actId && state.value === HAVEGET)
          // The list moves its rows only in the next frame, so this row still shows the claimed awards.
          .done(() => this.tellWon(award)),
      go: link && state === UNABLE ? () => this.go(link) : undefined,
    };
  }

  protected override progressText(have: number, need: number): string {
    const { avtType, reachNum } = this.data;
    const isPlace = avtType === PLACE_TASK;
    const shown = isPlace && reachNum ? Math.max(reachNum, need) : have;
    const [left, right] = [shown, need].map((count) => MoneyUtil.formatMoney(count));
    return `${LanguageUtil.getLanguage(isPlace ? TEXT_PLACE : TEXT_PROGRESS)}${left}/${right}`;
  }

  private go(link: number): void {
    this.appDispatcher(EventName.CLOSE_CAMPAIGNHALL_VIEW);
    HandlerUtil.doHandler(link);
  }
}
