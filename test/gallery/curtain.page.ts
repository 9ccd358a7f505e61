/*
 * Plays the change of scene behind the loading curtain. A tap sets the pause and shows the
 * curtain; when the curtain reports that it has opened, the picture is swapped, and after the
 * pause the curtain is told that loading is complete.
 */
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LayerManager } from '#core/app/LayerManager';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Stage } from '#engine/display/Stage';
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { furnish } from '#test/game/furnish';

/** A tap changes the scene behind the curtain: on the upper half at once, on the lower half after three seconds. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  GameUtil.init();
  const scenes = [UrlManager.getLoadGameBgPic(), UrlManager.getLoadingBgPic()];
  const picture = LayerManager.sceneLayer.addChild(new Image());
  GameUtil.setFullImgPosAndSize(picture);
  picture.loadByURL(scenes[0]);
  const curtain = LoadingSceneView.getInstance();
  let pause = 0;
  GameDispatcher.getInstance().addEventListener(LoadingSceneView.EVENT_OPEN_COMPLETE, () => {
    // The array is reversed in place, so each opening brings the other picture to the front.
    picture.loadByURL(scenes.reverse()[0]);
    Clock.getInstance().setTimeout(curtain.setResIsLoadComplete, curtain, pause);
  });
  stage.addEventListener(EngineTouchEvent.TOUCH_TAP, ({ stageY }: EngineTouchEvent) => {
    // On a stage 1136 high, a tap at 500 waits 100 milliseconds and one at 568 waits 3000.
    pause = stageY < stage.stageHeight / 2 ? 100 : 3000;
    curtain.show();
  });
}
