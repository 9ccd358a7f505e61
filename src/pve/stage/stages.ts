import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { TEXT_NO_FIGHTERS } from '#core/text/words';
import type { Attempt } from '#core/wire/Attempt';
import { FightController } from '#fight/control/FightController';
import type { FightVo } from '#fight/data/FightVo';
import type { ResultView } from '#fight/data/fightModes';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { ComFightSuccessVo } from '#fight/result/ComFightSuccessVo';
import { HeroManager } from '#hero/own/HeroManager';
import { BattleBossDetailsHeroVo, BattleBossDetailsVo } from '#hero/team/challenge/BattleBossDetailsVo';
import { registerTeamMode } from '#hero/team/teamModes';
import type { Prop64BaseMsgVo } from '#items/prop/messages';
import type { PropVo } from '#items/prop/PropVo';
import { sampleOf } from '#items/prop/propOf';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { WindowName } from '#ui/window/windows';
import type { ThousandFloorsTowerDeployMonsterMsgVo } from './messages';

const PLACES = [1, 2, 3, 4, 5, 6];

/** The details of a stage with its enemies by place. `embattleId` is the player's team for it. */
export function detailsOf(
  embattleId: number,
  enemies: readonly ThousandFloorsTowerDeployMonsterMsgVo[],
  values: Partial<BattleBossDetailsVo>,
): BattleBossDetailsVo {
  const heroList = PLACES.map((pos) => {
    const enemy = enemies.find((each) => each.pos.value === pos);
    if (!enemy) return null;
    const { heroId, fight, heroLv, star, quality } = enemy;
    const growth = { level: heroLv.value, star: star.value, quality: quality.value };
    return Object.assign(new BattleBossDetailsHeroVo(), { pos, heroId, fight }, growth);
  });
  const embattleBtnFun = (details: BattleBossDetailsVo) => openTeam(embattleId, details);
  return Object.assign(new BattleBossDetailsVo(), { heroList, embattleBtnFun }, values);
}

/**
 * Shows the details of a stage for which the player has asked in one of these windows. If he has left it or opened
 * another one before the answer came, he is doing something else now.
 */
export function showDetails(details: BattleBossDetailsVo, ...windows: readonly WindowName[]): void {
  if (windows.some((window) => PopPanelManager.getPanel(window)?.isOnTop))
    GameDispatcher.send(EventName.OPEN_COM_BATTLE_BOSS_DETAIL, details);
}

/** Sends the request for the battle, and tells whether it has left. If the team is empty, the team's window opens instead. */
export function attackWith(embattleId: number, details: BattleBossDetailsVo, request: () => Attempt): boolean {
  if (!HeroManager.getInstance().checkCanFight(embattleId)) {
    Message.say(TEXT_NO_FIGHTERS);
    openTeam(embattleId, details);
    return false;
  }
  const fight = request().until(M_CITY_ATTACK);
  FightController.getInstance().awaitFight(fight, () => openTeam(embattleId, details));
  return fight.isSent;
}

/** Makes the button in the team's window start the same attack as the button in the stage's details. */
export function registerStageTeam(embattleId: number): void {
  registerTeamMode<BattleBossDetailsVo>(embattleId, {
    attackFun: (details) => !!details.attBtnFun?.call(details.funThisObject, details),
    enemies: (details) => details.heroList,
  });
}

export function victoryOf(tips: string, awards: readonly Prop64BaseMsgVo[]): ComFightSuccessVo {
  return Object.assign(new ComFightSuccessVo(), { tips, awardList: awards.map(toProp) });
}

export function showVictory(fight: FightVo, victory: ComFightSuccessVo | null): ResultView | null {
  const view = PopPanelManager.creatPanel('ComFightSuccessView');
  view?.showPanel(fight, victory, fight.isFightReplay);
  return view;
}

/** Shows the awards of a sweep, or the reason why there was none. */
export function showSweep({ result, awardList }: { result: number; awardList: readonly Prop64BaseMsgVo[] }): void {
  if (result) Message.say(result);
  else GetRewardTipsPanel.show(awardList.map(toProp));
}

function openTeam(EmbattleId: number, data: BattleBossDetailsVo): void {
  GameDispatcher.send(EventName.OPEN_COM_EMBATTLE_PANEL, { EmbattleId, data });
}

function toProp({ tid, count }: Prop64BaseMsgVo): PropVo {
  return sampleOf(tid, { count: Number(count.toString()) });
}
