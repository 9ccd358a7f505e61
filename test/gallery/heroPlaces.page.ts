/*
 * Lays out three rows of places on a dark ground: two slots for dragon souls, one grid for each
 * type of god equipment, and four tabs for armies.
 */
import type { Stage } from '#engine/display/Stage';
import { Rect } from '#engine/ui/Rect';
import { EmbattleTabBtn } from '#hero/info/EmbattleTabBtn';
import { DragonSoulTabItemView } from '#items/dragonSoul/DragonSoulTabItemView';
import { HeroGodEquipGrid } from '#items/godEquip/HeroGodEquipGrid';
import { GodEquipType } from '#items/prop/subtypes';
import { furnish } from '#test/game/furnish';

/** The empty places for dragon souls, god equipment and the world map. */
export default async function heroPlaces(stage: Stage): Promise<void> {
  await furnish(stage);
  stage.addChild(Object.assign(new Rect(), { color: 0x2a2119, width: 640, height: 1136 }));
  for (const index of [0, 1]) {
    const slot = stage.addChild(new DragonSoulTabItemView(index));
    slot.position.set(33 + 318 * index, 60);
    // The first slot stays open and the second is locked; both get null, so neither holds a soul.
    slot.lock = index > 0;
    slot.setData(null, 0);
  }
  // The place follows from the value of the type, not from its position in the list: type 1 stands
  // at x 80, type 2 at 210.
  for (const type of Object.values(GodEquipType)) {
    Object.assign(stage.addChild(new HeroGodEquipGrid()), { type, x: 130 * type - 50, y: 420 });
  }
  for (const [at, name] of [...'一二三四'].entries()) {
    const tab = stage.addChild(new EmbattleTabBtn());
    tab.position.set(50 + 136 * at, 580);
    tab.setData({ title: `部队${name}`, embattleId: at + 1 });
    // Set before updateState, so that the first tab is drawn as the chosen one.
    tab.select = at === 0;
    tab.updateState();
  }
}
