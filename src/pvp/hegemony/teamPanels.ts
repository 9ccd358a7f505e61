/*
 * Provides the overview of the defence teams and the window in which attack or defence teams are
 * edited. Both kinds share one window, which tells them apart by the first team id and steps
 * through the teams by its main button. At the last team that button saves a defence or sends a
 * challenge. Each selection of a team refreshes the button, the price and the view of the opposing
 * team.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { hasSent } from '#core/wire/Attempt';
import { HeroManager } from '#hero/own/HeroManager';
import { laneOf } from '#hero/team/place/field';
import { Message } from '#ui/message/Message';
import { ChallengePrice } from '../shared/challengePrice';
import { leaveIfReplaced } from '../shared/leaveIfReplaced';
import { MultiTeamPanel } from '../shared/teams/MultiTeamPanel';
import { sendTeams } from '../shared/teams/ownTeams';
import { TeamRow } from '../shared/teams/TeamRow';
import { TeamsOverview } from '../shared/teams/TeamsOverview';
import { HegemonyHeroHead } from './HegemonyHeroHead';
import { hegemony } from './HegemonyManager';
import type { HegemonyEmbattleVo, HegemonyPlayerVo } from './records';
import { DEFENCE_TEAMS } from './teams';

const TEXT_SAVE = 14075;
const TEXT_TEAM_EMPTY = 32451;
const TEXT_ATTACK_EMPTY = 32452;
const TEXT_DEFENCE_EMPTY = 32453;
const TEXT_NEXT = 32455;

class HegemonyDefenceTeamItem extends TeamRow {
  constructor() {
    super(HegemonyHeroHead);
  }
}

export class HegemonyDefenceTeamPanel extends TeamsOverview {
  constructor() {
    super(HegemonyDefenceTeamItem);
  }

  protected teamIds(): readonly number[] {
    return DEFENCE_TEAMS;
  }

  protected edit(index: number): void {
    this.appDispatcher(EventName.OPEN_HEGEMONY_BATTLE_PANEL, { index });
  }
}

/**
 * The window of the attack teams or of the defence teams. The attack teams are saved whenever the window closes, the
 * defence teams only by the button at the last one.
 */
export class HegemonyBattleListPanel extends MultiTeamPanel {
  /**
   * Field initialisers run as soon as `super()` returns, so this reads the button at that moment.
   */
  private readonly gPrice = new ChallengePrice(this.gBtnBattle);
  private opponent?: HegemonyPlayerVo;
  private logId = 0;

  constructor() {
    super();
    this.onTap(this.gBtnEnemyEmbattle, this.lookAtOpponent);
  }

  /**
   * Opponent and log id are stored before the teams are shown, because `selectTeam` reads the
   * opponent. Left out, they clear what an earlier opening has set.
   */
  showPanelByEmbattleIdList(ids: readonly number[], opponent?: HegemonyPlayerVo, logId = 0, index = 0): void {
    this.opponent = opponent;
    this.logId = logId;
    this.showTeams(ids, index);
  }

  override active(): void {
    super.active();
    this.listen(EventName.HEGEMONY_MSG_VO_UPDATE, () => {
      const { opponent: playerInfo, logId } = this;
      leaveIfReplaced(this, { playerInfo, logId }, hegemony().hegemonyVo?.playerList);
      // The number of free challenges may have changed with the new state, so a visible price is
      // drawn again.
      if (this.isAttack && this.isLast) this.showPrice();
    });
  }

  /**
   * The base method runs first, since the getters used here depend on the current team index.
   */
  override selectTeam(index: number): void {
    super.selectTeam(index);
    const { isLast, isAttack } = this;
    this.gBtnBattle.visible = !isAttack || !!this.opponent;
    this.gBtnEnemyEmbattle.visible = !!this.enemyTeam;
    this.showPrice();
    // Comes after `showPrice`, so that this label stands. With three attack teams, the first two
    // say "next" and the third keeps the label of the price; the third defence team says "save".
    if (!isLast || !isAttack) this.gBtnBattle.label = LanguageUtil.getLanguage(isLast ? TEXT_SAVE : TEXT_NEXT);
  }

  protected override get savesOnClose(): boolean {
    return this.isAttack;
  }

  /**
   * Gives 0 if there is no opposing team, no hero in that lane or no configuration for him.
   */
  protected override getEnemyArmyType(place: number): number {
    const enemy = this.enemyTeam?.heroList.find(({ pos }) => pos === laneOf(place));
    return HeroManager.getInstance().getHeroConfigData(enemy?.id ?? 0)?.armType ?? 0;
  }

  protected onMainButton(): void {
    const { opponent: playerInfo, logId } = this;
    if (!this.isLast) this.goOn();
    else if (!this.isAttack) {
      // An empty team stops the save with its own text. The state is requested again only through
      // the callback of the save.
      if (this.canAllFight(TEXT_DEFENCE_EMPTY))
        this.saveAndClose(() => this.appDispatcher(EventName.SEND_HEGEMONY_VO_CMD));
    } else if (playerInfo && this.canAllFight(TEXT_ATTACK_EMPTY)) {
      // The teams are saved first, since the server needs them before the challenge.
      sendTeams(this.teamIds);
      // The window closes only if the challenge was really sent; otherwise it stays open for
      // another try. `closeSaved` is used because the teams have just been sent, and an ordinary
      // close would save them again.
      if (hasSent(() => this.appDispatcher(EventName.SEND_HEGEMONY_BATTLE_CMD, { playerInfo, logId }))) {
        this.closeSaved();
      }
    }
  }

  private showPrice(): void {
    const isOffered = this.isAttack && this.isLast;
    // Without an offer the count is undefined, which differs from 0, the count when no free
    // challenge is left.
    this.gPrice.show(isOffered ? hegemony().leftCount : undefined, hegemony().costArenaCoin);
  }

  private get isAttack(): boolean {
    return this.teamIds[0] !== DEFENCE_TEAMS[0];
  }

  private get isLast(): boolean {
    return this.teamIndex === this.teamIds.length - 1;
  }

  /**
   * Own and opposing teams are paired by index, so this needs the sorted `embattleList`. It is
   * undefined without an opponent or if he has fewer teams.
   */
  private get enemyTeam(): HegemonyEmbattleVo | undefined {
    return this.opponent?.embattleList[this.teamIndex];
  }

  /**
   * Checks only the team on display; the others are checked at the last one.
   */
  private goOn(): void {
    if (HeroManager.getInstance().checkCanFight(this.gEmbattleId)) this.selectTeam(this.teamIndex + 1);
    else Message.say(TEXT_TEAM_EMPTY);
  }

  private lookAtOpponent(): void {
    if (this.opponent) this.appDispatcher(EventName.OPEN_HEGEMONY_PLAYER_INFO_PANEL, this.opponent.playerId);
  }
}
