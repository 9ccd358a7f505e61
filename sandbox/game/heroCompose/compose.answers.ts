/*
 * Trades a set of hero cards for one drawn from a recipe's list, and keeps a score for each camp.
 * A recipe adds its score to its camp, and boxes whose score is thereby reached wait in awardList
 * until the player draws them. The scores are sent on entering and after each change.
 */
import { rowsOf } from '#content/tables';
import { PropType } from '#core/const/PropType';
import {
  C_HERO_SOUL_COMPOSE,
  C_HERO_SOUL_COMPOSE_DRAW,
  M_HERO_SOUL_COMPOSE,
  M_HERO_SOUL_COMPOSE_SCORE_DRAW,
  M_HERO_SOUL_COMPOSE_SCORE_INFO,
  M_HERO_SOUL_COMPOSE_SCORE_UPDATE,
} from '#hero/compose/messages';
import type { HeroCardComposeAwardCfgVo, HeroCardComposeCfgVo } from '#hero/compose/records';
import { heroIdOfItem } from '#hero/config/materials';
import { PropBaseCmdVo } from '#items/prop/messages';
import { type Amount, PROPS } from '../bag/Bag';
import { addItems, charge } from '../bag/items';
import type { Game } from '../Game';
import { HEROES } from '../hero/tables';
import { need, Refused } from '../refusal';

const RECIPES = rowsOf<HeroCardComposeCfgVo>('heroCardCompose');
const BOXES = rowsOf<HeroCardComposeAwardCfgVo>('heroCardComposeAward');

class ComposeScores {
  /**
   * scoreOf finds a camp by its index, camp - 1, so the order matters. awardList holds the scores
   * of boxes reached but not yet drawn, and these scores serve as the boxes' ids.
   */
  readonly camps = [1, 2, 3, 4].map((camp) => ({ camp, score: 0, awardList: [] as number[] }));
}

export default function compose(game: Game): void {
  const scoreOf = (camp: number) => need(game.state(ComposeScores).camps[camp - 1]);
  const boxesOf = (camp: number) => BOXES[camp]?.awardList ?? [];

  game.onEnter(() => game.send(M_HERO_SOUL_COMPOSE_SCORE_INFO, { list: game.state(ComposeScores).camps }));

  game.on(
    C_HERO_SOUL_COMPOSE,
    ({ id, item_list: cards }) => {
      const { camp, color, needNum, score, awardList } = need(RECIPES[id]);
      // Each entry must be a single card, so that the number of entries is the number of cards.
      const fits = ({ tid, count }: Amount) =>
        count === 1 &&
        PROPS[tid]?.type === PropType.HERO_CARD &&
        PROPS[tid].color === color &&
        HEROES[heroIdOfItem(tid)]?.belongCamp === camp;
      need(cards.length === needNum && cards.every(fits));
      charge(game, cards);
      const made = [{ tid: awardList[game.chance.between(0, awardList.length - 1)].tid, count: 1 }];
      addItems(game, made);
      const info = scoreOf(camp);
      // Has to run before the score is raised. At 90 points, a recipe worth 20 reaches the box at
      // 100, since 90 < 100 <= 110. The next time the score is already 110, so the same box is not
      // added again.
      const reached = boxesOf(camp).filter((box) => info.score < box.score && box.score <= info.score + score);
      info.awardList.push(...reached.map((box) => box.score));
      info.score += score;
      game.send(M_HERO_SOUL_COMPOSE_SCORE_UPDATE, { info });
      game.send(M_HERO_SOUL_COMPOSE, { award_list: made });
    },
    { item_list: [new PropBaseCmdVo()] },
  );

  game.on(C_HERO_SOUL_COMPOSE_DRAW, ({ camp: { value: camp }, score }) => {
    const info = scoreOf(camp);
    need(info.awardList.includes(score), Refused.NOT_MET);
    // The box is looked up before its score is removed, so a refusal leaves it waiting.
    const given = [{ tid: need(boxesOf(camp).find((box) => box.score === score)).tid, count: 1 }];
    // info.score stays as it is, so a drawn box remains behind the score and is not reached anew.
    info.awardList = info.awardList.filter((waiting) => waiting !== score);
    addItems(game, given);
    game.send(M_HERO_SOUL_COMPOSE_SCORE_UPDATE, { info });
    game.send(M_HERO_SOUL_COMPOSE_SCORE_DRAW, { award_list: given });
  });
}
