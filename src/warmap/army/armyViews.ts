// The shared pieces of the army window, told that they serve the world map.
import { ArmyPlace } from '#hero/army/ArmyPlace';
import { SoldierDistribution } from '#hero/army/SoldierDistribution';
import { SoldierRow } from '#hero/army/SoldierRow';
import { SoldierRowHead } from '#hero/army/SoldierRowHead';
import { mapArmies } from './worldArmies';

export class MapEmbattleItemView extends ArmyPlace {
  constructor() {
    super(mapArmies.troopsType);
  }
}

class MapEmbattleDistributeSoldierHeroHead extends SoldierRowHead {}

class MapEmbattleDistributeSoldierItemView extends SoldierRow {
  constructor() {
    super(mapArmies, new MapEmbattleDistributeSoldierHeroHead());
  }
}

export class MapEmbattleDistributeSoldierView extends SoldierDistribution {
  constructor() {
    super(mapArmies, MapEmbattleDistributeSoldierItemView);
  }
}
