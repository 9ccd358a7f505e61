import { LayerManager } from '#core/app/LayerManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { GameManager } from '#core/state/GameManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Point } from '#engine/display/DisplayObject';
import { bringPictures } from '#engine/res/lacksPictures';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { tutorial } from '#guide/tutorial/tutorial';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { PANDECT_TIME } from './HudBars';
import { type HudView, hudQuestions } from './hudQuestions';
import { MainUI } from './MainUI';
import { MainUIManager } from './MainUIManager';

/** The HUD's place in its layer. Other features have views below and above it. */
const HUD_INDEX = 3;

/**
 * The free space above and below the overview, for the player's head and the chat. Everything between them is covered.
 */
const DRAWER = { top: 155, bottom: 166 };

/** Creates the HUD when the game starts, removes it from the screen during battles, and drops it at the logout. */
export class MainUIController extends Controller {
  private gView: MainUI | null = null;
  private gPandectPanel: HudView | null = null;

  override listNotification(): void {
    this.addEventListener(EventName.START_GAME_VIEW, this.initUI, this);
    this.addEventListener(EventName.SHOW_MAIN_UI, this.showMainUI, this);
    this.addEventListener(EventName.HIDE_MAIN_UI, this.hideMainUI, this);
    this.addEventListener(EventName.FIGHT_OVER, () => this.gView && bringPictures(this.gView));
    this.addEventListener(EventName.SHOW_PANDECT_VIEW, this.showPandect, this);
    this.addEventListener(EventName.HIDE_PANDECT_VIEW, this.hidePandect, this);
    this.addEventListener(EventName.OPEN_NEWCOMER_BUFF_PANEL, () =>
      PopPanelManager.creatPanel('mainUI.NewcomerTipsView')?.open(),
    );
    // This event may come with the player's data, before the HUD exists. So the manager remembers it.
    this.addEventListener(EventName.UPDATE_SUPER_VIP_ICON, ({ data }: LumEvent<boolean>) => {
      MainUIManager.getInstance().isShowSuperVip = Boolean(data);
    });
  }

  /** Creates the HUD, except for a new player, who first sees the prelude's battle without it. */
  override gameStartCallBack(): void {
    if (!tutorial.checkIsInGuide('PRELUDE', 1)) this.initUI();
  }

  /** Creates the HUD. An existing one isn't changed, since a reconnection must not show it over a battle. */
  initUI(): void {
    if (this.gView) return;
    this.gView = new MainUI();
    LayerManager.mainUILayer.addChildAt(this.gView, HUD_INDEX);
  }

  /** Whether the player has opened the "more" bar, the overview or a group of icons. */
  get hasOpenMenu(): boolean {
    return this.gView?.bars.hasOpenMenu ?? false;
  }

  /** The place of a function's icon on the stage, towards which its window closes. Null if there is none. */
  getSceneIconPos(systemId: number): Point | null {
    return this.gView?.getSceneIconPos(systemId) ?? null;
  }

  override clear(): void {
    for (const view of [this.gPandectPanel, this.gView]) {
      if (view) stopTweens(view);
      view?.removeFromParent();
      view?.dispose?.();
    }
    this.gPandectPanel = null;
    this.gView = null;
  }

  private showMainUI(): void {
    if (this.gView) LayerManager.mainUILayer.addChild(this.gView);
    this.dispatcherEvent(EventName.REFRESH_WAR_ACTIVITY_ICON_VISIBLE, true);
  }

  private hideMainUI(): void {
    this.dispatcherEvent(EventName.HIDE_PANDECT_VIEW);
    this.gView?.removeFromParent();
    this.dispatcherEvent(EventName.REFRESH_WAR_ACTIVITY_ICON_VISIBLE, false);
  }

  private showPandect(): void {
    this.gPandectPanel ??= hudQuestions.makeView.pandect?.() ?? null;
    const panel = this.gPandectPanel;
    if (!panel) return;
    const top = DRAWER.top + GameManager.getInstance().topOffsetY;
    panel.position.set(-panel.width, top);
    panel.height = GameUtil.stageHeight - DRAWER.bottom - top;
    tween(panel, { replace: true }).to({ x: 0 }, PANDECT_TIME, ease.back.inOut);
    LayerManager.mainUILayer.addChild(panel);
  }

  private hidePandect(): void {
    const panel = this.gPandectPanel;
    if (!panel?.parent) return;
    tween(panel, { replace: true })
      .to({ x: -panel.width }, PANDECT_TIME, ease.back.inOut)
      .call(() => panel.removeFromParent());
  }
}
