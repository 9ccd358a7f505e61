/*
 * Builds the table behind the advice on growing stronger, in four pages: ways to grow, sources of
 * resources, recommended teams, and questions with answers. `says` makes the two texts that the
 * rows share, and `way` adds a place to jump to. At the end the pages are flattened into one
 * table, where the position of a page gives its type and its range of ids.
 */
import { HandlerType as Jump } from '#core/const/HandlerType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MoneyId } from '#core/money/MoneyId';
import { rowsOf } from '../../../tables';

const says = (first_name: string, first_des: string) => ({ first_name, first_des });

export default function stronger() {
  const functions = Object.values(rowsOf<{ fun_id: number; jump_id?: number }>('functionOpen'));
  // Makes a row that leads somewhere. The jump and its parameters become one string with commas,
  // so a jump with 0 and a building gives "jump,0,building". A jump without parameters takes the
  // `fun_id` of the first function in `functionOpen` with the same `jump_id`, or 0 if there is
  // none; a jump with parameters gets 0 without a search.
  const way = (name: string, des: string, jump: number, ...params: number[]) => ({
    ...says(name, des),
    jump_interface: [jump, ...params].join(),
    fun_id: params.length ? 0 : (functions.find((row) => row?.jump_id === jump)?.fun_id ?? 0),
  });
  // These five rows are shared: the same object stands under several resources, so a changed text
  // shows in each of them.
  const altar = way('祭坛祭祀', '每日都有免费的祭祀', Jump.OPEN_ALTAR);
  const gather = way('野外采集', '派部队前往世界地图采集', Jump.OPEN_BIGMAP);
  const affairs = way('处理政务', '为百姓分忧，可得资源', Jump.OPEN_AFFAIR_PANEL);
  const campaign = way('征战天下', '攻克与扫荡城池都有奖励', Jump.OPEN_CITY_MAP_VIEW);
  const salary = way('爵位俸禄', '爵位越高，每日俸禄越多', Jump.OPEN_MILITARY_UPGRADE);

  // The order matters, because the position becomes the icon's number further down.
  const growth = [
    way('征战天下', '攻克城池，获得主城经验、武将经验与装备', Jump.OPEN_CITY_MAP_VIEW),
    way('招募武将', '招得名将，是变强最快的途径', Jump.OPEN_HERO_PARTY),
    way('打造装备', '好的装备能大幅提升武将的攻防', Jump.OPEN_FORGE_PANEL),
    way('研究科技', '科技的加成对全军永久生效', Jump.OPEN_SCIENCE),
    way('晋升爵位', '提升全体武将的属性，每日还可领取俸禄', Jump.OPEN_MILITARY_UPGRADE),
    way('升级建筑', '建筑等级越高，战力与产出越高', Jump.MOVE_TO_MAINCITY_ITEM, 0, MainCityMapId.MAINCITY),
    way('招募士兵', '兵员充足，部队才能连续出征', Jump.OPEN_CAMP),
  ];
  // Here the icon is the id of the money itself, and `second_name` lists the ways to get it.
  const resources = [
    {
      icon: MoneyId.COPPER_COIN,
      ...says('铜钱', '强化装备、募兵与研究都少不了它'),
      second_name: [altar, affairs, salary],
    },
    { icon: MoneyId.FOOD, ...says('粮食', '募兵与行军所需，由农田产出'), second_name: [gather, altar, salary] },
    { icon: MoneyId.WOOD, ...says('木材', '建造与升级建筑的主要材料'), second_name: [gather, altar, affairs] },
    { icon: MoneyId.STONES, ...says('石料', '筑城与锻造所需，由矿场产出'), second_name: [gather, altar] },
    { icon: MoneyId.GENERALS_EXP, ...says('武将经验', '用于提升武将的等级'), second_name: [campaign] },
    { icon: MoneyId.GOLD_COIN, ...says('元宝', '可购买珍宝，或立即完成建造'), second_name: [salary, campaign] },
  ];
  const teams = [
    {
      team_recommend: [2003, 2002, 2010, 2005, 2006],
      ...says('五虎上将', '张飞居前承受伤害，关羽横扫一排，赵云与马超直贯一列，黄忠在后收拾残敌。长于速战，短于久持。'),
    },
    {
      team_recommend: [1002, 1004, 1005, 1001, 1006],
      ...says('魏武雄师', '典韦与夏侯惇稳住前排，曹操鼓舞全军，张辽与郭嘉从容进攻。攻守兼备，适合硬仗。'),
    },
    {
      team_recommend: [2003, 2001, 2002, 2008, 2004],
      ...says('卧龙凤雏', '诸葛亮与庞统在后排大范围杀伤，刘备为全军疗伤。敌将越多，越见威力。'),
    },
    {
      team_recommend: [1012, 1007, 2007, 1011, 1008],
      ...says('初出茅庐', '都是容易招得的武将：曹仁与许褚守在前排，甄姬疗伤，足以应付前期的征战。'),
    },
  ];
  const questions = [
    says(
      '城池久攻不下怎么办？',
      '先为上阵的武将升级、穿上并强化装备，再把善守的武将放在前排。研究科技、晋升爵位也能让全军更强。',
    ),
    says(
      '如何提升主城等级？',
      '攻克城池、完成任务都能获得主城经验，已攻克的城池还会持续带来收益。主城升级后会开启新的功能。',
    ),
    says('天赋点从何而来？', '主城8级起，每升一级获得2点天赋点。点击主界面的战力，即可进入天赋。'),
    says('资源不够用怎么办？', '及时征收并升级资源建筑，用完每日免费的祭祀，再派空闲的部队外出采集。'),
    says('如何避免被其他主公掠夺？', '升级仓库可保护更多资源，在城墙上布置守将可抵御来敌。久不上线时，可使用免战牌。'),
  ];
  // The order of the pages is their type, from 1 to 4.
  const pages = [growth.map((row, i) => ({ ...row, icon: i + 1 })), resources, teams, questions];
  // Ids start at 100 for the first page: its third row is 102, and the first question is 400. A
  // page can hold 100 rows before its ids run into the next page.
  return Object.fromEntries(
    pages.flatMap((rows, page) => rows.map((row, i) => [100 * (page + 1) + i, { ...row, type: page + 1 }])),
  );
}
