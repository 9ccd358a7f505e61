import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { Timer } from '#core/time/Timer';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { CampManager } from '../camp/CampManager';
import { QueueManager } from '../queue/QueueManager';
import { QueueType } from '../queue/QueueType';
import { QUEUE_GROUPS } from './groups';
import { PandectQueueItem, RowStatus } from './PandectQueueItem';
import { PandectTypeItem } from './PandectTypeItem';

const { BUILD, RESEARCH, CAMP, INFANTRY_CAMP, CAVALRY_CAMP, MARCH } = QueueType;
const ORDER = [BUILD, RESEARCH, CAMP, INFANTRY_CAMP, CAVALRY_CAMP, MARCH];
const HEADING_HEIGHT = 60;
const ROW_HEIGHT = 50;
const ROW_X = 40;
const GROUP_GAP = 15;
const DIVIDER = { source: 'skin_line_json.skin_line_8_png', x: 10, width: 361 };
/** The list only checks which rows are visible after scrolling this far. */
const SCROLL_STEP = 10;

/** The HUD's overview of everything that is running in the city and on the map. */
export class PandectPanel extends BaseContainer {
  gScroll: Scroller;
  gGroupContent: Group;
  readonly gQueueDic: Record<number, PandectQueueItem[]> = {};
  private readonly gTitleArr: PandectTypeItem[] = [];
  private readonly rows: PandectQueueItem[] = [];
  private curScrollY = Number.NEGATIVE_INFINITY;

  constructor() {
    super('skins.pandectPanel');
    // As a render group, the overview can scroll and count without the rest of the HUD being drawn again.
    this.isRenderGroup = true;
    let y = 0;
    for (const type of ORDER) y = this.createQueueItem(type, y) + GROUP_GAP;
    // An invisible picture at the end keeps the list's height, even if the last rows are hidden.
    this.gGroupContent.addChildAt(Object.assign(new Image(), { y: y - GROUP_GAP, width: 1, height: 1 }), 0);
    this.gScroll.addEventListener(EngineEvent.CHANGE, this.hideOutOfSight, this);
  }

  override active(): void {
    super.active();
    const warfare = WarfareManager.getInstance();
    for (const type of QueueManager.CHANGES) this.listenPerFrame(QueueManager.getInstance(), type, this.fill);
    this.listenPerFrame(MainCityManager.getInstance(), EventName.BUILD_QUEUE_COUNT_CHANGE, this.fill);
    this.listenPerFrame(EventName.CAMP_DATA_UPDATE, this.fill);
    this.listenPerFrame(warfare, EventName.MAP_EMBATTLE_UPDATE, this.fill);
    this.listenPerFrame(warfare, EventName.UPDATE_EMBATTLE_LIST, this.fill);
    this.fill();
    this.hideOutOfSight();
    // The numbers change every second. Updating them twice a second keeps the change regular.
    Timer.add(1, 0, this, this.count);
  }

  override deActive(): void {
    super.deActive();
    this.curScrollY = Number.NEGATIVE_INFINITY;
    Timer.remove(this, this.count);
  }

  /** The overview is as high as the screen allows, so after a change of size other rows are visible. */
  override arrange(): void {
    super.arrange();
    this.curScrollY = Number.NEGATIVE_INFINITY;
    this.hideOutOfSight();
  }

  /** Returns the y position at which the group ends. */
  private createQueueItem(type: number, top: number): number {
    const { gGroupContent } = this;
    const heading = gGroupContent.addChild(new PandectTypeItem());
    heading.setQueueType(type);
    heading.y = top;
    this.gTitleArr.push(heading);
    this.gQueueDic[type] = Array.from({ length: QUEUE_GROUPS[type].rows }, (_, at) => {
      const row = gGroupContent.addChild(new PandectQueueItem(type));
      row.position.set(ROW_X, top + HEADING_HEIGHT + ROW_HEIGHT * at);
      return row;
    });
    this.rows.push(...this.gQueueDic[type]);
    const y = top + HEADING_HEIGHT + ROW_HEIGHT * QUEUE_GROUPS[type].rows;
    if (type !== MARCH) gGroupContent.addChildAt(Object.assign(new Image(), DIVIDER, { y: y + 4 }), 0);
    return y;
  }

  private fill(): void {
    this.fillQueues(BUILD, MainCityManager.getInstance().buildQueueCount);
    this.fillQueues(RESEARCH, 1);
    for (const type of ORDER) {
      const { buildId } = QUEUE_GROUPS[type];
      if (!buildId) continue;
      const queues = CampManager.getInstance().getCampInfoVoByBuildId(buildId)?.campQueueArr;
      for (const [at, row] of this.gQueueDic[type].entries()) row.setCampVo(queues?.[at]);
    }
    const armies = WarfareManager.getInstance().getTeamListByState();
    for (const [at, row] of this.gQueueDic[MARCH].entries()) row.setWarMapBattleVo(armies[at]);
  }

  /** A queue stays in its row as long as it is running. */
  private fillQueues(type: number, owned: number): void {
    const rows = this.gQueueDic[type];
    const queues = QueueManager.getInstance().getQueueArrByType(type);
    for (const [at, row] of rows.entries()) {
      if (queues.some(({ queueId }) => queueId === row.queueID)) continue;
      row.setStatusAndQueueId(at < owned ? RowStatus.IDLE : RowStatus.LOCKED);
    }
    for (const queue of queues) {
      (rows.find((row) => row.queueID === queue.queueId) ?? rows.find((row) => !row.queueID))?.setQueueVo(queue);
    }
  }

  private count(): void {
    for (const row of this.rows) if (row.visible) row.updateGap();
  }

  private hideOutOfSight(): void {
    const { scrollV, height } = this.gScroll;
    if (Math.abs(scrollV - this.curScrollY) <= SCROLL_STEP) return;
    this.curScrollY = scrollV;
    const [top, bottom] = [scrollV - ROW_HEIGHT - SCROLL_STEP, scrollV + height + SCROLL_STEP];
    for (const item of [...this.gTitleArr, ...this.rows]) item.visible = item.y >= top && item.y <= bottom;
    this.count();
  }
}
