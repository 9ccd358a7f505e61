import type { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';
import { HeroVo } from './HeroVo';
import type { M_HERO_ADD } from './messages';

/** A hero that the player has just won. */
export class HeroTransformSoul {
  /** Only to be shown: he is none of the player's records. */
  virtualHero = new HeroVo();
  source = 0;
  /** What he has turned into, if the player had him already. */
  transformArr: PropVo[] = [];

  parseMsg({ virtualHero, source, tranformProp }: M_HERO_ADD): this {
    this.virtualHero = new HeroVo().setData(virtualHero);
    this.source = source;
    this.transformArr = tranformProp.map(awardOf);
    return this;
  }
}
