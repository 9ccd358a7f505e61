/*
 * Stacks two rows that show wars between the same two sides, with different times and city levels.
 * Each war becomes a message, then a CityWarDataVo, which the row is given.
 */
import { GameManager } from '#core/state/GameManager';
import type { Stage } from '#engine/display/Stage';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';
import { CityWarDataVo } from '#warmap/cityWar/CityWarDataVo';
import { CityWarRecordItem } from '#warmap/cityWar/CityWarRecordItem';
import { CityWarDataMsgVo } from '#warmap/cityWar/messages';

const SIDES = {
  atkName: '草船借箭人',
  atkCamp: 1,
  atkPosX: 120,
  atkPosY: 160,
  atkHp: 128400,
  defName: '五丈原秋风',
  defCamp: 3,
  defPosX: 116,
  defPosY: 163,
  defHp: 96300,
};

/** The rows of the nation's list of wars. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  // Times are counted from the client's clock, so the first battle lies 280 ahead whenever the
  // page is opened.
  const now = Math.floor(GameManager.getInstance().clientTime);
  [
    { battleTime: now + 280, defCityLv: 10 },
    { battleTime: now, defCityLv: 30 },
  ].forEach((war, at) => {
    const row = stage.addChild(CityWarRecordItem.getCityWarRecordItem());
    row.position.set(47, 40 + 290 * at);
    // The war is spread last, so its fields would win over equal names in SIDES.
    row.setData(new CityWarDataVo(make(CityWarDataMsgVo, { ...SIDES, ...war })));
  });
}
