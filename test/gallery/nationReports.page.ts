/*
 * Makes four fight reports from plain values and puts a row for each on the stage, one below the
 * other.
 */
import { MailPanelTabType } from '#core/const/MailPanelTabType';
import type { Stage } from '#engine/display/Stage';
import { RoleManager } from '#player/role/RoleManager';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';
import { MapFightReportVo } from '#warmap/report/MapFightReportVo';
import { MapReportMsgVo } from '#warmap/report/messages';
import { FightCountryItemView } from '#warmap/report/row/FightCountryItemView';

/** The rows of a nation's attacks and defences, won and lost. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  const own = RoleManager.getInstance().selfPlayerVo.campid;
  for (let n = 0; n < 4; n++) {
    // The own nation attacks in the first two rows and defends in the last two. As the result
    // alternates between 0 and 1, both roles occur with both results.
    const [campId, defendCampId] = n < 2 ? [own, own + 1] : [own + 1, own];
    const log = { campId, defendCampId, result: n % 2, targetName: '虎牢关', posX: 125, posY: 155, time: 1.8e9 };
    const row = stage.addChild(new FightCountryItemView());
    row.position.set(18, 40 + 140 * n);
    row.data = { vo: new MapFightReportVo(make(MapReportMsgVo, log)), index: MailPanelTabType.FIGHT };
  }
}
