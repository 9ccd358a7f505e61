/*
 * Connects the war with the rest of the client when this module is imported: its controller,
 * table, windows, tag, icons and guide stage. The code runs for its effects and exports nothing.
 * What depends on the state of the game is passed as a function, so it is worked out anew at each
 * call.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { registerTag } from '#engine/theme/tags';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerGuideStage } from '#guide/tutorial/registerGuideStage';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { registerWindow } from '#ui/window/windows';
import { CountryWarController } from './CountryWarController';
import { CountryWarFirstRankPanel } from './CountryWarFirstRankPanel';
import { CountryWarManager, isKingdomDay } from './CountryWarManager';
import { CountryWarPanel } from './CountryWarPanel';
import { MapCountryWarPanel } from './MapCountryWarPanel';
import { NationWarView } from './NationWarView';
import { CountryWarpreItemView, CountryWarTipsView } from './preview';
import type { CountryWarTaskRow } from './records';

declare module '#ui/window/windows' {
  interface Windows {
    'country.CountryWarFirstRankPanel': CountryWarFirstRankPanel;
    'country.CountryWarPanel': CountryWarPanel;
    'country.CountryWarTipsView': CountryWarTipsView;
    'warMap.MapCountryWarPanel': MapCountryWarPanel;
  }
}

/**
 * The manager is looked up at each call and not kept in a constant of this module.
 */
const wars = () => CountryWarManager.getInstance();
const hasIcon = () => wars().init && !GameManager.getInstance().isMergeServer;

registerController(CountryWarController);
registerTable('countryWarTask', (table: Record<number, CountryWarTaskRow>) => wars().parseCfg(table));

registerWindow('country.CountryWarFirstRankPanel', CountryWarFirstRankPanel);
registerWindow('country.CountryWarPanel', CountryWarPanel);
registerWindow('country.CountryWarTipsView', CountryWarTipsView);
registerWindow('warMap.MapCountryWarPanel', MapCountryWarPanel);
registerTag('NationWarView', NationWarView);

// Both icons need `hasIcon`, and `isKingdomDay` decides between them, so they don't show together.
// On a merged server neither shows.
registerIcon(SystemIconID.COUNTRYWAR, () => hasIcon() && !isKingdomDay());
registerIcon(SystemIconID.STRONGEST_COUNTRY, () => hasIcon() && isKingdomDay());
registerGuideStage('COUNTRYWAR');

// Null means that there is no preview yet, which differs from a preview in any of its states.
hudQuestions.warPreviewState = () => wars().getCountryWarPreVoList()[0]?.state ?? null;
hudQuestions.makeView.warPreview = () => new CountryWarpreItemView();
