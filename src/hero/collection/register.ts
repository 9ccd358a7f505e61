/*
 * Connects the hero collection to the client when it is imported: its controller, its icon, its
 * windows and its configuration tables. The rows of the three tables go to the one
 * HeroFormationManager, which parses them and serves the windows.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { HeroFormationAchievePanel } from './HeroFormationAchievePanel';
import { HeroFormationController } from './HeroFormationController';
import { HeroFormationGroupView } from './HeroFormationGroupView';
import { HeroFormationManager } from './HeroFormationManager';
import { HeroFormationPanel } from './HeroFormationPanel';
import type { AchieveRow, FormationCostRow, FormationRow } from './records';

/**
 * Ties each window name to the class of its panel for the compiler. The keys have to be spelled
 * like the names registered below, as the types exist only at compile time.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'hero.HeroFormationAchievePanel': HeroFormationAchievePanel;
    'hero.HeroFormationGroupView': HeroFormationGroupView;
    'hero.HeroFormationPanel': HeroFormationPanel;
  }
}

/**
 * The manager is looked up when a table's rows are handed over, so the registration itself asks
 * for no instance.
 */
const collection = () => HeroFormationManager.getInstance();

registerController(HeroFormationController);
registerIcon(SystemIconID.HERO_FORMATION);
registerWindow('hero.HeroFormationAchievePanel', HeroFormationAchievePanel);
registerWindow('hero.HeroFormationGroupView', HeroFormationGroupView);
registerWindow('hero.HeroFormationPanel', HeroFormationPanel);
registerTable('heroFormation', (rows: Record<string, FormationRow>) => collection().parseFormationCfg(rows));
registerTable('heroFormationAward', (rows: Record<string, AchieveRow>) => collection().parseFormationAwardCfg(rows));
registerTable('heroFormationCost', (rows: Record<string, FormationCostRow>) =>
  collection().parseFormationCostCfg(rows),
);
