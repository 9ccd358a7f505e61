/*
 * Starts city buffs when the player uses the items that the cityBuff table lists for them, and
 * sends the list of buffs when he enters. The end times live in the Buffs state, which setBuffEnd
 * writes and reports to the client.
 */
import { TRUCE_BUFF } from '#city/buff/buffIds';
import { rowsOf } from '#content/tables';
import { M_MAIN_CITY_BUFF_LIST } from '#maincity/city/messages';
import { onUse } from '../bag/items';
import { freeHeldBeauties } from '../beauty/Beauties';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { need } from '../refusal';
import { Buffs, setBuffEnd } from './buffs';

declare module '../deeds' {
  interface DeedKinds {
    cityBuff: 'buffs that were begun, of the buff';
  }
}

export default function buff(game: Game): void {
  game.onEnter(() => {
    const buffList = [...game.state(Buffs).ends].map(([id, endTime]) => ({ id, endTime }));
    game.send(M_MAIN_CITY_BUFF_LIST, { buffList });
  });

  for (const [key, row] of Object.entries(rowsOf<{ items: number[] }>('cityBuff'))) {
    const id = Number(key);
    for (const tid of row?.items ?? []) {
      onUse(game, { tid }, ({ count }, [seconds]) => {
        // A new buff replaces the last one, so using several items at once would waste them.
        need(count === 1);
        // The time counts from now, not from the old end: 600 seconds used with 500 left run for
        // 600, not 1100.
        setBuffEnd(game, id, game.now() + seconds);
        if (id === TRUCE_BUFF) freeHeldBeauties(game);
        reportDeed(game, 'cityBuff', { of: id });
      });
    }
  }
}
