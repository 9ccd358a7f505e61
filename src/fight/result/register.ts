/*
 * Makes the windows and widgets of a fight's result known by name, so that other code can open or
 * build them without importing their classes. It exports nothing: the calls run once, when the
 * module is imported.
 */
import { registerTag } from '#engine/theme/tags';
import { registerWindow } from '#ui/window/windows';
import { registerFightWidget } from '../field/fightWidgets';
import { ComFightSuccessView } from './ComFightSuccessView';
import { FightResultWinView } from './city/FightResultWinView';
import { ResultHeroes } from './city/ResultHeroes';
import { FightPlayBackWinView } from './FightPlayBackWinView';
import { FightResultFailView } from './FightResultFailView';
import { AwardRow } from './show/AwardRow';
import { ResultTitle } from './show/ResultTitle';
import { FightDataView } from './statistics/FightDataView';
import { FightStatisticsPanel } from './statistics/FightStatisticsPanel';
import { FightVersus, FightVersusSide } from './statistics/FightVersus';

/**
 * Merges these names into the `Windows` interface, which ties each name to its class for the type
 * checker. This has no effect at run time, so a new window needs both an entry here and a
 * `registerWindow` call below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    ComFightSuccessView: ComFightSuccessView;
    'fight.FightPlayBackWinView': FightPlayBackWinView;
    'fight.FightResultFailView': FightResultFailView;
    'fight.FightResultWinView': FightResultWinView;
    'fight.FightStatisticsPanel': FightStatisticsPanel;
  }
}

registerWindow('ComFightSuccessView', ComFightSuccessView);
registerWindow('fight.FightPlayBackWinView', FightPlayBackWinView);
registerWindow('fight.FightResultFailView', FightResultFailView);
registerWindow('fight.FightResultWinView', FightResultWinView);
registerWindow('fight.FightStatisticsPanel', FightStatisticsPanel);
// This takes a factory and not a class, so a view is built only when the factory is called.
registerFightWidget('dataView', () => new FightDataView());

registerTag('AwardRow', AwardRow, {});
registerTag('FightVersus', FightVersus, {});
registerTag('FightVersusSide', FightVersusSide, {});
registerTag('ResultHeroes', ResultHeroes, {});
registerTag('ResultTitle', ResultTitle, {});
