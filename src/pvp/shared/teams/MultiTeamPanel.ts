import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { TeamToSave } from '#hero/own/events';
import type { HeroBattleInfoVo } from '#hero/own/HeroBattleInfoVo';
import { HeroManager } from '#hero/own/HeroManager';
import type { PetQueuePosVo } from '#hero/pet/PetQueuePosVo';
import { EmbattleBasePanelNew } from '#hero/team/EmbattleBasePanelNew';
import { EmbattleType } from '#hero/team/questions';
import { Message } from '#ui/message/Message';
import { ChipRow } from '../ChipRow';
import { copyOfTeam, copyTeams, putTeams, saveTeams, sendTeams } from './ownTeams';
import { TEXT_TEAM } from './TeamRow';

const TEXT_TAB_LOCKED = 14456;
const TEXT_SAVE = 14075;
const TABS = { room: 592, widest: 112, y: 12, worded: 90 };

/**
 * The window for several teams, with a tab for each. A hero can be in only one of them. Changes that weren't saved are
 * undone when the window closes.
 */
export abstract class MultiTeamPanel extends EmbattleBasePanelNew {
  protected teamIds: readonly number[] = [];
  private readonly tabs = this.gGroupTeamSelect.addChild(new ChipRow());
  /** The teams at the opening; null once they have been saved or put back. */
  private before: TeamToSave[] | null = null;
  private records: HeroBattleInfoVo[] = [];

  constructor() {
    super();
    this.gTopGroup1.visible = this.gMiddleGroup1.visible = this.gBtnBattle.visible = true;
    this.gBtnBattle.textId = TEXT_SAVE;
    this.onTap(this.gBtnBattle, () => this.onMainButton());
  }

  protected abstract onMainButton(): void;

  /** Whether closing the window saves the teams. Otherwise, closing undoes changes that weren't saved. */
  protected get savesOnClose(): boolean {
    return false;
  }

  protected get teamIndex(): number {
    return this.teamIds.indexOf(this.gEmbattleId);
  }

  /** Shows these teams. If `tabCount` is larger than their number, the remaining tabs are locked. */
  protected showTeams(ids: readonly number[], index = 0, tabCount = ids.length): void {
    this.sendTeam();
    this.teamIds = ids;
    this.before = copyTeams(ids);
    this.holdRecords();
    this.makeTabs(tabCount);
    this.showGodWeaponIcon(undefined, undefined, EmbattleType.HERO, ids);
    this.showPetFightQueue(undefined, undefined, EmbattleType.HERO, ids);
    this.selectTeam(index < ids.length ? index : 0);
    this.open();
  }

  /** Shows one of the teams. Override this if some buttons depend on the team. */
  selectTeam(index: number): void {
    this.showTeam(this.teamIds[index]);
    this.tabs.mark(index, this.teamIds.length);
  }

  override active(): void {
    // This listener comes before that of the base class, which handles only the visible team.
    this.listen(HeroManager.getInstance(), EventName.HERO_BATTLE_UPDATE, this.keepEdits);
    super.active();
  }

  /**
   * Whether all teams can fight. If not, the player is told the number of the first that can't, with the text `textId`.
   */
  protected canAllFight(textId: number): boolean {
    const empty = this.teamIds.findIndex((id) => !HeroManager.getInstance().checkCanFight(id));
    if (empty >= 0) Message.say(textId, empty + 1);
    return empty < 0;
  }

  protected saveAndClose(onSaved?: () => void): void {
    if (this.before) saveTeams(this.before, onSaved);
    this.closeSaved();
  }

  /** Closes the window without sending the teams again. */
  protected closeSaved(): void {
    this.before = null;
    this.close();
  }

  protected override sendTeam(): void {
    const { before } = this;
    this.before = null;
    if (!before) return;
    if (this.savesOnClose) sendTeams(this.teamIds);
    else putTeams(before);
  }

  protected override updatePetQueueSelHandler(event: LumEvent<PetQueuePosVo[] | null>): void {
    super.updatePetQueueSelHandler(event);
    HeroManager.getInstance().checkEmbattleListPetVo(this.records[this.teamIndex], this.teamIds);
  }

  /**
   * The server's records have replaced those that the player was editing, so his changes are copied into the new ones.
   */
  private keepEdits(): void {
    putTeams(this.records.map(copyOfTeam));
    this.holdRecords();
  }

  private holdRecords(): void {
    this.records = this.teamIds.map((id) => HeroManager.getInstance().getBattleInfoVo(id));
  }

  private makeTabs(count: number): void {
    const pitch = Math.min(TABS.widest, Math.floor(TABS.room / count));
    const labelOf = (number: number) =>
      pitch < TABS.worded ? `${number}` : LanguageUtil.getLanguage(TEXT_TEAM, number);
    const labels = Array.from({ length: count }, (_, at) => labelOf(at + 1));
    this.tabs.width = count * pitch;
    this.tabs.position.set((this.width - this.tabs.width) / 2, TABS.y);
    this.tabs.offer(labels, (at) => {
      if (at < this.teamIds.length) this.selectTeam(at);
      else Message.say(TEXT_TAB_LOCKED);
    });
  }
}
