/*
 * Keeps the head area of the HUD in step with the player's record and the main city's experience.
 * Each subject has its own update method, which rewrites all of its texts and pictures from the
 * current values, so it can run at any time and in any order. Events call these methods, and
 * active calls them all once more when the HUD comes onto the stage. The glow is separate: show
 * starts it and deActive stops it.
 */
import { EventName } from '#core/bus/EventName';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { MilitaryRankManager } from '#player/rank/MilitaryRankManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { MainCityInfoVo } from '../level/MainCityInfoVo';
import { HudPart } from './HudPart';
import type { MainUI } from './MainUI';

const TEXT_VIP = 70;
const SHEET = 'mainUI_json';
const BAR_MARGIN = 2;
const GLOW_TIME = 1100;
/** The width for the power and the rank, which stand in the same line. */
const FIGHT_ROOM = 150;

/** The player's head, name, level and experience. */
export class HudHead extends HudPart {
  readonly gExpProgress: UIProgressBar;

  constructor(hud: MainUI) {
    super(hud);
    this.gExpProgress = UIManager.createProgressBar(hud.gExpBar, hud.gExpGroove, 0, 0, BAR_MARGIN, BAR_MARGIN);
    const player = hud.selfPlayerVo;
    for (const change of [
      SelfPlayerVo.NAME_CHANGE,
      SelfPlayerVo.UPDATE_AVATAR,
      SelfPlayerVo.FIGHT_CHANGE,
      SelfPlayerVo.MILITARY_UPDATE,
    ]) {
      this.listen(player, change, this.updatePlayer);
    }
    this.listen(EventName.VIP_LEVEL_CHANGE, this.updatePlayer);
    this.listen(player, SelfPlayerVo.CAMP_VALUE_UPDATE, this.updateCampid);
    this.listen(hud.mainCityVo, MainCityInfoVo.MAINCITY_EXP_CHANGE, this.onExpChangeHandler);
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.onExpChangeHandler);
    hud.buttons.lead(hud.gGroupPortrait, EventName.SHOW_ROLE_MESSAGE);
    hud.buttons.lead(hud.gGroupVip, EventName.OPEN_VIP_PANEL);
    hud.buttons.lead(hud.gGroupFight, EventName.OPEN_FIGHTING_POWER_PANEL);
  }

  override active(): void {
    this.updatePlayer();
    this.updateCampid();
    this.onExpChangeHandler();
    // Passes on the present visibility just to start the glow, since show starts none while the
    // HUD is off the stage.
    this.show(this.hud.gGroupHead.visible);
  }

  /**
   * Runs also at the start of each call of show, so whatever is added here happens then too, not
   * only when the HUD leaves.
   */
  override deActive(): void {
    stopTweens(this.hud.gProgressEffect);
    stopTweens(this.hud.gExpEffect);
  }

  /** Shows or hides the head. The glow of the experience bar runs only while it is visible. */
  show(shown: boolean): void {
    const { gGroupHead, gProgressEffect, gExpEffect, stage } = this.hud;
    gGroupHead.visible = shown;
    // A visible head can be shown again, for example by active. Stopping first keeps endless
    // tweens from piling up on the same two lights.
    this.deActive();
    if (!shown || !stage) return;
    for (const light of [gProgressEffect, gExpEffect]) {
      light.alpha = 0.2;
      tween(light, { loop: true })
        .to({ alpha: 1 }, GLOW_TIME, ease.quad.inOut)
        .to({ alpha: 0.2 }, GLOW_TIME, ease.quad.inOut);
    }
  }

  private updatePlayer(): void {
    const { hud } = this;
    const { name, sexResId, vipLevel, fight, militaryLvl } = hud.selfPlayerVo;
    hud.gImgHead.source = UrlManager.getHeroRoundHead(sexResId);
    hud.gTxtName.text = name;
    hud.gTxtVip.text = `${LanguageUtil.getStaticLanguage(TEXT_VIP)}${vipLevel}`;
    // A level without an entry gives an empty rank, which leaves the whole room to the power.
    hud.gTxtRank.text = MilitaryRankManager.getInstance().getCfgVoByLv(militaryLvl)?.militaryName ?? '';
    hud.gTxtFight.text = `${fight}`;
    // Needs the new rank text, so it comes after that is set. A rank 60 wide leaves 90 for the
    // power.
    hud.gTxtFight.width = FIGHT_ROOM - hud.gTxtRank.textWidth;
  }

  private onExpChangeHandler(): void {
    const { hud, gExpProgress } = this;
    const { mainCityLevel, currentExp, totalExp } = hud.mainCityVo;
    // A total of 0 would make the division useless, so it gives an empty bar. Otherwise the share
    // is kept between 0 and 1: 50 of 200 gives 0.25, and 250 of 200 gives 1.
    const share = totalExp ? Math.min(1, Math.max(0, currentExp / totalExp)) : 0;
    hud.gTxtLevel.text = `${mainCityLevel}`;
    gExpProgress.setValue(currentExp, totalExp);
    hud.gProgressEffect.crop = { x: 0, y: 0, width: share, height: 1 };
    // The margin is left out at both ends. With a bar 204 wide and a share of 0.25, the block
    // stands 2 + 50 = 52 to the right of the bar's x.
    hud.gExpBlock.x = gExpProgress.x + BAR_MARGIN + Math.round(share * (gExpProgress.width - 2 * BAR_MARGIN));
    hud.gExpEffect.position.copyFrom(hud.gExpBlock.position);
  }

  private updateCampid(): void {
    const { gImgCountryIcon, gBtnCampSystem, selfPlayerVo } = this.hud;
    const { campid } = selfPlayerVo;
    const merge = GameManager.getInstance().isMergeServer ? 'merge_' : '';
    // Camp 2 gives "_2", or "_merge_2" on a merged server. Camp 0 gives an empty suffix, so the
    // button takes its picture without a camp, "mainUI_btn_8_png".
    const camp = campid ? `_${merge}${campid}` : '';
    gImgCountryIcon.visible = campid !== 0;
    // With camp 0 the icon is hidden and its old source simply stays.
    if (campid) gImgCountryIcon.source = `${SHEET}.mainUI_${merge}camp${campid}_png`;
    gBtnCampSystem.source = `${SHEET}.mainUI_btn_8${camp}_png`;
  }
}
