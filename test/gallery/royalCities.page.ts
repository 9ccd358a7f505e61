/*
 * Shows four cities with no to three attackers each, in two columns over a plain ground, and below
 * them a badge with a running war. Plain records are turned into the objects that the views
 * expect, with no message from a server.
 */
import { GameManager } from '#core/state/GameManager';
import { Int8 } from '#core/wire/Int8';
import type { Stage } from '#engine/display/Stage';
import { Rect } from '#engine/ui/Rect';
import { furnish } from '#test/game/furnish';
import { JoinBattleItemView } from '#warmap/royal/JoinBattleItemView';
import { RoyalBattleAttackMsgVo } from '#warmap/royal/messages';
import { RoyalBattleCityVo } from '#warmap/royal/RoyalBattleCityVo';
import { MapVo } from '#warmap/tile/MapVo';
import { MapCountryWarFightTime } from '#warmap/warning/MapCountryWarFightTime';

const CITIES = [
  { cityName: '虎牢关', defendCamp: 1, attackers: [] },
  { cityName: '函谷关', defendCamp: 2, attackers: [1] },
  { cityName: '伊阙关', defendCamp: 3, attackers: [1, 2] },
  { cityName: '洛阳', defendCamp: 0, attackers: [1, 2, 3] },
];

/**
 * The strength grows with the number of the nation, so nation 2 has 174,000 and attackers can be
 * told apart.
 */
const attackOf = (camp: number) =>
  Object.assign(new RoyalBattleAttackMsgVo(), { campId: new Int8(camp), totalHp: 87_000 * camp });

/** The cities of the royal battle, and the badge of a nation's city that is fought over. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  // Index 0 puts the ground below all that is already on the stage.
  stage.addChildAt(Object.assign(new Rect(), { color: 0x9aa070, width: 640, height: 1386 }), 0);
  CITIES.forEach(({ attackers, ...city }, at) => {
    const view = stage.addChild(new JoinBattleItemView());
    // The fourth city, at index 3, goes to 330, 460.
    view.position.set(20 + 310 * (at % 2), 80 + 380 * Math.floor(at / 2));
    view.campId = at + 1;
    view.updateView(
      Object.assign(new RoyalBattleCityVo(), city, { posX: 175, posY: 168, attackList: attackers.map(attackOf) }),
    );
    // Only the third city has exactly two attackers.
    view.setBattleEffectVisible(attackers.length === 2);
  });
  const badge = stage.addChild(MapCountryWarFightTime.getItem());
  badge.position.set(210, 900);
  // Defining the property on the object itself works even if the class has only a getter of that
  // name, where an assignment would throw.
  badge.setData(
    Object.defineProperty(new MapVo(), 'countryWarFightEndTime', { value: GameManager.getInstance().clientTime + 600 }),
  );
}
