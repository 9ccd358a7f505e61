/*
 * Turns the event's messages into the plain values that the shared day gift manager works with.
 * The list message sets all gifts together, while the answer to a claim changes the state of a
 * single day. That answer's awards are not used here, because the controller shows them.
 */
import { EventName } from '#core/bus/EventName';
import type { ClaimState } from '../shared/ClaimState';
import { DayGiftManager } from '../shared/dayGifts/DayGiftManager';
import { DayGiftVo } from '../shared/dayGifts/DayGiftVo';
import type { M_GOD_HERO_VISIT_INFO, M_GOD_HERO_VISIT_TAKE } from './messages';

class GodHeroVisitVo extends DayGiftVo {}

/** During the event the player can claim a gift each day. */
export class GodHeroVisitManager extends DayGiftManager {
  constructor() {
    super(EventName.GOD_HERO_VISIT_VIEW_UPDATE, EventName.GOD_HERO_VISIT_UPDATE_BUBBLE);
  }

  initGodHeroVisitInfo({ dataList }: M_GOD_HERO_VISIT_INFO): void {
    this.setGifts(
      dataList.map(({ day, state, awardList }) => new GodHeroVisitVo(day.value, state.value as ClaimState, awardList)),
    );
  }

  takeGodHeroVisitAward({ day, state }: M_GOD_HERO_VISIT_TAKE): void {
    this.setState(day.value, state.value as ClaimState);
  }
}
