import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { BottomIconBarView } from '../iconBar/BottomIconBarView';
import { LeftIconBarView } from '../iconBar/LeftIconBarView';
import { SceneTopIconBarView } from '../iconBar/SceneTopIconBarView';
import { HudPart } from './HudPart';
import type { MainUI } from './MainUI';

/** Milliseconds for the overview and its button to slide in or out. */
export const PANDECT_TIME = 400;
const PANDECT_WIDTH = 410;
const FADE_TIME = 200;
/** The distance from the bottom of the stage. */
const BOTTOM_BAR_Y = 182;
/** The distance from the right edge. */
const TOP_BAR_X = 86;
/** The y of the lowest war icon. The others are above it. */
const WAR_BAR_Y_IN_CITY = 560;
const WAR_BAR_ON_MAPS = { x: 14, y: 760 };

/** Creates and places the bars of icons and the overview, and hides them outside the city. */
export class HudBars extends HudPart {
  readonly gSceneTopIconBar = new SceneTopIconBarView();
  readonly gBottomIconBar = new BottomIconBarView();
  readonly gLeftIconBar = new LeftIconBarView();
  gBottomVisible = false;
  private gTopVisible = true;
  private gLeftVisible = true;
  private gShowPandect = false;

  constructor(hud: MainUI) {
    super(hud);
    hud.gGroupTopBar.addChildAt(this.gSceneTopIconBar, 0);
    hud.gGroupLeftBar.addChild(this.gLeftIconBar);
    hud.addChild(this.gBottomIconBar);
    this.showView('warIconBar', hud.gWarIconBar);
    hud.buttons.add(hud.gBtnMoreControl, () => this.openBottom(!this.gBottomVisible));
    hud.buttons.add(hud.gBtnTopControl, () => this.unfoldTop(false));
    hud.buttons.add(hud.gBtnTopControl2, () => this.unfoldTop(true));
    hud.buttons.add(hud.gBtnQueue, () => {
      GameDispatcher.send(this.gShowPandect ? EventName.HIDE_PANDECT_VIEW : EventName.SHOW_PANDECT_VIEW);
    });
    // The button moves together with the overview, whatever opens or closes it.
    this.listen(EventName.SHOW_PANDECT_VIEW, () => this.slideToggle(true));
    this.listen(EventName.HIDE_PANDECT_VIEW, () => this.slideToggle(false));
    this.listen(EventName.RIGHT_TOP_ICON_VISIBLE, ({ data }: LumEvent<{ visible: boolean }>) =>
      this.unfoldTop(data.visible),
    );
    this.listen([EventName.ADD_RIGHT_TOP_ICON_COMPLETE, EventName.REMOVE_RIGHT_TOP_ICON], this.setBtnTopControlVisible);
    this.listen(EventName.REFRESH_WAR_ACTIVITY_ICON_VISIBLE, ({ data }: LumEvent<boolean>) => {
      hud.gWarIconBar.visible = data;
    });
    this.listen(
      [
        EventName.MAIN_CITY_UPGRADE_LEVEL,
        EventName.BUILDING_LEVEL_CHANGE,
        EventName.CITY_UPDATE,
        // This is also sent when the first task has come, or when one is done but not handed in yet.
        EventName.MAIN_TASK_BUBBLE_UPDATE,
        // Some activities end at midnight. The server's message about this may come a moment earlier, so their icons
        // are checked again.
        EventName.NEW_DAY,
      ],
      this.updateIcons,
    );
    this.listen(EventName.REFRESH_MAIN_UI, this.showToggle);
  }

  get hasOpenMenu(): boolean {
    return this.gBottomVisible || this.gShowPandect || this.gSceneTopIconBar.hasOpenGroup;
  }

  override active(): void {
    this.updateIcons();
  }

  override dispose(): void {
    stopTweens(this.hud.gGroupPandect);
    stopTweens(this.hud.gGroupWays);
    for (const bar of [this.gSceneTopIconBar, this.gBottomIconBar, this.gLeftIconBar]) bar.dispose();
    super.dispose();
  }

  place(): void {
    this.hud.gGroupTopBar.x = this.hud.width - TOP_BAR_X;
    this.gBottomIconBar.y = this.hud.height - BOTTOM_BAR_Y;
  }

  /** Shows or hides the bars that belong only to the main city, and closes those that the player has opened. */
  show(inMainCity: boolean): void {
    const { hud } = this;
    if (this.gShowPandect) GameDispatcher.send(EventName.HIDE_PANDECT_VIEW);
    stopTweens(hud.gGroupPandect);
    hud.gGroupPandect.x = 0;
    this.showToggle();
    // Both bars disappear at once, since the next scene has buttons of its own in their places.
    hud.gGroupTopBar.visible = hud.gGroupLeftBar.visible = inMainCity;
    this.unfoldTop(inMainCity);
    this.openBottom(false);
    if (this.gLeftVisible !== inMainCity) this.gLeftIconBar.goTween(inMainCity);
    this.gLeftVisible = inMainCity;
    hud.gWarIconBar.visible = true;
    // In the city, the war icons are beside the column of activities. The maps use the right edge for other things.
    if (inMainCity) hud.gWarIconBar.position.set(hud.width - 2 * TOP_BAR_X, WAR_BAR_Y_IN_CITY);
    else hud.gWarIconBar.position.set(WAR_BAR_ON_MAPS.x, WAR_BAR_ON_MAPS.y);
  }

  /** Opens or closes the bar. It takes the place of the buttons above the bottom row. */
  openBottom(open: boolean): void {
    if (open === this.gBottomVisible) return;
    const { gGroupWays, gBtnMoreControl } = this.hud;
    this.gBottomVisible = open;
    this.gBottomIconBar.goTween(open);
    gBtnMoreControl.source = open ? 'mainUI_json.mainUI_btn_less_png' : 'mainUI_json.mainUI_btn_more_png';
    gGroupWays.visible = true;
    tween(gGroupWays, { replace: true })
      .to({ alpha: open ? 0 : 1 }, FADE_TIME)
      .call(() => {
        gGroupWays.visible = !open;
      });
  }

  private unfoldTop(unfolded: boolean): void {
    if (unfolded !== this.gTopVisible) this.gSceneTopIconBar.goTween(unfolded);
    this.gTopVisible = unfolded;
    this.setBtnTopControlVisible();
  }

  private setBtnTopControlVisible(): void {
    const filled = this.gSceneTopIconBar.iconCount > 0;
    this.hud.gBtnTopControl.visible = filled && this.gTopVisible;
    this.hud.gBtnTopControl2.visible = filled && !this.gTopVisible;
  }

  private showToggle(): void {
    this.hud.gGroupPandect.visible = this.hud.scenes.inMainCity;
  }

  private slideToggle(out: boolean): void {
    if (out === this.gShowPandect) return;
    this.gShowPandect = out;
    tween(this.hud.gGroupPandect, { replace: true }).to({ x: out ? PANDECT_WIDTH : 0 }, PANDECT_TIME, ease.back.inOut);
  }

  private updateIcons(): void {
    SystemOpenManager.getInstance().updateSystemIcon();
  }
}
