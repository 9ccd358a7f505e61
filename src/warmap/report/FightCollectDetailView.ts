/*
 * Fills a report panel with the place, time, yield and extra drops of a gathering trip.
 * `updateView` takes it all from the given log, and the panel's height depends on whether there
 * are drops.
 */
import { MailPanelTabType } from '#core/const/MailPanelTabType';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Label } from '#ui/text/Label';
import type { MapAwardStrip } from '../point/MapAwardStrip';
import { toMapAward } from '../tile/MapCheckVo';
import { MapConst } from '../tile/MapConst';
import type { MapFightReportVo } from './MapFightReportVo';
import type { MapOutputItemView } from './MapOutputItemView';
import { ReportPanel } from './ReportPanel';
import type { TileLink } from './TileLink';
import { TEXT_PLACE } from './texts';

const HEIGHT = 215;
const HEIGHT_WITH_DROPS = 360;

/** What an army has gathered. */
export class FightCollectDetailView extends ReportPanel {
  gTxtPlace: Label;
  gLink: TileLink;
  gTxtTime: Label;
  gYield: MapOutputItemView;
  gDrops: MapAwardStrip;

  constructor() {
    super('skins.fightCollectDetailView', HEIGHT, 7512, MailPanelTabType.COLLECT);
  }

  /**
   * Only the first entry of `awards` is shown.
   */
  protected updateView({ level, type, posX, posY, time, awards: [first], dropAwardList }: MapFightReportVo): void {
    this.gTxtPlace.text = LanguageUtil.getLanguage(TEXT_PLACE, level, MapConst.getMapTypeName(type));
    this.gLink.show(posX, posY);
    this.gTxtTime.text = TimeUtil.getTimeStr(time, '/');
    this.gYield.visible = first !== undefined;
    // With an empty `awards` the yield is hidden and keeps its earlier content.
    if (first) this.gYield.updateView(first);
    this.gDrops.visible = dropAwardList.length > 0;
    this.gDrops.show(dropAwardList.map(toMapAward));
    // Set in both cases, because the panel may have grown to 360 for an earlier log.
    this.setHeight(dropAwardList.length ? HEIGHT_WITH_DROPS : HEIGHT);
  }
}
