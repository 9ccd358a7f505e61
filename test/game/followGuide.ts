// Plays the tutorial and the tasks like a player who doesn't know them: he taps what the screen shows him.

import { LayerManager } from '#core/app/LayerManager';
import { GameManager } from '#core/state/GameManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { TextField } from '#engine/text/TextField';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { hitTest } from '#engine/touch/hitTest';
import { MainTaskView } from '#guide/task/bar/MainTaskView';
import { TaskManager } from '#guide/task/TaskManager';
import { GuideArrow } from '#guide/tutorial/GuideArrow';
import { GuideDescribeView } from '#guide/tutorial/GuideDescribeView';
import { GuideManager } from '#guide/tutorial/GuideManager';
import { GuideOptionView } from '#guide/tutorial/GuideOptionView';
import { GuidePreludePanel } from '#guide/tutorial/GuidePreludePanel';
import { GuideTalkView } from '#guide/tutorial/GuideTalkView';
import { SelectPartnerView } from '#guide/tutorial/SelectPartnerView';
import { DialogView } from '#pve/story/DialogView';
import { isReached, shown } from '#test/tour/screen';
import { leaveWindows, topWindow } from '#test/tour/windows';
import { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { PopPanel } from '#ui/window/PopPanel';
import { startClient, tapOn } from './startClient';
import { TestGame } from './TestGame';

/** Milliseconds between two looks at the screen. */
const GLANCE = 200;
/** If there was nothing to tap at this many looks in a row, a window probably covers the button, and is closed. */
const PATIENCE = 20;
/** If nothing has changed after this many looks, the test fails. Every battle is over by then. */
const HOPELESS = 500;
const MIDDLE = { x: 320, y: 500 };
/** A text that is still there after this many taps isn't tapped any more. */
const TRIES = 3;
/** The texts that are tapped if no button is marked. An earlier one in this list is preferred. */
const ONWARD = [
  ...['稍后再议', '稍后再说', '确定', '领取奖励', '关押', '跳过'],
  ...['出征', '攻击', '进攻', '搜索', '攻打', '建造', '免费', '招募', '前往', '升级', '回城'],
];
/** The texts that are tapped when a task is finished, to get back to the task bar. */
const HOMEWARD = ['稍后再议', '稍后再说', '确定', '领取奖励', '跳过', '回城'];

export const placeOfGuide = (): string => {
  const guide = GuideManager.getInstance();
  return `${guide.getGuideStage()} ${guide.getGuideStep()}`;
};

export async function startGuided(): Promise<TestGame> {
  const game = new TestGame();
  startClient(game, { start: 'new', guided: true });
  await logIn(game);
  return game;
}

export async function logIn(game: TestGame): Promise<void> {
  for (let i = 0; !GameManager.getInstance().isGameStart && i < 60; i++) {
    await game.run(500);
    await tapOn(game);
  }
}

/**
 * Follows the tutorial until the stage has ended, or until `stop` returns true. Returns the steps that the player has
 * seen.
 */
export async function follow(game: TestGame, lastStage: string, stop = () => false): Promise<string[]> {
  const guide = GuideManager.getInstance();
  const path: string[] = [];
  let idle = 0;
  let stuck = 0;
  while (!stop()) {
    const place = placeOfGuide();
    if (place !== path.at(-1)) {
      path.push(place);
      stuck = 0;
    }
    const lost = (why: string) => new Error(`${place}: ${why}; on the screen: ${game.texts().join(' | ')}`);
    if (
      !guide.isStageRunning &&
      guide.getGuideConfig(guide.getGuideStage(), guide.getGuideStep() + 1) &&
      path.length > 1
    ) {
      throw lost('the stage was given up');
    }
    if (!guide.isStageRunning && guide.getGuideStage() === lastStage && path.length > 1) break;
    if (++stuck > HOPELESS) throw lost('nothing leads on');
    const arrow = game.find(GuideArrow);
    if (arrow && guide.isStageRunning && !hitsControl(arrow)) throw lost('the finger misses its control');
    idle = (await tapWhatIsShown(game)) ? 0 : idle + 1;
    if (idle >= PATIENCE && idle % 5 === 0) await dismiss(game);
    await game.run(GLANCE);
  }
  return path;
}

/**
 * Plays the main tasks. It taps what the tutorial shows, then marked buttons, then the texts above, and otherwise the
 * task bar. If a task takes time, it skips a minute of game time, and more at each further visit.
 */
export async function followTasks(game: TestGame, isDone: () => boolean): Promise<void> {
  const run = (milliseconds: number) => game.run(milliseconds);
  const { mainTaskVo: task } = TaskManager.getInstance();
  let progress = '';
  let [glances, visits, idle] = [0, 0, 0];
  let [lastWord, repeated] = ['', 0];
  while (!isDone()) {
    if (++glances > HOPELESS) throw new Error(`the tasks lead nowhere; on the screen: ${game.texts().join(' | ')}`);
    await run(GLANCE);
    if (await tapWhatIsShown(game)) continue;
    if (GuideManager.getInstance().isStageRunning) {
      if (++idle % PATIENCE === 0) await leaveWindows(run);
      continue;
    }
    const now = `${task.id} ${task.count} ${task.isFinish}`;
    if (now !== progress) [progress, glances, visits] = [now, 0, 0];
    const next = task.isFinish ? labelled(HOMEWARD) : (markedButton() ?? labelled(ONWARD));
    const word = next instanceof TextField ? next.text : '';
    repeated = word && word === lastWord ? repeated + 1 : 0;
    lastWord = word;
    if (next && repeated < TRIES) await game.tap(next);
    else if (topWindow()) await leaveWindows(run);
    else {
      game.server.skip(60 * visits++);
      const bar = game.find(MainTaskView)?.gGroupLine;
      if (bar) await game.tap(bar);
      // A scene may have to open first.
      await run(2000);
    }
    await run(1000);
  }
}

/** The label on the screen with the first of these words that a finger can reach. */
function labelled(words: readonly string[]): TextField | undefined {
  const all = shown();
  const fields = all.filter((object): object is TextField => object instanceof TextField);
  return words.flatMap((word) => fields.findLast((field) => field.text === word && isReached(field, all)) ?? [])[0];
}

function markedButton(): DisplayObject | undefined {
  const search = (part: DisplayObject): DisplayObject[] => {
    if (!part.visible) return [];
    return part instanceof SimpleButton && part.children.some((child) => child instanceof Effect)
      ? [part]
      : part.children.flatMap(search);
  };
  const all = shown();
  // Main windows are left out. Their marked buttons claim awards, which doesn't continue the task.
  const dialogs = LayerManager.subPopLayer.children.filter((window) => !(window instanceof PopPanel && window.hangs));
  return [...dialogs, LayerManager.sceneLayer].flatMap(search).find((button) => isReached(button, all));
}

async function tapWhatIsShown(game: TestGame): Promise<boolean> {
  const skip = game.find(GuidePreludePanel)?.gBtnJump;
  const target =
    game.find(SelectPartnerView)?.gBtnChoose ??
    (skip?.visible ? skip : null) ??
    game.find(GuideOptionView)?.gGroupOption2 ??
    (skip || game.find(DialogView) || game.find(GuideTalkView) || game.find(GuideDescribeView) ? MIDDLE : null) ??
    (GuideManager.getInstance().isStageRunning ? game.find(GuideArrow)?.gTarget : null);
  if (target) await game.tap(target);
  return !!target;
}

/** Whether a tap at the finger's position hits the control. This is only checked for controls in windows. */
function hitsControl({ aim: { view }, gSpot }: GuideArrow): boolean {
  const layer = [LayerManager.popLayer, LayerManager.subPopLayer].find((each) => each.contains(view));
  if (!layer) return true;
  // Checks a second point as well, since the finger may hit only the control's corner.
  return [0, -8].every((shift) => {
    let hit = hitTest(layer, gSpot.x + shift, gSpot.y + shift);
    if (!(view instanceof PopPanel)) return view.contains(hit);
    while (hit && hit !== view && !hit.hasEventListener(EngineTouchEvent.TOUCH_TAP)) hit = hit.parent;
    return hit !== null && hit !== view;
  });
}

/** Closes a window that belongs to no step: a reward, a level-up, a new hero or a defeat. */
async function dismiss(game: TestGame): Promise<void> {
  const label = game.texts().findLast((text) => ['确定', '领取奖励'].includes(text));
  await game.tap(label ?? { x: 320, y: 1122 });
}
