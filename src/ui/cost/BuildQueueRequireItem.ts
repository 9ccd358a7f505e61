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

/** That a building can be upgraded at all now: one of the queues has to be free. */
export class BuildQueueRequireItem extends RequireRow {
  private static readonly pool = new Pool(() => new BuildQueueRequireItem(), IDLE_ROWS);

  constructor() {
    super(TEXT_GO);
    this.gTxtName.text = LanguageUtil.getLanguage(TEXT_NAME);
    this.gBgIcon.source = 'skin_icon_json.skin_icon_55_png';
  }

  /** A row that waits for reuse, or a new one. */
  static getItem(): BuildQueueRequireItem {
    return BuildQueueRequireItem.pool.take();
  }

  override update(): void {
    const { busy, owned } = buildingQuestions.queues();
    const free = Math.max(0, owned - busy);
    this.showState(`${free}/${Math.max(1, owned)}`, free > 0);
  }

  /** Gives the row back; whoever holds it takes it off. */
  reset(): void {
    BuildQueueRequireItem.pool.giveBack(this);
  }

  /** A queue becomes free in many ways: with time, for gold, or when the player gets another one. */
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
