/*
 * Lets the player choose one of four camps and shows how many dungeons of each are passed. The
 * banners are wired once in `configUI`, while the progress is drawn on opening and at each update
 * event. Taps only send events, and the controller opens the windows for the camp battles.
 */
import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { CampBattleManager } from './CampBattleManager';

const TEXT_PROGRESS = 7617301;

/** The window in which the player chooses a camp, with buttons for ranking, awards and shop. */
export class CampBattlePanel extends PopPanel {
  gImgCamp_1: Image;
  gImgCamp_2: Image;
  gImgCamp_3: Image;
  gImgCamp_4: Image;
  gTxtProgress_1: Label;
  gTxtProgress_2: Label;
  gTxtProgress_3: Label;
  gTxtProgress_4: Label;
  gBtnRank: SimpleButton;
  gBtnAward: SimpleButton;
  gBtnShop: SimpleButton;

  constructor() {
    super('skins.campBattlePanel', Frame.MAIN);
    this.setImgTitle(315);
  }

  protected override configUI(): void {
    // The order of the array matters: a banner's position plus one is its camp, so the first
    // banner loads the picture of camp 1 and opens its ladder.
    [this.gImgCamp_1, this.gImgCamp_2, this.gImgCamp_3, this.gImgCamp_4].forEach((banner, at) => {
      banner.loadByURL(UrlManager.getCampBattleBannerUrl(at + 1));
      this.onTap(banner, () => {
        // This panel closes first; the ladder brings it back when it is closed in turn.
        this.close();
        this.appDispatcher(EventName.OPEN_CAMP_BATTLE_DUP_PANEL, at + 1);
      });
    });
    this.onTap(this.gBtnRank, () => this.appDispatcher(EventName.OPEN_CAMP_BATTLE_RANK_PANEL));
    this.onTap(this.gBtnAward, () => this.appDispatcher(EventName.OPEN_CAMP_BATTLE_STAGE_AWARD_PANEL));
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_PROPSHOP_VIEW, PropShopType.CAMP_BATTLE));
  }

  override active(): void {
    super.active();
    this.listen(EventName.CAMP_BATTLE_INFO_UPDATE, this.updateView);
    // Passed dungeons and the states of awards arrive in separate messages with separate events.
    // The labels depend on the first, the mark on the award button on the second.
    this.listen(EventName.CAMP_BATTLE_STAGE_AWARD_UPDATE, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const manager = CampBattleManager.getInstance();
    // The labels must stand in the same order as the banners, as the camp is again the position
    // plus one. A camp with 2 of its 10 dungeons passed yields the numbers 2 and 10.
    [this.gTxtProgress_1, this.gTxtProgress_2, this.gTxtProgress_3, this.gTxtProgress_4].forEach((label, at) => {
      const ladder = manager.getConfigListByType(at + 1);
      const passed = ladder.filter(({ id }) => manager.checkPass(id));
      label.text = LanguageUtil.getLanguage(TEXT_PROGRESS, passed.length, ladder.length);
    });
    // The mark shows as long as at least one stage award is ready to be claimed.
    this.gBtnAward.marked = manager.isShowBubble();
  }
}
