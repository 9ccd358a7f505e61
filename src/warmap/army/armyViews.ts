// Registers the shared parts of the army window for the world map's armies.
import { ArmyPlace } from '#hero/army/ArmyPlace';
import { SoldierDistribution } from '#hero/army/SoldierDistribution';
import { SoldierRow } from '#hero/army/SoldierRow';
import { SoldierRowHead } from '#hero/army/SoldierRowHead';
import { mapArmies } from './worldArmies';

/**
 * A place for a hero, tied to the kind of troops that `mapArmies` uses.
 */
export class MapEmbattleItemView extends ArmyPlace {
  constructor() {
    super(mapArmies.troopsType);
  }
}

/**
 * Adds nothing to the shared head except a class of its own.
 */
class MapEmbattleDistributeSoldierHeroHead extends SoldierRowHead {}

/**
 * Creates a head for itself, so no two rows share one.
 */
class MapEmbattleDistributeSoldierItemView extends SoldierRow {
  constructor() {
    super(mapArmies, new MapEmbattleDistributeSoldierHeroHead());
  }
}

/**
 * Hands over the row's class, not a finished row.
 */
export class MapEmbattleDistributeSoldierView extends SoldierDistribution {
  constructor() {
    super(mapArmies, MapEmbattleDistributeSoldierItemView);
  }
}
