// The items that the player gets back when he undoes what he has spent on a hero.
import { cardOf, cardOfQuality, ROSTER, rosterHero } from '#content/features/hero/roster';
import { rowsOf } from '#content/tables';
import { ColorType } from '#core/color/ColorType';
import { MoneyId } from '#core/money/MoneyId';
import { countOfMaterial, MaterialType } from '#hero/config/materials';
import type { QualityRow } from '#hero/quality/QualityRow';
import { ownLevelOf } from '../artery/Artery';
import type { Amount } from '../bag/Bag';
import { sumUp } from '../bag/items';
import type { Hero } from '../hero/Heroes';
import { expOfLevel, starRow } from '../hero/tables';
import { need } from '../refusal';

const STEPS = rowsOf<QualityRow>('heroQuality');
const TEXT_NEVER_RAISED = 7613043;

/** The card that the late start has for a rollback. */
export const RAISED_CARD = cardOfQuality(rosterHero(2006)!, ColorType.RED);

export function spentOnLevels(hero: Hero): Amount[] {
  const levels = Array.from({ length: ownLevelOf(hero) - 1 }, (_, at) => ({
    tid: MoneyId.GENERALS_EXP,
    count: expOfLevel(at + 1),
  }));
  return sumUp(levels);
}

/** What the stars above `kept` have cost. */
export function spentOnStars({ quality, star }: Hero, kept = 0): Amount[] {
  const rows = Array.from(
    { length: Math.max(0, star - kept) },
    (_, at) => starRow(quality, kept + at + 1) ?? [],
  ).flat();
  return sumUp(rows.map((row) => ({ tid: row.star_item_id, count: row.need })));
}

/**
 * What the step to this quality has taken, the hero's own card first. For a slot that takes any card, this is the first
 * that fits.
 */
export function spentOnQuality(heroId: number, quality: number): Amount[] {
  return need(STEPS[heroId * 10 + quality], TEXT_NEVER_RAISED).mate.map((material) => {
    const [first, camp] = material.effect;
    const fitting = ROSTER.find((hero) => hero.quality === first && (!camp || hero.camp === camp));
    return {
      tid: material.type === MaterialType.CARD ? first : cardOf(need(fitting).id),
      count: countOfMaterial(material),
    };
  });
}
