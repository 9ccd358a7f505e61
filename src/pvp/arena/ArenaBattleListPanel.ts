/*
 * Edits the arena's attack or defence team; whether an opponent is given decides which. For an
 * attack the button sends the team and then the challenge. For the defence it marks the team as
 * saved and closes, and sendTeam acts on that mark. The edited team lives in HeroManager, so a
 * copy made at opening is kept to undo a defence that wasn't saved or was refused.
 */
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { pointAt } from '#guide/tutorial/tutorial';
import { HeroBattleVo } from '#hero/own/HeroBattleInfoVo';
import { HeroManager } from '#hero/own/HeroManager';
import { M_BATTLE_DEPLOY } from '#hero/own/messages';
import { PetQueuePosVo } from '#hero/pet/PetQueuePosVo';
import { type EditedTeam, EmbattleBasePanelNew } from '#hero/team/EmbattleBasePanelNew';
import { laneOf } from '#hero/team/place/field';
import { Message } from '#ui/message/Message';
import { ChallengePrice } from '../shared/challengePrice';
import { leaveIfReplaced } from '../shared/leaveIfReplaced';
import { ArenaManager } from './ArenaManager';
import type { Opponent } from './records';
import { TEXT_NO_ATTACKER } from './texts';

const TEXT_SAVE = 14075;
const TEXT_SAVED = 58092;
const TEXT_NO_DEFENDER = 58081;

const heroes = () => HeroManager.getInstance();

/**
 * Makes new entries for heroes and pets. With shared entries, later edits would change the copy as
 * well, and there would be nothing to go back to.
 */
const copyOf = ({ heroList, godWeaponId, petList }: EditedTeam): EditedTeam => ({
  heroList: heroList.map(({ place, heroId }) => new HeroBattleVo(place, heroId)),
  godWeaponId,
  petList: petList.map((pet) => Object.assign(new PetQueuePosVo(), pet)),
});

/**
 * The dictionary of heroes in teams is built from the teams, so it has to be renewed after the
 * change.
 */
function putBack(embattleId: number, team: EditedTeam): void {
  Object.assign(heroes().getBattleInfoVo(embattleId), team);
  heroes().updateBattleHeroIdsDic();
}

/**
 * The window of the attack team or of the defence team. The attack team is saved whenever the window closes, the
 * defence team only by the button.
 */
export class ArenaBattleListPanel extends EmbattleBasePanelNew {
  private gPrice: ChallengePrice;
  /** The opponent to challenge; undefined for the defence team. */
  private opponent?: Opponent;
  private teamAtOpening: EditedTeam;
  /**
   * Matters for the defence team: it tells sendTeam whether the button was used or the window just
   * closed.
   */
  private isSaved = false;

  protected override configUI(): void {
    super.configUI();
    this.gTopGroup1.visible = this.gMiddleGroup1.visible = this.gBtnBattle.visible = true;
    this.gPrice = new ChallengePrice(this.gBtnBattle);
    this.onTap(this.gBtnBattle, this.onBtnBattleHandler);
    this.onTap(this.gBtnEnemyEmbattle, this.onTouchEnemyEmbattleHandler);
  }

  override showPanel(embattleId: number, opponent?: Opponent): void {
    // Comes first, because closing a window still open for another team must work with the old
    // opponent, isSaved and teamAtOpening.
    this.close();
    this.opponent = opponent;
    this.isSaved = false;
    // Must precede super.showPanel, while the team is still unedited.
    this.teamAtOpening = copyOf(heroes().getBattleInfoVo(embattleId));
    this.gBtnEnemyEmbattle.visible = !!opponent;
    this.gPrice.show(opponent && ArenaManager.getInstance().arenaVo?.leftCount);
    // Set after gPrice.show, which works on the same button.
    if (!opponent) this.gBtnBattle.textId = TEXT_SAVE;
    super.showPanel(embattleId);
  }

  override active(): void {
    super.active();
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    // When the arena's data change, the opponent may no longer be in the player list;
    // leaveIfReplaced gets both to compare.
    this.listen(ArenaManager.getInstance(), EventName.ARENA_MSG_VO_UPDATE, () =>
      leaveIfReplaced(this, this.opponent, ArenaManager.getInstance().arenaVo?.playerList),
    );
    this.addGuide();
  }

  protected override sendTeam(): void {
    // Taken into constants now, because the answer may come after showPanel has set these fields
    // for another team.
    const { gEmbattleId, teamAtOpening } = this;
    if (this.opponent) super.sendTeam();
    else if (!this.isSaved) putBack(gEmbattleId, teamAtOpening);
    else {
      // A result of 0 counts as success and brings the message; any other result puts the old team
      // back.
      attempt(() => super.sendTeam())
        .until(M_BATTLE_DEPLOY, ({ result }) => !result)
        .unless(M_BATTLE_DEPLOY, ({ result }) => !!result)
        .done(() => Message.say(TEXT_SAVED))
        .failed(() => putBack(gEmbattleId, teamAtOpening));
    }
  }

  protected override getEnemyArmyType(place: number): number {
    // Opponents' heroes are given by lane, so the place is converted first. An empty lane leads to
    // id 0, and without a config row the type is 0.
    const enemy = this.opponent?.playerInfo.heroList.find(({ pos }) => pos === laneOf(place));
    return heroes().getHeroConfigData(enemy?.id ?? 0)?.armType ?? 0;
  }

  private onBtnBattleHandler(): void {
    const { opponent } = this;
    // An empty team is neither saved nor sent, and the window stays open.
    if (!this.standing.length) {
      Message.say(opponent ? TEXT_NO_ATTACKER : TEXT_NO_DEFENDER);
      return;
    }
    // Must be set before close() below, or the defence team would be put back instead of sent.
    this.isSaved = true;
    if (opponent) {
      // The team is saved first, since the server needs it before the challenge.
      this.sendTeam();
      this.closeIfSent(() => this.appDispatcher(EventName.SEND_ARENA_BATTLE_CMD, opponent));
    } else this.close();
  }

  private onTouchEnemyEmbattleHandler(): void {
    // The opponent outlives the closing, as only showPanel replaces it, so it can still be passed
    // on.
    this.close();
    if (this.opponent) this.appDispatcher(EventName.OPEN_ARENA_PLAYER_DETAIL_PANEL, this.opponent);
  }

  /**
   * Runs on opening and on each DO_NEXT_GUIDE, so the pointer can move from filling the team to
   * the battle button while the window stays open.
   */
  private addGuide(): void {
    pointAt(this.gBtnOneKey, [['ARENA', 5]], () => this.fillForGuide());
    pointAt(this.gBtnBattle, [['ARENA', 6]], () => this.onBtnBattleHandler());
  }
}
