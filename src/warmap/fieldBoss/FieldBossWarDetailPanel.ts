/*
 * Follows one mass while its window is open, and lets the player recall his own armies from it.
 * `showPanel` stores the params before opening, since `active` and the later requests send them.
 * The window starts empty, asks for the details and draws them when
 * `UPDATE_FIELD_BOSS_TEAM_DETAIL` comes. A change to the list of masses makes it ask again, or
 * close if its mass has gone. A player's row makes its team items once and then refills or hides
 * them.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { AlertII } from '#ui/alert/AlertII';
import { BaseContainer } from '#ui/base/BaseContainer';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HeadGrid } from '#ui/head/HeadGrid';
import type { LumScroller } from '#ui/list/LumScroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { fillWithList, showRows } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { FieldBossCost } from './FieldBossCost';
import { FieldBossManager } from './FieldBossManager';
import type { FieldBossTeamDetailVo, FieldBossTeamVo, WarDetailParams } from './records';

const { getLanguage } = LanguageUtil;
const TITLE = 233;
const TEXT_TEAMS = 30144;
const TEXT_EMPTY = 30164;
const TEXT_TROOPS = 7622213;
const TEXT_ASK_RECALL = 7622214;

class FieldBossTeamItem extends BaseContainer {
  gTxtName: Label;
  gTxtHp: Label;
  gBtnBack: SimpleButton;
  private embattleId: number;

  constructor() {
    super('skins.fieldBossTeamItem');
    this.onTap(this.gBtnBack, () => {
      // Read before the question opens, since `updateView` may give this item another army before
      // the player answers.
      const { embattleId } = this;
      const recall = () => this.appDispatcher(EventName.REQUEST_FIELD_BOSS_BACK, embattleId);
      AlertII.ask(getLanguage(TEXT_ASK_RECALL), recall, this, NoAlertType.FIELD_BOSS_DELETE_TEAM);
    });
  }

  updateView(team: FieldBossTeamVo | undefined, index: number, isOwn: boolean): void {
    // A player with fewer teams than places leaves `team` undefined for the rest. Those items must
    // be hidden, or a reused row would still show the armies of the player it held before.
    this.visible = !!team;
    if (!team) return;
    this.embattleId = team.embattleId;
    this.gTxtName.text = getLanguage(FieldBossCost.FIELD_BOSS_TEAM_NAME[index]);
    this.gTxtHp.text = `${team.hp}`;
    this.gBtnBack.visible = isOwn;
  }
}

class FieldBossTeamDetailItem extends BaseItemRenderer<FieldBossTeamDetailVo> {
  gHeadPlace: Group;
  gTxtName: Label;
  gTxtHp: Label;
  gTeamPlace: Group;
  private readonly gHead: HeadGrid;
  private readonly gTeams: FieldBossTeamItem[];

  constructor() {
    super('skins.fieldBossTeamDetailItem');
    this.gHead = this.gHeadPlace.addChild(new HeadGrid());
    // One item for each name, so the index that `drawRow` passes has a name to go with it. Teams
    // beyond that number are not drawn.
    this.gTeams = FieldBossCost.FIELD_BOSS_TEAM_NAME.map(() => this.gTeamPlace.addChild(new FieldBossTeamItem()));
  }

  protected override drawRow(player: FieldBossTeamDetailVo): void {
    const isOwn = player.playerId === RoleManager.selfPlayerVo.userId;
    // A head id of 0 falls back to head 1.
    this.gHead.setData(player.headId || 1);
    this.gTxtName.text = player.playerName;
    this.gTxtHp.text = getLanguage(TEXT_TROOPS, player.hp);
    for (const [at, item] of this.gTeams.entries()) item.updateView(player.teamVoArray[at], at, isOwn);
  }
}

/** Lists the players who have joined a mass, with their troops. */
export class FieldBossWarDetailPanel extends PopPanel {
  gTxtCount: Label;
  gListPlace: Group;
  private readonly manager = FieldBossManager.getInstance();
  private readonly gList: LumScroller;
  private params: WarDetailParams;

  constructor() {
    super('skins.fieldBossWarDetailPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.gList = fillWithList(this.gListPlace, FieldBossTeamDetailItem, 7);
  }

  showPanel(params: WarDetailParams): void {
    this.params = params;
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_FIELD_BOSS_TEAM_DETAIL, this.updateView);
    this.listen(EventName.UPDATE_FIELD_BOSS_WAR_DATA_LIST, this.ask);
    // The manager still holds the players of the mass that was asked about last, so the window is
    // wiped instead of drawn from that state. The right players come with the answer to the
    // request below.
    this.gTxtCount.htmlText = '';
    this.gList.updateData([], true);
    this.appDispatcher(EventName.REQUEST_FIELD_BOSS_TEAM_DETAIL, this.params);
  }

  /**
   * The list of masses does not name the joined players, so a change to it just hints that the
   * details may be out of date. The mass is found again by `attackId`, since another one could
   * stand on the same tile.
   */
  private ask(): void {
    const isCalled = this.manager.bossWarVoArray.some(({ attackId }) => attackId === this.params.attackId);
    if (isCalled) this.appDispatcher(EventName.REQUEST_FIELD_BOSS_TEAM_DETAIL, this.params);
    else this.close();
  }

  private updateView(): void {
    const { manager } = this;
    // The teams of all players together against the limit for the boss's level: players with 2 and
    // 1 teams and a limit of 10 give 3/10. A level without a row in the table shows a limit of 0.
    const count = `${manager.fieldBossTeamCount}/${manager.getFieldBossMaxTeamCount(this.params.level)}`;
    this.gTxtCount.htmlText = getLanguage(TEXT_TEAMS) + HtmlUtil.color(count, ColorUtil.GREEN_STR);
    showRows(this.gList, manager.fieldBossTeamDetailVoArray, TEXT_EMPTY);
  }
}
