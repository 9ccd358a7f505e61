/*
 * Shows the report of a fight over a player's city or a place on the map: both leaders, their
 * troops, the plunder, the state of the wall and the deeds of the players. `configUI` creates the
 * resource views once, and each `updateView` refills them. The plunder is seen from the viewer's
 * side, as a gain for the attacker and a loss for the defender.
 */
import { EventName } from '#core/bus/EventName';
import { MailPanelTabType } from '#core/const/MailPanelTabType';
import { MoneyId } from '#core/money/MoneyId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { MapConst } from '../tile/MapConst';
import { leaderHead } from './heads';
import type { FightKDAColumns } from './kda/FightKDAColumns';
import type { MapFightReportVo } from './MapFightReportVo';
import { MapOutputItemView } from './MapOutputItemView';
import type { ReportBanner } from './ReportBanner';
import { ReportPanel } from './ReportPanel';
import type { ReportSideView } from './ReportSideView';
import { showTroops } from './troops';
import { isOnAttack } from './viewer';

const TEXT_RULES = 32210;
const TEXT_WALL = 2019;
const TEXT_GARRISON = 7501003;
/**
 * The order here is the order on the panel, and `showPlunder` finds each view by its index in this
 * list.
 */
const RESOURCES = [MoneyId.WOOD, MoneyId.FOOD, MoneyId.STONES];

/** A fight for a player's city, or for what his army holds. */
export class MapFightDetailsPanel extends ReportPanel {
  gBanner: ReportBanner;
  gAttacker: ReportSideView;
  gDefender: ReportSideView;
  gGroupResources: Group;
  gTxtBar: Label;
  gBar: ProgressBar;
  gColumns: FightKDAColumns;
  gBtnHelp: SimpleButton;
  private gResources: MapOutputItemView[];

  constructor() {
    super('skins.mapFightDetailsPanel', 960, 7510, MailPanelTabType.FIGHT);
  }

  protected override configUI(): void {
    super.configUI();
    // Needs the group from the skin, and must run before the first `showPlunder`, which writes to
    // these views.
    this.gResources = RESOURCES.map(() => this.gGroupResources.addChild(new MapOutputItemView()));
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: TEXT_RULES }));
  }

  protected updateView(log: MapFightReportVo): void {
    // An empty name falls back to the name of the tile's kind.
    const target = log.targetName || MapConst.getMapTypeName(log.type);
    this.gBanner.show(log);
    this.gAttacker.showLeader(leaderHead(log.ackHeadId), log.campId, log.attackName, log.attackPosX, log.attackPosY);
    this.gDefender.showLeader(leaderHead(log.defHeadId), log.defendCampId, target, log.posX, log.posY);
    showTroops(this.gAttacker, log.totalHp, log.leftHp);
    showTroops(this.gDefender, log.targetTotalHp, log.targetLeftHp);
    this.showPlunder(log);
    this.showBar(log);
    this.gColumns.show(log);
  }

  private showPlunder(log: MapFightReportVo): void {
    // An attacker sees `awards` as positive numbers, and a defender sees `lossAwards` as negative
    // ones.
    const [goods, sign] = isOnAttack(log) ? [log.awards, 1] : [log.lossAwards, -1];
    RESOURCES.forEach((propId, at) => {
      // An item may occur more than once, so its counts are added: wood of 100 and 50 gives 150,
      // or -150 for the defender. A resource that is missing shows as zero, and goods outside
      // `RESOURCES` are left out.
      const count = goods.reduce((sum, good) => (good.propId === propId ? sum + good.count : sum), 0);
      this.gResources[at].updateView({ propId, count: sign * count });
    });
  }

  /** Shows how much of the wall is left, or without a wall how many of the defending troops. */
  private showBar(log: MapFightReportVo): void {
    // A wall of 200 out of 500 fills the bar to 200 of 500. With a maximum of 0 there is no wall,
    // and 900 troops left of 1000 give 900 of 1000.
    const hasWall = log.maxCityDefense > 0;
    this.gTxtBar.text = LanguageUtil.getLanguage(hasWall ? TEXT_WALL : TEXT_GARRISON);
    this.gBar.maximum = hasWall ? log.maxCityDefense : log.targetTotalHp;
    this.gBar.value = hasWall ? log.cityDefense : log.targetLeftHp;
  }
}
