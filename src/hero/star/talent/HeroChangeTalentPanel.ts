/*
 * Lets the player exchange a talent that the hero already has for another one of the same star, at
 * a fixed price. Each row stands for one entry of `TALENT_STEPS`. `select` is the single place
 * that redraws the rows and texts: it runs on opening, on a tap in a row and on each hero update.
 * The same `objection` feeds the state text and blocks the button, so the two can't disagree about
 * the rules.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { HeroTalentConfigVo } from '../../config/configs';
import { STEPS_A_STAR } from '../../config/growth';
import { HeroManager } from '../../own/HeroManager';
import type { HeroVo } from '../../own/HeroVo';
import { C_HERO_CHANGE_TALENT, M_HERO_CHANGE_TALENT } from '../messages';
import { chosenAt, starOfTalentStep, TALENT_STEPS, talentOfStep } from '../starRules';
import { TEXT_IN_USE } from '../texts';
import { HeroChangeTalentItem } from './HeroChangeTalentItem';
import { TALENT_CHANGE_PRICE } from './price';
import { describeTalent } from './talentTexts';

const TEXT_OPENS_AT = 7105022;
const TEXT_CHANGED = 7105023;
const TITLE = 7105001;

/** The window in which the player replaces a hero's talent by another one of the same star. */
export class HeroChangeTalentPanel extends PopPanel {
  gGroupRows: Group;
  gTxtName: Label;
  gTxtState: Label;
  gTxtDesc: Label;
  gCost: PropGrid;
  gBtnChange: SimpleButton;
  private gRows: HeroChangeTalentItem[];
  private gHeroId = 0;
  private gTalent: HeroTalentConfigVo | null = null;

  constructor() {
    super('skins.heroChangeTalentPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    // The rows are built once, in the order of `TALENT_STEPS`; `select` pairs them with the steps
    // by position.
    this.gRows = TALENT_STEPS.map((step) => {
      const row = this.gGroupRows.addChild(new HeroChangeTalentItem());
      row.index = step;
      return row;
    });
    this.gCost.showCost = true;
    this.gCost.showNameLabel();
    this.onTap(this.gBtnChange, this.change);
  }

  show(heroId: number): void {
    this.gHeroId = heroId;
    // An unknown hero leaves the window unopened.
    if (!this.hero) return;
    this.open();
    this.select(talentOfStep(this.hero, 1));
    this.showCost();
  }

  override deActive(): void {
    super.deActive();
    // The rows themselves are kept for the next opening; only their talents are taken out.
    for (const row of this.gRows) row.talentConfigList = [];
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.HERO_CHANGE_TALENT_PANEL_SELECT_TALENT, ({ data }) => this.select(data));
    // Selecting the same talent again refreshes the marks and the state text after the hero has
    // changed, for example when a new talent has come into use.
    this.listen(HeroManager.getInstance(), EventName.HERO_MSG_VO_UPDATE, () => this.select(this.gTalent));
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.showCost);
  }

  private get hero(): HeroVo | null {
    return HeroManager.getInstance().getOneHeroInfoMsg(this.gHeroId);
  }

  /** Why the hero can't take the selected talent; empty if he can. */
  private get objection(): string {
    const { star = 0, seq = 0 } = this.gTalent ?? {};
    const chosen = chosenAt(this.hero, star);
    // No chosen talent at this star means that the hero hasn't got that far. The text names the
    // whole star, so the steps are divided by `STEPS_A_STAR` and rounded down.
    if (!chosen) return LanguageUtil.getLanguage(TEXT_OPENS_AT, Math.floor(star / STEPS_A_STAR));
    // A different talent at a star where one is chosen is the only case without an objection.
    return chosen === seq ? LanguageUtil.getLanguage(TEXT_IN_USE) : '';
  }

  private select(talent: HeroTalentConfigVo | null): void {
    const { hero } = this;
    if (!hero) return;
    this.gTalent = talent;
    this.gRows.forEach((row, at) => {
      const star = starOfTalentStep(hero, TALENT_STEPS[at]);
      // The list comes first, because the lock and the grey cover are set on the icons that it
      // puts in the row.
      row.talentConfigList = HeroManager.getInstance().getHeroTalentConfigVoList(star);
      row.locked = star > hero.star;
      row.activateTalentSeq = chosenAt(hero, star);
      // Every row gets the selected talent, including those that don't contain it, so that a mark
      // from an earlier selection doesn't remain in another row.
      row.updateSelect(talent);
    });
    describeTalent(talent, this.gTxtName, this.gTxtDesc);
    this.gTxtState.text = this.objection;
  }

  private showCost(): void {
    this.gCost.setData(TALENT_CHANGE_PRICE.tid, TALENT_CHANGE_PRICE.count);
  }

  private change(): void {
    // The getter is evaluated once here, so the message and the check below use the same answer.
    const { gTalent: talent, gHeroId: heroId, objection } = this;
    if (objection) Message.show(objection);
    if (objection || !talent || !canPay([TALENT_CHANGE_PRICE])) return;
    // Nothing is redrawn here; the rows follow when the hero update arrives.
    attempt(C_HERO_CHANGE_TALENT, { heroId, star: talent.star, seq: talent.seq })
      .until(M_HERO_CHANGE_TALENT)
      .done(() => Message.say(TEXT_CHANGED));
  }
}
