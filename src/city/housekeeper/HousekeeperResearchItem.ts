/*
 * Shows a science as a project, with texts that are built by the same functions as elsewhere for
 * sciences. The base class handles the check box.
 */
import { EventName } from '#core/bus/EventName';
import type { Label } from '#ui/text/Label';
import { ScienceManager } from '../science/ScienceManager';
import { bonusMarkup, progressText } from '../science/scienceTexts';
import { HousekeeperProjectItem } from './HousekeeperProjectItem';
import type { HousekeeperSelectVo } from './HousekeeperTypeVo';

export class HousekeeperResearchItem extends HousekeeperProjectItem {
  gTxtLevel: Label;
  gTxtDesc: Label;

  constructor() {
    super('skins.housekeeperResearchItemSkin', EventName.RESEARCH_ITEM_CLICK);
  }

  protected show({ projectId }: HousekeeperSelectVo): void {
    const science = ScienceManager.getInstance().getScienceInfoVoById(projectId);
    // An unknown science clears the picture and all texts, so a reused cell doesn't keep those of
    // the previous one.
    this.gImgIcon.source = science?.iconUrl ?? null;
    this.gTxtName.text = science?.name ?? '';
    this.gTxtLevel.text = science ? progressText(science) : '';
    // The bonus comes as markup, so it can't go into `text` as the others do.
    this.gTxtDesc.htmlText = science ? bonusMarkup(science) : '';
  }
}
