import { EventName } from '#core/bus/EventName';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_GO } from '#core/text/words';
import { Timer } from '#core/time/Timer';
import { buildingQuestions } from './buildingQuestions';
import { RequireRow } from './RequireRow';

const IDLE_ROWS = 5;
const TEXT_NAME = 1000254;
const TICKS = 2;

/** Shows whether a building queue is free, which every upgrade of a building needs. */
export class BuildQueueRequireItem extends RequireRow {
  private static readonly pool = new Pool(() => new BuildQueueRequireItem(), IDLE_ROWS);

  constructor() {
    super(TEXT_GO);
    this.gTxtName.text = LanguageUtil.getLanguage(TEXT_NAME);
    this.gBgIcon.source = 'skin_icon_json.skin_icon_55_png';
  }

  /** Takes a row from the pool, or creates one. */
  static getItem(): BuildQueueRequireItem {
    return BuildQueueRequireItem.pool.take();
  }

  override update(): void {
    const { busy, owned } = buildingQuestions.queues();
    const free = Math.max(0, owned - busy);
    this.showState(`${free}/${Math.max(1, owned)}`, free > 0);
  }

  /** Returns the row to the pool. The caller has to remove it from its parent. */
  reset(): void {
    BuildQueueRequireItem.pool.giveBack(this);
  }

  /**
   * This row checks the queues regularly, since no single event tells that one is free: a building can be finished with
   * time or for gold, and the player can get another queue.
   */
  override active(): void {
    super.active();
    Timer.getInstance().add(TICKS, 0, this, this.update);
  }

  override deActive(): void {
    super.deActive();
    Timer.getInstance().remove(this, this.update);
  }

  protected override onGetHandler(): void {
    this.appDispatcher(EventName.OPEN_BUILD_QUEUE_VIEW);
  }
}
