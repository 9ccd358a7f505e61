// The fights of the world map. They are shown only as replays.
import { NANBAN_ID } from '#core/const/NANBAN_ID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { HeroManager } from '#hero/own/HeroManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { FightResult, FightType } from '../../data/enums';
import type { FightVo } from '../../data/FightVo';
import { type FightFace, type FightMode, type ResultView, registerFightMode } from '../../data/fightModes';

const TEXT_BARBARIANS = 32720;
const TEXT_VILLAGE_GUARD = 59083;
const TEXT_BANDITS = 59084;
const TEXT_CITY_GUARD = 59086;
const TEXT_FIELD_BOSS = 65732;

function showFightPlayBackResult(fight: FightVo): ResultView | null {
  const view = PopPanelManager.creatPanel('fight.FightPlayBackWinView');
  view?.showPanel(fight);
  return view;
}

/** The face of an army without a player: the head of its hero with the lowest id. */
function nameless(textId: number, { defHeroList }: FightVo): FightFace {
  const hero = HeroManager.getInstance().getHeroConfigData(Math.min(...defHeroList.map(({ tid }) => tid)));
  const name = LanguageUtil.getLanguage(textId);
  return hero ? { name, headUrl: UrlManager.getHeroHeadIconUrl(hero.headpic) } : { name };
}

const always = (textId: number) => (fight: FightVo) => nameless(textId, fight);
const unlessHeld = (textId: number) => (fight: FightVo) => (fight.defName ? {} : nameless(textId, fight));

function register(type: FightType, mode: FightMode = {}): void {
  registerFightMode(type, { showWin: showFightPlayBackResult, ...mode });
}

register(FightType.FIGHT_WARFARE_MAP_PVP);
register(FightType.FIGHT_WARFARE_MAP_MONSTER, { defender: always(TEXT_BANDITS) });
register(FightType.FIGHT_WARFARE_MAP_VILLAGE, { defender: unlessHeld(TEXT_VILLAGE_GUARD) });
register(FightType.FIGHT_NANBAN, {
  // When barbarians are the attackers, the defender is a player.
  defender: (fight) => (fight.attackerId === NANBAN_ID ? {} : nameless(TEXT_BARBARIANS, fight)),
});
register(FightType.FIGHT_WARFARE_MAP_ROYAL, { defender: unlessHeld(TEXT_CITY_GUARD) });
register(FightType.FIGHT_WARFARE_MAP_FIELD_BOSS, { defender: always(TEXT_FIELD_BOSS), namesAttacker: true });
register(FightType.FIGHT_WARFARE_MAP_COUNTRY, {
  defender: unlessHeld(TEXT_CITY_GUARD),
  // A nation's battle consists of many fights between armies, each with its own winner.
  parseResult: (record) => record.result.value === FightResult.WON,
});
