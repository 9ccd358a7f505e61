import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import { tutorial } from '#guide/tutorial/tutorial';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryManager } from '../nation/CountryManager';
import { CAMPS, mottoOfCamp, nameOfCamp } from './campNames';
import { C_JOIN_CAMP, M_JOIN_CAMP } from './messages';

const TEXT_JOIN = 7601502;
const TITLE = 7601;
const RULERS = [1001, 3001, 2001];
const DIMMED = 0x666666;
const GUIDED = { stage: 'COUNTRY', step: 3 };

/** The window in which a player without a nation chooses one. */
export class ChooseCountryPanel extends PopPanel {
  [part: `gImgIcon${number}`]: Image;
  gImgBg: Image;
  gImgRuler: Image;
  gTxtMotto: Label;
  gBtnJoin: SimpleButton;
  private camp: number;

  constructor() {
    super('skins.chooseCountryPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    for (const camp of CAMPS) {
      this[`gImgIcon${camp}`].loadByURL(UrlManager.getCampIcon(camp));
      this.onTap(this[`gImgIcon${camp}`], () => this.select(camp));
    }
    this.onTap(this.gBtnJoin, this.join);
  }

  override open(): void {
    super.open();
    // Suggests the nation with the fewest members.
    this.select(CountryManager.getInstance().gCountryNumId || CAMPS[1]);
    // The tutorial continues only for players with a nation, so the window can't be closed during it.
    if (this.gBtnClose) this.gBtnClose.visible = !tutorial.checkIsInGuide(GUIDED.stage, GUIDED.step);
    tutorial.pointAt({ ...GUIDED, view: this.gBtnJoin, tap: () => this.join() });
  }

  private select(chosen: number): void {
    this.camp = chosen;
    for (const camp of CAMPS) this[`gImgIcon${camp}`].tint = camp === chosen ? 0xffffff : DIMMED;
    this.gImgBg.loadByURL(UrlManager.getCampLandUrl(chosen));
    this.gImgRuler.loadByURL(UrlManager.getSelectGrilTalkBgUrl(RULERS[chosen - 1]));
    this.gTxtMotto.text = mottoOfCamp(chosen);
    this.gBtnJoin.label = LanguageUtil.getLanguage(TEXT_JOIN, nameOfCamp(chosen));
  }

  private join(): void {
    // The finger's tap area is smaller than the button. A tap beside it also has to advance the tutorial.
    if (tutorial.checkIsInGuide(GUIDED.stage, GUIDED.step)) tutorial.recordNextGuideStep();
    attempt(C_JOIN_CAMP, { camp: this.camp })
      .until(M_JOIN_CAMP)
      .failed(() => this.close());
  }
}
