/*
 * Shows an army as a row of heads with its summed troops and power. showArmyOf notes the player
 * and opens the window; active empties the display and waits for the update event, then reads the
 * details from ZhengbaManager. The request is sent by ZhengbaController. Details of another player
 * are ignored, so a late answer can't fill the window with the wrong army.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { HeroCommonHeadGrid } from '#ui/item/HeroCommonHeadGrid';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { ZhengbaArmyDeployDetailHeroVo } from '../data/records';
import { ZhengbaManager } from '../data/ZhengbaManager';

const TEXT_TITLE = 1020074;
const PITCH = 90;
const HEAD_SCALE = 0.8;

class ZhengbaArmyDeployDetailHeroHeadGrid extends HeroCommonHeadGrid {
  show({ heroId, heroLv, quality, star }: ZhengbaArmyDeployDetailHeroVo): void {
    this.setData(heroId, heroLv, quality, star);
  }
}

/** The heroes of any player's army, with their troops and power. */
export class ZhengbaCapitalArmyDetailPanel extends PopPanel {
  gGroupHeroHeads: Group;
  gTxtHp: Label;
  gTxtFight: Label;
  /**
   * Grids are kept for reuse. After a larger army, the ones left over stay here but are not in the
   * group.
   */
  private readonly gHeroGridList: ZhengbaArmyDeployDetailHeroHeadGrid[] = [];
  private playerId = '';

  constructor() {
    super('skins.zhengbaCapitalArmyDetailPanel', Frame.DIALOG_NO_STRIP);
    this.setTitle(LanguageUtil.getLanguage(TEXT_TITLE));
  }

  showArmyOf(playerId: string): void {
    this.playerId = playerId;
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.ZHENGBA_ARMY_DEPLOY_DETAIL_UPDATE, () => {
      const army = ZhengbaManager.getInstance().armyDeployDetailVo;
      if (army?.playerId === this.playerId) this.showHeroes(army.heroList);
    });
    // Without this, the heroes of the army shown before would stay until the answer comes.
    this.showHeroes([]);
  }

  private showHeroes(heroes: readonly ZhengbaArmyDeployDetailHeroVo[]): void {
    const sumOf = (field: 'hp' | 'maxHp' | 'fight') => heroes.reduce((sum, hero) => sum + hero[field], 0);
    this.gGroupHeroHeads.removeChildren();
    for (const [at, hero] of heroes.entries()) {
      this.gHeroGridList[at] ??= new ZhengbaArmyDeployDetailHeroHeadGrid();
      const cell = this.gGroupHeroHeads.addChild(this.gHeroGridList[at]);
      cell.scale.set(HEAD_SCALE);
      cell.shownAt = HEAD_SCALE;
      cell.x = PITCH * at;
      cell.show(hero);
    }
    // Two heroes with 300 of 500 and 200 of 400 troops give 500/900. An empty list gives blank
    // texts, so that waiting for the answer doesn't look like an army without troops.
    this.gTxtHp.text = heroes.length ? `${sumOf('hp')}/${sumOf('maxHp')}` : '';
    this.gTxtFight.text = heroes.length ? `${sumOf('fight')}` : '';
  }
}
