/*
 * Plays the victory after a city fight: the title, a block that drops down, the stars, the winning
 * heroes with their experience, the yields and the awards. Two things may come in either order:
 * the end of the block's fall, which calls `showContent`, and the server's report, which calls
 * `onReport`. `isUnrolled` records the first and the manager's `fightResultRewardVo` holds the
 * second, and whichever comes later starts the content. From there a chain of callbacks leads
 * through yields and awards to the buttons.
 */
import { EventName } from '#core/bus/EventName';
import { EmbattleId } from '#core/const/EmbattleId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { type GuidePlace, tutorial } from '#guide/tutorial/tutorial';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleManager } from '#player/role/RoleManager';
import { MapManager } from '#pve/campaign/data/MapManager';
import { CityHeroManager } from '#pve/captives/CityHeroManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Arrow } from '#ui/widget/Arrow';
import { FightManager, type FightResultRewardVo } from '../../data/FightManager';
import type { FightVo } from '../../data/FightVo';
import type { AwardRow } from '../show/AwardRow';
import { sized } from '../show/Cues';
import { ResultPanel } from '../show/ResultPanel';
import { WIN_TITLES } from '../show/titles';
import type { ResultHeroes } from './ResultHeroes';

const TEXT_NO_CITY = 1000229;
const TEXT_LEVEL_TOO_LOW = 3108;
const TEXT_NO_POWER = 994136;
const TEXT_NO_GAIN = 7204005;
const TEXT_WAITING = 7204006;
const LIMIT_COLOR = '#d8a748';
/** The title until the report with the number of stars has come. */
const PLAIN_TITLE = 'fight_result_json.fightResult_win_png';
/** If the report hasn't come after this many milliseconds, the player may leave without it. */
const PATIENCE = 3000;
const SLIDE_TIME = 300;
const ARROW_AT = [264, 8] as const;
/**
 * Steps of the tutorial in which the confirm button is pointed at. If one of them is active, the
 * countdown isn't started.
 */
const GUIDED: readonly GuidePlace[] = [
  ['CITY_CONQUER_INCOME', 8],
  ['NOBILITY_AWARD', 8],
  ['BATTLE_7', 7],
  ['BATTLE_4', 7],
  ['BATTLE_6', 4],
];

/** The victory view for a city of the campaign. It opens before the server's report has come. */
export class FightResultWinView extends ResultPanel {
  gImgStar1: Image;
  gImgStar2: Image;
  gImgStar3: Image;
  gHeroes: ResultHeroes;
  gGroup_1: Group;
  gGroup_2: Group;
  gTxtOld1: Label;
  gTxtOld2: Label;
  gTxtNew1: Label;
  gTxtNew2: Label;
  gTxtNoAddExpTips: Label;
  gTxtNoTips: Label;
  gAwards: AwardRow;
  declare gBtnNext: SimpleButton;

  private readonly manager = FightManager.getInstance();
  /**
   * True from the moment the block has come down until the view is cleared. Only then may a report
   * show its content at once.
   */
  private isUnrolled = false;

  constructor() {
    super('skins.fightResultWin', UrlManager.getFightResultBg());
    for (const row of [this.gGroup_1, this.gGroup_2]) row.addChild(Arrow.getArrow()).position.set(...ARROW_AT);
    this.onTap(this.gBtnNext, this.attackNextCity);
  }

  showPanel(fight: FightVo): void {
    this.present(fight, { isWin: true, source: PLAIN_TITLE, shinesEarly: true });
    // Picks up a report that is already there. This must follow `present`, which hides the stars
    // and puts the plain title back.
    this.onReport();
  }

  override active(): void {
    super.active();
    this.listen(this.manager, FightManager.REWARD_UPDATE, this.onReport);
  }

  protected override clear(): void {
    super.clear();
    this.isUnrolled = false;
    this.clearReport();
  }

  protected showContent(): void {
    const report = this.manager.fightResultRewardVo;
    // Set before the report is looked at, so that one that comes later goes through `onReport`
    // straight to its content.
    this.isUnrolled = true;
    if (report) this.showReport(report);
    else {
      this.gTxtNoAddExpTips.text = LanguageUtil.getLanguage(TEXT_WAITING);
      this.slideIn(this.gTxtNoAddExpTips, 0);
      // The wait belongs to `cues`, so a report that comes in time cancels it through
      // `cues.stop()`.
      this.cues.after(PATIENCE, () => this.offerButtons());
    }
  }

  private get stars(): Image[] {
    return [this.gImgStar1, this.gImgStar2, this.gImgStar3];
  }

  /**
   * Besides the last fight's content, this removes the waiting text when a report arrives.
   */
  private clearReport(): void {
    this.gHeroes.clear();
    this.gAwards.clear();
    for (const part of [...this.stars, this.gGroup_1, this.gGroup_2, this.gTxtNoAddExpTips, this.gTxtNoTips]) {
      part.visible = false;
    }
  }

  private onReport(): void {
    const report = this.manager.fightResultRewardVo;
    if (!report) return;
    // While the block is still coming down, `cues` only has the block's own animation, which must not be stopped.
    if (this.isUnrolled) this.cues.stop();
    this.clearReport();
    this.showStars(report.curStar);
    if (this.isUnrolled) this.showReport(report);
  }

  private showStars(count: number): void {
    // The list is read from its end: one star takes the last title, two stars the one before it. A
    // count of 0 points past the end and falls back to index 2.
    this.gTitle.source = WIN_TITLES[WIN_TITLES.length - count] ?? WIN_TITLES[2];
    if (!count) return;
    this.stars.forEach((star, i) => {
      const rest = sized(star === this.gImgStar2 ? 0.9 : 0.8);
      star.source = i < count ? 'fight_result_json.star_png' : 'fight_result_json.star_grey_png';
      star.visible = true;
      star.alpha = 0;
      star.scale.set(3);
      // The stars start 200 ms apart. The third one waits 300 + 400 = 700 ms, shrinks from three
      // times its size in 400 ms, swells to 1.1 in 200 ms and settles in 100 ms, so it rests after
      // 1400 ms.
      this.cues
        .move(star)
        .wait(300 + 200 * i)
        .to({ alpha: 1, ...rest }, 400, ease.circ.out)
        .to(sized(1.1), 200)
        .to(rest, 100, ease.back.out);
    });
  }

  private showReport({ heroList, itemList }: FightResultRewardVo): void {
    this.gHeroes.show(heroList, this.gFightVo?.statisticsVo.attackSide.bestDpsHeroId ?? 0);
    this.showYields(() => {
      if (itemList.length) this.gAwards.show(itemList, () => this.offerButtons());
      else this.slideIn(this.gTxtNoTips, 600, () => this.offerButtons());
    });
  }

  /**
   * If neither yield has changed, one text takes the place of both rows. Otherwise both rows
   * appear, even if only one number differs. `onShown` hangs on the second row because it arrives
   * last, after 800 + 300 = 1100 ms.
   */
  private showYields(onShown: () => void): void {
    const { heroExpYield, lastheroExpYield, mainCityExpYield, lastmainCityExpYield } = RoleManager.selfPlayerVo;
    if (heroExpYield === lastheroExpYield && mainCityExpYield === lastmainCityExpYield) {
      this.gTxtNoAddExpTips.text = LanguageUtil.getLanguage(TEXT_NO_GAIN);
      this.slideIn(this.gTxtNoAddExpTips, 500, onShown);
      return;
    }
    this.gTxtOld1.text = `${lastheroExpYield}`;
    this.gTxtNew1.text = `${heroExpYield}`;
    this.gTxtOld2.text = `${lastmainCityExpYield}`;
    this.gTxtNew2.text = `${mainCityExpYield}`;
    this.slideIn(this.gGroup_1, 500);
    this.slideIn(this.gGroup_2, 800, onShown);
  }

  /** Slides a part in from the left to its place in the skin. */
  private slideIn(part: DisplayObject, delay: number, onArrival = () => {}): void {
    part.visible = true;
    // The pivot is moved and not the position, so the place given by the skin stays untouched. A
    // pivot of one view width draws the part that far to the left, and 0 brings it home.
    part.pivot.x = this.gWidth;
    this.cues.move(part.pivot).wait(delay).to({ x: 0 }, SLIDE_TIME, ease.quad.out).call(onArrival);
  }

  /**
   * This can run twice for one fight: when the wait for the report is over, and again after a late
   * report. The buttons are laid out each time, but the countdown or the tutorial's pointer starts
   * only once. `isFirstOffer` must be read before `showButtons`, which makes the confirm button
   * visible.
   */
  private offerButtons(): void {
    const isFirstOffer = !this.gBtnSure.visible;
    // If a hero was captured, his window opens after the fight, so no next fight is offered.
    const hasNext = MapManager.getInstance().getNewestOpenCityVo() !== null;
    this.showButtons(hasNext && !CityHeroManager.getInstance().isNeedOpenView);
    if (!isFirstOffer) return;
    const guided = GUIDED.find(([stage, step]) => tutorial.checkIsInGuide(stage, step));
    if (guided) this.pointAtConfirm(guided);
    else this.countdown.start();
  }

  private pointAtConfirm([stage, step]: GuidePlace): void {
    const { gBtnSure: view } = this;
    tutorial.pointAt({ stage, step, view, tap: () => this.confirm() });
  }

  /**
   * The conditions are checked at the tap, because level and power can have changed since the
   * button was offered. If one fails, a message names the reason and the view stays open.
   */
  private attackNextCity(): void {
    const campaign = MapManager.getInstance();
    const city = campaign.getNewestOpenCityVo()?.cityvo;
    if (!city) Message.say(TEXT_NO_CITY);
    else if (cityLevel() < city.levelLimit) {
      const limit = `<font color="${LIMIT_COLOR}">${city.levelLimit}</font>`;
      Message.say(TEXT_LEVEL_TOO_LOW, limit);
    } else if (!campaign.isSweepPowerEnough()) Message.say(TEXT_NO_POWER);
    else {
      campaign.pastCityVO = city;
      // Set before `close`, so that whatever runs on closing already sees it. `present` resets it
      // for the next fight.
      this.isEnterNext = true;
      this.close();
      // The map is opened first, so that the player is there if the server refuses the attack.
      this.appDispatcher(EventName.SHOW_CITY_MAP, { mapId: city.regionId, notShowLoadView: true });
      this.appDispatcher(EventName.ATTACK_CITY, { embattleId: EmbattleId.NORMAL_ONE, cityId: city.id });
    }
  }
}
