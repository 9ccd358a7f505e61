import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { armiesOfHeroes } from '#hero/own/questions';
import type { PopPanel } from '#ui/window/PopPanel';
import type { MapVo } from '../tile/MapVo';
import { DefenceController } from './defence/DefenceController';
import { BattleLogController } from './log/BattleLogController';
import { NationCityController } from './nation/NationCityController';
import { WarfareController } from './WarfareController';
import { WarfareManager } from './WarfareManager';

declare module '#ui/window/windows' {
  interface Windows {
    /** @awaits nation */
    'warMap.MapCountryWarPanel': PopPanel & { showPanel(city: MapVo): void };
    /** @awaits nation */
    'warMap.MapRunForPanel': PopPanel;
  }
}

const warfare = () => WarfareManager.getInstance();

registerController(WarfareController);
registerController(BattleLogController);
registerController(DefenceController);
registerController(NationCityController);

registerRows('capital', () => warfare().capitals);
registerRows('capitalLvlUp', () => warfare().capitalLevels);
registerRows('famousCity', () => warfare().famousCities);
registerRows('famousCityLvlUp', () => warfare().famousCityLevels);
registerRows('manorGuide', () => warfare().manorGuide);

armiesOfHeroes.armyOf = (heroId) => warfare().getHeroEmbattleId(heroId);
