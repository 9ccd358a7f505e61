/*
 * Shows the minimap twice, once as it is created and once in its second size, with cities taken
 * from the game's land tables.
 */
import { AREAS, TOWNS } from '#content/features/warmap/land';
import { GameUtil } from '#core/util/GameUtil';
import type { Stage } from '#engine/display/Stage';
import { furnish } from '#test/game/furnish';
import { MiniMapWholeView } from '#warmap/miniMap/MiniMapWholeView';
import { miniMapQuestions } from '#warmap/miniMap/questions';
import { MiniMapSize } from '#warmap/tile/MapConst';

/** The corner minimap of the whole world, in both of its sizes. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  GameUtil.init();
  // Keeps only the towns that some area names as its centre.
  const chiefs = TOWNS.filter(({ id }) => AREAS.some(({ center_city }) => center_city === id));
  // Set before the views are made. The camps go round from 0 to 3, so the fifth city has camp 0
  // again.
  miniMapQuestions.cities = () =>
    chiefs.map(({ id, name, x, y, type, level }, n) => ({
      cityId: id,
      cityName: name,
      cityX: x,
      cityY: y,
      cityType: type,
      cityLV: level,
      campId: n % 4,
      isRoyalType: level === 100,
    }));
  stage.addChild(new MiniMapWholeView()).y = 46;
  const large = stage.addChild(new MiniMapWholeView());
  large.setSize(MiniMapSize.SIZE_2);
  large.y = 300;
}
