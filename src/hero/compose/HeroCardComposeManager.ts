import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';
import { BagManager } from '#items/bag/BagManager';
import type { ComposeScoreMsgVo, M_HERO_SOUL_COMPOSE_SCORE_INFO, M_HERO_SOUL_COMPOSE_SCORE_UPDATE } from './messages';
import { colorIndexOf, HeroCardComposeAwardCfgVo, HeroCardComposeCfgVo } from './records';

/** The recipes for composing cards. Each compose adds to the score of its camp, for which there are boxes. */
export class HeroCardComposeManager extends Manager {
  static readonly UPDATE_SCORE = 'UPDATE_SCORE';
  static readonly UPDATE_FLAG = 'UPDATE_FLAG';

  readonly recipes = new ConfigTable(HeroCardComposeCfgVo, 'id');
  readonly boxes = new ConfigTable(HeroCardComposeAwardCfgVo);
  private scores = new Map<number, ComposeScoreMsgVo>();

  get maxColor(): number {
    return Math.max(0, ...this.recipes.all().map(({ color }) => color));
  }

  getComposeCfgByCountryAndColor(camp: number, colorIndex: number): HeroCardComposeCfgVo | null {
    return this.recipes.all().find((row) => row.camp === camp && colorIndexOf(row.color) === colorIndex) ?? null;
  }

  getPreAwardListByCountryAndColor(camp: number, colorIndex: number): HeroCardComposeCfgVo['awardList'] {
    return this.getComposeCfgByCountryAndColor(camp, colorIndex)?.awardList ?? [];
  }

  getScoreVoByCamp(camp: number): ComposeScoreMsgVo | null {
    return this.scores.get(camp) ?? null;
  }

  getAwardCfgByCamp(camp: number): HeroCardComposeAwardCfgVo | null {
    return this.boxes.get(camp);
  }

  /** The score to show as the next goal: of a box that can be claimed, else of the next box, else of the last one. */
  getGoalByCamp(camp: number): number {
    const { score = 0, awardList: waiting = [] } = this.getScoreVoByCamp(camp) ?? {};
    const goals = this.getAwardCfgByCamp(camp)?.awardList.map((box) => box.score) ?? [];
    return waiting[0] ?? goals.find((goal) => goal > score) ?? goals.pop() ?? 0;
  }

  checkHasGetAllAward(camp: number, score: number): boolean {
    const boxes = this.getAwardCfgByCamp(camp)?.awardList ?? [];
    return (
      boxes.length > 0 && boxes.every((box) => box.score <= score) && !this.getScoreVoByCamp(camp)?.awardList.length
    );
  }

  /** The recipe for which the player has enough cards; if there are several, that of the lowest colour. */
  getReadyRecipe(camp: number): HeroCardComposeCfgVo | null {
    const held = (color: number) => BagManager.getInstance().getHeroCardListByBeloginCampAndColor(camp, color).length;
    const ready = this.recipes.all().filter((row) => row.camp === camp && held(row.color) >= row.needNum);
    return ready.sort((a, b) => a.color - b.color)[0] ?? null;
  }

  getFlagByCountry(camp: number): boolean {
    return !!this.getScoreVoByCamp(camp)?.awardList.length || !!this.getReadyRecipe(camp);
  }

  /** Announces that the flags may have changed. They are worked out only when a page asks for them. */
  checkFlag(): void {
    this.dispatchEventWith(HeroCardComposeManager.UPDATE_FLAG);
  }

  updateScore({ list }: M_HERO_SOUL_COMPOSE_SCORE_INFO): void {
    this.scores = new Map(list.map((info) => [info.camp.value, info]));
    this.checkFlag();
  }

  updateScoreInfo({ info }: M_HERO_SOUL_COMPOSE_SCORE_UPDATE): void {
    this.scores.set(info.camp.value, info);
    this.dispatchEventWith(HeroCardComposeManager.UPDATE_SCORE);
    this.checkFlag();
  }
}
