import type { Callback } from '#engine/time/guarded';
import type { Alert } from '#ui/alert/Alert';
import { GameDispatcher } from '../bus/GameDispatcher';
import { SysParamManager } from '../config/SysParamManager';
import type { SysParamVo } from '../config/SysParamVo';
import { GameManager } from '../state/GameManager';
import { LanguageUtil } from '../text/LanguageUtil';
import type { TextValue } from '../text/StringUtil';
import { Timer } from '../time/Timer';
import { GameUtil } from '../util/GameUtil';

/** What everyone uses most, in one place. */
export class App {
  static readonly _version = '0.0.0';
  /** Whether the two loggers write. */
  static Debug = true;
  /** Milliseconds that have to pass between two taps that claim something. */
  static readonly getAwardDelayTime = 400;
  /** Set and shown by the console of game masters alone. */
  static testParam = 0;
  static skillEffectOffSetX = 0;
  static skillEffectOffSetY = 0;

  /** Answered by the alerts. */
  static ask: typeof Alert.show = () => {};

  static get stageWidth(): number {
    return GameUtil.stageWidth;
  }

  static get stageHeight(): number {
    return GameUtil.stageHeight;
  }

  static get GameDispatcher(): GameDispatcher {
    return GameDispatcher.getInstance();
  }

  static get GameTimer(): Timer {
    return Timer.getInstance();
  }

  /** This server was merged with others. */
  static get isMergeServer(): boolean {
    return GameManager.getInstance().isMergeServer;
  }

  /** A text of the configuration, its placeholders filled with the values. */
  static getLanguage(id: number, ...values: TextValue[]): string {
    return LanguageUtil.getLanguage(id, ...values);
  }

  static getSysParam<Value = number>(id: number): SysParamVo<Value> | null {
    return SysParamManager.getInstance().getSysParam<Value>(id);
  }

  /** The server's time in seconds, with a fraction. */
  static getClientTime(): number {
    return GameManager.getInstance().clientTime;
  }

  /** Asks the player; all callbacks have the same owner and are given the same values. */
  static showAlert(
    text: string,
    okLabel: string,
    okCallback?: Callback | null,
    noLabel?: string | null,
    noCallback?: Callback | null,
    checkLabel?: string | null,
    checkCallback?: Callback | null,
    owner?: unknown,
    args?: readonly unknown[] | null,
  ): void {
    const run = (callback?: Callback | null) => () => callback?.apply(owner, args ?? []);
    const [onYes, onNo, onTick] = [okCallback, noCallback, checkCallback].map(run);
    App.ask({ text, yes: okLabel, onYes, no: noLabel, onNo, tick: checkLabel, onTick });
  }

  static logvrk(message: unknown, ...values: unknown[]): void {
    if (App.Debug) console.log('vrk____', message, ...values);
  }

  static logFight(message: unknown, ...values: unknown[]): void {
    if (App.Debug) console.log('fight___', message, ...values);
  }
}
