/*
 * Parses made-up commands into GmManager and then opens a GmView on the GM layer; the view is
 * created last, when the list is already in place.
 */
import { LayerManager } from '#core/app/LayerManager';
import type { Stage } from '#engine/display/Stage';
import { GmManager } from '#gm/GmManager';
import { GmView } from '#gm/GmView';
import type { GmCommandMsgVo } from '#gm/messages';
import { furnish } from '#test/game/furnish';

/** The console of game masters, with more commands than it has room for. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  // The modules take turns by i % 4, so each of the four gets nine of the 36 commands.
  const list = Array.from({ length: 36 }, (_, i) => ({
    module: ['物品', '武将', '建筑', '国战'][i % 4],
    desc: `命令 ${i + 1}`,
    cmd: `add prop 物品编号 数量（${i + 1}）`,
    example: `add prop 110001 ${i + 1}`,
  }));
  GmManager.getInstance().parseCmdData(list as GmCommandMsgVo[]);
  LayerManager.gmLayer.addChild(new GmView());
}
