/*
 * Keeps the player's relics, each with a level and a step, and answers the orders to activate,
 * raise, advance and swap them. The first three go through `raise`, which checks the tables and
 * the main city's level and charges the cost before it changes a relic. The relics also feed the
 * attributes of heroes, so each change to the map is followed by `tellHeroes`. The client gets the
 * whole list on entering and after the GM command, and otherwise just the relics that changed.
 */
import { rowsOf } from '#content/tables';
import { attsOf } from '#hero/att/atts';
import { type CountryTreasureRow, TRANSFER_PRICE } from '#items/countryTreasure/configs';
import * as wire from '#items/countryTreasure/messages';
import { TEXT_ALIKE, TEXT_NOT_ACTIVE } from '#items/countryTreasure/texts';
import { amountsOf } from '#items/prop/amounts';
import { charge } from '../bag/items';
import type { Game } from '../Game';
import { addHeroShare } from '../hero/attributes';
import { tellHeroes } from '../hero/owning';
import { HEROES } from '../hero/tables';
import { need, Refused } from '../refusal';

type Track = 'level' | 'step';
type Relic = { readonly id: number } & Record<Track, number>;

const CONFIGS = rowsOf<{ belong: number }>('countryTreasure');
const ROWS = {
  level: Object.values(rowsOf<CountryTreasureRow>('countryTreasureLevel')),
  step: Object.values(rowsOf<CountryTreasureRow>('countryTreasureStep')),
};
const [TRANSFER_ITEM, TRANSFER_COUNT] = rowsOf<{ num: number[] }>('sysParam')[TRANSFER_PRICE]?.num ?? [];

/**
 * Gives undefined when the table has no such rung. `raise` takes that as the end of the track.
 */
const rowAt = (id: number, track: Track, rung: number) =>
  ROWS[track].find((row) => row?.treasure_id === id && row[track] === rung);

class Relics {
  readonly owned = new Map<number, Relic>();
}

export default function countryTreasure(game: Game): void {
  const relics = () => game.state(Relics).owned;
  const relicOf = (id: number) => need(relics().get(id), TEXT_NOT_ACTIVE);
  const tellAll = () => game.send(wire.M_COUNTRY_TREASURE_INFO, { list: [...relics().values()] });

  function raise(relic: Relic, track: Track): { list: Relic[] } {
    const { id, [track]: rung } = relic;
    // The row of the next rung only has to exist. The level and the cost come from the row of the
    // present rung: going from level 3 to 4 reads row 3, and activation reads the row of level 0.
    const row = need(rowAt(id, track, rung + 1) && rowAt(id, track, rung), Refused.AT_TOP);
    need(game.player.mainCityLv.value >= row.need_lvl, Refused.LEVEL);
    charge(game, amountsOf(row.item_cost));
    relic[track]++;
    // This adds a relic that has just been activated. For an owned one it stores the same object
    // again.
    relics().set(id, relic);
    tellHeroes(game);
    return { list: [relic] };
  }

  game.onEnter(tellAll);
  addHeroShare(game, (hero) =>
    [...relics().values()]
      .filter(({ id }) => CONFIGS[id]?.belong === HEROES[hero.id]?.belongCamp)
      .flatMap(({ id, level, step }) => [rowAt(id, 'level', level), rowAt(id, 'step', step)])
      .flatMap((row) => attsOf(row?.attr)),
  );

  game.on(wire.C_COUNTRY_TREASURE_ACTIVE, ({ id: { value: id } }) => {
    need(CONFIGS[id] && !relics().has(id));
    game.send(wire.M_COUNTRY_TREASURE_ACTIVE, raise({ id, level: 0, step: 0 }, 'level'));
  });
  game.on(wire.C_COUNTRY_TREASURE_UPGRADE, ({ id }) =>
    game.send(wire.M_COUNTRY_TREASURE_UPGRADE, raise(relicOf(id.value), 'level')),
  );
  game.on(wire.C_COUNTRY_TREASURE_STEP_UP, ({ id }) =>
    game.send(wire.M_COUNTRY_TREASURE_STEP_UP, raise(relicOf(id.value), 'step')),
  );

  game.on(wire.C_COUNTRY_TREASURE_TRANSFER, ({ fromId, toId }) => {
    const [from, to] = [relicOf(fromId.value), relicOf(toId.value)];
    // A swap of equal relics would cost the price and change nothing. This also refuses a relic
    // swapped with itself.
    need(from.level !== to.level || from.step !== to.step, TEXT_ALIKE);
    charge(game, [{ tid: TRANSFER_ITEM, count: TRANSFER_COUNT }]);
    // Both copies are built before either is stored. If relic 1 has level 10 and relic 2 has level
    // 3, relic 1 ends at 3 and relic 2 at 10, with the steps swapped likewise.
    const list = [
      { ...to, id: from.id },
      { ...from, id: to.id },
    ];
    for (const relic of list) relics().set(relic.id, relic);
    tellHeroes(game);
    game.send(wire.M_COUNTRY_TREASURE_TRANSFER, { list });
  });

  game.onGm(
    { module: '国宝', desc: '获得国宝', cmd: 'add relic 国宝编号 等级', example: 'add relic 1 10' },
    (id, level) => {
      need(level > 0 && rowAt(id, 'level', level));
      // A relic that the player already has keeps its step.
      relics().set(id, { id, level, step: relics().get(id)?.step ?? 0 });
      tellHeroes(game);
      tellAll();
    },
  );
}
