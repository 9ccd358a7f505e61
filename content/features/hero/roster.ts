// The sixty heroes, written by hand. Their table rows, items, skills and pictures all follow from here.
import { ColorType } from '#core/color/ColorType';

/**
 * The numbers count from 1 and are used as such elsewhere: the plain attack of an arm has the
 * arm's number as its skill id, and passivesOf compares with a bare 2 for riders.
 */
export const Arm = { FOOT: 1, HORSE: 2, BOW: 3 } as const;
/**
 * Also positions in other lists: the hero table reads its ROLES at role - 1, and the passive
 * skills have an empty first list so that role fits directly. Support comes before defence, and
 * those lists keep to that order.
 */
export const Role = { ATTACK: 1, SUPPORT: 2, DEFENCE: 3 } as const;

/** Whom a rage skill reaches; the last two are for the own side. */
export type Reach = 'one' | 'column' | 'row' | 'all' | 'heal' | 'rally';
/** What the skill looks like. */
export type Element = 'blade' | 'charge' | 'arrows' | 'fire' | 'thunder' | 'water' | 'wind' | 'light';

export interface RosterHero {
  /** Its thousands are the camp: wei, shu, wu, qun. */
  readonly id: number;
  /**
   * From 1 to 4. The pictures use it as an index too, where 0 is left for people without a camp.
   */
  readonly camp: number;
  readonly name: string;
  /**
   * A number from ColorType. It is compared and counted with, as in quality + 1, so the order of
   * those numbers matters and not just their difference.
   */
  readonly quality: number;
  readonly arm: number;
  readonly role: number;
  readonly skill: string;
  /**
   * Decides both the wording of the rage skill and its force: forceOf starts from 260 percent for
   * one enemy but from 100 for all of them.
   */
  readonly reach: Reach;
  readonly element: Element;
  /** What he says of himself. */
  readonly motto: string;
}

const { GREEN, BLUE, PURPLE, ORANGE, RED, GOLDEN } = ColorType;
const { FOOT, HORSE, BOW } = Arm;
const { ATTACK, DEFENCE, SUPPORT } = Role;

/**
 * In the order id, name, quality, arm, role, skill, reach, element, motto. Quality, arm and role
 * are plain numbers side by side, so the compiler does not notice when two of them are swapped.
 */
type Line = [number, string, number, number, number, string, Reach, Element, string];

/**
 * Groups, skills and items refer to heroes by id, so an id has to stay with its hero, while a
 * row's place matters little. Each id may occur once: rosterHero would find only the first of two,
 * and the tables built from entries would keep only the last. The last three digits have to stay
 * below 20, because rageSkillOf gives each camp twenty numbers. Hero 1015 gets 20 + 15 = 35 and
 * hero 2001 gets 41, but a 1021 would get 41 as well.
 */
const LINES: readonly Line[] = [
  [1001, '曹操', RED, HORSE, SUPPORT, '天下归心', 'rally', 'light', '宁教我负天下人，休教天下人负我！'],
  [1002, '典韦', ORANGE, FOOT, DEFENCE, '古之恶来', 'row', 'blade', '有我双戟在，谁也休想近主公一步！'],
  [1003, '司马懿', GOLDEN, BOW, ATTACK, '鹰视狼顾', 'all', 'thunder', '忍得一时，方能算尽天下。'],
  [1004, '夏侯惇', ORANGE, HORSE, DEFENCE, '拔矢啖睛', 'column', 'charge', '父精母血，不可弃也！'],
  [1005, '张辽', ORANGE, HORSE, ATTACK, '威震逍遥', 'row', 'charge', '八百精骑，足破十万吴兵！'],
  [1006, '郭嘉', RED, BOW, SUPPORT, '十胜十败', 'all', 'water', '兵贵神速，主公何须迟疑？'],
  [1007, '许褚', PURPLE, FOOT, DEFENCE, '裸衣恶战', 'one', 'blade', '谁敢与我大战三百回合？'],
  [1008, '甄姬', PURPLE, BOW, SUPPORT, '洛水凌波', 'heal', 'water', '翩若惊鸿，婉若游龙。'],
  [1009, '徐晃', PURPLE, FOOT, ATTACK, '长驱直入', 'column', 'blade', '治军严整，方能百战不殆。'],
  [1010, '荀彧', PURPLE, BOW, SUPPORT, '驱虎吞狼', 'row', 'wind', '奉天子以令不臣，此大略也。'],
  [1011, '夏侯渊', BLUE, BOW, ATTACK, '虎步关右', 'one', 'arrows', '三日五百，六日一千！'],
  [1012, '曹仁', BLUE, FOOT, DEFENCE, '八门金锁', 'rally', 'light', '城在人在，寸步不让。'],
  [1013, '于禁', GREEN, FOOT, DEFENCE, '坚营固垒', 'one', 'blade', '军令如山，违者必斩。'],
  [1014, '乐进', GREEN, HORSE, ATTACK, '先登陷阵', 'one', 'charge', '这头功，我乐文谦要定了！'],
  [1015, '李典', GREEN, BOW, SUPPORT, '料敌设伏', 'column', 'arrows', '路窄林深，须防火攻。'],

  [2001, '刘备', ORANGE, FOOT, SUPPORT, '仁德济世', 'heal', 'light', '勿以恶小而为之，勿以善小而不为。'],
  [2002, '关羽', RED, HORSE, ATTACK, '青龙偃月', 'row', 'blade', '观尔等，如插标卖首耳！'],
  [2003, '张飞', GOLDEN, FOOT, DEFENCE, '当阳断喝', 'all', 'thunder', '燕人张翼德在此，谁敢来决一死战！'],
  [2004, '诸葛亮', RED, BOW, SUPPORT, '巧借东风', 'all', 'wind', '鞠躬尽瘁，死而后已。'],
  [2005, '马超', ORANGE, HORSE, ATTACK, '西凉铁骑', 'column', 'charge', '西凉马孟起，专取曹贼首级！'],
  [2006, '黄忠', ORANGE, BOW, ATTACK, '百步穿杨', 'one', 'arrows', '老夫虽老，宝弓未老！'],
  [2007, '马岱', BLUE, HORSE, ATTACK, '回马一刀', 'one', 'blade', '吾敢杀汝！'],
  [2008, '庞统', PURPLE, BOW, ATTACK, '铁索连环', 'row', 'fire', '卧龙凤雏，得一可安天下。'],
  [2009, '魏延', PURPLE, FOOT, ATTACK, '子午奇谋', 'column', 'blade', '给我五千精兵，十日可到长安！'],
  [2010, '赵云', RED, HORSE, ATTACK, '七进七出', 'column', 'charge', '吾乃常山赵子龙也！'],
  [2011, '黄月英', PURPLE, BOW, SUPPORT, '元戎连弩', 'row', 'arrows', '机关之妙，存乎一心。'],
  [2012, '关平', BLUE, FOOT, DEFENCE, '随父破阵', 'row', 'blade', '愿随父帅，同生共死！'],
  [2013, '周仓', GREEN, FOOT, DEFENCE, '扛刀护主', 'one', 'blade', '为关将军扛刀，万里不辞！'],
  [2014, '廖化', GREEN, HORSE, ATTACK, '老当先锋', 'one', 'charge', '蜀中纵无大将，还有我廖化！'],
  [2015, '简雍', GREEN, BOW, SUPPORT, '谈笑劝军', 'heal', 'light', '三寸之舌，也抵得十万兵。'],

  [3001, '孙权', ORANGE, FOOT, SUPPORT, '坐断东南', 'rally', 'light', '再有言降者，与此案同！'],
  [3002, '孙策', GOLDEN, HORSE, ATTACK, '霸王破阵', 'row', 'charge', '江东小霸王在此，何人敢挡！'],
  [3003, '陆逊', RED, BOW, ATTACK, '火烧连营', 'row', 'fire', '书生拜将，一样火烧七百里。'],
  [3004, '太史慈', ORANGE, BOW, ATTACK, '弦不虚发', 'column', 'arrows', '大丈夫当带三尺剑，立不世之功！'],
  [3005, '孙尚香', ORANGE, BOW, ATTACK, '弓腰连珠', 'all', 'arrows', '谁说女子不如男？'],
  [3006, '甘宁', PURPLE, HORSE, ATTACK, '百骑劫营', 'column', 'charge', '铃声响处，便是我锦帆甘兴霸！'],
  [3007, '吕蒙', PURPLE, FOOT, ATTACK, '白衣渡江', 'row', 'water', '士别三日，当刮目相看。'],
  [3008, '凌统', BLUE, FOOT, ATTACK, '旋风破敌', 'row', 'wind', '三百死士，随我断后！'],
  [3009, '大乔', PURPLE, BOW, SUPPORT, '国色流离', 'heal', 'water', '愿江东子弟，都能平安归来。'],
  [3010, '周瑜', RED, BOW, ATTACK, '火烧赤壁', 'all', 'fire', '谈笑间，樯橹灰飞烟灭。'],
  [3011, '小乔', PURPLE, BOW, SUPPORT, '天香顾曲', 'rally', 'wind', '曲有误，周郎顾。'],
  [3012, '黄盖', BLUE, FOOT, DEFENCE, '苦肉火船', 'column', 'fire', '这把老骨头，还经得起几十军棍！'],
  [3013, '程普', GREEN, HORSE, DEFENCE, '铁脊蛇矛', 'one', 'charge', '老夫历事三主，何阵不曾见过？'],
  [3014, '韩当', GREEN, BOW, ATTACK, '弓马突袭', 'one', 'arrows', '解烦兵，随我上！'],
  [3015, '丁奉', GREEN, FOOT, ATTACK, '雪中短兵', 'one', 'blade', '封侯取赏，正在今日！'],

  [4001, '吕布', RED, HORSE, ATTACK, '天下无双', 'row', 'blade', '人中吕布，马中赤兔！'],
  [4002, '左慈', GOLDEN, BOW, SUPPORT, '遁甲天书', 'all', 'light', '富贵功名，不过杯中一掷。'],
  [4003, '张角', RED, BOW, ATTACK, '黄天雷引', 'all', 'thunder', '苍天已死，黄天当立！'],
  [4004, '董卓', ORANGE, FOOT, DEFENCE, '焚城迁都', 'row', 'fire', '顺我者生，逆我者死！'],
  [4005, '袁绍', ORANGE, BOW, ATTACK, '万箭齐发', 'all', 'arrows', '我袁家四世三公，天下谁人不服？'],
  [4006, '貂蝉', ORANGE, FOOT, SUPPORT, '闭月之舞', 'heal', 'light', '妾身一舞，可抵百万雄兵。'],
  [4007, '华佗', PURPLE, BOW, SUPPORT, '青囊妙手', 'heal', 'light', '早睡早起，常练五禽之戏。'],
  [4008, '颜良', PURPLE, HORSE, ATTACK, '勇冠三军', 'column', 'blade', '河北上将颜良在此！'],
  [4009, '华雄', BLUE, HORSE, ATTACK, '汜水扬威', 'one', 'blade', '十八路诸侯，不过如此！'],
  [4010, '孟获', PURPLE, FOOT, DEFENCE, '南蛮象阵', 'row', 'charge', '这回不算，放我回去再战！'],
  [4011, '祝融', PURPLE, HORSE, ATTACK, '烈焰飞刀', 'column', 'fire', '火神之后，岂容你们放肆！'],
  [4012, '公孙瓒', BLUE, HORSE, ATTACK, '白马义从', 'row', 'arrows', '义之所至，生死相随！'],
  [4013, '潘凤', GREEN, FOOT, ATTACK, '开山大斧', 'one', 'blade', '我的大斧早已饥渴难耐！'],
  [4014, '纪灵', GREEN, HORSE, DEFENCE, '三尖两刃', 'one', 'charge', '五十斤的三尖刀，你可接得住？'],
  [4015, '张宝', GREEN, BOW, ATTACK, '飞沙走石', 'row', 'wind', '地公将军作法，风来！'],
];

export const ROSTER: readonly RosterHero[] = LINES.map(
  ([id, name, quality, arm, role, skill, reach, element, motto]) => {
    // The camp is worked out and not written in the lines, so it cannot contradict the id: 3010 /
    // 1000 is rounded down to 3.
    return { id, camp: Math.floor(id / 1000), name, quality, arm, role, skill, reach, element, motto };
  },
);

/**
 * Searches from the start at each call, which is cheap for sixty rows. Ids outside the roster,
 * such as those of the enemy captains from 9001 on, give undefined, and callers have to bring
 * their own default.
 */
export const rosterHero = (id: number): RosterHero | undefined => ROSTER.find((hero) => hero.id === id);

/** The items of a hero end with his id. */
export const debrisOf = (heroId: number): number => 130000 + heroId;
/**
 * Hero 2010 has the card 142010 and the debris 132010. With ids of four digits the two ranges
 * cannot meet.
 */
export const cardOf = (heroId: number): number => 140000 + heroId;

/** His own quality and those that he can be raised to: two more, from purple on. */
export const qualitiesOf = ({ quality }: RosterHero): number[] =>
  quality < PURPLE ? [quality] : [quality, quality + 1, quality + 2].filter((its) => its <= GOLDEN);

/**
 * The card of his own quality keeps the short id, and a raised one carries the quality in front.
 * For hero 2010 raised to a quality with the number 5 that is 145 * 10000 + 2010 = 1452010, seven
 * digits, which cannot be mistaken for a short one.
 */
export const cardOfQuality = (hero: RosterHero, quality: number): number =>
  quality === hero.quality ? cardOf(hero.id) : (140 + quality) * 10000 + hero.id;

/** The id of his rage skill at a level. It has to stay small, since messages have sixteen bits for it. */
export const rageSkillOf = ({ id, camp }: RosterHero, level = 1): number =>
  1000 + (camp * 20 + (id % 1000)) * 10 + level;
