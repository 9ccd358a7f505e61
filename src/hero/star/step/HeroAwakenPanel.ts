/*
 * Extends the common step window with the choice of a talent for an awakening or a fly-up. The
 * choice is kept as a seq number: it returns to 1 whenever the window shows a record, changes when
 * the select panel sends its event, and goes out with the step request through `choice`. The base
 * class sets `gRecord` before it calls `showSkill`, and the talent lookup depends on that order.
 */
import { EventName } from '#core/bus/EventName';
import { single } from '#engine/base/single';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { AwakeType, type HeroStarConfigVo, StarStatus } from '../../config/growth';
import { HeroManager } from '../../own/HeroManager';
import { stepOf } from '../starRules';
import { HeroAwakenSelectTalentPanel, titleOfAwakening } from '../talent/HeroAwakenSelectTalentPanel';
import { HeroTalentIcon } from '../talent/HeroTalentIcon';
import { describeTalent } from '../talent/talentTexts';
import { HeroAwakenSuccessPanel } from './results';
import { StarStepPanel } from './StarStepPanel';

const kindOf = ({ isFlyUp }: HeroStarConfigVo) => (isFlyUp ? AwakeType.FLY_UP : AwakeType.AWAKEN);

/** The window for an awakening or a fly-up, in which the player also chooses a talent. */
export class HeroAwakenPanel extends StarStepPanel {
  gTxtName: Label;
  gTxtDesc: Label;
  gBtnTalent: SimpleButton;
  protected readonly statuses = [StarStatus.AWAKEN, StarStatus.FLY_UP];
  private gTalentIcon: HeroTalentIcon;
  private gSeq = 1;

  constructor() {
    super('skins.heroAwakenPanel');
  }

  static getInstance(): HeroAwakenPanel {
    return single(HeroAwakenPanel);
  }

  protected override configUI(): void {
    super.configUI();
    this.gTalentIcon = this.gGroupSkill.addChild(HeroTalentIcon.getIcon());
    this.gTalentIcon.position.set(44, 26);
    this.onTap(this.gBtnTalent, this.chooseTalent);
    this.onTap(this.gTalentIcon, this.chooseTalent);
  }

  protected override registerGlobalEventHandler(): void {
    // The base class listens for the finished step here; without this call the window would not
    // celebrate.
    super.registerGlobalEventHandler();
    this.listen(EventName.HERO_AWAKEN_SELECT_TALENT, ({ data }) => this.showTalent(data));
  }

  protected showSkill(to: HeroStarConfigVo): void {
    this.setSubImgTitle(titleOfAwakening(kindOf(to)));
    this.showTalent(1);
  }

  protected get result(): HeroAwakenSuccessPanel {
    return HeroAwakenSuccessPanel.getInstance();
  }

  protected override get choice(): { talentId: number } {
    return { talentId: this.gSeq };
  }

  private showTalent(seq: number): void {
    // The talents belong to the star that the step leads to, so a record with the value 9 looks up
    // star 10.
    const talent = HeroManager.getInstance().getHeroTalentConfigVo(this.gRecord.value + 1, seq);
    this.gSeq = seq;
    this.gGroupSkill.visible = talent !== null;
    this.gTalentIcon.data = talent;
    describeTalent(talent, this.gTxtName, this.gTxtDesc);
  }

  private chooseTalent(): void {
    const { from } = stepOf(this.gRecord) ?? {};
    // Once the effect plays, the step has been taken and a new choice would come too late. A step
    // of neither kind has no talent to choose.
    if (this.isCelebrating || !(from?.isAwaken || from?.isFlyUp)) return;
    if (HeroManager.getInstance().materials.mayChoose())
      HeroAwakenSelectTalentPanel.getInstance().show(from.starLv + 1, this.gSeq, kindOf(from));
  }
}
