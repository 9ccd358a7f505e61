/*
 * Answers the client's fight commands and adds the GM commands that stage battles. A live fight
 * goes from a maker such as `quickFight` or `fightOut` through `show` to the client as
 * `M_CITY_ATTACK`. The series is sent as one list, and the replay command first stores its fights
 * and then plays them back by the id it got.
 */
import { EmbattleId } from '#core/const/EmbattleId';
import { FightType } from '#fight/data/enums';
import { C_FIGHT_PLAY_BACK, C_UPDATE_PLAY, M_CITY_ATTACK, M_FIGHT_DATA_LIST } from '#fight/data/messages';
import type { Game } from '../Game';
import { liveFight, type Outcome, seriesFight } from './makeBattle';
import { keepReplay, sendReplay } from './replays';
import { crowdedFight, quickFight, richFight, SHOW_FIGHT, skillFight } from './showFights';
import { fightOut, sideOfRival, sideOfTeam } from './sides';

export default function battle(game: Game): void {
  game.on(C_UPDATE_PLAY, ({ rate }) => {
    game.player.fightPlayRate = rate;
  });
  game.on(C_FIGHT_PLAY_BACK, ({ fightId }) => sendReplay(game, fightId));

  const show = (outcome: Outcome) => game.send(M_CITY_ATTACK, liveFight(outcome, SHOW_FIGHT));
  // A zero-based index, which is why the command for rank 25 passes 24. An index with no rival
  // falls back to the first one.
  const rival = (rank: number) => sideOfRival(game, game.world.rivals[rank] ?? game.world.rivals[0]);
  const onGm = (name: string, desc: string, run: (...numbers: number[]) => void, numbers = '') => {
    const example = `fight ${name}`;
    game.onGm({ module: '战斗', desc, cmd: `${example} ${numbers}`.trim(), example }, run);
  };

  onGm('quick', '一场速胜', () => show(quickFight(game)));
  onGm('lost', '一场速败', () => show(quickFight(game, false)));
  onGm('rich', '替补、城墙、疲劳、神兵与灵宠', (seed = 1) => show(richFight(game, seed)), '随机数');
  onGm('skill', '观看武将的技能', (first = 1006, ...more) => show(skillFight(game, [first, ...more])), '武将…');
  onGm('crowded', '满场齐放技能', () => show(crowdedFight(game)));
  onGm(
    'rival',
    '以第一队挑战对手',
    (rank = 25) => show(fightOut(game, sideOfTeam(game, EmbattleId.NORMAL_ONE), rival(rank - 1))),
    '名次',
  );
  onGm('series', '三场连战', () => {
    const list = [true, false, true].map((isWin) => seriesFight(quickFight(game, isWin), SHOW_FIGHT));
    game.send(M_FIGHT_DATA_LIST, { list });
  });
  onGm('replay', '他人的两场战报回放', () => {
    // Rival 27 comes last on purpose: a replay takes its result from the last fight of the list.
    const fights = [28, 27].map((rank) => fightOut(game, rival(18), rival(rank)));
    sendReplay(game, keepReplay(game, FightType.FIGHT_WARFARE_MAP_PVP, fights));
  });
}
