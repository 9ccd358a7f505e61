/*
 * Shows the achievements of all tabs in one scrolling list below a banner. Activation starts
 * listening to the manager's events and fills the list, and later events fill it again from the
 * manager, whatever data they carry.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { PopTabView } from '#ui/base/PopTabView';
import { LumScroller } from '#ui/list/LumScroller';
import { AchievementItemView } from './AchievementItemView';
import { AchievementManager } from './AchievementManager';

const BANNER = 3;
/**
 * A single update sends just one of the last three events, so without any of them the list would
 * miss that kind of change.
 */
const NEWS = [
  EventName.ACHIEVEMENT_UPDATE,
  EventName.ACHIEVEMENT_REACH,
  EventName.ACHIEVEMENT_UPDATE_SINGLE,
  EventName.ACHIEVEMENT_GET_AWARD_SUCCESS,
];

export class AchievementTabView extends PopTabView {
  gImgTop: Image;
  private gList: LumScroller;

  constructor() {
    super('skins.achievementTabView');
  }

  protected override configUI(): void {
    this.gImgTop.loadByURL(UrlManager.getAchievementHeadBg(BANNER));
    this.gList = this.addChild(new LumScroller(AchievementItemView, 612, 0, 0, 6));
    this.gList.anchors = { left: 14, top: 298, bottom: 6 };
  }

  override active(): void {
    super.active();
    for (const event of NEWS) this.listenPerFrame(event, this.refresh);
    this.gList.updateData(AchievementManager.getInstance().getAchievementListByTab(), true);
  }

  private refresh(): void {
    this.gList.updateData(AchievementManager.getInstance().getAchievementListByTab());
  }
}
