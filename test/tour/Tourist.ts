import { onTestFinished, vi } from 'vitest';
import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoginContoller } from '#boot/login/LoginContoller';
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { GameSocket } from '#core/wire/GameSocket';
import { FRAME_TIME } from '#engine/Engine';
import { FightController } from '#fight/control/FightController';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { leaveAlone } from '../game/leaveAlone';
import { playGame, startClient } from '../game/startClient';
import { TestGame } from '../game/TestGame';
import { leftovers } from './leftovers';
import { Purse } from './Purse';
import { isShortcut, playStep } from './playStep';
import { shown, texts } from './screen';
import type { Visit } from './Visit';
import { type Notes, Watch } from './Watch';
import { classesOf, leaveWindows, topWindow } from './windows';

/** Some functions are open only on certain weekdays or at certain hours. So every tour begins at the same time. */
const TODAY = new Date('2026-03-04T12:00:00+08:00');
/** Milliseconds after which a window has opened or closed. */
const SETTLING = 400;

/** One player with a client of his own, from the login to the logout. `watch` notices what goes wrong meanwhile. */
export class Tourist {
  /** True if the player has used up something that a visit needs. A new player then takes over. */
  isSpent = false;
  readonly purse: Purse;

  private constructor(
    readonly game: TestGame,
    readonly watch: Watch,
  ) {
    this.purse = new Purse(game, watch);
  }

  /** `prepare` can change the stand-in before the client logs in. */
  static async enter({ start, gm }: Omit<Visit, 'name' | 'steps'>, notes: Notes, prepare?: (game: TestGame) => void) {
    vi.setSystemTime(TODAY);
    vi.stubGlobal('localStorage', emptyStorage());
    const clipboard = vi.spyOn(WebInterfaceUtil, 'copyToClipboard').mockReturnValue();
    onTestFinished(() => clipboard.mockRestore());
    onTestFinished(() => void vi.useRealTimers().unstubAllGlobals());
    const game = new TestGame(TODAY);
    const tourist = new Tourist(game, new Watch(game, notes));
    startClient(game, { start, gm: gm !== undefined });
    leaveAlone();
    prepare?.(game);
    await playGame(game);
    for (const command of gm ?? []) game.server.gm(command);
    await tourist.run(SETTLING);
    return tourist;
  }

  readonly run = async (milliseconds: number): Promise<void> => {
    await this.game.run(milliseconds);
    this.watch.readScreen();
  };

  async visit({ name, steps }: Visit): Promise<void> {
    this.watch.isByHand = true;
    for (const step of steps) {
      if (isShortcut(step)) this.watch.isByHand = false;
      await playStep(step, this.run);
      await this.lookAround();
    }
    // A tap that hits nothing reports no fault, so the window that the visit is named after must be on the screen.
    if (!/^[A-Z]\w+$/.test(name) || shown().some((object) => classesOf(object).includes(name))) return;
    throw new Error(`there is no ${name} at the end; on the screen: ${texts().join(' | ')}`);
  }

  /** Checks the top window for flaws. */
  async lookAround(): Promise<void> {
    if (!this.watch.lookAtWindow()) return;
    await this.run(SETTLING);
    this.watch.lookAtWindow();
  }

  /** Returns to the city and closes everything. False if there is no way back, as after a logout. */
  async goHome(): Promise<boolean> {
    if (!GameManager.getInstance().isGameStart) return false;
    // The last tap may have led to another scene, in which a window opens.
    if (!LoadingSceneView.getInstance().isFinish) await this.run(5 * SETTLING);
    await leaveWindows(this.run);
    const stuck = topWindow();
    if (stuck) {
      this.watch.notes.lines.add(`no way out: ${classesOf(stuck)[0]}`);
      PopPanelManager.closeAll();
    }
    if (GameManager.getInstance().isFight) {
      // The battle is ended first. Otherwise the city would open above it, and without the HUD.
      FightController.getInstance().fightEnd();
      await this.run(5 * SETTLING);
    }
    const isInCity = () => SceneManager.getInstance().sceneId === Scene_Type.MAINCITY_MAP;
    if (!isInCity()) {
      GameDispatcher.send(EventName.SHOW_MAINCITY_MAP);
      await this.run(5 * SETTLING);
    }
    await this.run(FRAME_TIME);
    return isInCity() && !topWindow() && GameManager.getInstance().isGameStart;
  }

  async loseConnection(): Promise<void> {
    this.game.server.drop();
    await this.game.until(() => GameSocket.getInstance().connected, 'a new connection');
    await this.run(3 * SETTLING);
  }

  /** Logs out, and checks what is left of the player for the next account. */
  async leave(): Promise<void> {
    LoginContoller.getInstance().refreshWebToLogin2();
    await this.run(SETTLING);
    this.watch.stop();
    for (const [field, glimpse] of await leftovers())
      this.watch.fail(`left after the logout: ${field}`, field + glimpse);
  }
}

function emptyStorage(): Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> {
  const items = new Map<string, string>();
  return {
    getItem: (key) => items.get(key) ?? null,
    setItem: (key, value) => void items.set(key, String(value)),
    removeItem: (key) => void items.delete(key),
  };
}
