/**
 * Lists three award boxes for each of two chapters, at 10, 20 and 30 stars; the second box of
 * chapter 2 has key 22.
 */
export default Object.fromEntries(
  [1, 2].flatMap((chapter) =>
    [1, 2, 3].map((box) => {
      const awardList = [
        { tid: 100002, count: 50 * box * chapter },
        { tid: 100048, count: 100 * box * chapter },
        { tid: 100031, count: 5 * box },
      ];
      return [chapter * 10 + box, { chapter, needStar: 10 * box, awardList }];
    }),
  ),
);
