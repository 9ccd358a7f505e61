import { ClaimState } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { EmbattleId } from '#core/const/EmbattleId';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { ComFightSuccessVo } from '#fight/result/ComFightSuccessVo';
import type { AttMsgVo } from '#hero/att/messages';
import { PLACES } from '#hero/own/HeroBattleInfoVo';
import { HeroManager } from '#hero/own/HeroManager';
import type { HeroVo } from '#hero/own/HeroVo';
import { byFight } from '#hero/own/heroOrder';
import { cultivationOfHeroes } from '#hero/own/questions';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import { MainCityManager } from '#maincity/city/MainCityManager';
import type { HeroTrialFloorAwardMsgVo, HeroTrialSelfHeroMsgVo } from './messages';
import { HeroTrialFloorAwardVo, type HeroTrialFloorVo, type HeroTrialVo, TrialFloorHeroVo } from './records';

class TrialFloorRow {
  /** The hero who defends the floor. */
  hero_id = 0;
  lvl = 0;
  /** The ids of the texts that he may say. */
  write: readonly number[] = [];
}

class TrialFloorAwardRow {
  floor = 0;
  award: readonly AmountCell[] = [];

  get awardList() {
    return amountsOf(this.award);
  }
}

export class HeroTrialManager extends Manager {
  readonly floors = new ConfigTable(TrialFloorRow);
  readonly floorAwards = new ConfigTable(TrialFloorAwardRow);
  trialVo: HeroTrialVo | null = null;
  /** The floor that the player has opened last. */
  checkFloorVo: HeroTrialFloorVo | null = null;
  buffAttriDataList: readonly AttMsgVo[] = [];
  floorAwardDataList: HeroTrialFloorAwardVo[] | null = null;
  fightSuccessVo: ComFightSuccessVo | null = null;
  private copies = new Map<number, TrialFloorHeroVo>();

  getFloorHeroCfg(floorId: number): TrialFloorRow | null {
    return this.floors.get(floorId);
  }

  getFloorTalkDesc(talkId: number): string {
    return LanguageUtil.getLanguage(talkId);
  }

  getTrialHeroVo(heroId: number): TrialFloorHeroVo | null {
    return this.copies.get(heroId) ?? null;
  }

  /**
   * Makes the trial's copies of the heroes. The list comes again after each reconnection, and then the copies keep
   * their losses.
   */
  initHeroList(heroes: readonly HeroVo[]): void {
    this.copies = new Map(heroes.map((hero) => [hero.heroId, this.updateTrialHeroVo(hero)]));
  }

  updateTrialHeroVo(hero: HeroVo): TrialFloorHeroVo {
    const copy = this.copies.get(hero.heroId) ?? new TrialFloorHeroVo();
    copy.parseTrialMyHeroData(hero);
    this.copies.set(hero.heroId, copy);
    return copy;
  }

  removeTrialHeroVo(heroId: number): void {
    this.copies.delete(heroId);
  }

  /** Sets the heroes' troops. Heroes who aren't in the list have all of theirs. */
  initTrialHero(list: readonly HeroTrialSelfHeroMsgVo[]): void {
    for (const copy of this.copies.values()) copy.resetLeftHp();
    this.updateTrialHero(list);
  }

  updateTrialHero(list: readonly HeroTrialSelfHeroMsgVo[]): void {
    for (const entry of list) this.copies.get(entry.heroId)?.updateSelfHeroVo(entry);
  }

  /** The heroes who can still fight, the strongest first. */
  get battleHeroList(): TrialFloorHeroVo[] {
    const away = cultivationOfHeroes.displacedHeroId();
    return [...this.copies.values()].filter(({ isFallen, heroId }) => !isFallen && heroId !== away).sort(byFight);
  }

  /** The heroes of the saved team, including the fallen ones. */
  get team(): TrialFloorHeroVo[] {
    const ids = HeroManager.getInstance().getBattleHeroIds(EmbattleId.WAR_TRIAL);
    return ids.flatMap((heroId) => this.copies.get(heroId) ?? []);
  }

  get canFight(): boolean {
    return this.team.some(({ isFallen }) => !isFallen);
  }

  /**
   * The best heroes for the team, by place. With `clearIfSame`, the list is empty if all of them stand in the team
   * already.
   */
  getEmbattleAllHeroList(embattleId: number, most = PLACES.length, clearIfSame = true): (TrialFloorHeroVo | null)[] {
    const placed = this.battleHeroList.slice(0, most);
    const standing = HeroManager.getInstance().getBattleHeroIds(embattleId);
    if (clearIfSame && placed.every(({ heroId }) => standing.includes(heroId))) return [];
    return PLACES.map((_, at) => placed[at] ?? null);
  }

  updateBuffAttriVoList(list: readonly AttMsgVo[]): void {
    const byType = new Map([...this.buffAttriDataList, ...list].map((bonus) => [bonus.type.value, bonus]));
    this.buffAttriDataList = [...byType.values()].sort((a, b) => a.type.value - b.type.value);
    GameDispatcher.send(EventName.TRIAL_BUFF_ATTRI_UPDATE);
  }

  initFloorAwardList(list: readonly HeroTrialFloorAwardMsgVo[]): void {
    this.floorAwardDataList = list.map((entry) => new HeroTrialFloorAwardVo().setData(entry));
    this.updateFloorAwardVoList([]);
  }

  updateFloorAwardVoList(list: readonly HeroTrialFloorAwardMsgVo[]): void {
    const awards = this.floorAwardDataList;
    if (!awards) return;
    for (const entry of list) awards.find(({ awardId }) => awardId === entry.id.value)?.setData(entry);
    awards.sort((a, b) => a.sortIndex - b.sortIndex || a.awardId - b.awardId);
    GameDispatcher.send(EventName.TRIAL_FLOOR_AWARD_UPDATE);
    MainCityManager.getInstance().updatePlayHallRedBubble();
  }

  getHeroTrialBubbleState(): boolean {
    return !!this.floorAwardDataList?.some(({ state }) => state === ClaimState.READY);
  }
}
