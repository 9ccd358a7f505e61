/**
 * Numbers eleven titles from level 0; exp is 0 there and 10000 at level 10.
 */
const NAMES = '布衣 乡绅 名士 上卿 男爵 子爵 伯爵 侯爵 公爵 郡公 国公'.split(' ');

export default Object.fromEntries(NAMES.map((name, level) => [level, { name, exp: 100 * level ** 2 }]));
