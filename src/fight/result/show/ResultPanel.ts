import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { FightStatisticsRequest } from '../../data/events';
import type { FightVo } from '../../data/FightVo';
import { statisticsRequestOf } from '../statistics/statisticsRequest';
import { CloseCountdown } from './CloseCountdown';
import { Cues } from './Cues';
import type { ResultTitle, TitleShow } from './ResultTitle';

const BACKGROUND_GRID = { x: 73, y: 120, width: 440, height: 12 };
const DROP_TIME = 350;
const BUTTON_GAP = 60;
const STATISTICS_LABEL_Y = 57;

/**
 * The base of all views of a fight's result. It has the title, the block that drops down from it, and a button that
 * counts down.
 */
export abstract class ResultPanel extends PopPanel {
  /** Set if another fight follows this one. */
  isEnterNext = false;

  gTitle: ResultTitle;
  gGroupBg: Group;
  gResultBg: Image;
  gBtnSure: SimpleButton;
  gBtnNext?: SimpleButton;
  gBtnStatistics?: SimpleButton;

  protected gFightVo: FightVo | null = null;
  /** The view's animations. They are stopped when the view leaves the stage or shows another fight. */
  protected readonly cues = new Cues();
  protected readonly countdown: CloseCountdown;
  private readonly blockLine: number;

  constructor(skinName: string, backgroundUrl: string) {
    super(skinName, { ...Frame.BARE, bgIsAtTheTop: true });
    this.blockLine = this.gGroupBg.y;
    this.gResultBg.scale9Grid = BACKGROUND_GRID;
    this.gResultBg.loadByURL(backgroundUrl);
    this.countdown = new CloseCountdown(this.gBtnSure, () => this.confirm());
    this.onTap(this.gBtnSure, () => this.confirm());
    if (!this.gBtnStatistics) return;
    this.gBtnStatistics.setLabelY(STATISTICS_LABEL_Y);
    this.onTap(this.gBtnStatistics, () => this.gFightVo && this.showStatistics(this.gFightVo));
  }

  override deActive(): void {
    super.deActive();
    this.clear();
  }

  /** Opens the view and plays its title. After that, `showContent` is called. */
  protected present(fight: FightVo | null, title: TitleShow): void {
    this.clear();
    this.gFightVo = fight;
    this.isEnterNext = false;
    for (const part of [this.gGroupBg, this.gBtnSure, this.gBtnNext, this.gBtnStatistics]) {
      if (part) part.visible = false;
    }
    this.gTitle.prepare(title);
    this.open();
    this.gTitle.play(title, () => this.dropBlock());
  }

  /** Shows the view's content. Called when the block has come down. */
  protected abstract showContent(): void;

  /** Removes everything that was shown for the last fight. */
  protected clear(): void {
    this.cues.stop();
    this.countdown.stop();
  }

  protected showButtons(hasNext = false): void {
    const { gBtnSure, gBtnNext, gBtnStatistics } = this;
    // If the city has reached a new level, its window opens after the fight, so no next fight is offered.
    const offersNext = hasNext && !MainCityPanelManager.getInstance().gIsUpgrade;
    const middle = this.gWidth / 2;
    gBtnSure.x = middle - (offersNext ? gBtnSure.width + BUTTON_GAP / 2 : gBtnSure.width / 2);
    gBtnSure.visible = true;
    if (gBtnNext) {
      gBtnNext.x = middle + BUTTON_GAP / 2;
      gBtnNext.visible = offersNext;
    }
    if (gBtnStatistics) gBtnStatistics.visible = this.gFightVo?.hasStatistics ?? false;
  }

  protected confirm(): void {
    this.close();
  }

  /** Opens the statistics. The countdown stops, so that the player can read them. */
  protected showStatistics(fight: FightVo): void {
    this.countdown.stop();
    this.appDispatcher(EventName.OPEN_FIGHT_STATISTICS_PANEL, this.statisticsRequest(fight));
  }

  /**
   * What the window of statistics shows about the two sides. Modes that know more than the fight's record override
   * this.
   */
  protected statisticsRequest(fight: FightVo): FightStatisticsRequest {
    return statisticsRequestOf(fight);
  }

  private dropBlock(): void {
    const { gGroupBg: block, blockLine } = this;
    const { width, height } = block;
    const clip = { x: 0, y: height, width, height: 0 };
    block.y = blockLine - height;
    block.mask = clip;
    block.visible = true;
    this.cues.move(clip).to({ y: 0, height }, DROP_TIME, ease.bounce.out);
    this.cues
      .move(block)
      .to({ y: blockLine }, DROP_TIME, ease.bounce.out)
      .call(() => {
        block.mask = null;
        this.showContent();
      });
  }
}
