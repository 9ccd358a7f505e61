/*
 * Fills three rows with five heads each and a fourth with five places for soul weapons. The heads
 * take their looks from heroQuestions, which this page answers itself, so those answers are
 * replaced before any head gets its data.
 */
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Stage } from '#engine/display/Stage';
import { Rect } from '#engine/ui/Rect';
import { furnish } from '#test/game/furnish';
import { GetHeroHeadItem } from '#ui/item/GetHeroHeadItem';
import { HeroCommonHeadGrid } from '#ui/item/HeroCommonHeadGrid';
import { HeroHeadItem } from '#ui/item/HeroHeadItem';
import { heroQuestions } from '#ui/item/heroQuestions';
import { SoulWeaponGrid } from '#ui/item/SoulWeaponGrid';

const NAMES = ['曹操', '典韦', '夏侯惇', '诸葛亮', '孙尚香'];

/** Heads of heroes in armies, in lists and as rewards, and the places of soul weapons. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  // Knows the ids 1 to 5 and answers null for greater ones. Hero 4 gets camp 1, since 4 % 4 + 1 is
  // 1, the name at index 3 and quality 5.
  heroQuestions.looksOf = (id) =>
    id <= NAMES.length
      ? { headpic: id, belongCamp: (id % 4) + 1, armType: (id % 4) + 1, name: NAMES[id - 1], quality: id + 1 }
      : null;
  heroQuestions.starsOf = (_quality, star) => ({ starNum: star, stage: 1 });
  const paper = stage.addChild(new Rect());
  paper.width = 640;
  paper.height = 1136;
  paper.color = 0x3a3028;
  // Columns are 124 apart, so the five stand at x 16, 140, 264, 388 and 512.
  const place = <T extends DisplayObject>(object: T, column: number, y: number): T => {
    object.position.set(16 + column * 124, y);
    return stage.addChild(object);
  };
  for (let i = 0; i < 5; i++) {
    place(new HeroCommonHeadGrid(), i, 40).setData(i, i * 25, i + 2, i + 1);
    place(HeroHeadItem.getItem(), i, 220).data = { heroId: i + 1, isShowUp: i === 2 };
    place(GetHeroHeadItem.getItem(), i, 380).data = { heroId: i + 1, quality: i + 2 };
  }
  const weapons = [0, 1, 2, 3, 4].map((column) => place(new SoulWeaponGrid(), column, 560));
  // All five start out equal. The lines below then change all but the first, which stays as the
  // plain sample.
  for (const weapon of weapons) {
    weapon.setData(117004, 0);
    weapon.soulWeaponType = 1;
  }
  weapons[1].setShowLvl(12, true);
  weapons[2].addLock();
  weapons[3].removeLock(true);
  // Replaces the type 1 that the loop has just set.
  weapons[4].soulWeaponType = 2;
}
