/*
 * Fills a sheet with a player's details and a list of his teams, locked places included. `show`
 * does all the work, and `showHidden` runs it with no teams and then covers the details. The list
 * is created once and refilled later.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { ArrayUtls } from '#core/util/ArrayUtls';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import type { PvpHead } from '../../shared/PvpHead';
import { type TeamLine, TeamRow } from '../../shared/teams/TeamRow';
import { byPlace, type TotalWarPlayerVo } from '../data/records';
import { totalWar } from '../data/TotalWarManager';
import type { GradeBadge } from '../GradeBadge';
import { TotalWarHeroHead } from './TotalWarHeroHead';

const UNKNOWN = '???';
const LIST_TOP = 150;
const VIP_HIDDEN = 100;

class TotalWarTeamItem extends TeamRow {
  constructor() {
    super(TotalWarHeroHead);
  }
}

/** A player's details above his teams. Set its height before the first `show`. */
export class PlayerSheet extends BaseContainer {
  gHead: PvpHead;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtFight: Label;
  gTxtVip: Label;
  gTxtMilitary: Label;
  gImgMilitary: Image;
  gGroupGrade: GradeBadge;
  gTxtGrade: Label;
  gGroupTeams: Group;
  private gList?: LumScroller;

  constructor() {
    super('skins.totalWarPlayerSheet');
    this.onTap(this.gGroupGrade, () => this.appDispatcher(EventName.OPEN_TOTAL_WAR_GRADE_PANEL));
  }

  /** Shows the player. He has `count` teams, of which those from the index `unlocked` on are locked. */
  show(player: TotalWarPlayerVo, count: number, unlocked = count): void {
    const { face, level, vip, camp, militaryLv } = player.playerInfo;
    // Teams beyond the unlocked ones are left out of both the rows and the total power. With
    // `count` 5 and `unlocked` 3, the rows 0 to 2 show heroes, and 3 and 4 are covered.
    const teams = player.deployList.slice(0, unlocked);
    // The level and VIP level have labels of their own on the sheet, so the head gets 0 for both.
    // These values must follow the spread to replace those in `face`.
    this.gHead.show({ ...face, lv: 0, vipLv: 0, camp, campStyle: 2 });
    this.gTxtName.text = face.playerName;
    this.gTxtLevel.text = `${level}`;
    this.gTxtFight.text = `${ArrayUtls.sum(
      teams.flatMap(({ heroList }) => heroList),
      ({ fight }) => fight,
    )}`;
    // Values from 100 on hide the level: 7 is shown as "7", but 107 as "V".
    this.gTxtVip.text = vip < VIP_HIDDEN ? `${vip}` : 'V';
    this.gTxtMilitary.text = '';
    this.gImgMilitary.visible = true;
    this.gImgMilitary.loadByURL(UrlManager.getMilitaryByLv(militaryLv));
    this.gGroupGrade.score = player.score;
    this.gTxtGrade.text = totalWar().getFullGradeName(player.score);
    const lineOf = (index: number): TeamLine =>
      index < unlocked
        ? { index, heroes: byPlace(teams[index]?.heroList ?? []) }
        : { index, heroes: [], cover: 'locked' };
    // The height is read just once, here: a sheet 600 high gets a list of 450.
    this.gList ??= this.gGroupTeams.addChild(new LumScroller(TotalWarTeamItem, 564, this.height - LIST_TOP, 0, 6));
    this.gList.updateData(
      Array.from({ length: count }, (_, index) => lineOf(index)),
      true,
    );
  }

  /** Shows only the player's head and his grade. */
  showHidden(player: TotalWarPlayerVo): void {
    // Must come first, since `show` writes the same labels and makes the image visible again.
    this.show(player, 0);
    for (const label of [this.gTxtName, this.gTxtLevel, this.gTxtFight, this.gTxtVip, this.gTxtMilitary]) {
      label.text = UNKNOWN;
    }
    this.gImgMilitary.visible = false;
  }
}
