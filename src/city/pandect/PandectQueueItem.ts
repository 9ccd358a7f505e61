/*
 * Shows one queue as a picture, a status text and, while there is an end time, a countdown with a
 * progress bar. The public setters translate a building or research queue, a barracks queue or an
 * army into either `showJob` or `showState`. `showJob` goes through `showState` too, which
 * therefore is the one place that sets picture, text, colour and button. No timer runs here: the
 * owner of the row has to call `updateGap` regularly.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { FightState } from '#core/const/FightState';
import { MapType } from '#core/const/MapType';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_GO } from '#core/text/words';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import type { MapEmbattleVo } from '#warmap/army/MapEmbattleVo';
import { CampQueueStatus } from '../camp/CampQueueStatus';
import type { CampQueueVo } from '../camp/CampQueueVo';
import { QueueManager } from '../queue/QueueManager';
import { QueueType } from '../queue/QueueType';
import type { QueueVo } from '../queue/QueueVo';
import { QUEUE_GROUPS } from './groups';

/**
 * The numbers are also the index into `STATUS_COLORS` and a part of the picture's name, so they
 * can't be changed on their own.
 */
export const RowStatus = { LOCKED: 0, IDLE: 1, BUSY: 2 } as const;

const { LOCKED, IDLE, BUSY } = RowStatus;
const STATUS_COLORS = [0x9a8f7e, ColorUtil.GREEN_NUM, 0xfbeab8];
const TEXT_LOCKED = 68009;
const TEXT_IDLE = 68008;
const TEXT_WAITING = 32082;
const TEXT_UNLOCK = 32030;
const TEXT_RETURNING = 1000213;
const TEXT_GATHERING = 59057;
const TEXT_STATIONED = 59007;
const MOST_BUILD_QUEUES = 2;

/** The states of an army that is on its way. Some of them have a text of their own. */
const MARCHING: Readonly<Record<number, { readonly text?: number } | undefined>> = {
  1: {},
  2: { text: TEXT_RETURNING },
  4: {},
  7: {},
  8: { text: TEXT_RETURNING },
};
/**
 * State 4 is in `MARCHING` as well. It counts as standing only if the army's queue is not found.
 */
const STANDING_TEXTS: Readonly<Record<number, number | undefined>> = { 4: TEXT_STATIONED, 9: 32222, 11: 30150 };
const HARVESTS: Readonly<Record<number, string | undefined>> = {
  [MapType.FARM]: 'moneyIcon_json.moneyIcon_8_png',
  [MapType.WOOD]: 'moneyIcon_json.moneyIcon_7_png',
  [MapType.ORE]: 'moneyIcon_json.moneyIcon_9_png',
};

/** The row for one queue in the overview. */
export class PandectQueueItem extends BaseContainer {
  gBgIcon: Image;
  gTxtStatus: Label;
  gTxtTime: Label;
  gBtnGo: SimpleButton;
  gProBarBg: Image;
  gProBg: Image;
  /** The server's id of the queue; 0 if the row shows none. */
  queueID = 0;
  private readonly gProgress: UIProgressBar;
  /**
   * Kept for `go`, which has to tell a locked row from an idle one.
   */
  private status: number = LOCKED;
  /** 0 if there is no countdown. */
  private endTime = 0;
  private gTotalTime = 0;

  constructor(private readonly gQueueType: number) {
    super('skins.pandectQueueItem');
    this.gProgress = UIManager.createProgressBar(this.gProBg, this.gProBarBg, 0, 0, 3, 3);
    this.onTap(this.gBtnGo, this.go);
  }

  /** With a `queueId` the row shows a running queue, and `status` is ignored. */
  setStatusAndQueueId(status: number, queueId = 0, total = 0, left = 0): void {
    const now = GameManager.getInstance().serverSec;
    this.queueID = queueId;
    // With a total of 100 and 30 left at second 1000, the job runs from 930 to 1030, and the bar
    // starts at 70 of 100.
    if (queueId) this.showJob(now + left - total, now + left);
    else this.showState(status, status === LOCKED ? TEXT_LOCKED : TEXT_IDLE);
  }

  /**
   * Without a `textId` the row uses its group's `runningText`. The marching states that have no
   * text of their own rely on this.
   */
  setQueueVo({ queueId, startTime, endTime }: QueueVo, textId?: number): void {
    this.queueID = queueId;
    this.showJob(startTime, endTime, textId);
  }

  /**
   * A queue that is ready but not recruiting yet looks busy, though without a countdown. No queue
   * at all counts as locked.
   */
  setCampVo(queue: CampQueueVo | undefined): void {
    if (queue?.status === CampQueueStatus.RECRUITING) this.showJob(queue.startTime, queue.endTime);
    else if (queue?.status === CampQueueStatus.READY) this.showState(BUSY, TEXT_WAITING);
    else this.setStatusAndQueueId(queue?.status === CampQueueStatus.UNLOCK ? IDLE : LOCKED);
  }

  setWarMapBattleVo(army: MapEmbattleVo | undefined): void {
    if (!army?.openState) {
      this.setStatusAndQueueId(LOCKED);
      return;
    }
    const { fightState, queueId, type } = army;
    const marching = MARCHING[fightState];
    // The queue is looked up only for marching states. An army in state 9 keeps its standing text
    // even if its `queueId` belongs to a running queue.
    const march = marching && QueueManager.getInstance().getQueueVo(queueId);
    const standing = STANDING_TEXTS[fightState];
    // This has to be asked before `standing`, or an army in state 4 that is still on its way would
    // be shown as stationed.
    if (march) this.setQueueVo(march, marching.text);
    else if (standing) this.showState(BUSY, standing);
    else if (fightState === FightState.LEISURE) this.setStatusAndQueueId(IDLE);
    else if (fightState === FightState.COLLECTING) {
      this.showJob(
        army.collectStartTime,
        army.collectEndTime,
        type === MapType.VILLAGE ? TEXT_STATIONED : TEXT_GATHERING,
      );
      const harvest = HARVESTS[type];
      // Must follow `showJob`, which sets the group's usual picture. A village has no entry, so
      // that picture stays.
      if (harvest) this.gBgIcon.source = harvest;
    }
  }

  /** Reads the server's clock each time. Counting down instead would soon differ from the progress bars in the city. */
  updateGap(): void {
    if (!this.endTime) return;
    const left = this.endTime - GameManager.getInstance().serverSec;
    // At exactly 0 the countdown is still shown; a second later the row turns idle. `showState`
    // then clears `endTime`, so further calls return at once.
    if (left < 0) {
      this.showState(IDLE, TEXT_IDLE);
      return;
    }
    this.gTxtTime.text = TimeUtil.getTimeStrBySeconds7(left);
    this.gProgress.setValue(this.gTotalTime - left, this.gTotalTime);
  }

  private showJob(startTime: number, endTime: number, textId = QUEUE_GROUPS[this.gQueueType].runningText): void {
    // Comes first because `updateGap` reads the `endTime` that is set here. If that time has
    // already passed, `updateGap` turns the row idle straight away.
    this.showState(BUSY, textId, endTime);
    this.gTotalTime = endTime - startTime;
    this.updateGap();
  }

  private showState(status: number, textId: number, endTime = 0): void {
    const { gQueueType, gBtnGo } = this;
    this.status = status;
    this.endTime = endTime;
    this.gProgress.visible = this.gTxtTime.visible = endTime > 0;
    // The picture depends on `look` and not on the type, which lets the three barracks share one
    // set.
    this.gBgIcon.source = `pandect_json.pandect_queueType_${QUEUE_GROUPS[gQueueType].look}_${status}_png`;
    this.gTxtStatus.text = LanguageUtil.getLanguage(textId);
    this.gTxtStatus.textColor = STATUS_COLORS[status];
    // Only a building row without a queue has the button, so `queueID` has to be up to date before
    // this method runs.
    gBtnGo.visible = gQueueType === QueueType.BUILD && !this.queueID;
    if (gBtnGo.visible) gBtnGo.label = LanguageUtil.getLanguage(status === LOCKED ? TEXT_UNLOCK : TEXT_GO);
  }

  private go(): void {
    if (this.status !== LOCKED) {
      // An idle row leads to a building; a locked one opens the view for build queues, but only
      // while the player has fewer than two.
      this.appDispatcher(EventName.MAINCITY_MOVE_TO_BUILD, { queueID: this.queueID, isLeftTopClick: true });
    } else if (MainCityManager.getInstance().buildQueueCount < MOST_BUILD_QUEUES) {
      this.appDispatcher(EventName.OPEN_BUILD_QUEUE_VIEW);
    }
  }
}
