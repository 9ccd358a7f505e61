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

/** The functions that features use most, in one place. */
export class App {
  static readonly _version = '0.0.0';
  /** Whether the two functions for logging write anything. */
  static Debug = true;
  /** The shortest time in milliseconds between two taps that claim an award. */
  static readonly getAwardDelayTime = 400;
  /** These values are used only by the game master's console. */
  static testParam = 0;
  static skillEffectOffSetX = 0;
  static skillEffectOffSetY = 0;

  /** Shows a question. The alerts set this function. */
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

  /** Whether this server was merged with others. */
  static get isMergeServer(): boolean {
    return GameManager.getInstance().isMergeServer;
  }

  /** A text of the configuration, with its placeholders replaced by the values. */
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

  /** Asks the player a question. All callbacks have the same owner and get the same arguments. */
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
