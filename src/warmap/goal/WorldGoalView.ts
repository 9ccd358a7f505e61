/*
 * Arranges the goal's banner, the next area's banner and the progress view on the map, and decides
 * which of them show. `updateView` runs on opening, on each goal update and when the map's centre
 * changes, and takes its decisions from `WorldGoalManager` and `nextArea`. It also opens the
 * window for a goal that the player hasn't seen. Requests to show the way into an area arrive as
 * an event and go to `showGoView`.
 */
import { EventName } from '#core/bus/EventName';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { type AreaOffer, nextArea, offerArea } from './areaOffer';
import { WorldGoalGoMiniView } from './WorldGoalGoMiniView';
import { WorldGoalManager } from './WorldGoalManager';
import { WorldGoalMiniView } from './WorldGoalMiniView';
import { WorldProgressView } from './WorldProgressView';

const TEXT_ALL_DONE = 7610101;
/**
 * The area's banner hangs below the list of armies. After the last goal it moves up to the place of the goal's banner.
 */
const BANNER = { x: 2, y: 52, belowArmies: 430 };
const MANUAL = { x: 322, y: 118 };

/** What the map's HUD shows of the world goals. */
export class WorldGoalView extends BaseContainer {
  private readonly goalBanner = this.addChild(new WorldGoalMiniView());
  private readonly areaBanner = this.addChild(new WorldGoalGoMiniView());

  constructor() {
    super();
    this.touchEnabled = this.touchArea = false;
    this.goalBanner.position.set(BANNER.x, BANNER.y);
    this.addChild(new WorldProgressView()).position.set(MANUAL.x, MANUAL.y);
  }

  override active(): void {
    super.active();
    this.listen(EventName.WORLDGOAL_TASK_UPDATE, this.updateView);
    this.listen(EventName.WORLDGOAL_GO_VIEW_SHOW, ({ data }) => showGoView(data));
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MAP_CENTER_POINT_CHANG, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const goals = WorldGoalManager.getInstance();
    const isFinished = goals.getWorldGoalhasFinish();
    // The next area is looked up once the province goal or all goals are complete. Until then
    // there is no area to offer.
    const area = isFinished || goals.isProvinceGoalFinished ? nextArea() : null;
    // Hides everything until the server has sent the current goal.
    this.visible = goals.goalTargetId > 0;
    // The goal's banner gives up its place only if an area can take it. After the last goal with
    // no area left, it stays with its final pictures.
    this.goalBanner.visible = !(isFinished && area);
    this.goalBanner.setData(goals.goalTargetId);
    this.areaBanner.visible = !!area;
    // While goals remain, both banners can show, the area's at y = 430. Once all are complete it
    // takes y = 52.
    this.areaBanner.position.set(BANNER.x, isFinished ? BANNER.y : BANNER.belowArmies);
    if (area) this.areaBanner.setData(area.id, area.type);
    if (!goals.hasNewGoal || !goals.currentGoal) return;
    const tip = PopPanelManager.creatPanel('worldGoal.WorldGoalTipView');
    // The goal counts as new until its window closes, so further updates come through here while
    // it is open. Setting its data again would break off its flight.
    if (!tip || tip.isPop) return;
    tip.setData(goals.goalTargetId);
    tip.open();
  }
}

/**
 * With an offer, its window opens directly. Without one, as after a tap on the final goal banner,
 * the next area is looked up and offered, or a message says that none is left.
 */
function showGoView(offer?: AreaOffer): void {
  if (offer) {
    const view = PopPanelManager.creatPanel('worldGoal.WorldGoalGoView');
    view?.setData(offer);
    view?.open();
    return;
  }
  const area = nextArea();
  if (area) offerArea(area.id, area.type);
  else Message.say(TEXT_ALL_DONE);
}
