/*
 * Draws one task as a cell of the board and decides what a tap on it does. setData joins the
 * progress it is given with the config that it looks up by the task's id, and keeps the progress
 * for the tap handler. A cell can be filled again and again, so each call sets every part anew,
 * including those that have to disappear. A tap leads to the task's window, a request for the
 * award, or a short message, depending on the state.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { iconUrlOf } from '#items/prop/propOf';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import type { Label } from '#ui/text/Label';
import { GodWeaponRewardManager, type GodWeaponRewardTaskVo } from './GodWeaponRewardManager';
import { M_GODWEAPON_REWARD_GET_TASK_AWARD, TaskState } from './messages';
import { TEXT_NOT_NOW } from './texts';

const TEXT_DAY = 7731510;
const DOT = { x: 96, y: 3 };
const PLATES = { dark: 'godWeaponReward_json.plate_png', lit: 'godWeaponReward_json.plate_lit_png' };
const PICTURE_ALPHA = { open: 1, shut: 0.45 };
const WORDS = { open: 0xede2d1, shut: 0xb0a090 };

/** A task of the board. */
export class GodWeaponRewardTaskGrid extends BaseContainer {
  gImgPlate: Image;
  gImgAward: Image;
  gTxtDesc: Label;
  gTxtNum: Label;
  gTxtDay: Label;
  gImgDone: Image;
  private gTask: GodWeaponRewardTaskVo;
  private readonly gDots: RedTipsHelp;

  constructor() {
    super('skins.godWeaponRewardTaskGrid');
    this.gDots = new RedTipsHelp();
    this.touchChildren = false;
    this.onTap(this, this.onTouchTapHandler);
  }

  setData(task: GodWeaponRewardTaskVo): void {
    const { taskId, num, state } = task;
    // The empty object keeps the destructuring from throwing when the config has no such task; the
    // description, day and icon then use their fallbacks.
    const { desc, needCount, day, awards } = GodWeaponRewardManager.getInstance().getTaskCfgVo(taskId) ?? {};
    const isDone = state === TaskState.DONE;
    const isClaimed = state === TaskState.CLAIMED;
    // A claimed task isn't open here. It is dimmed like one that hasn't opened yet, but shows
    // gImgDone in place of the day.
    const isOpen = state === TaskState.RUNNING || isDone;
    this.gTask = task;
    this.gImgPlate.source = isDone ? PLATES.lit : PLATES.dark;
    this.gImgAward.loadByURL(iconUrlOf(awards?.[0]?.tid ?? 0));
    this.gTxtDesc.text = desc ?? '';
    // A running task with 2 of 3 steps shows "2/3". Claimed tasks and those not yet opened show no
    // count.
    this.gTxtNum.text = isOpen ? `${num}/${needCount}` : '';
    this.gTxtNum.textColor = isDone ? ColorUtil.GREEN_NUM : 0xfbeab8;
    this.gTxtDay.text = isOpen || isClaimed ? '' : LanguageUtil.getLanguage(TEXT_DAY, day ?? 0);
    this.gImgAward.alpha = PICTURE_ALPHA[isOpen ? 'open' : 'shut'];
    this.gTxtDesc.textColor = WORDS[isOpen ? 'open' : 'shut'];
    this.gImgDone.visible = isClaimed;
    // The dot has to be hidden explicitly, because the same cell stays in use when its task goes
    // from DONE to CLAIMED.
    if (isDone) this.gDots.showTipIcon(this, DOT.x, DOT.y);
    else this.gDots.hideTipIcon(this);
  }

  /**
   * Uses the state from the last setData. The last branch takes both claimed tasks and those that
   * haven't opened, so a second tap after claiming sends no request once the cell has been
   * refreshed.
   */
  private onTouchTapHandler(): void {
    const { taskId, state } = this.gTask;
    if (state === TaskState.RUNNING) this.appDispatcher(EventName.OPEN_GOD_WEAPON_REWARD_TASK_PANEL, taskId);
    else if (state === TaskState.DONE)
      attempt(EventName.REQUEST_GOD_WEAPON_REWARD_TASK_AWARD, taskId).until(M_GODWEAPON_REWARD_GET_TASK_AWARD);
    else Message.say(TEXT_NOT_NOW);
  }
}
