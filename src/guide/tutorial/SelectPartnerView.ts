/*
 * Lets the player look at the partners one by one and sends the server the one he settles on.
 * `select` shows a partner and keeps her id in `heroId`, and `choose` sends that id. The view
 * stays open until the choice is confirmed, then removes itself and dispatches CLOSE.
 */
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import { EngineEvent } from '#engine/events/EngineEvent';
import { heroSpeaker } from '#pve/story/speakers';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { GuideView } from './GuideView';
import { PARTNERS } from './partner';

const DIMMED = 0x777777;

/** The view in which a new player chooses his partner. */
export class SelectPartnerView extends GuideView {
  [part: `g${'Head' | 'Halo'}${number}`]: Image;
  gImgBg: Image;
  gImgFigure: Image;
  gTxtName: Label;
  gTxtWords: Label;
  gBtnChoose: SimpleButton;
  private heroId = 0;

  constructor() {
    super('skins.selectPartnerView');
    this.gImgBg.loadByURL(UrlManager.getPartnerBgUrl());
    // The heads and halos of the skin count from 0, like `PARTNERS`.
    PARTNERS.forEach(({ heroId }, at) => {
      this[`gHead${at}`].loadByURL(UrlManager.getHeroRoundHead(heroId));
      this.onTap(this[`gHead${at}`], () => this.select(at));
    });
    this.onTap(this.gBtnChoose, this.choose);
    // A partner is selected from the start, so `heroId` is never 0 when the button is tapped. She
    // is the same one that `partnerId` falls back on.
    this.select(1);
  }

  showPanel(): void {
    LayerManager.guideLayer.addChild(this);
  }

  private select(chosen: number): void {
    const { heroId, textId } = PARTNERS[chosen];
    const { name, portrait } = heroSpeaker(heroId);
    this.heroId = heroId;
    this.gImgFigure.loadByURL(portrait);
    this.gTxtName.htmlText = name;
    this.gTxtWords.text = LanguageUtil.getLanguage(textId);
    // All heads and halos are tinted anew, which also resets the previous selection. White leaves
    // a picture's colours unchanged, and the greys darken it.
    for (const at of PARTNERS.keys()) {
      this[`gHead${at}`].tint = at === chosen ? 0xffffff : DIMMED;
      this[`gHalo${at}`].tint = at === chosen ? 0xffffff : 0x555555;
    }
  }

  private choose(): void {
    attempt(EventName.SEND_CHOOSE_BEAUTY, this.heroId)
      .until(EventName.UPDATE_CHOOSE_BEAUTY)
      .done(() => {
        // The view may have been removed while the answer was on its way. CLOSE would then start a
        // battle after the prelude has ended.
        if (!this.stage) return;
        this.removeFromParent();
        this.dispatchEventWith(EngineEvent.CLOSE);
      });
  }
}
