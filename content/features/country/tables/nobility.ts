const NAMES = '布衣 公士 上造 大夫 五大夫 左庶长 大良造 关内侯 亭侯 乡侯 县侯'.split(' ');

export default Object.fromEntries(NAMES.map((name, level) => [level, { name, exp: 100 * level ** 2 }]));
