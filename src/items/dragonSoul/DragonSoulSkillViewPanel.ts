/*
 * Lists the configured skills of dragon souls, one level to a tab. `setIndex` turns the tab into a
 * level and hands that level's configs to the scroller, whose cells draw them through `showSkill`.
 * Each cell keeps the hero skill that it gets back, and a tap passes that skill to the tips popup.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { HeroSkillConfigVo } from '#hero/config/configs';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { TabData } from '#ui/window/TabData';
import type { DragonSoulSkillConfigVo } from './configs';
import { DragonSoulManager } from './DragonSoulManager';
import { showSkill } from './skillItems';

const TITLE = 358;
const LEVEL_TEXTS = [14588, 14589, 14590, 14591];
const HELP_TOPIC = 3028;

class DragonSoulSkillViewItem extends BaseItemRenderer<DragonSoulSkillConfigVo> {
  gImgIcon: Image;
  gImgRarity: Image;
  gTxtName: Label;
  private skill: HeroSkillConfigVo | null;

  constructor() {
    super('skins.dragonSoulSkillViewItem');
    // The children take no touches, so the whole cell acts as one tap target.
    this.touchChildren = false;
    this.touchArea = true;
    this.onTap(this, () => {
      // `showSkill` may give null, and a tap on such a cell does nothing.
      if (this.skill) PopPanelManager.creatPanel('dragonSoul.DragonSoulSkillTips')?.show(this.skill);
    });
  }

  protected override drawRow(config: DragonSoulSkillConfigVo): void {
    this.skill = showSkill(this, config);
  }
}

/** All skills that a soul can have, with a tab for each level. */
export class DragonSoulSkillViewPanel extends PopTabPanel {
  gBtnHelp: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skins.DragonSoulSkillViewPanel', Frame.DIALOG_NO_STRIP);
    this.setImgTitle(TITLE);
    this.gList = this.addChild(new LumScroller(DragonSoulSkillViewItem, 560, 346, 2, 12));
    this.gList.setOrientation('rows', 5);
    this.gList.position.set(26, 136);
    this.addChild(this.gBtnHelp);
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP_TOPIC));
  }

  override setIndex(index: number, data: unknown = null, force = false, jump = false): void {
    // Without this, a second tap on the current tab would load the same list again from its start.
    // `force` skips the check.
    if (index === this.gCurIndex && !force) return;
    super.setIndex(index, data, force, jump);
    // Tabs count from 0 and levels from 1, so the first tab asks for level 1 and the fourth for
    // level 4.
    this.gList.updateData(DragonSoulManager.getInstance().getSkillConfigVoListByLv(index + 1), true);
  }

  protected override initClasss(): void {
    // The tabs have no views of their own. They share `gList`, which `setIndex` refills.
    this.gClass = [];
  }

  protected override initTabDatas(): void {
    this.gTabDatas = LEVEL_TEXTS.map((id) => new TabData(136, LanguageUtil.getLanguage(id)));
    this.setTabBtnFormat(106, 0, 604, 58);
  }
}
