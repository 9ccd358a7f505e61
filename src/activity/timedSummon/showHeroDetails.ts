/*
 * Asks for the details window of one hero, who is also the only entry in the list sent along; an
 * id without a row in the hero table does nothing.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { heroRows } from '#hero/config/heroRows';

export function showHeroDetails(heroId: number): void {
  const currentHeroVo = heroRows.table.get(heroId);
  if (currentHeroVo) GameDispatcher.send(EventName.SHOW_HERODETAILS_PANEL2, { currentHeroVo, heroArr: [heroId] });
}
