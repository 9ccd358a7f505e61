/*
 * Puts the four pages of the building into one window with tabs and marks the tabs that need
 * attention. The pages, their texts and the indexes in Tab are tied by order alone, so a page that
 * moves must move in all three. The marks are set again whenever PET_BUILDING_DOTS_UPDATE arrives.
 */
import { EventName } from '#core/bus/EventName';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { PetBaseManager } from './base/PetBaseManager';
import { PetBaseTabView } from './base/PetBaseTabView';
import { PetHatchManager } from './hatch/PetHatchManager';
import { PetHatchTabView } from './hatch/PetHatchTabView';
import { PetRecruitManager } from './recruit/PetRecruitManager';
import { PetRecruitTabView } from './recruit/PetRecruitTabView';
import { PetReleaseTabView } from './release/PetReleaseTabView';

const TITLE = 7611000;
const TAB_TEXTS = [7611030, 7611031, 7611032, 7611033];
/**
 * Names just the tabs that can get a mark. The page for releasing, at index 3, has no check and so
 * no entry.
 */
const Tab = { BASE: 0, RECRUIT: 1, HATCH: 2 } as const;

export class PetBuildingPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override initClasss(): void {
    this.gClass = [PetBaseTabView, PetRecruitTabView, PetHatchTabView, PetReleaseTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  override checkTipsIcon(): void {
    this.markTab(Tab.BASE, PetBaseManager.getInstance().checkPetBaseBubble());
    this.markTab(Tab.RECRUIT, PetRecruitManager.getInstance().checkPetRecruitBubble());
    this.markTab(Tab.HATCH, PetHatchManager.getInstance().checkPetHatchBubble());
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.PET_BUILDING_DOTS_UPDATE, this.checkTipsIcon);
  }
}
