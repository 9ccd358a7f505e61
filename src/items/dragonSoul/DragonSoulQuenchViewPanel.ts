/*
 * Compares each quench step in the table with the progress of one soul. The panel builds a row per
 * step when it is created, and showPanel hands the soul to each row. A row draws the sample result
 * of its step, and colours its text by how many steps the soul has finished.
 */
import { ColorType } from '#core/color/ColorType';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropGrid } from '#ui/item/PropGrid';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { PropVo } from '../prop/PropVo';
import { sampleOf } from '../prop/propOf';
import type { DragonSoulQuenchConfigVo } from './configs';
import { DragonSoulManager } from './DragonSoulManager';

const TITLE = 363;
const TEXT_DONE = 14593;
/**
 * Must be the number of the last step in the table, since both the count of finished steps and the
 * sample's level are worked out from it.
 */
const STEPS = 3;
const PITCH = 140;

/** A soul's finished steps. The last step raises its colour, and sets its level back to 0. */
const stepsDone = ({ color, quenchLv }: PropVo) =>
  color === ColorType.EIGHT ? STEPS : color === ColorType.GOLDEN ? quenchLv : 0;

class DragonSoulQuenchViewItem extends BaseContainer {
  gGrid: PropGrid;
  gImgCurrent: Image;
  gTxtStep: Label;
  gTxtName: Label;
  gTxtDesc: Label;

  constructor(private readonly config: DragonSoulQuenchConfigVo) {
    super('skins.dragonSoulQuenchViewItem');
  }

  set propVo(soul: PropVo) {
    const { step, stepName, showItem, desc } = this.config;
    // The remainder gives the level after the step: 1 and 2 stay as they are, and 3 becomes 0, as
    // the last step starts the level anew.
    const result = sampleOf(showItem, { quenchLv: step % STEPS });
    const done = stepsDone(soul);
    this.gGrid.setDataByPropVo(result);
    this.gTxtStep.text = stepName;
    this.gTxtName.htmlText = result.colorName;
    // Marks the step finished last. A soul with 2 finished steps has the mark on step 2, and steps
    // 1 and 2 in green.
    this.gImgCurrent.visible = done === step;
    this.gTxtDesc.htmlText =
      done >= step ? HtmlUtil.color(desc + LanguageUtil.getLanguage(TEXT_DONE), ColorUtil.GREEN_STR) : desc;
  }
}

/** Lists all steps of quenching, and marks those that a soul has done. */
export class DragonSoulQuenchViewPanel extends PopPanel {
  gGroupSteps: Group;
  private gRows: DragonSoulQuenchViewItem[];

  constructor() {
    super('skins.dragonSoulQuenchViewPanel', Frame.DIALOG);
    this.setImgTitle(TITLE);
    // Rows are made only here, so the quench table has to be parsed before the panel is created.
    // They lie 140 apart: 0, 140, 280.
    this.gRows = DragonSoulManager.getInstance()
      .getQuenchCfgList()
      .map((step, at) =>
        Object.assign(this.gGroupSteps.addChild(new DragonSoulQuenchViewItem(step)), { y: PITCH * at }),
      );
  }

  showPanel(soul: PropVo): void {
    this.open();
    // The rows are reused for each soul, so a new one overwrites all marks of the one before.
    for (const row of this.gRows) row.propVo = soul;
  }
}
