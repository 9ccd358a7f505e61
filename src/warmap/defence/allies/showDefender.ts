import { RoleManager } from '#player/role/RoleManager';
import type { HeadGrid } from '#ui/head/HeadGrid';
import type { Label } from '#ui/text/Label';
import type { CoDefenseArmyVo, CoDefenseVo } from '../CoDefenseVo';

interface DefenderParts {
  readonly gHead: HeadGrid;
  readonly gTxtName: Label;
  readonly gTxtLevel: Label;
}

/** The flag is that of the player's nation, since only players of one nation help each other. */
export function showDefender(parts: DefenderParts, who: CoDefenseVo | CoDefenseArmyVo): void {
  parts.gHead.setData(who.playerHead, 0, RoleManager.selfPlayerVo.campid, who.playerHeadFrameId);
  parts.gTxtName.text = who.playerName;
  parts.gTxtLevel.text = `Lv.${who.playerLevel}`;
}
