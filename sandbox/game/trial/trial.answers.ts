/*
 * Runs the trial, a climb from floor to floor whose progress lives in the shared Trial state. A
 * fight builds the player's side with his bonuses and wounds, meets the guards still standing, and
 * writes the remaining shares of troops back for the next battle. A win moves on to the next floor
 * and prepares an offer of buffs, which the client asks for and chooses from in separate commands.
 * A reset starts again at floor 1 but keeps the best floor, and a sweep then collects the floors
 * up to that best without battles.
 */
import { ClaimState } from '#activity/shared/ClaimState';
import { rowsOf } from '#content/tables';
import { AttType } from '#core/const/AttType';
import { EmbattleId } from '#core/const/EmbattleId';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { TEXT_NO_FIGHTERS } from '#core/text/words';
import { FightType } from '#fight/data/enums';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import { TrialParam } from '#pve/trial/constants';
import * as wire from '#pve/trial/messages';
import { TEXT_FALLEN, TEXT_NO_RESETS } from '#pve/trial/texts';
import { charge } from '../bag/items';
import { liveFight } from '../battle/makeBattle';
import type { Fighter, Side } from '../battle/Side';
import { type EnemyRow, fightOut, sideOfRows, sideOfTeam } from '../battle/sides';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { worthOf } from '../hero/attributes';
import { Heroes } from '../hero/Heroes';
import { parameter } from '../parameter';
import { countPlay } from '../playHub/plays';
import { need, Refused } from '../refusal';
import { pay, unitsOf } from '../stage/stages';
import { sum } from '../sum';
import { BUFF_TYPES, type Buff, Trial } from './Trial';

declare module '../deeds' {
  interface DeedKinds {
    trialWin: 'floors won or swept in the trial';
  }
}

const FLOORS = rowsOf<{ award: AmountCell[]; enemies: EnemyRow[] }>('trialFloor');
const AWARDS = rowsOf<{ floor: number; award: AmountCell[] }>('trialFloorAward');
const RESET_COSTS = rowsOf<{ num: number[] }>('sysParam')[TrialParam.RESET_COSTS]?.num ?? [];
/**
 * The number of rows also serves as the highest floor, so the floor ids have to run from 1 without
 * gaps.
 */
const TOP = Object.keys(FLOORS).length;
const TEXT_SWEPT = 7623004;
const TEXT_AT_START = 7623024;

const shareOf = ({ troops, maxTroops }: Fighter) => troops / maxTroops;

/** How strong each floor is, worked out when somebody first asks. */
class Strengths {
  floors?: readonly { readonly floorId: number; readonly fight: number }[];
}

const trialOf = (game: Game) => game.state(Trial);
const leftReset = (game: Game) => parameter(TrialParam.RESETS) - trialOf(game).resets;
const bonuses = (game: Game) => [...trialOf(game).bonuses].map(([type, value]) => ({ type, value }));
/**
 * Refuses a floor other than the current one. It also refuses once the last floor is won, since
 * the floor is then TOP + 1 and has no row.
 */
const floorOf = (game: Game, floor: number) =>
  need(floor === trialOf(game).floor ? FLOORS[floor] : undefined, Refused.GONE);
/**
 * A guard without a recorded share is at full strength. Rounding up keeps a survivor alive: a
 * share of 0.001 of 500 troops gives 1, while a share of 0 stays 0.
 */
const guardsLeft = (game: Game, place: number, troops: number) =>
  Math.ceil(troops * (trialOf(game).guards.get(place) ?? 1));

/**
 * Heroes without a recorded share are left out, and so are those whom the player no longer owns.
 */
const troops = (game: Game) =>
  [...trialOf(game).troops].flatMap(([heroId, share]) => {
    const hero = game.state(Heroes).owned.get(heroId);
    return hero ? { heroId, curHp: Math.ceil(share * worthOf(game, hero).attributes[AttType.DAI_BING_SHU]) } : [];
  });

const awardStates = (game: Game) =>
  Object.entries(AWARDS).map(([key, row]) => {
    // This reads the best floor and not the current one, so a reset doesn't lock an award again.
    const open = trialOf(game).best >= (row?.floor ?? 0) ? ClaimState.READY : ClaimState.LOCKED;
    return { id: Number(key), state: trialOf(game).taken.has(Number(key)) ? ClaimState.TAKEN : open };
  });

function tell(game: Game): void {
  const strengths = game.rules(Strengths);
  // The strengths are kept after the first call, so later calls don't work out the units of the
  // floors again.
  strengths.floors ??= Object.entries(FLOORS).map(([id, row]) => ({
    floorId: Number(id),
    fight: sum(unitsOf(game, row?.enemies ?? []), ({ fight }) => fight),
  }));
  const { floor, best, isSwept } = trialOf(game);
  game.send(wire.M_TRIAL_DATA, {
    curFloorId: floor,
    maxPassFloorId: best,
    leftReset: leftReset(game),
    isSweep: Number(isSwept),
    floorList: strengths.floors,
    heroList: troops(game),
    buffAttriList: bonuses(game),
  });
}

/**
 * Offers one buff of each type. The factor 100 turns a drawn percent into hundredths of a percent,
 * so a draw of 2 becomes 200, which is 2%.
 */
const drawBuffs = (game: Game): Buff[] =>
  Object.entries(BUFF_TYPES).map(([id, type]) => ({
    buffId: Number(id),
    type,
    value: 100 * game.chance.between(1, 3),
  }));

/**
 * The player's team with the trial's bonuses, and refused if nobody in it has troops. The wounds
 * apply to the raised maximum: with 1000 troops, a bonus of 200 and a share of 0.5, the hero has a
 * maximum of 1020 and enters with 510.
 */
function ownSide(game: Game): Side {
  const state = trialOf(game);
  const side = sideOfTeam(game, EmbattleId.WAR_TRIAL);
  const fighters = side.fighters.map((fighter) => {
    const maxTroops = state.raised(fighter.maxTroops, AttType.BING_LI_JIA_CHENG);
    return {
      ...fighter,
      attack: state.raised(fighter.attack, AttType.GONG_JI_JIA_CHENG),
      defence: state.raised(fighter.defence, AttType.FANG_YU_JIA_CHENG),
      maxTroops,
      troops: Math.ceil(maxTroops * (state.troops.get(fighter.heroId) ?? 1)),
    };
  });
  need(
    fighters.some((fighter) => fighter.troops > 0),
    TEXT_NO_FIGHTERS,
  );
  return { ...side, fighters };
}

function answerView(game: Game, { floorId: { value: floorId } }: wire.C_TRIAL_VIEW): void {
  const { enemies, award } = floorOf(game, floorId);
  const units = unitsOf(game, enemies);
  // The strength is looked up by index, so unitsOf and sideOfRows must give the enemies in the
  // same order.
  const heroList = sideOfRows(game, enemies).fighters.map(({ heroId, level, place, maxTroops }, at) => ({
    heroId,
    level,
    fight: units[at].fight,
    totalHp: maxTroops,
    curHp: guardsLeft(game, place, maxTroops),
  }));
  game.send(wire.M_TRIAL_VIEW, { floorId, heroList, rewards: amountsOf(award) });
}

function answerFight(game: Game, { floorId: { value: floorId } }: wire.C_TRIAL_FIGHT): void {
  const { enemies, award } = floorOf(game, floorId);
  const state = trialOf(game);
  const side = ownSide(game);
  // This is stricter than ownSide, which accepts a team with one fighter standing. Here a single
  // fallen hero in the team stops the fight.
  need(
    side.fighters.every((fighter) => fighter.troops > 0),
    TEXT_FALLEN,
  );
  const guards = sideOfRows(game, enemies);
  // Guards who fell in an earlier attempt stay out. The others keep their place, which is the key
  // for their share.
  const standing = guards.fighters
    .map((guard) => ({ ...guard, troops: guardsLeft(game, guard.place, guard.maxTroops) }))
    .filter((guard) => guard.troops > 0);
  const outcome = fightOut(game, side, { ...guards, fighters: standing });
  // Shares are stored rather than amounts. The heroes' shares outlast the floor, since moveTo
  // clears the guards alone.
  for (const hero of outcome.attackers.fighters) state.troops.set(hero.heroId, shareOf(hero));
  for (const guard of outcome.defenders.fighters) state.guards.set(guard.place, shareOf(guard));
  game.send(wire.M_TRIAL_HERO_HP, { list: troops(game) });
  // If both sides fall together, the guards come back. Otherwise nobody would be left for the floor's next battle.
  if (outcome.isWin || outcome.defenders.losses >= 1) state.guards.clear();
  if (outcome.isWin) {
    // This has to come before awardStates, which reads the best floor. Winning floor 5 for the
    // first time makes the current floor 6 and the best 5, which opens an award that needs floor
    // 5.
    state.moveTo(floorId + 1);
    // The choice isn't sent yet, since the battle would close its window. The floors ask for it later.
    state.offer = floorId < TOP ? drawBuffs(game) : [];
    game.send(wire.M_TRIAL_REPORT, { floorId, itemList: pay(game, award) });
    game.send(wire.M_TRIAL_FLOOR_AWARD_UPDATE, { list: awardStates(game) });
    reportDeed(game, 'trialWin');
  }
  game.send(M_CITY_ATTACK, { ...liveFight(outcome, FightType.FIGHT_TRIAL), defHeadPic: floorId });
}

function answerSelectBuff(game: Game, { buffId: { value } }: wire.C_TRIAL_SELECT_BUFF): void {
  const state = trialOf(game);
  const buff = state.offer.find(({ buffId }) => buffId === value);
  state.gain(need(buff, Refused.GONE));
  // Emptying the offer makes the choice count once: a second selection finds no buff and is
  // refused.
  state.offer = [];
  game.send(wire.M_TRIAL_BUFF_ATTRI, { list: bonuses(game) });
}

function answerReceiveFloorAward(game: Game, { id: { value: id } }: wire.C_TRIAL_RECEIVE_FLOOR_AWARD): void {
  const { floor, award } = need(AWARDS[id], Refused.GONE);
  need(!trialOf(game).taken.has(id), Refused.CLAIMED);
  need(trialOf(game).best >= floor, Refused.NOT_MET);
  trialOf(game).taken.add(id);
  pay(game, award);
  game.send(wire.M_TRIAL_FLOOR_AWARD_UPDATE, { list: [{ id, state: ClaimState.TAKEN }] });
}

function answerReset(game: Game): void {
  const state = trialOf(game);
  need(leftReset(game) > 0, TEXT_NO_RESETS);
  // A fight that was lost on the first floor has cost troops, which a reset brings back.
  need(state.floor > 1 || state.troops.size, TEXT_AT_START);
  // Resets beyond the list cost its last price. With three prices and four resets made, the index
  // is 2. A price of 0 or an empty list makes the reset free.
  const count = RESET_COSTS[Math.min(state.resets, RESET_COSTS.length - 1)];
  // The charge comes before the counter and the restart, so if it throws, the trial stays as it
  // was.
  if (count) charge(game, [{ tid: MoneyId.GOLD_COIN, count }]);
  state.resets++;
  state.restart();
  tell(game);
}

function answerSweep(game: Game): void {
  const state = trialOf(game);
  const { mainCityLv, vipLevel } = game.player;
  const hasRank =
    mainCityLv.value >= parameter(TrialParam.SWEEP_LEVEL) || vipLevel.value >= parameter(TrialParam.SWEEP_VIP);
  need(hasRank && state.best >= parameter(TrialParam.SWEEP_FLOOR), Refused.NOT_MET);
  // In a normal climb the floor is one above the best, which leaves nothing to sweep until a reset
  // puts it back.
  need(!state.isSwept && state.floor <= state.best, TEXT_SWEPT);
  // Called for its check alone: the sweep is refused if nobody in the team has troops.
  ownSide(game);
  const sums = new Map<number, number>();
  for (let floor = state.floor; floor <= state.best; floor++) {
    for (const { tid, num } of FLOORS[floor]?.award ?? []) sums.set(tid, (sums.get(tid) ?? 0) + num);
    const buffs = drawBuffs(game);
    // The sweep chooses the buff itself, by floor number. With three types, floors 1, 2 and 3 take
    // the indexes 1, 2 and 0, so the types take turns.
    state.gain(buffs[floor % buffs.length]);
  }
  // Counted before moveTo changes the floor. From floor 1 with a best of 5 this gives 5;
  // afterwards it would give 0.
  const count = state.best + 1 - state.floor;
  state.moveTo(state.best + 1);
  state.isSwept = true;
  const awards = [...sums].map(([tid, num]) => ({ tid, num }));
  game.send(wire.M_TRIAL_BUFF_ATTRI, { list: bonuses(game) });
  game.send(wire.M_TRIAL_SWEEP, { curFloorId: state.floor, isSweep: 1, awardList: pay(game, awards) });
  reportDeed(game, 'trialWin', { count });
}

const module = '玩法';

export default function trial(game: Game): void {
  countPlay(game, SystemIconID.HERO_TRIAL, () => leftReset(game));
  game.on(wire.C_TRIAL_DATA, () => tell(game));
  game.on(wire.C_TRIAL_FLOOR_AWARD, () => game.send(wire.M_TRIAL_FLOOR_AWARD, { list: awardStates(game) }));
  // Clears the day's resets, and tells the client just when there were some to clear.
  game.onNewDay(() => {
    const { resets } = trialOf(game);
    trialOf(game).resets = 0;
    if (resets) tell(game);
  });

  game.on(wire.C_TRIAL_VIEW, (command) => answerView(game, command));
  game.on(wire.C_TRIAL_FIGHT, (command) => answerFight(game, command));

  // An offer that was drawn after a win goes out here, and it's sent again on later requests until
  // the player chooses.
  game.on(wire.C_TRIAL_BUFF_DATA, () => {
    game.send(wire.M_TRIAL_BUFF_ATTRI, { list: bonuses(game) });
    if (trialOf(game).offer.length) game.send(wire.M_TRIAL_BUFF, { list: [...trialOf(game).offer] });
  });

  game.on(wire.C_TRIAL_SELECT_BUFF, (command) => answerSelectBuff(game, command));
  game.on(wire.C_TRIAL_RECEIVE_FLOOR_AWARD, (command) => answerReceiveFloorAward(game, command));
  game.on(wire.C_TRIAL_RESET, () => answerReset(game));
  game.on(wire.C_TRIAL_SWEEP, () => answerSweep(game));
  game.onGm({ module, desc: '设置武将试炼当前的关数', cmd: 'set trial 关数', example: 'set trial 20' }, (floor) => {
    // The number is kept between 1 and TOP. A higher floor also raises the best to the floor below
    // it, which can open awards, but a lower one doesn't reduce the best.
    trialOf(game).moveTo(Math.max(1, Math.min(floor, TOP)));
    game.send(wire.M_TRIAL_FLOOR_AWARD_UPDATE, { list: awardStates(game) });
    tell(game);
  });
  game.onGm({ module, desc: '让试炼的武将负伤或阵亡', cmd: 'wound trial', example: 'wound trial' }, () => {
    // The shares repeat as 0, 0.5 and 1 through the owned heroes, which gives fallen, wounded and
    // healthy ones.
    for (const [at, heroId] of [...game.state(Heroes).owned.keys()].entries())
      trialOf(game).troops.set(heroId, (at % 3) / 2);
    tell(game);
  });
  game.onGm({ module, desc: '下次打开试炼时可选择加成', cmd: 'offer trial', example: 'offer trial' }, () => {
    trialOf(game).offer = drawBuffs(game);
  });
}
