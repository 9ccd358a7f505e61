import { LoadingType } from '#boot/loading/LoadingType';
import { LoadingView } from '#boot/loading/LoadingView';
import { page } from '#boot/page/page';
import { GameUtil } from '#core/util/GameUtil';
import type { Stage } from '#engine/display/Stage';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { furnish } from '#test/game/furnish';

/** The loading screen before the game. Each tap shows the next one, such as that of a fight. */
export default async function show(stage: Stage): Promise<void> {
  page.progressTipsData = ['粮草先行，兵马后动', '升级城墙能让守军坚持更久', '加入国家后，盟友会帮你缩短建造时间'];
  await furnish(stage);
  GameUtil.init();
  const kinds = [LoadingType.MUST, LoadingType.FIGHT, LoadingType.CITY_MAP];
  const next = () => {
    LoadingView.hide();
    LoadingView.show(0.6, kinds[0]);
    kinds.push(kinds.shift()!);
  };
  next();
  stage.addEventListener(EngineTouchEvent.TOUCH_TAP, next);
}
