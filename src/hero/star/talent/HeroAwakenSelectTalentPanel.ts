/*
 * Offers the talents of one star and reports the player's choice. `show` lays out the icons and
 * selects the given talent, a tap on an icon selects another, and the button sends the seq of the
 * selected one as an event. The panel that asked listens for this event, so neither a return value
 * nor a callback is needed.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { HeroTalentConfigVo } from '../../config/configs';
import { AwakeType } from '../../config/growth';
import { HeroManager } from '../../own/HeroManager';
import { TALENT_SIZE } from './HeroTalentIcon';
import { TalentIconRow } from './TalentIconRow';
import { describeTalent } from './talentTexts';

const WIDTH = 588;

export const titleOfAwakening = (kind: number): number => (kind === AwakeType.FLY_UP ? 331 : 306);

/** Lets the player choose the talent for an awakening or a fly-up. */
export class HeroAwakenSelectTalentPanel extends PopPanel {
  gImgBg: Image;
  gTxtName: Label;
  gTxtDesc: Label;
  gBtnOk: SimpleButton;
  private gSeq = 1;
  private readonly gLine = new TalentIconRow(this, (talent) => this.select(talent));

  constructor() {
    super('skins.heroAwakenSelectTalentPanel', Frame.DIALOG_NO_STRIP);
  }

  static getInstance(): HeroAwakenSelectTalentPanel {
    return single(HeroAwakenSelectTalentPanel);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getFightLogBgUrl('fightLogBoBg'));
    this.onTap(this.gBtnOk, this.confirm);
  }

  show(star: number, seq = 1, kind: number = AwakeType.AWAKEN): void {
    const heroes = HeroManager.getInstance();
    const talents = heroes.getHeroTalentConfigVoList(star);
    // Two talents stand further apart than three. The row is centred by its full width: for three,
    // (588 - 84 - 2 * 153) / 2 = 99 is left on each side, and for two, (588 - 84 - 229) / 2 =
    // 137.5.
    const pitch = talents.length === 2 ? 229 : 153;
    this.setSubImgTitle(titleOfAwakening(kind));
    this.gLine.show(talents, (WIDTH - TALENT_SIZE - pitch * (talents.length - 1)) / 2, 80, pitch);
    this.open();
    this.select(heroes.getHeroTalentConfigVo(star, seq));
  }

  override deActive(): void {
    super.deActive();
    this.gLine.show([]);
  }

  private select(talent: HeroTalentConfigVo | null): void {
    // If the star has no such talent, the choice falls back to 1.
    this.gSeq = talent?.seq ?? 1;
    this.gLine.select(talent);
    describeTalent(talent, this.gTxtName, this.gTxtDesc);
  }

  private confirm(): void {
    // Only this button sends the choice. Closing the panel in another way leaves the earlier
    // choice in force.
    this.appDispatcher(EventName.HERO_AWAKEN_SELECT_TALENT, this.gSeq);
    this.close();
  }
}
