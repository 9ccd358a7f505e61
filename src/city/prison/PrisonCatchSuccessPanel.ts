/*
 * Shows the hero who has just been caught and offers the way to the prison. show fills the
 * portrait and opens the panel; a tap on it closes it and brings up a tip with three labelled
 * buttons, of which the second callback goes to PrisonController.goToPrison. While the guide is at
 * its step, the panel closes without the tip.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import { tutorial } from '#guide/tutorial/tutorial';
import { HeroManager } from '#hero/own/HeroManager';
import { ReputationNotEnoughTipsView } from '#ui/tips/ReputationNotEnoughTipsView';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PrisonController } from './PrisonController';
import { showPortrait } from './portrait';

const TEXT_STAY = 30216;
const TEXT_GO = 30215;
const TEXT_QUESTION = 30214;

export class PrisonCatchSuccessPanel extends PopPanel {
  gImgBg: Image;
  gImgScene: Image;
  gImgHero: Image;
  gImgName: Image;

  constructor() {
    super('skins.prisonCatchSuccessView', Frame.BARE);
  }

  static getInstance(): PrisonCatchSuccessPanel {
    return single(PrisonCatchSuccessPanel);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getCommonImageUrl('successbg1'));
    this.gImgScene.loadByURL(UrlManager.getPrisonCatchBg());
    this.onTap(this, this.goOn);
  }

  show(heroId: number): void {
    // The portrait is filled before opening, so the shared instance doesn't appear with the hero
    // of an earlier catch.
    showPortrait(this, HeroManager.getInstance().getHeroConfigData(heroId));
    this.open();
  }

  private goOn(): void {
    this.close();
    // Tested after close, so the panel goes away in either case and only the tip is left out.
    if (tutorial.checkIsInGuide('CELL_ROOM', 2)) return;
    const { getLanguage } = LanguageUtil;
    const tip = ReputationNotEnoughTipsView.getInstance();
    tip.setBtnLabel(getLanguage(TEXT_STAY), getLanguage(TEXT_GO), getLanguage(TEXT_QUESTION));
    // The callback does nothing. Without one, this button would lead to where the player gets reputation.
    tip.setCallback1(() => {});
    tip.setCallback2(() => PrisonController.getInstance().goToPrison());
    tip.show();
  }
}
