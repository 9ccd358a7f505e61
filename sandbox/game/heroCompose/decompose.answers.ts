/*
 * Breaks heroes and soul items down into jade and returned training costs. The handler resolves
 * and checks the whole request, sums up the returns, and then takes and pays out just for the
 * DECOMPOSE operation; with another operation the same list goes back as a preview and nothing
 * changes.
 */
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { TEXT_HERO_LOCKED } from '#core/text/words';
import { C_HERO_SOUL_DECOMPOSE, DecomposeOp, M_HERO_SOUL_DECOMPOSE } from '#hero/compose/messages';
import { type HeroSoulDecomposeCfgVo, PARAM_MOST_DECOMPOSED } from '#hero/compose/records';
import type { Amount } from '../bag/Bag';
import { addItems, lookUp, sumUp, takeItems } from '../bag/items';
import type { Game } from '../Game';
import { ownHero, removeHero } from '../hero/owning';
import { spentOnLevels, spentOnStars } from '../heroAltar/returns';
import { parameter } from '../parameter';
import { need } from '../refusal';
import { armiesOf } from '../warmapArmy/Armies';

const ROWS = rowsOf<HeroSoulDecomposeCfgVo>('heroSoulDecompose');
/**
 * Indexed by the colour in the row: colour 4 gives 50 jade, colour 7 gives 1000.
 */
const JADE_BY_COLOR = [0, 0, 5, 15, 50, 150, 400, 1000];

const jadeFor = (key: number): Amount => ({ tid: MoneyId.SOUL_JADE, count: JADE_BY_COLOR[need(ROWS[key]).color] });

export default function decomposeSouls(game: Game): void {
  game.on(
    C_HERO_SOUL_DECOMPOSE,
    ({ soulList, heroList, opType: { value: opType } }) => {
      const picks = soulList.map((id) => ({ id, count: 1 }));
      // The Set drops repeated ids, so that one hero can't be paid out twice in a request.
      const heroes = [...new Set(heroList)].map((id) => ownHero(game, id));
      need(picks.length + heroes.length <= parameter(PARAM_MOST_DECOMPOSED));
      for (const { id, quality, isLocked } of heroes) {
        need(!isLocked, TEXT_HERO_LOCKED);
        // A hero whose quality no longer equals his row's colour is refused, and so is one who
        // serves in an army, since removing him would leave the army with a missing hero.
        need(ROWS[id]?.color === quality && !armiesOf(game).some(({ heroIds }) => heroIds.includes(id)));
      }
      const list = sumUp([
        ...lookUp(game, picks).map(({ tid }) => jadeFor(tid)),
        ...heroes.flatMap((hero) => [jadeFor(hero.id), ...spentOnLevels(hero), ...spentOnStars(hero)]),
      ]);
      if (opType === DecomposeOp.DECOMPOSE) {
        takeItems(game, picks);
        for (const hero of heroes) removeHero(game, hero);
        addItems(game, list);
      }
      game.send(M_HERO_SOUL_DECOMPOSE, { list, opType });
    },
    { soulList: [0], heroList: [0] },
  );
}
