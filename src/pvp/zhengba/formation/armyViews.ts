// Registers the shared parts of the army window for the contest's armies.
import { ArmyPlace } from '#hero/army/ArmyPlace';
import { SoldierDistribution } from '#hero/army/SoldierDistribution';
import { SoldierRow } from '#hero/army/SoldierRow';
import { SoldierRowHead } from '#hero/army/SoldierRowHead';
import { contestArmies } from './contestArmies';

/**
 * A place in the army window, bound to the contest's troops so that it doesn't count those of
 * another army type.
 */
export class ZhengbaEmbattleItemView extends ArmyPlace {
  constructor() {
    super(contestArmies.troopsType);
  }
}

class ZhengbaEmbattleDistributeSoldierHeroHead extends SoldierRowHead {}

/**
 * Each row gets a head of its own, since a display object can have only one parent.
 */
class ZhengbaEmbattleDistributeSoldierItemView extends SoldierRow {
  constructor() {
    super(contestArmies, new ZhengbaEmbattleDistributeSoldierHeroHead());
  }
}

/**
 * Takes the row's class and not a row, as the number of rows depends on the army.
 */
export class ZhengbaEmbattleDistributeSoldierView extends SoldierDistribution {
  constructor() {
    super(contestArmies, ZhengbaEmbattleDistributeSoldierItemView);
  }
}
