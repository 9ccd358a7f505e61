import { type BusEvent, EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import { ease } from '#engine/time/ease';
import { tween } from '#engine/time/tween';
import { AchievementManager } from '#guide/achievement/AchievementManager';
import { TaskManager } from '#guide/task/TaskManager';
import { DragonArteryManager } from '#hero/artery/DragonArteryManager';
import { HeroFormationManager } from '#hero/collection/HeroFormationManager';
import { CountryTreasureManager } from '#items/countryTreasure/CountryTreasureManager';
import { MilitaryRankManager } from '#player/rank/MilitaryRankManager';
import type { ActivityBaseIcon } from './ActivityBaseIcon';
import type { BaseIcon } from './BaseIcon';
import { BaseIconContainer } from './BaseIconContainer';

const PER_ROW = 5;
const PITCH = 75;
const SLIDE_TIME = 400;
/** The bar's x, relative to the right edge of the stage. */
const PLACE = { shown: -100, hidden: 500, slidOut: 600 };

/** The order of the icons. Later ones are closer to the player's thumb. */
const RANKED: readonly number[] = [
  SystemIconID.STRONGER,
  SystemIconID.HELP_CENTER,
  SystemIconID.FRIEND_ICON,
  SystemIconID.MALL_ICON,
  SystemIconID.MAIN_TASK,
  SystemIconID.DRAGON_ARTERY,
  SystemIconID.COUNTRY_TREASURE,
  SystemIconID.HERO_FORMATION,
  SystemIconID.MILITARY_RANK,
];

/**
 * An icon whose red dot the bar works out itself, after these events and whenever it opens. With null, the dot doesn't
 * change.
 */
type Check = readonly [id: number, waits: () => boolean | null, ...events: BusEvent[]];

const CHECKS: readonly Check[] = [
  [SystemIconID.COUNTRY_TREASURE, () => CountryTreasureManager.getInstance().checkBubble()],
  [SystemIconID.HERO_FORMATION, formationWaits, EventName.UPDATE_FORMATION_RED],
  [
    SystemIconID.MILITARY_RANK,
    () => MilitaryRankManager.getInstance().checkBubble(),
    EventName.UPDATE_MILITARYRANK_RED,
  ],
  [SystemIconID.MAIN_TASK, taskWaits, EventName.DAILY_TASK_BUBBLE_UPDATE, EventName.ACHIEVEMENT_BUBBLE_UPDATE],
  [SystemIconID.DRAGON_ARTERY, () => DragonArteryManager.getInstance().waits, EventName.UPDATE_DRAGON_ARTERY_BUBBLE],
];

function formationWaits(): boolean {
  return HeroFormationManager.getInstance().hasFormationTipsIcon();
}

function taskWaits(): boolean | null {
  const tasks = TaskManager.getInstance();
  if (!tasks.hasTaskBar) return null;
  return tasks.checkDayilyBubble() || AchievementManager.getInstance().checkAchievementBubble();
}

/**
 * Whether one of these icons has a red dot. This also works while the bar is closed and its icons aren't up to date.
 */
export const barWaits = (): boolean => CHECKS.some(([, waits]) => waits());

/**
 * The bar that the "more" button opens. Its owner sets `y`, the top of the lowest row, which is 85 high. The bar itself
 * changes `x`.
 */
export class BottomIconBarView extends BaseIconContainer {
  readonly gImgBg = this.addChild(new Image('mainUI_json.mainUI_btn_scale_png'));
  private readonly gRedBubbleCountDic = new Map<number, number>();
  private gIsShow = false;

  constructor() {
    super();
    this.visible = false;
    this.gImgBg.scale9Grid = { x: 14, y: 8, width: 4, height: 4 };
    // The background takes touches, so that a tap beside an icon doesn't hit the building behind it.
    this.gImgBg.touchEnabled = true;
    this.updateIconPosition();
    this.listen(EventName.ADD_BOTTOM_ICON, this.onAddIconHandler);
    this.listen(EventName.REMOVE_BOTTOM_ICON, this.onRemoveIconHandler);
    this.listen(EventName.ADD_BOTTOM_ICON_BUBBLE, this.onAddIconBubbleHandler);
    this.listen(EventName.REMOVE_BOTTOM_ICON_BUBBLE, this.onRemoveIconBubbleHandler);
    this.listen(EventName.REMOVE_BOTTOM_ICON_BUBBLE_ARR, this.onRemoveIconBubbleHandler);
    for (const [id, waits, ...events] of CHECKS) {
      for (const type of events) this.listen(type, () => this.check(id, waits()));
    }
  }

  /** Slides the bar in or out. */
  goTween(show: boolean): void {
    if (show === this.gIsShow) return;
    this.gIsShow = show;
    this.visible = true;
    if (show) for (const [id, waits] of CHECKS) this.check(id, waits());
    tween(this, { replace: true })
      .to({ x: GameUtil.stageWidth + (show ? PLACE.shown : PLACE.slidOut) }, SLIDE_TIME, ease.back.inOut)
      .call(() => {
        this.visible = show;
      });
  }

  override removeIcon(id: number): void {
    const icon = this.getSceneIcon(id);
    super.removeIcon(id);
    // A removed icon must not count for the red dot of the "more" button any more.
    if (icon && this.gRedBubbleCountDic.has(id)) this.bubbleChanged(icon, 0);
  }

  override updateIconPosition(): void {
    const { gAllIcons, gImgBg } = this;
    gAllIcons.sort((a, b) => this.iconSortFuc(a, b));
    gAllIcons.forEach((icon, k) => {
      icon.move(-PITCH * (k % PER_ROW), 5 - PITCH * Math.floor(k / PER_ROW));
    });
    const above = PITCH * Math.floor(Math.max(0, gAllIcons.length - 1) / PER_ROW);
    gImgBg.visible = gAllIcons.length > 0;
    gImgBg.width = PITCH * Math.min(gAllIcons.length, PER_ROW) + 20;
    gImgBg.height = 85 + above;
    gImgBg.position.set(80 - gImgBg.width, 0 - above);
    this.x = GameUtil.stageWidth + (this.gIsShow ? PLACE.shown : PLACE.hidden);
  }

  protected override iconSortFuc(a: BaseIcon, b: BaseIcon): number {
    const [first, second] = [RANKED.indexOf(a.systemId), RANKED.indexOf(b.systemId)];
    return first < 0 || second < 0 ? super.iconSortFuc(a, b) : second - first;
  }

  protected override bubbleChanged({ systemId }: ActivityBaseIcon, count: number): void {
    const counts = this.gRedBubbleCountDic;
    if (count) counts.set(systemId, count);
    else counts.delete(systemId);
    const sum = [...counts.values()].reduce((all, each) => all + each, 0);
    GameDispatcher.send(EventName.BOTTOM_ICON_BUBBLE_CHANGE, sum);
  }

  protected override openFunction(id: number): void {
    GameDispatcher.send(EventName.BOTTOM_ICON_CLICK, id);
  }

  private check(id: number, waits: boolean | null): void {
    if (waits) this.showBubble({ id });
    else if (waits !== null) this.hideBubble(id);
  }
}
