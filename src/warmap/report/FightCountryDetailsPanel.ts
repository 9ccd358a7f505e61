/*
 * Shows the report of a fight between two nations over a city: the result, both sides' troops, the
 * city's defence and the deeds of the players. `updateView` fills these in three independent steps
 * from one log. For a replay the log is also placed in the shared `FightManager`, from which
 * `close` removes it again.
 */
import { EventName } from '#core/bus/EventName';
import { MailPanelTabType } from '#core/const/MailPanelTabType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { FightManager } from '#fight/data/FightManager';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { MapConst } from '../tile/MapConst';
import type { FightKDAColumns } from './kda/FightKDAColumns';
import type { MapFightReportVo } from './MapFightReportVo';
import { ReportPanel } from './ReportPanel';
import type { ReportSideView } from './ReportSideView';
import type { TileLink } from './TileLink';
import { showTroops } from './troops';
import { hasWon, viewerOf } from './viewer';

const TEXT_RULES = 32514;
const TEXT_RETURNED = 56108;

/** A fight for a nation's city. */
export class FightCountryDetailsPanel extends ReportPanel {
  gScenery: Image;
  gResultBg: Image;
  gCity: Image;
  gTxtCity: Label;
  gLink: TileLink;
  gAttacker: ReportSideView;
  gDefender: ReportSideView;
  gBar: ProgressBar;
  gLoss: Group;
  gTxtLoss: Label;
  gBtnRule: SimpleButton;
  gColumns: FightKDAColumns;
  gTxtReturn: Label;

  constructor() {
    super('skins.fightCountryDetailsPanel', 960, 7511, MailPanelTabType.FIGHT);
  }

  protected override configUI(): void {
    super.configUI();
    this.gScenery.source = UrlManager.getFightDetailBg();
    this.onTap(this.gBtnRule, () => this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: TEXT_RULES }));
  }

  override close(): void {
    super.close();
    // The log is shared state, so it's cleared here and doesn't outlast the panel.
    FightManager.getInstance().logVo = null;
  }

  protected override replay(): void {
    // Stored before the replay is requested, so the log is already in place when the fight starts.
    FightManager.getInstance().logVo = this.gLogVo;
    this.requestReplay();
  }

  protected updateView(log: MapFightReportVo): void {
    this.refreshBasicInfo(log);
    this.refreshDefense(log);
    this.refreshBattleDetail(log);
  }

  private refreshBasicInfo(log: MapFightReportVo): void {
    // The sides are nations here, so the viewer counts as an attacker if his camp is the attacking
    // one, even if he sent no army himself.
    const isWin = hasWon(log, log.campId === viewerOf(log).camp);
    const city = MapConst.getTilePicture(log.type, log.level, log.campId);
    this.gResultBg.source = UrlManager.getMapFightLogResultBgUrl(isWin ? 1 : 2);
    // The lookup may find no picture, hence the empty strings here and for the scale.
    this.gCity.source = city?.source ?? '';
    this.gCity.scale.set(MapConst.getPointResScale(city?.frame ?? ''));
    this.gTxtCity.text = log.targetName;
    this.gLink.show(log.posX, log.posY);
    this.gAttacker.showNation(log.campId);
    this.gDefender.showNation(log.defendCampId);
    showTroops(this.gAttacker, log.totalHp, log.leftHp);
    showTroops(this.gDefender, log.targetTotalHp, log.targetLeftHp);
  }

  private refreshDefense({ cityDefense, maxCityDefense, dropCityDefense }: MapFightReportVo): void {
    // The maximum comes first, so the new value never meets the maximum of an earlier log.
    this.gBar.maximum = maxCityDefense;
    this.gBar.value = cityDefense;
    this.gLoss.visible = dropCityDefense > 0;
    this.gTxtLoss.text = `${dropCityDefense}`;
  }

  private refreshBattleDetail(log: MapFightReportVo): void {
    const { userId } = RoleManager.getInstance().selfPlayerVo;
    this.gColumns.show(log);
    // Both lists hold one entry per player, and the line appears only if the player himself is in
    // one of them. Members of his nation who stayed away don't see it.
    this.gTxtReturn.visible = [...log.attackKDA, ...log.defendKDA].some(({ playerId }) => playerId === userId);
    // A `returnHpPercent` of 3000 is shown as 30.
    this.gTxtReturn.text = LanguageUtil.getLanguage(TEXT_RETURNED, log.returnHpPercent / 100);
  }
}
