/*
 * Shows one row for each step of the base, with its model and attributes, and scrolls to the
 * current step. The manager builds the entries when the panel becomes active, and each row then
 * looks up its step again for what an entry lacks.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { ModelStage } from '#ui/effect/ModelStage';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { attributeLines } from './attributeLines';
import { PetBaseManager, type StepEntry } from './PetBaseManager';

const TITLE = 348;
const TEXT_STEP = 14511;
const TEXT_OF_ALL = 14512;

class PetBaseStepViewItem extends BaseItemRenderer<StepEntry> {
  gTxtTitle: Label;
  gGroupCurrent: Group;
  gModel: ModelStage;
  gTxtAtts: Label;
  gTxtHeroAtts: Label;
  gTxtStepAtts: Label;

  constructor() {
    super('skins.petBaseStepViewItem');
  }

  protected override drawRow(entry: StepEntry): void {
    const base = PetBaseManager.getInstance();
    // The entry has attributes but no model or level, so these come from the step's config. If
    // that is missing, both fall back to 0.
    const row = base.getPetBaseStepCfgVo(entry.step);
    this.gTxtTitle.text = LanguageUtil.getLanguage(TEXT_STEP, entry.step, row?.unlockLv ?? 0);
    this.gGroupCurrent.visible = entry.step === base.petBaseStep;
    this.gModel.show(row?.modelId ?? 0);
    this.gTxtAtts.htmlText = attributeLines(entry.petBaseAttList, '+');
    this.gTxtHeroAtts.htmlText = attributeLines(entry.heroAttList, '+');
    // These are the step's own values for heroes, kept apart from those of its last level in the
    // line above.
    this.gTxtStepAtts.htmlText = attributeLines(entry.stepAttList, '+', LanguageUtil.getLanguage(TEXT_OF_ALL));
  }
}

/** Lists what the base gives at each step. */
export class PetBaseStepViewPanel extends PopPanel {
  private readonly gList = this.addChild(new LumScroller(PetBaseStepViewItem, 548, 698, 0, 18));

  constructor() {
    super('', Frame.DIALOG_NO_STRIP);
    this.setSize(588, 793);
    this.setSubImgTitle(TITLE);
    this.gList.position.set(20, 68);
  }

  override active(): void {
    super.active();
    const base = PetBaseManager.getInstance();
    this.gList.dataProvider = base.getPetBaseStepViewDataList();
    // The step number serves as the index. This fits while the steps run from 0 without gaps,
    // since the list is sorted by step.
    this.gList.scrollToIndex(base.petBaseStep);
  }
}
