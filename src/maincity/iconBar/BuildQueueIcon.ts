/*
 * Draws one build queue as an icon with a disc, a hammer, a progress fill and up to three texts.
 * `show` turns a queue, or the reason for having none, into a status, looks up the appearance for
 * it in `LOOKS` and passes the hammer's motion to `swing`. `LeftIconBarView` calls `show` on each
 * refresh, reads `queue` to keep an upgrade at its icon, and sends `status` along with a tap.
 */
import type { QueueVo } from '#city/queue/QueueVo';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TouchUtil } from '#core/util/TouchUtil';
import { CountryManager } from '#country/nation/CountryManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { EngineImage } from '#engine/ui/EngineImage';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { MainCityManager } from '../city/MainCityManager';
import { timeText } from './ActivityBaseIcon';

/** The state of a build queue, which `LEFT_TOP_ICON_CLICK` carries. */
export enum BuildQueueStatus {
  NOT_HIRED,
  IDLE,
  RUNNING,
  /** The rest of the upgrade can be finished for free. */
  FREE,
  HIRE_OVER,
}

const TEXT = { idle: 1090001, free: 1090002, hire: 1090003, hireAgain: 1090004, help: 1090005, queue: 1090006 };
/**
 * The fill never gets narrower than 10, even for an upgrade that has just begun.
 */
const FILL_WIDTH = { least: 10, full: 74 };

interface Look {
  readonly disc: string;
  readonly color: number;
  /** The text that is shown if there is no time. */
  readonly textId?: number;
  readonly hammer?: 'strikes' | 'beckons';
}

const FOR_HIRE = { disc: 'mainUI_json.mainUI_queue_locked_png', color: 0xede2d1 };
/**
 * Being a full `Record`, this table doesn't compile if a new status has no entry.
 */
const LOOKS: Readonly<Record<BuildQueueStatus, Look>> = {
  [BuildQueueStatus.NOT_HIRED]: { ...FOR_HIRE, textId: TEXT.hire },
  [BuildQueueStatus.HIRE_OVER]: { ...FOR_HIRE, textId: TEXT.hireAgain },
  [BuildQueueStatus.IDLE]: {
    disc: 'mainUI_json.mainUI_queue_idle_png',
    color: 0xffd766,
    textId: TEXT.idle,
    hammer: 'beckons',
  },
  [BuildQueueStatus.RUNNING]: { disc: 'mainUI_json.mainUI_queue_busy_png', color: 0xffffff, hammer: 'strikes' },
  [BuildQueueStatus.FREE]: { disc: 'mainUI_json.mainUI_queue_free_png', color: 0xffffff, hammer: 'strikes' },
};

/** One of the player's builders, with his present work and the time left. */
export class BuildQueueIcon extends BaseContainer {
  gImgDisc: EngineImage;
  gImgHammer: EngineImage;
  gImgFill: EngineImage;
  gGroupOffer: DisplayObject;
  gTxtOffer: Label;
  gTxtName: Label;
  gTxtState: Label;
  status: BuildQueueStatus;
  queue: QueueVo | null;
  /**
   * The motion that is playing now, which lets `swing` tell a change from a repeated call.
   */
  private motion: Look['hammer'];

  constructor(readonly systemId: number) {
    super('skins.BuildQueueIcon');
    this.queue = null;
    this.touchEnabled = true;
    // A tap on any part counts as a tap on the whole icon.
    this.touchChildren = false;
    TouchUtil.scaleStyle(this);
  }

  /** Shows a queue. If there is none, `vacant` is the reason. */
  show(queue: QueueVo | null, vacant: BuildQueueStatus): void {
    const city = MainCityManager.getInstance();
    const building = queue && city.getBuildLvVoByQueueID(queue.queueId);
    const buildId = building?.buildID ?? 0;
    const free = building?.isFreeSpeedUp ?? false;
    this.queue = queue;
    // A queue overrules `vacant`, which counts only if `queue` is null.
    if (queue) this.status = free ? BuildQueueStatus.FREE : BuildQueueStatus.RUNNING;
    else this.status = vacant;

    const { disc, color, textId = 0, hammer } = LOOKS[this.status];
    this.gImgDisc.source = disc;
    this.gTxtName.text = city.getMainCityMapConfigVoById(buildId)?.name ?? LanguageUtil.getLanguage(TEXT.queue);
    this.gTxtState.textColor = color;
    this.gTxtState.text = queue ? timeText(queue.leftTime) : LanguageUtil.getLanguage(textId);
    // With no building, `buildId` is 0 and the nation isn't asked.
    this.gGroupOffer.visible = free || (buildId > 0 && CountryManager.getInstance().help.canAskHelp(buildId));
    this.gTxtOffer.text = LanguageUtil.getLanguage(free ? TEXT.free : TEXT.help);
    this.gImgFill.visible = queue !== null;
    if (queue) {
      // The divisor is at least 1 and at least the time left, so `done` stays between 0 and 1 even
      // if the end was moved. With 25 of 100 left, it is 0.75, and the fill is 56 wide.
      const done = 1 - queue.leftTime / Math.max(1, queue.constEndTime - queue.startTime, queue.leftTime);
      this.gImgFill.width = Math.max(FILL_WIDTH.least, Math.round(FILL_WIDTH.full * done));
    }
    this.gImgHammer.visible = hammer !== undefined;
    this.swing(hammer);
  }

  /** Stops the hammer until the next `show`. */
  rest(): void {
    this.swing(undefined);
  }

  private swing(motion: Look['hammer']): void {
    // `show` runs repeatedly during an upgrade, and restarting the loop each time would break off
    // the swing.
    if (motion === this.motion) return;
    this.motion = motion;
    const { gImgHammer: hammer } = this;
    stopTweens(hammer);
    // A stopped tween leaves the hammer tilted. Both loops also end at 0, so they repeat without a
    // jump.
    hammer.angle = 0;
    if (!motion) return;
    const loop = tween(hammer, { loop: true });
    if (motion === 'strikes')
      loop.to({ angle: -16 }, 420, ease.quad.out).to({ angle: 30 }, 130, ease.quad.in).to({ angle: 0 }, 250);
    else loop.wait(1800).to({ angle: -12 }, 90).to({ angle: 12 }, 140).to({ angle: -8 }, 120).to({ angle: 0 }, 90);
  }
}
