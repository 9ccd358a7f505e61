import { HeroManager } from '#hero/own/HeroManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MapMarchHeroItem } from '../../march/MapMarchHeroItem';
import type { DeployDetailHeroVo } from '../CoDefenseVo';

/** One of the six places in any player's army. It looks like a place in the player's own marching army. */
export class DeployDetailHeroItemView extends BaseContainer {
  heroVo: DeployDetailHeroVo | null = null;
  private readonly card = this.addChild(new MapMarchHeroItem());

  setData(hero: DeployDetailHeroVo | null): void {
    this.heroVo = hero;
    this.card.setData(
      hero && {
        heroConfigVo: HeroManager.getInstance().getHeroConfigData(hero.heroId),
        quality: hero.quality || 1,
        level: hero.level,
        fight: hero.fight,
        leftBingli: hero.blood,
        totalHp: hero.totalBlood,
      },
    );
  }
}
