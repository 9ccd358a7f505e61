/*
 * Works out what the player can decompose by matching the configured rows with the bag and the
 * owned heroes. Each row yields picks, which hold just a type and an id, and each pick gets a rank
 * that decides its place in the list. Quality is looked up afresh from the id whenever it is
 * needed.
 */
import { ConfigTable } from '#core/config/ConfigTable';
import { param } from '#core/config/param';
import { Manager } from '#core/state/Manager';
import { BagManager } from '#items/bag/BagManager';
import { heroIdOfItem, type MaterialPick, PickType } from '../config/materials';
import { HeroDisplaceManager } from '../displace/HeroDisplaceManager';
import { HeroManager } from '../own/HeroManager';
import { armiesOfHeroes } from '../own/questions';
import { HeroSoulDecomposeCfgVo, PARAM_MOST_DECOMPOSED } from './records';

const USUAL_MOST = 15;
/** Keys above this are templates of cards; others are ids of heroes. */
const LAST_HERO_ID = 10000;

const heroes = () => HeroManager.getInstance();

/**
 * Gives 0 when the card or hero can no longer be found, since a pick may outlive what it names.
 */
export function qualityOfPick({ type, id }: MaterialPick): number {
  return (
    (type === PickType.HERO
      ? heroes().getOneHeroInfoMsg(id)?.quality
      : BagManager.getInstance().getPropById(id)?.color) ?? 0
  );
}

/** The values by which the list is sorted, the most important first. */
function rankOf(pick: MaterialPick): number[] {
  const hero = pick.type === PickType.HERO ? heroes().getOneHeroInfoMsg(pick.id) : null;
  return [
    Number(!!hero?.isLock),
    Number(!!hero && armiesOfHeroes.armyOf(pick.id) > 0),
    Number(pick.id === HeroDisplaceManager.getInstance().fromId),
    qualityOfPick(pick),
    pick.type,
    hero ? pick.id : (BagManager.getInstance().getPropById(pick.id)?.tid ?? 0),
  ];
}

export class HeroSoulDecomposeManager extends Manager {
  readonly rows = new ConfigTable(HeroSoulDecomposeCfgVo, 'key');

  /**
   * A limit of 0 counts as not configured and gives 15.
   */
  get mostAtOnce(): number {
    return param(PARAM_MOST_DECOMPOSED) || USUAL_MOST;
  }

  /** What can be decomposed, the least valuable first; camp 0 means any. */
  getListByQualityAndCamp(camp: number): MaterialPick[] {
    // Ranks are worked out once for each pick, then compared place by place, and the first
    // difference that isn't 0 decides. [0, 0, 0, 4, …] comes before [0, 0, 1, 2, …], because the
    // third place gives -1 and the lower quality after it no longer counts.
    return this.rows
      .all()
      .flatMap((row) => this.candidatesOf(row, camp))
      .map((pick) => ({ pick, rank: rankOf(pick) }))
      .sort((a, b) => a.rank.reduce((order, value, at) => order || value - b.rank[at], 0))
      .map(({ pick }) => pick);
  }

  private candidatesOf({ key, color }: HeroSoulDecomposeCfgVo, camp: number): MaterialPick[] {
    const config = heroes().getHeroConfigData(heroIdOfItem(key));
    if (!config || (camp && config.belongCamp !== camp)) return [];
    // One template can yield several picks, one for each entry in the bag. A key of exactly 10000
    // is still a hero.
    if (key > LAST_HERO_ID)
      return BagManager.getInstance()
        .getPropListByTid(key)
        .map(({ id }) => ({ type: PickType.ITEM, id }));
    return heroes().getOneHeroInfoMsg(key)?.quality === color ? [{ type: PickType.HERO, id: key }] : [];
  }
}
