// A player who knows nothing of the tutorial's script: he taps whatever it shows him.

import { LayerManager } from '#core/app/LayerManager';
import { GameManager } from '#core/state/GameManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { hitTest } from '#engine/touch/hitTest';
import { GuideArrow } from '#guide/tutorial/GuideArrow';
import { GuideDescribeView } from '#guide/tutorial/GuideDescribeView';
import { GuideManager } from '#guide/tutorial/GuideManager';
import { GuideOptionView } from '#guide/tutorial/GuideOptionView';
import { GuidePreludePanel } from '#guide/tutorial/GuidePreludePanel';
import { GuideTalkView } from '#guide/tutorial/GuideTalkView';
import { SelectPartnerView } from '#guide/tutorial/SelectPartnerView';
import { DialogView } from '#pve/story/DialogView';
import { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { PopPanel } from '#ui/window/PopPanel';
import { startClient, tapOn } from './startClient';
import { TestGame } from './TestGame';

const GLANCE = 200;
/** Glances after which he dismisses a window that stands between him and the finger. */
const PATIENCE = 20;
/** Longer than any battle. */
const HOPELESS = 500;
const MIDDLE = { x: 320, y: 500 };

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

/** Follows until the stage has ended or `stop` says so, and tells the places that he has been at. */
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

/** Goes on by the task bar's finger and the marks on buttons, and by the stages that come in between. */
export async function followTasks(game: TestGame, isDone: () => boolean): Promise<void> {
  for (let glances = 0, idle = 0; !isDone(); glances++) {
    if (glances > 3 * HOPELESS) throw new Error(`the tasks lead nowhere; on the screen: ${game.texts().join(' | ')}`);
    const hint = markedButton() ?? game.find(GuideArrow)?.gTarget;
    if (await tapWhatIsShown(game)) idle = 0;
    else if (hint && !GuideManager.getInstance().isStageRunning) {
      await game.tap(hint);
      await game.run(1000);
      idle = 0;
    } else if (++idle % (2 * PATIENCE) === 0) {
      await dismiss(game);
      // He may be waiting for a builder.
      game.server.skip(60);
    }
    await game.run(GLANCE);
  }
}

function markedButton(): DisplayObject | undefined {
  const search = (part: DisplayObject): DisplayObject[] => {
    if (!part.visible) return [];
    return part instanceof SimpleButton && part.children.some((child) => child instanceof Effect)
      ? [part]
      : part.children.flatMap(search);
  };
  return [LayerManager.subPopLayer, LayerManager.sceneLayer].flatMap(search)[0];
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

/** In a window the finger must lie on its control, and not beside it or on the window's bare ground. */
function hitsControl({ aim: { view }, gSpot }: GuideArrow): boolean {
  const layer = [LayerManager.popLayer, LayerManager.subPopLayer].find((each) => each.contains(view));
  if (!layer) return true;
  // A little inwards as well, since a corner is no hit.
  return [0, -8].every((shift) => {
    let hit = hitTest(layer, gSpot.x + shift, gSpot.y + shift);
    if (!(view instanceof PopPanel)) return view.contains(hit);
    while (hit && hit !== view && !hit.hasEventListener(EngineTouchEvent.TOUCH_TAP)) hit = hit.parent;
    return hit !== null && hit !== view;
  });
}

/** Rewards, level-ups, new heroes and the defeat are nobody's step. */
async function dismiss(game: TestGame): Promise<void> {
  const label = game.texts().findLast((text) => ['确定', '领取奖励'].includes(text));
  await game.tap(label ?? { x: 320, y: 1122 });
}
