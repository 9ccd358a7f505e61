import { ConfigManager } from '#boot/login/ConfigManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { cityLevel } from '#maincity/level/cityLevel';
import type { SelfPlayerVo } from './SelfPlayerVo';

const TEXT_NONE = 64208;
const TEXT_GOLD = 2003;

/**
 * The data about a role that platforms ask for. `type` is a `ChangeReportType`. Many of the fields don't apply to this
 * game.
 */
export function roleReport(type: number, player: SelfPlayerVo) {
  const none = LanguageUtil.getLanguage(TEXT_NONE);
  return {
    type,
    serverId: ConfigManager.serverID,
    serverName: ConfigManager.serverName,
    userId: player.userId,
    userSex: none,
    userName: player.name,
    userLv: cityLevel() || 1,
    careerId: '0',
    careerName: none,
    power: player.fight,
    vipLv: player.vipLevel,
    moneyId: 2,
    moneyName: LanguageUtil.getLanguage(TEXT_GOLD),
    moneyNum: player.goldCoin,
    fight: player.fight,
    accountId: ConfigManager.accname,
    partyId: 0,
    partyName: none,
    partyRoleId: 0,
    partyRoleName: none,
  };
}
