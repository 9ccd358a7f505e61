/*
 * Lists the achievements of the chosen tab in rows and keeps them in step with the server. Opening
 * the window or changing the tab rebuilds the list from the manager's records; a changed record
 * redraws the rows and, once claimed, moves its row to a new place. The index of a row in `gLines`
 * stands for its place on screen, both when the list is built and when a move starts.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { stopTweens } from '#engine/time/tween';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { HeroFormationAchieveItem } from './HeroFormationAchieveItem';
import { HeroFormationManager } from './HeroFormationManager';
import { AchieveState, claimableFirst, type HeroFormationAchieveVo } from './records';

const TITLE = 7107;
const TEXT_TABS: readonly number[] = [1000174, 1000175];
const LINE_HEIGHT = 160;
/**
 * Rows from the sixth on are put in place without the slide.
 */
const SLIDING_LINES = 5;

/** Lists the rewards for the number of active formations, and for their levels. */
export class HeroFormationAchievePanel extends PopPanel {
  gScroller: Scroller;
  gListGroup: Group;
  private gTabBar: TabBar;
  private gLines: HeroFormationAchieveItem[];

  constructor() {
    super('skins.heroFormationAchievePanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gLines = [];
    this.gTabBar = this.addChild(new TabBar(1, 'page'));
    this.gTabBar.position.set(18, 56);
    this.gTabBar.setTabs(TEXT_TABS.map((id) => new TabData(170, LanguageUtil.getLanguage(id))));
    // Set before the listener is added, so this choice doesn't build the list. `active` does that
    // when the window opens.
    this.gTabBar.changeIndexOnly(0);
    this.gTabBar.addEventListener(TabBar.TAB_CHANGE, this.buildList, this);
    this.gScroller.addEventListener(EngineEvent.CHANGE, this.hideLinesOutOfSight, this);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.UPDATE_FORMATION_ACHIEVE_LIST, this.onChanged);
    this.listen(EventName.UPDATE_FORMATION_RED, this.updateDots);
  }

  override active(): void {
    super.active();
    this.buildList();
    this.updateDots();
  }

  /**
   * Disposes of the rows and empties `gLines`, so the next opening creates new ones.
   */
  override deActive(): void {
    super.deActive();
    this.keepLines(0);
  }

  /**
   * Sorts the manager's own array in place, on each read. `onChanged` relies on this to find the
   * new place of a claimed achievement.
   */
  private get sorted(): HeroFormationAchieveVo[] {
    const { achieveActivaRewardList, achieveLevelRewardList } = HeroFormationManager.getInstance();
    return (this.gTabBar.index === 0 ? achieveActivaRewardList : achieveLevelRewardList).sort(claimableFirst);
  }

  private buildList(): void {
    const { sorted } = this;
    this.gListGroup.scrollV = 0;
    this.keepLines(sorted.length);
    sorted.forEach((achievement, at) => {
      // Rows from the last build are used again, and new ones are made just for places that have
      // none. With 5 rows and 8 achievements, three are added.
      this.gLines[at] ??= this.gListGroup.addChild(new HeroFormationAchieveItem());
      const line = this.gLines[at];
      // A row used again may still be sliding, and that tween would overwrite the position set
      // next.
      stopTweens(line);
      line.position.set(0, LINE_HEIGHT * at);
      line.setData(achievement);
      if (at < SLIDING_LINES) MoveMotionUtil.moveOutInItem(line, 0, at);
    });
    this.hideLinesOutOfSight();
  }

  /**
   * Keeps the first `count` rows and removes the rest: of 8 rows with a count of 5, those at 5, 6
   * and 7 go. A count of 0 removes them all.
   */
  private keepLines(count: number): void {
    for (const line of this.gLines.splice(count)) {
      // Comes before `dispose`, so that no tween goes on changing a row that is gone.
      stopTweens(line);
      line.removeFromParent();
      line.dispose();
    }
  }

  private hideLinesOutOfSight(): void {
    PopPanel.setScrollItemVisible(this.gScroller.height, this.gListGroup);
  }

  private onChanged({ data: changed }: LumEvent<HeroFormationAchieveVo>): void {
    for (const line of this.gLines) line.updateState();
    // Gives -1 if the changed achievement belongs to the other tab. Nothing moves then, nor when
    // an achievement merely becomes claimable; that one gets its new place at the next
    // `buildList`.
    const from = this.gLines.findIndex(({ achievement }) => achievement === changed);
    if (from < 0 || changed.state !== AchieveState.CLAIMED) return;
    for (const line of this.gLines) {
      // `hideLinesOutOfSight` may have hidden rows that the move brings into view. It is handed to
      // `doUpDownMovie` below to hide them again.
      line.visible = true;
      // `doUpDownMovie` stops the slide with which the rows appear. So each row is first put where that slide would
      // end.
      line.x = 0;
      line.alpha = 1;
    }
    // `from` was found in the rows' old order, while this reads the list after sorting it anew.
    // The two together describe the move.
    const to = this.sorted.indexOf(changed);
    MoveMotionUtil.doUpDownMovie(this.gLines, from, to, LINE_HEIGHT, this.hideLinesOutOfSight, this);
  }

  private updateDots(): void {
    const { hasAchieveActiveRed, hasAchieveLvRed } = HeroFormationManager.getInstance();
    // The order matters, because the index is the tab: 0 for activations and 1 for levels, as in
    // `sorted`.
    [hasAchieveActiveRed, hasAchieveLvRed].forEach((waits, tab) => {
      if (waits) this.gTabBar.showTipIcon(tab);
      else this.gTabBar.hidTipIcon(tab);
    });
  }
}
