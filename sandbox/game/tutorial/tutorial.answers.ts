import { TroopsType } from '#city/camp/messages';
import { MoneyId } from '#core/money/MoneyId';
import { FightType } from '#fight/data/enums';
import { M_GUIDE_BATTLE_DATA } from '#fight/data/messages';
import { guideIndexOf } from '#guide/tutorial/GuideConst';
import { C_GUIDE_BATTLE_DATA, C_GUIDE_RECORD } from '#guide/tutorial/messages';
import { C_CHOOSE_BEAUTY, M_CHOOSE_BEAUTY } from '#player/role/messages';
import { CampaignParam, EXPEDITION_TOKEN } from '#pve/campaign/data/constants';
import { CityHeroStatus } from '#pve/captives/CityHeroStatus';
import type { Amount } from '../bag/Bag';
import { addItems } from '../bag/items';
import { liveFight } from '../battle/makeBattle';
import { preludeFight } from '../battle/showFights';
import { barracksOf, mostTroopsOf, returnSoldiers, setTroops } from '../camp/soldiers';
import { Campaign, onCityWin } from '../campaign/Campaign';
import { Captives } from '../captives/Captives';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { parameter } from '../parameter';
import { changePlayer } from '../player';

const { MAINCITY_EXP, COPPER_COIN } = MoneyId;
/** The pieces of equipment for one hero. */
const ARMS = [115101, 115201, 115301, 115401];
const IRON = 120001;
const WINE = 110311;
const CAPTIVE = { cityId: 201, heroId: 4013 };
/** The player is to lose the first attack on this city, which teaches him to arm his heroes. */
const LESSON = { cityId: 102, armedFrom: guideIndexOf('BATTLE_6', 1) };
/** On his first march the player has only this part of his troops, since he is taught to top them up. */
const LESSON_TROOPS = { from: guideIndexOf('WARFARE_ATTACK_MONSTER', 1), share: 0.6 };
const LAST_LED_BATTLE = guideIndexOf('HERO_RECRUIT', 1);

/** What a city gives, beside its drop, to a player whom the tutorial leads. It is all that the next stages need. */
const BOUNTIES: Readonly<Record<number, readonly Amount[]>> = {
  101: [...ARMS.map((tid) => ({ tid, count: 1 })), { tid: IRON, count: 40 }, { tid: COPPER_COIN, count: 8000 }],
  // This experience raises the main city. Level 3 opens a third place in the team, level 5 the nation, the ranks and
  // the world map, and level 8 the housekeeper.
  102: [{ tid: MAINCITY_EXP, count: 100 }],
  103: [{ tid: MAINCITY_EXP, count: 600 }],
  104: [{ tid: MAINCITY_EXP, count: 1600 }],
  [CAPTIVE.cityId]: [
    { tid: WINE, count: 3 },
    { tid: EXPEDITION_TOKEN, count: 2 },
  ],
};

class Companion {
  heroId = 0;
}

export default function tutorial(game: Game): void {
  const isLed = () => game.world.current.isGuided && game.player.guideIndex <= LAST_LED_BATTLE;
  const tellPartner = () => game.send(M_CHOOSE_BEAUTY, game.state(Companion));

  const foresee = () => {
    const campaign = game.state(Campaign);
    const isLesson = campaign.next === LESSON.cityId && game.player.guideIndex < LESSON.armedFrom;
    campaign.fate = isLed() ? !isLesson : null;
  };

  const restTroops = () => {
    for (const hero of game.state(Heroes).owned.values()) {
      const barracks = barracksOf(hero);
      if (!barracks) continue;
      const most = mostTroopsOf(game, hero);
      setTroops(game, hero, TroopsType.WORLD, Math.floor(most * LESSON_TROOPS.share));
      // The player gets more soldiers than his heroes lack now, since the heroes still grow before they need them.
      returnSoldiers(game, barracks, most);
    }
  };

  const arrive = (guideIndex: number) => {
    game.player.guideIndex = guideIndex;
    foresee();
    if (guideIndex === LESSON_TROOPS.from) restTroops();
    if (guideIndex === guideIndexOf('CITY_CONQUER_INCOME', 1))
      game.gm(`set income ${parameter(CampaignParam.LOOP_AWARD_TIME)}`);
  };

  game.onEnter(() => game.state(Companion).heroId && tellPartner());
  game.on(C_CHOOSE_BEAUTY, ({ heroId }) => {
    game.state(Companion).heroId = heroId.value;
    tellPartner();
  });
  game.on(C_GUIDE_BATTLE_DATA, () =>
    game.send(M_GUIDE_BATTLE_DATA, liveFight(preludeFight(game), FightType.GUIDE_BATTLE)),
  );
  game.on(C_GUIDE_RECORD, ({ guideIndex }) => arrive(guideIndex));

  onCityWin(game, ({ cityId, isFirst, awards }) => {
    if (!isFirst || !isLed()) return;
    foresee();
    const bounty = BOUNTIES[cityId] ?? [];
    addItems(game, bounty);
    for (const { tid, count } of bounty) {
      const at = awards.findIndex((award) => award.tid === tid);
      if (at < 0) awards.push({ tid, count });
      else awards[at] = { tid, count: awards[at].count + count };
    }
    if (cityId !== CAPTIVE.cityId) return;
    game.state(Captives).held.set(CAPTIVE.heroId, CityHeroStatus.HERO_CAPTURE);
    game.state(Captives).willing.add(CAPTIVE.heroId);
  });

  const module = '引导';
  game.onGm(
    { module, desc: '从某处重新引导（阶段序号×10000＋步）', cmd: 'set guide 位置', example: 'set guide 1' },
    (index) => {
      arrive(index);
      changePlayer(game, { guideIndex: index });
    },
  );
}
