/**
 * Builds 19 rows of 100 points each, three steps to a grade. Step 4 is grade 2, subGrade 2, from
 * 400 to 499 points; step 18 alone fills grade 7 and runs up to 999999.
 */
const STEP = 100;
const STEPS_OF_GRADE = 3;
const TEAMS = [1, 1, 3, 3, 5, 5, 5];
const TOP = (TEAMS.length - 1) * STEPS_OF_GRADE;

function rowOf(step: number) {
  const grade = 1 + Math.floor(step / STEPS_OF_GRADE);
  return {
    grade,
    subGrade: step < TOP ? STEPS_OF_GRADE - (step % STEPS_OF_GRADE) : 0,
    teams: TEAMS[grade - 1],
    min_grade_score: step * STEP,
    max_grade_score: step < TOP ? (step + 1) * STEP - 1 : 999999,
    award: `100042,${100 + 50 * step}|100002,${50 + 25 * step}|110001,${5 * grade}`,
  };
}

export default Object.fromEntries(Array.from({ length: TOP + 1 }, (_, step) => [step + 1, rowOf(step)]));
