/*
 * Fills a message record for each listed hero and hands them all to `HeroManager` in a single
 * call.
 */
import { HeroManager } from '#hero/own/HeroManager';
import { HeroInfoMsgVo } from '#hero/own/records';

interface OwnedHero {
  readonly heroId: number;
  readonly star?: number;
  readonly quality?: number;
  readonly level?: number;
  readonly stage?: number;
}

/** Gives the player exactly these heroes. For tests and pages that have no server. */
export function ownHeroes(list: readonly OwnedHero[]): void {
  const records = list.map(({ heroId, star = 0, quality = 0, level = 1, stage = 0 }) => {
    const record = new HeroInfoMsgVo();
    record.heroId = heroId;
    // Depends on the level alone, not on star, quality or stage: level 10 gives 12340, and an
    // omitted level counts as 1 and gives 1234.
    record.fight = level * 1234;
    record.star.value = star;
    record.quality.value = quality;
    record.level.value = level;
    record.stage.value = stage;
    return record;
  });
  HeroManager.getInstance().updateHeroDictMsgVo(records);
}
