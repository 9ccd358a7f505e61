// The functions that `npm run shot` calls in the page.
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { LoginContoller } from '#boot/login/LoginContoller';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { Component } from '#engine/ui/Component';
import { leaveAlone } from '#test/game/leaveAlone';
import { playStep } from '#test/tour/playStep';
import { fields, texts } from '#test/tour/screen';
import type { Step } from '#test/tour/Visit';
import { draw, pause, run, takeOver } from './byHand';
import { flaws } from './flaws';

/** After this many real milliseconds a page has started, also on a busy machine. */
const PATIENCE = 60_000;
/**
 * In milliseconds. If more time passes between two checks, a benchmark is holding up the machine. Then only this much
 * counts.
 */
const LONGEST_ROUND = 1000;

const sitter = {
  ready: () => until(() => document.body.dataset.ready, 'the page'),

  /** Enters the world with the player who is at the login. */
  async enter(): Promise<void> {
    leaveAlone();
    await until(() => {
      if (GameManager.getInstance().isGameStart && !LoadingView.isShow) return true;
      GameDispatcher.send(EventName.LOGIN_AUTO_START);
      return false;
    }, 'the game');
    await run(500);
    await until(() => LoadingSceneView.getInstance().isFinish, 'the city');
    await run(500);
  },

  /** Leads back to the login, which closes whatever was open and keeps what has been loaded. */
  async leave(): Promise<void> {
    LoginContoller.getInstance().refreshWebToLogin2();
    await run(300);
  },

  play: (step: Step) => playStep(step, run),

  /** All texts on the screen, each with the views that contain it. The innermost view comes first. */
  textsInViews: () => fields().map((field) => ({ text: field.text, views: viewsAround(field) })),
  run,
  flaws,

  /**
   * The canvas as a data URL, which is faster than a picture of the page. Null if the page shows more than the canvas.
   */
  async picture(): Promise<string | null> {
    await draw();
    const { canvas } = Engine.getInstance();
    const alone = canvas && document.elementFromPoint(innerWidth / 2, innerHeight / 2) === canvas;
    return alone && !document.activeElement?.matches('input, textarea') ? canvas.toDataURL() : null;
  },
};

export type Sitter = typeof sitter;

export interface View {
  /** The name of the view's class. */
  name: string;
  /** The name of the view's skin; empty if it has none. */
  skin: string;
}

function viewsAround(object: DisplayObject): View[] {
  const views: View[] = [];
  for (let at = object.parent; at; at = at.parent) {
    const skin = at instanceof Component && typeof at.skinName === 'string' ? at.skinName : '';
    views.push({ name: at.constructor.name, skin });
  }
  return views;
}

async function until(question: () => unknown, what: string): Promise<void> {
  let waited = 0;
  for (let before = performance.now(); !question(); await pause(20)) {
    // The page always has a hidden failure message, so only a visible one counts.
    const failure = [...document.querySelectorAll<HTMLElement>('.failure')].find(({ offsetWidth }) => offsetWidth);
    if (failure) throw new Error(`the page gave up: ${failure.textContent}`);
    const now = performance.now();
    waited += Math.min(now - before, LONGEST_ROUND);
    before = now;
    if (waited > PATIENCE) throw new Error(`${what} never came; on the screen: ${texts().join(' | ')}`);
    await run(100);
  }
}

export const ready = takeOver().then(() => Object.assign(window, { sitter }));
