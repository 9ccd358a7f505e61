import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { armiesOfHeroes } from '#hero/own/questions';
import { DefenceController } from './defence/DefenceController';
import { BattleLogController } from './log/BattleLogController';
import { NationCityController } from './nation/NationCityController';
import { WarfareController } from './WarfareController';
import { WarfareManager } from './WarfareManager';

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
