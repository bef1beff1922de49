/** The screen that rings until its alarm is stopped. */
export const ringingHref = (alarmId: string) => `/alarm-ringing?alarmId=${encodeURIComponent(alarmId)}`;

/** The editor of an alarm; "new" for one to make. */
export const alarmHref = (alarmId: string) => `/lock/alarm?id=${encodeURIComponent(alarmId)}`;

/** The editor of a routine; "new" for one to make. */
export const routineHref = (routineId: string) => `/lock/schedule/${encodeURIComponent(routineId)}`;
