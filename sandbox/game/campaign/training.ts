import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { tellHero } from '../hero/owning';
import { expOfLevel, starRow } from '../hero/tables';
import { need } from '../refusal';

/** In the battle's report, this number stands for a whole level of a hero's experience. */
const WHOLE = 10000;

class Training {
  /** What heroes have learnt in battle towards their next level. */
  readonly heroExp = new Map<number, number>();
}

/** Adds experience from a battle to a hero. Returns the hero's record for the battle's report. */
export function trainHero(game: Game, heroId: number, addExp: number) {
  const hero = need(game.state(Heroes).owned.get(heroId));
  const { heroExp } = game.state(Training);
  const cap = starRow(hero.quality, hero.star)?.lv_toplimit ?? 0;
  const share = (exp: number) => Math.min(WHOLE, Math.floor((WHOLE * exp) / expOfLevel(hero.level)));
  let exp = heroExp.get(heroId) ?? 0;
  const before = { tid: heroId, lv: hero.level, exp: share(exp), addExp };
  exp += addExp;
  while (hero.level < cap && exp >= expOfLevel(hero.level)) exp -= expOfLevel(hero.level++);
  heroExp.set(heroId, Math.min(exp, expOfLevel(hero.level)));
  if (hero.level > before.lv) tellHero(game, hero);
  return { ...before, newLv: hero.level, newExp: share(exp) };
}
