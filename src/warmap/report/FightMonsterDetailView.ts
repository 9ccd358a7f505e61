/*
 * Shows the report of a fight against a target that no player holds, with its picture, the losses
 * on both sides and one sorted list of awards. `updateView` merges ordinary and dropped awards,
 * and `sortAward` puts them in order with the help of `rankOf`.
 */
import { MailPanelTabType } from '#core/const/MailPanelTabType';
import { MapType } from '#core/const/MapType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { PropManager } from '#items/prop/PropManager';
import type { Label } from '#ui/text/Label';
import type { MapAwardStrip } from '../point/MapAwardStrip';
import { type MapAwardVo, toMapAward } from '../tile/MapCheckVo';
import { MapConst } from '../tile/MapConst';
import type { MapFightReportVo } from './MapFightReportVo';
import type { ReportBanner } from './ReportBanner';
import { ReportPanel } from './ReportPanel';
import type { TileLink } from './TileLink';
import { TEXT_PLACE } from './texts';

const TEXT_LOSSES = 7501004;
/** The types of items that come first in the list. */
const FIRST_TYPES = [3, 6];

/**
 * Type 3 gives 0, type 6 gives 1 and the rest give 2. An item without a config counts as type 0,
 * and so ranks last too.
 */
function rankOf({ propId }: MapAwardVo): number {
  const rank = FIRST_TYPES.indexOf(PropManager.getInstance().getPropConfigData(propId)?.type ?? 0);
  return rank < 0 ? FIRST_TYPES.length : rank;
}

/**
 * Equal ranks are ordered by `propId`. Items 5 of type 9, 10 of type 6 and 50 of type 3 come out
 * as 50, 10, 5.
 */
const sortAward = (a: MapAwardVo, b: MapAwardVo) => rankOf(a) - rankOf(b) || a.propId - b.propId;

/** A fight against a monster, an invader, a famous boss or a village that nobody holds. */
export class FightMonsterDetailView extends ReportPanel {
  gBanner: ReportBanner;
  gPicture: Image;
  gTxtTarget: Label;
  gLink: TileLink;
  gTxtLosses: Label;
  gAwards: MapAwardStrip;
  gTxtNoAward: Label;

  constructor() {
    super('skins.fightMonsterDetailView', 534, 7510, MailPanelTabType.MONSTER);
  }

  protected updateView(log: MapFightReportVo): void {
    // The spread makes a new array, so sorting leaves the log's own lists as they are.
    const awards = [...log.awards, ...log.dropAwardList.map(toMapAward)].sort(sortAward);
    // Troops before minus troops after: a target that falls from 1000 to 200 gives 800 kills.
    const [kills, losses] = [log.targetTotalHp - log.targetLeftHp, log.totalHp - log.leftHp];
    this.gBanner.show(log);
    const isFamous = log.type === MapType.FAMOUS_BOSS;
    const name = isFamous ? log.targetName : MapConst.getMapTypeName(log.type);
    // A famous boss has a portrait of its own, loaded by address, and its name comes from the log.
    // Other targets use the picture and name of their tile.
    if (isFamous) this.gPicture.loadByURL(UrlManager.getFamousBossHeadUrl(log.defHeadId));
    else this.gPicture.source = MapConst.getTilePicture(log.type, log.level)?.source ?? '';
    this.gTxtTarget.text = LanguageUtil.getLanguage(TEXT_PLACE, log.level, name);
    this.gLink.show(log.posX, log.posY);
    this.gTxtLosses.htmlText = LanguageUtil.getLanguage(TEXT_LOSSES, kills, losses);
    this.gAwards.show(awards);
    this.gTxtNoAward.visible = !awards.length;
  }
}
