/*
 * Hands on countryTask's own object, so both tables share their rows.
 */
import tasks from './countryTask';

export default tasks;
