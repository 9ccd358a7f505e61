/*
 * Fits the shared hero picker to the armies of the world map. The picker gets its card class
 * through the constructor and its candidates from `WarfareManager`, and a chosen hero goes out as
 * an event. Both the card and the refusal text work out from the army id alone which kind of army
 * a hero belongs to.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ArmyHeroCard } from '#hero/army/ArmyHeroCard';
import { ArmyHeroPicker } from '#hero/army/ArmyHeroPicker';
import type { HeroVo } from '#hero/own/HeroVo';
import { RoyalBattleManager } from '../royal/RoyalBattleManager';
import { MapConst } from '../tile/MapConst';
import { WarfareManager } from './WarfareManager';
import { mapArmies } from './worldArmies';

const { getLanguage } = LanguageUtil;
const FIELD_ARMY_TEXTS = [994012, 994013, 994014, 994015];
const TEXT_WALL_ARMY = 994016;
const TEXT_ROYAL_ARMY = 7404008;
const TEXT_ON_WALL = 1000510;
const TEXT_IN_ROYAL_CITY = 1000348;
const ARMIES_A_ROYAL_CITY = 3;

class MapSelectHeroItemView extends ArmyHeroCard {
  constructor() {
    super(mapArmies.troopsType);
  }

  /**
   * Field armies count from 1, so id 1 reads index 0. An id that is neither on the wall nor in the
   * list gets the royal text.
   */
  protected nameOfArmy(armyId: number): string {
    return getLanguage(
      MapConst.isCityDefendTeam(armyId) ? TEXT_WALL_ARMY : (FIELD_ARMY_TEXTS[armyId - 1] ?? TEXT_ROYAL_ARMY),
    );
  }
}

export class MapHeroSelectPanel extends ArmyHeroPicker {
  constructor() {
    super(MapSelectHeroItemView);
  }

  protected getSelectableHeroList(embattleId: number): Iterable<readonly [number, readonly HeroVo[]]> {
    return WarfareManager.getInstance().getSelectableHeroList(embattleId);
  }

  protected announce(hero: HeroVo): void {
    this.appDispatcher(EventName.MAP_SELECT_HERO_ITEM, hero);
  }

  protected override refusalOf(otherId: number): string {
    // Wall army 101 is shown as number 1.
    if (MapConst.isCityDefendTeam(otherId)) return getLanguage(TEXT_ON_WALL, otherId % 100);
    if (!MapConst.isRoyalBattleTeam(otherId)) return super.refusalOf(otherId);
    // Three ids in a row share one city: a remainder of 5 gives ceil(5 / 3) = 2, the second city,
    // and (4 % 3) + 1 = 2, its second army.
    const index = Math.ceil((otherId % 120) / ARMIES_A_ROYAL_CITY);
    const city = RoyalBattleManager.getInstance().royalBattleList.get(index)?.cityName ?? '';
    return getLanguage(TEXT_IN_ROYAL_CITY, city, ((otherId - 1) % ARMIES_A_ROYAL_CITY) + 1);
  }
}
