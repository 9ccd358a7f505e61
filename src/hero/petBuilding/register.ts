/*
 * Connects the pet building with the rest of the game: its controller, jump target, carousel tag,
 * windows and config tables. Everything happens as a side effect of importing the module, which
 * exports nothing. The table callbacks fetch their managers when they are called, so registering a
 * table doesn't itself create a manager.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows, registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerTag } from '#engine/theme/tags';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import type { OddsRow } from '../party/odds';
import { PetBaseManager } from './base/PetBaseManager';
import { PetBaseStepViewPanel } from './base/PetBaseStepViewPanel';
import type { PetBaseLevelRow, PetBaseStepRow } from './configs';
import { PetHatchComposePanel } from './hatch/PetHatchComposePanel';
import { PetHatchManager } from './hatch/PetHatchManager';
import { PetHatchSelectEggPanel } from './hatch/PetHatchSelectEggPanel';
import { PetHatchUnlockPanel } from './hatch/PetHatchUnlockPanel';
import { PetBuildingController } from './PetBuildingController';
import { PetBuildingPanel } from './PetBuildingPanel';
import { PetCarousel } from './recruit/PetCarousel';
import { PetRecruitChooseWishItemPanel } from './recruit/PetRecruitChooseWishItemPanel';
import { PetRecruitManager } from './recruit/PetRecruitManager';
import { PetRecruitRewardPreviewPanel } from './recruit/PetRecruitRewardPreviewPanel';
import { PetRecruitStageRewardPanel } from './recruit/PetRecruitStageRewardPanel';
import { PetReleasePreviewPanel } from './release/PetReleasePreviewPanel';

/**
 * Merges the window names into the shared interface, so that code using it knows the class behind
 * each name. This exists for the type checker alone and does nothing at run time; a new window
 * also needs its `registerWindow` call below, under the same name.
 */
declare module '#ui/window/windows' {
  // `PetRecruitResultPanel` has no entry, as it is obtained through its own `getInstance`.
  interface Windows {
    'pet.PetBaseStepViewPanel': PetBaseStepViewPanel;
    'pet.PetBuildingPanel': PetBuildingPanel;
    'pet.PetHatchComposePanel': PetHatchComposePanel;
    'pet.PetHatchSelectEggPanel': PetHatchSelectEggPanel;
    'pet.PetHatchUnlockPanel': PetHatchUnlockPanel;
    'pet.PetRecruitChooseWishItemPanel': PetRecruitChooseWishItemPanel;
    'pet.PetRecruitRewardPreviewPanel': PetRecruitRewardPreviewPanel;
    'pet.PetRecruitStageRewardPanel': PetRecruitStageRewardPanel;
    'pet.PetReleasePreviewPanel': PetReleasePreviewPanel;
  }
}

registerController(PetBuildingController);
// The first jump parameter is the tab. The text 2 becomes the number 2, while a missing,
// non-numeric or zero parameter becomes undefined, so tab 0 can't be told from no tab.
registerJump(HandlerType.OPEN_PET_BUILDING_PANEL, ([tab]) =>
  GameDispatcher.send(EventName.OPEN_PET_BUILDING_PANEL, Number(tab) || undefined),
);
// The tag is a plain string. Renaming the class doesn't rename it, and whatever refers to the tag
// must keep this spelling.
registerTag('PetCarousel', PetCarousel);
registerWindow('pet.PetBaseStepViewPanel', PetBaseStepViewPanel);
registerWindow('pet.PetBuildingPanel', PetBuildingPanel);
registerWindow('pet.PetHatchComposePanel', PetHatchComposePanel);
registerWindow('pet.PetHatchSelectEggPanel', PetHatchSelectEggPanel);
registerWindow('pet.PetHatchUnlockPanel', PetHatchUnlockPanel);
registerWindow('pet.PetRecruitChooseWishItemPanel', PetRecruitChooseWishItemPanel);
registerWindow('pet.PetRecruitRewardPreviewPanel', PetRecruitRewardPreviewPanel);
registerWindow('pet.PetRecruitStageRewardPanel', PetRecruitStageRewardPanel);
registerWindow('pet.PetReleasePreviewPanel', PetReleasePreviewPanel);
// The tables registered this way pass their raw rows to a parse method, and the manager decides
// what to build from them.
registerTable('petBaseLevel', (rows: Record<string, PetBaseLevelRow>) =>
  PetBaseManager.getInstance().parseLevels(rows),
);
registerTable('petBaseStep', (rows: Record<string, PetBaseStepRow>) => PetBaseManager.getInstance().parseSteps(rows));
// The row keys are ids in text form, which `parsePreview` turns into numbers. It empties its list
// first, so parsing again doesn't double the rewards.
registerTable('petRecruit', (rows: Record<string, OddsRow>) => PetRecruitManager.getInstance().parsePreview(rows));
// Here the callback returns the table itself instead of taking rows. It is the one from which
// `PetRecruitManager.config` reads row 1.
registerRows('petGarden', () => PetRecruitManager.getInstance().garden);
// This table and the two after it belong to the same hatch manager.
registerRows('petNest', () => PetHatchManager.getInstance().nests);
registerRows('petEgg', () => PetHatchManager.getInstance().eggs);
registerRows('petEggCompose', () => PetHatchManager.getInstance().composing);
