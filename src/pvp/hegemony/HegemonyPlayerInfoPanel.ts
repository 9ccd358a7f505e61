/*
 * Shows another player's looks, level and power with his defence teams. `showPanel` notes the
 * wanted id and shows a waiting label, and `showPlayer` fills the window when the data for that id
 * arrives. The team rows are built once and refilled for each player.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { PvpHead } from '../shared/PvpHead';
import { TeamRow } from '../shared/teams/TeamRow';
import { HegemonyHeroHead } from './HegemonyHeroHead';
import { type HegemonyPlayerVo, shown } from './records';
import { DEFENCE_TEAMS } from './teams';

const TITLE = 106;
const VIP_HIDDEN = 100;
/**
 * Team positions count from 0, so this is the third row.
 */
const HIDDEN_TEAM = 2;
const ROW_PITCH = 168;

class HegemonyTeamItem extends TeamRow {
  constructor() {
    super(HegemonyHeroHead);
  }
}

/** Another player with his defence teams. The last one is hidden. */
export class HegemonyPlayerInfoPanel extends PopPanel {
  gLblWaiting: Label;
  gGroupPlayer: Group;
  gHead: PvpHead;
  gLblName: Label;
  gLblLevel: Label;
  gLblFight: Label;
  gImgVip: Image;
  gImgMilitary: Image;
  gGroupTeams: Group;
  private gRows: HegemonyTeamItem[];
  private playerId = '';

  constructor() {
    super('skins.hegemonyPlayerInfoPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gRows = DEFENCE_TEAMS.map((_, index) => {
      const row = this.gGroupTeams.addChild(new HegemonyTeamItem());
      // The rows are stacked at a fixed distance: 0, 168, 336.
      row.y = index * ROW_PITCH;
      return row;
    });
  }

  showPanel(playerId: string): void {
    this.playerId = playerId;
    // The group still holds the player shown before, so it stays hidden until the new data is in.
    this.gGroupPlayer.visible = false;
    this.gLblWaiting.visible = true;
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.HEGEMONY_PLAYER_INFO_RETURN, this.showPlayer);
  }

  private showPlayer({ data: player }: LumEvent<HegemonyPlayerVo>): void {
    // The answer for a player opened earlier can arrive after another was chosen, and the
    // comparison drops it.
    if (player.playerId !== this.playerId) return;
    const face = shown(player);
    this.gGroupPlayer.visible = true;
    this.gLblWaiting.visible = false;
    // The window shows the level and VIP level in its own fields, so the head gets 0 for both.
    this.gHead.show({ ...face, lv: 0, vipLv: 0 });
    this.gLblName.text = face.playerName;
    this.gLblLevel.text = `${player.lv}`;
    this.gLblFight.text = `${player.fight}`;
    // Values from 100 up stand for a hidden VIP level and all use the `v` picture: 5 gives
    // `vip_5`, and 105 gives `vip_v`.
    this.gImgVip.source = `mainUI_json.mainUI_vip_${player.vipLv < VIP_HIDDEN ? player.vipLv : 'v'}_png`;
    this.gImgMilitary.loadByURL(UrlManager.getMilitaryByLv(player.militaryLv));
    this.gRows.forEach((row, index) => {
      // A hero id of 0 becomes null and isn't removed, so the other heroes keep their places.
      const heroes = player.embattleList[index]?.heroList.map((hero) =>
        hero.id ? { ...hero, heroId: hero.id } : null,
      );
      // A team missing from the data gives an empty row, and the row at index 2 is covered
      // whatever it holds.
      row.data = { index, heroes: heroes ?? [], cover: index === HIDDEN_TEAM ? 'hidden' : undefined };
    });
  }
}
