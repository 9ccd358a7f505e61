/*
 * Connects the pet code to the rest of the program when this module is loaded. It exports nothing,
 * so importing it for its effects is enough. Windows, theme tags and config tables are registered
 * under names, and the last lines fill slots that belong to other modules.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { registerTag } from '#engine/theme/tags';
import { registerWindow } from '#ui/window/windows';
import { HeroEnterTab, heroEnterPages } from '../list/enterPages';
import { PetFace } from './cells/PetFace';
import { PetSkillItem } from './cells/PetSkillItem';
import { PetStars } from './cells/PetStars';
import type { PetRow, PetStarRow } from './configs';
import { petsInTeams } from './holders';
import { PetDetailView } from './info/PetDetailView';
import { PetListTabView } from './info/PetListTabView';
import { PetShowAllView } from './info/PetShowAllView';
import { PetController } from './PetController';
import { PetManager } from './PetManager';
import { petQuestions } from './questions';
import { PetEmbattleView } from './queue/PetEmbattleView';
import { PetQueueRenameView } from './queue/PetQueueRenameView';

/**
 * Adds the names to the shared Windows interface, so that each name has its window's type. The
 * names must match those given to registerWindow below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'pet.PetDetailView': PetDetailView;
    'pet.PetEmbattleView': PetEmbattleView;
    'pet.PetQueueRenameView': PetQueueRenameView;
    'pet.PetShowAllView': PetShowAllView;
  }
}

/**
 * A function rather than a constant, so the manager is fetched at each use and not while modules
 * are still loading.
 */
const pets = () => PetManager.getInstance();

registerController(PetController);
registerWindow('pet.PetDetailView', PetDetailView);
registerWindow('pet.PetEmbattleView', PetEmbattleView);
registerWindow('pet.PetQueueRenameView', PetQueueRenameView);
registerWindow('pet.PetShowAllView', PetShowAllView);
registerTag('PetFace', PetFace);
registerTag('PetSkillItem', PetSkillItem);
registerTag('PetStars', PetStars, { pitch: 'number', starSize: 'number', withPlaces: 'flag' });
registerTable('pet', (rows: Record<string, PetRow>) => pets().parseBaseConfig(rows));
registerTable('petStar', (rows: Record<string, PetStarRow>) => pets().parseUpStarConfig(rows));

heroEnterPages[HeroEnterTab.PET] = { page: PetListTabView, hasDot: () => pets().hasPetStarUp() };
// Fills in the answer from here, so that the module with the questions needn't import the code for
// teams.
petQuestions.petsInUse = petsInTeams;
