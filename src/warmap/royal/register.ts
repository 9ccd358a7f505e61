import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { cityQuestions } from '#maincity/city/cityQuestions';
import { RoyalBattleController } from './RoyalBattleController';
import { RoyalBattleManager } from './RoyalBattleManager';

const royal = () => RoyalBattleManager.getInstance();

registerController(RoyalBattleController);
registerRows('royalCountryAward', () => royal().countryAwards.table);
registerRows('royalPersonAward', () => royal().personAwards.table);

cityQuestions.playHallDots.push(
  () => royal().getDayAwardsBubbleState() || royal().getPersonOrCountryAwardBubbleState(),
);
