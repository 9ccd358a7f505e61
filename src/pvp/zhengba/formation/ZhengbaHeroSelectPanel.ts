/*
 * Lets the player pick a hero for one of the contest's armies. The manager supplies the heroes,
 * each card names the army that its hero is in, and the choice goes out as an event for the army
 * window.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ArmyHeroCard } from '#hero/army/ArmyHeroCard';
import { ArmyHeroPicker } from '#hero/army/ArmyHeroPicker';
import type { HeroVo } from '#hero/own/HeroVo';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { contestArmies } from './contestArmies';

const { getLanguage } = LanguageUtil;
const ARMY_TEXTS = [994012, 994013, 994014, 994015];
const TEXT_BUSY_ARMY = 7629000;

class ZhengbaSelectHeroItemView extends ArmyHeroCard {
  constructor() {
    super(contestArmies.troopsType);
  }

  protected nameOfArmy(armyId: number): string {
    const map = ZhengbaManager.getInstance();
    const army = map.getArmyInfo(armyId);
    // Army numbers start at 1, so army 1 takes the first text.
    const name = getLanguage(ARMY_TEXTS[armyId - 1]);
    // Falsy for a free or unknown army and for a state without a row. The plain name is then used,
    // without a state.
    const state = army && !army.isLeisure && map.getArmyStateCfg(army.actionState);
    return state ? getLanguage(TEXT_BUSY_ARMY, name, state.name) : name;
  }
}

export class ZhengbaHeroSelectPanel extends ArmyHeroPicker {
  constructor() {
    super(ZhengbaSelectHeroItemView);
  }

  protected getSelectableHeroList(embattleId: number): Iterable<readonly [number, readonly HeroVo[]]> {
    return ZhengbaManager.getInstance().getSelectableHeroList(embattleId);
  }

  protected announce(hero: HeroVo): void {
    this.appDispatcher(EventName.ZHENGBA_SELECT_HERO_ITEM, hero);
  }
}
