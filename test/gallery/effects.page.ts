/*
 * Shows effects and moving units side by side for judging by eye. The still arrangement is placed
 * first through play, and again keeps some bursts repeating. The banners begin after the clips
 * have been initialized, and from then on greet schedules itself without end.
 */
import { MovieClipDataManager } from '#core/clip/MovieClipDataManager';
import { Model } from '#core/model/Model';
import { ModelAction } from '#core/model/ModelAction';
import { ModelDir } from '#core/model/ModelDir';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Stage } from '#engine/display/Stage';
import { Clock } from '#engine/time/Clock';
import { Rect } from '#engine/ui/Rect';
import { furnish } from '#test/game/furnish';
import { Effect } from '#ui/effect/Effect';
import { NoConfigEffect } from '#ui/effect/NoConfigEffect';
import { SuccessEffect } from '#ui/effect/SuccessEffect';
import { SuccessEffectType } from '#ui/effect/SuccessEffectType';
import { UIManager } from '#ui/widget/UIManager';

/**
 * From the top: light around buttons, around boxes and behind a title whose sides mirror each other; bursts that are
 * played again when they have ended; a banner every two seconds; and a unit that runs and fights in all directions.
 */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  const ground = stage.addChild(new Rect());
  ground.color = 0x2c231d;
  ground.width = stage.stageWidth;
  ground.height = stage.stageHeight;
  const claim = stage.addChild(UIManager.createButton(15));
  claim.label = '领取';
  claim.position.set(40, 40);
  play(4115, 64, 26, claim);
  const guided = stage.addChild(UIManager.createButton(22));
  guided.label = '升级';
  guided.position.set(230, 36);
  play(9003, 92, 32, guided, (effect) => {
    effect.isFrameAnimation = true;
  });
  // The effects 2035, 2036 and 2037 stand at x = 465, 530 and 595, at half size.
  for (const place of [1, 2, 3]) play(2034 + place, 400 + place * 65, 70, stage, shrink);

  play(2012, 100, 200, stage);
  play(2011, 100, 200, stage);
  play(1509, 330, 220, stage);
  play(1510, 250, 220, stage);
  play(1510, 410, 220, stage, (effect) => {
    // The same effect stands 80 to each side of the title at 330, and this one is flipped to face
    // the other.
    effect.customScaleX = -1;
  });
  NoConfigEffect.createEffect('login_loadingPoint').showEffect(560, 220, stage);

  // Each round creates a new effect, and its ending starts the next, so the burst repeats as long
  // as the page is open.
  const again = (id: number, x: number) => {
    const effect = Effect.createEffect(id);
    effect.needPlay = true;
    effect.showEffect(x, 420, stage, -1, () => again(id, x));
  };
  again(5018, 90);
  again(1102, 240);
  again(5022, 390);
  again(1541, 540);

  // Counting works because the directions are consecutive numbers from RIGHT to RIGHT_UP.
  for (let dir = ModelDir.RIGHT; dir <= ModelDir.RIGHT_UP; dir++) {
    place(dir, ModelAction.MOVE, 860, stage);
    place(dir, ModelAction.ATTACK, 1030, stage);
  }

  const types = Object.values(SuccessEffectType);
  for (const id of [5032, ...types]) Effect.preLoadEffect(id);
  const clips = MovieClipDataManager.getInstance().gMoiveClipDataDic;
  // Looks at the whole map again every 100 milliseconds, so clips that join it meanwhile are
  // waited for too. There is no time limit: a clip that never gets ready holds the page here.
  while (![...clips.values()].every(({ hasInit }) => hasInit)) await pass(100);
  const greet = (turn: number) => {
    // The remainder starts the types over after the last one, while turn itself keeps growing.
    const type = types[turn % types.length];
    SuccessEffect.showEffectOnlyOne(`onlyOne${type}`, type, 320, 620, stage);
    Clock.getInstance().setTimeout(greet, null, 2000, turn + 1);
  };
  greet(0);
  // Gives the first banner a moment to appear before the page counts as shown.
  await pass(100);
}

function pass(milliseconds: number): Promise<void> {
  return new Promise((done) => Clock.getInstance().setTimeout(done, null, milliseconds));
}

/**
 * The preparation runs before the effect is shown, so scale and other settings already hold at its
 * start.
 */
function play(id: number, x: number, y: number, on: DisplayObject, prepare?: (effect: Effect) => void): void {
  const effect = Effect.createEffect(id);
  prepare?.(effect);
  effect.showEffect(x, y, on);
}

function shrink(effect: Effect): void {
  effect.customScaleX = 0.5;
  effect.customScaleY = 0.5;
}

function place(dir: ModelDir, action: ModelAction, y: number, stage: Stage): void {
  const model = stage.addChild(new Model());
  // Direction 1 stands at x = 44, and each further one 78 to the right.
  model.position.set(-34 + dir * 78, y);
  model.modelDir = dir;
  model.modelAction = action;
  model.setModelId(8005);
}
