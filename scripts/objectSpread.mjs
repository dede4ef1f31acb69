/** What older packages call for `{ ...one, ...other }`; browsers do it themselves by now, and faster. */
export default Object.assign;
