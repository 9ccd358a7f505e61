/*
 * Shows the base with its level, step, attributes and price, and asks for the next level or step.
 * One button serves both, and isAtStep decides which is meant. A tap sends an event and changes
 * nothing on the page. The page is drawn again when news of the rise comes back, after the manager
 * has the new values.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import { type ModelStage, ModelSuccess } from '#ui/effect/ModelStage';
import { Message } from '#ui/message/Message';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { attributeLines } from './attributeLines';
import { PetBaseManager } from './PetBaseManager';

const TEXT_LEVEL_UP = 41004;
const TEXT_STEP_UP = 33113;
const TEXT_NEEDS_LEVEL = 14400;

export class PetBaseTabView extends PopTabView {
  gImgBg: Image;
  gModel: ModelStage;
  gFontFight: ImageFront;
  gFontLevel: ImageFront;
  gFontStep: ImageFront;
  gGroupStep: Group;
  gTxtAtts: Label;
  gTxtHeroAtts: Label;
  gCosts: CostRow;
  gTxtNeedLevel: Label;
  gTxtFull: Label;
  gBtnUp: SimpleButton;
  private readonly base = PetBaseManager.getInstance();

  constructor() {
    super('skins.petBaseTabView');
    this.gImgBg.loadByURL(UrlManager.getPetDetailsBg());
    this.gModel.preloadSuccess();
    this.onTap(this.gGroupStep, () => this.appDispatcher(EventName.OPEN_PET_BASE_STEP_VIEW_PANEL));
    this.onTap(this.gBtnUp, this.raise);
  }

  override active(): void {
    super.active();
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.updateView);
    // Both kinds of news differ just in the animation, so one loop makes both listeners.
    for (const [news, success] of [
      [EventName.PET_BASE_LEVEL_UP, ModelSuccess.LEVEL_UP],
      [EventName.PET_BASE_STEP_UP, ModelSuccess.STEP_UP],
    ] as const) {
      this.listen(news, () => {
        this.gModel.playSuccess(success);
        this.updateView();
      });
    }
    // Draws the page at once, since the base may have changed while the page wasn't listening.
    this.updateView();
  }

  /** Removes the page from the stage. If it were only hidden, its model would keep moving. */
  override hide(): void {
    this.removeFromParent();
  }

  private updateView(): void {
    const { base } = this;
    const { isFull, awaitedLevel } = base;
    const [level, step] = [base.getPetBaseLvlCfgVo(), base.getPetBaseStepCfgVo()];
    this.gTxtFull.visible = isFull;
    this.gBtnUp.visible = !isFull;
    // A full base hides the button, so this text matters just while there is something left to
    // buy.
    this.gBtnUp.textId = base.isAtStep ? TEXT_STEP_UP : TEXT_LEVEL_UP;
    this.gBtnUp.enabled = !awaitedLevel;
    this.gTxtNeedLevel.text = awaitedLevel ? LanguageUtil.getLanguage(TEXT_NEEDS_LEVEL, awaitedLevel) : '';
    // The price is left out when nothing can be bought yet. A missing config row also gives an
    // empty list.
    this.gCosts.show(isFull || awaitedLevel ? [] : (base.costs ?? []));
    this.gModel.show(step?.modelId ?? 0, step?.offsetX, step?.offsetY);
    // The level and the step each add to the fight value: 1200 and 300 show as 1500. A missing row
    // adds 0.
    this.gFontFight.setText((level?.fight ?? 0) + (step?.fight ?? 0), 'font_fightHero', -5);
    this.gFontLevel.setText(base.petBaseLevel, 'fontStyle_1');
    this.gFontStep.setText(base.petBaseStep, 'fontStyle_1');
    this.gTxtAtts.htmlText = attributeLines(base.getPetBaseAttList(), '');
    this.gTxtHeroAtts.htmlText = attributeLines(base.getPetBaseHeroAttList(), '+');
  }

  private raise(): void {
    const { costs, awaitedLevel, isAtStep } = this.base;
    // The city level is checked before the price, so a player who lacks both is told about the
    // level. checkEnough works on the costs that updateView last gave to the row.
    if (awaitedLevel) Message.say(TEXT_NEEDS_LEVEL, awaitedLevel);
    else if (costs && this.gCosts.checkEnough())
      this.appDispatcher(isAtStep ? EventName.SEND_PET_BASE_STEP_UP : EventName.SEND_PET_BASE_LEVEL_UP);
  }
}
