import type { NamedFace } from '../../../shared/PlaybackResultView';
import type { ZhengbaBattleCityBattleLogVo, ZhengbaBattleCityLogPlayerVo } from '../../data/battleRecords';
import { ZhengbaCampType } from '../../data/constants';
import { CAMP_STYLE } from '../../season/seasonViews';

/** The two sides of a fight in the log. Players are named with the last digits of their server, garrisons without. */
export function facesOf(
  { attacker, defender }: ZhengbaBattleCityBattleLogVo,
  serverNumbers: number,
): Record<'attacker' | 'defender', NamedFace> {
  const faceOf = (side: ZhengbaBattleCityLogPlayerVo): NamedFace => ({
    playerName: (side === attacker || side.serverId > 0 ? `[s${side.serverId % serverNumbers}]` : '') + side.playerName,
    headPic: side.playerAvatar,
    headFrame: side.headFrame,
    lv: side.playerLvl,
    vipLv: 0,
    camp: side.playerCamp || ZhengbaCampType.QUN,
    campStyle: CAMP_STYLE,
  });
  return { attacker: faceOf(attacker), defender: faceOf(defender) };
}
