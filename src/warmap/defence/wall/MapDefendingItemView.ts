/*
 * Shows one defending army as a team icon and a head for each place in an army. The heads are made
 * once and refilled by setData, which gives them no hero id; their troop bars therefore keep the
 * given values and do not follow updates of the player's own heroes.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ARMY_PLACES } from '../../army/armyRules';
import type { MapDefendingHeroVo } from '../../tile/MapCheckVo';
import { teamIconOf } from '../teamIcon';
import { MapDefendingHeadView } from './MapDefendingHeadView';

/** One of the armies that hold a tile. */
export class MapDefendingItemView extends BaseContainer {
  static readonly HEIGHT = 181;

  gImgTeam: Image;
  gHeads: Group;
  private heads: MapDefendingHeadView[];

  constructor() {
    super('skins.mapDefendingItemView');
  }

  protected override configUI(): void {
    this.heads = ARMY_PLACES.map(() => this.gHeads.addChild(new MapDefendingHeadView()));
    for (const head of this.heads) head.shownAt = this.gHeads.scale.x;
  }

  setData(team: number, defenders: readonly MapDefendingHeroVo[]): void {
    this.gImgTeam.source = teamIconOf(team);
    // Clearing comes first, so places beyond the last defender end up empty. Defenders beyond the
    // last place are skipped.
    this.reset();
    defenders.forEach(({ heroConfigVo, level, leftHp, totalHp }, at) => {
      this.heads[at]?.setData(heroConfigVo, level, leftHp, totalHp);
    });
  }

  reset(): void {
    for (const head of this.heads) head.reset();
  }
}
