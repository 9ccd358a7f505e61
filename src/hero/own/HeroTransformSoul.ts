import type { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';
import { HeroVo } from './HeroVo';
import type { M_HERO_ADD } from './messages';

/** A hero whom the player has just won. */
export class HeroTransformSoul {
  /** A record for showing the hero. It isn't among the player's own records. */
  virtualHero = new HeroVo();
  source = 0;
  /** The items that the player gets instead, if he already had this hero. */
  transformArr: PropVo[] = [];

  parseMsg({ virtualHero, source, tranformProp }: M_HERO_ADD): this {
    this.virtualHero = new HeroVo().setData(virtualHero);
    this.source = source;
    this.transformArr = tranformProp.map(awardOf);
    return this;
  }
}
