/*
 * Lays out the way from a piece's present star to the next as three stages, along with the suit's
 * bonuses at the top star. `showPanel` uses just the item's `tid` and quality, looks up suit and
 * star through `GodEquipManager`, and gives each `Stage` the config of one step and a sample piece
 * with that step's result. The step that the piece itself has reached plays no part.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { PropVo } from '../prop/PropVo';
import { sampleOf } from '../prop/propOf';
import type { GodEquipUpgradeStarCfgVo } from './configs';
import { GodEquipConst } from './GodEquipConst';
import { GodEquipManager } from './GodEquipManager';
import { bonusText, type SuitSkillView } from './SuitSkillView';
import { TEXT_PIECES } from './texts';

const TITLE = 426;
const STAGE_PITCH = 136;

class Stage extends BaseContainer {
  gGrid: PropGrid;
  gTxtStep: Label;
  gTxtName: Label;
  gTxtDesc: Label;

  constructor() {
    super('skins.godEquipStarStage');
  }

  /**
   * Without a config, the texts of the step are emptied, but the result is still drawn.
   */
  show(step: GodEquipUpgradeStarCfgVo | null, result: PropVo): void {
    this.gGrid.setDataByPropVo(result);
    this.gTxtName.htmlText = result.colorName;
    this.gTxtStep.text = step?.stepName ?? '';
    this.gTxtDesc.htmlText = step?.desc ?? '';
  }
}

/** Shows the three steps to the top star, and the bonuses of the suit at that star. */
export class GodEquipUpgradeStarOverviewPanel extends PopPanel {
  gGroupStages: Group;
  gTxtBonuses: Label;
  gTxtCounts: Label;
  gSkill: SuitSkillView;
  private gStages: Stage[];

  constructor() {
    super('skins.godEquipUpgradeStarOverviewPanel', Frame.DIALOG);
    this.setImgTitle(TITLE);
    this.gStages = [0, 1, 2].map((at) =>
      Object.assign(this.gGroupStages.addChild(new Stage()), { y: STAGE_PITCH * at }),
    );
  }

  showPanel({ tid, godEquipQuality }: PropVo): void {
    const manager = GodEquipManager.getInstance();
    const { suitId, star } = manager.getSuitStarByItemId(tid);
    const { TOP_STAR } = GodEquipConst;
    const bonuses = manager.getSuitConfigVo(suitId, TOP_STAR)?.attList ?? [];
    this.open();
    this.gStages.forEach((stage, at) => {
      const isLast = at === this.gStages.length - 1;
      // The first two steps keep the item and count up its step; the last moves to the next item
      // id and starts again from 0. With `tid` 500, the stages show 500 at step 1, 500 at step 2
      // and 501 at step 0.
      const result = sampleOf(isLast ? tid + 1 : tid, { godEquipQuality, godEquipStarStep: isLast ? 0 : at + 1 });
      stage.show(manager.getUpgradeStarConfigVo(star, at), result);
    });
    this.gTxtBonuses.htmlText = bonuses.map(bonusText).join('\n');
    // Runs over the same array as the bonus texts, so that a line here stands beside its bonus.
    this.gTxtCounts.text = bonuses
      .map(({ count }) => LanguageUtil.getLanguage(TEXT_PIECES, TOP_STAR, count))
      .join('\n');
    // Undefined when the suit has no config or fewer than two bonuses; the view then hides itself.
    this.gSkill.bonus = bonuses[1];
  }
}
