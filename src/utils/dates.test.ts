import { execFileSync } from 'node:child_process';
import {
  areDatesEqual,
  formatDate,
  formatGMT_0StringDate,
  formatStringDate,
  getDateFromLocalDateFormat,
  getDaysSinceDate,
  getFormatedDate,
  getRangeMonthsValueToNow,
  getRangeYearsValues,
  isOlderThan18,
} from './dates';

const daysFromNow = (days: number) => {
  const date = new Date();
  date.setDate(date.getDate() + days);
  return date;
};

test.each(['Pacific/Kiritimati', 'America/Tijuana', 'Pacific/Pago_Pago'])(
  'a day stays that day in %s',
  (TZ) => {
    // A zone can only be chosen when a process starts.
    const script = `
      const dates = require('./src/utils/dates.ts');
      console.log(JSON.stringify([
        dates.formatDateWithOptions('2024-01-05'),
        dates.formatDateWithOptions('2024-01-05 23:30:00', 'minimal'),
        dates.getFormatedDate('2024-01-05', 'dd-month-yyyy'),
        dates.formatGMT_0StringDate('2024-01-05 03:30:00', 'd MMM HH:mm'),
      ]));`;
    const output = execFileSync('node', ['--import', 'tsx', '-e', script], {
      env: { ...process.env, TZ },
      encoding: 'utf8',
    });
    expect(JSON.parse(output)).toEqual([
      '5 de enero de 2024',
      '5 enero 2024',
      '05 de Enero 2024',
      '4 ene 21:30',
    ]);
  },
);

test('texts are rewritten from one pattern to another', () => {
  expect(formatDate('2024-01-05')).toBe('5 de enero 2024');
  expect(formatStringDate('2024-03-05 14:07:09')).toBe('05 marzo 2024');
  expect(formatStringDate('05/03/2024', 'dd/MM/yyyy', 'd MMM')).toBe('5 mar');
  expect(formatStringDate('2024-03-05 14:07:09', undefined, "HH:mm 'horas'")).toBe('14:07 horas');
  expect(getFormatedDate(new Date(2024, 0, 5))).toBe('05/01/2024');
  expect(getFormatedDate(new Date(2024, 0, 5), 'yyyy')).toBeUndefined();
  expect(formatGMT_0StringDate('Fri, 05 Jan 2024 18:00:00 GMT', 'dd HH')).toBe('05 12');
});

test.each(['GMT', 'GMT+0000'])(
  'a year first and %s last is a time also where phones can’t read it',
  (zone) => {
    const { Date: RealDate } = globalThis;
    const phone = jest
      .spyOn(globalThis, 'Date')
      .mockImplementation((text) => new RealDate(/^\d{4}.* GMT/.test(String(text)) ? '' : text));
    const written = formatGMT_0StringDate(`2024-01-05 18:00:00 ${zone}`, 'dd HH');
    phone.mockRestore();
    expect(written).toBe('05 12');
  },
);

test('a phone that still knows a summer time in Mexico shows the day of an order, too', () => {
  const old = new Intl.DateTimeFormat('en-US', {
    timeZone: 'America/Chicago',
    dateStyle: 'short',
    timeStyle: 'medium',
  });
  const phone = jest.spyOn(Intl, 'DateTimeFormat').mockReturnValue(old);
  const written = formatGMT_0StringDate('2027-04-10 05:06:00', 'd MMM HH:mm');
  phone.mockRestore();
  expect(written).toBe('9 abr 23:06');
});

test('what is no date gives an empty text or nothing', () => {
  expect([formatStringDate('pronto'), formatGMT_0StringDate('')]).toEqual(['', '']);
  const writers = [formatStringDate, formatDate, formatGMT_0StringDate, getFormatedDate];
  expect(writers.map((write) => write(null) ?? '')).toEqual(['', '', '', '']);
  expect(['31/02/2024', '5', '', null].map((text) => getDateFromLocalDateFormat(text))).toEqual([
    null,
    null,
    null,
    null,
  ]);
  expect(getDateFromLocalDateFormat('29-02-2024', { splitChar: '-' })).toEqual(
    new Date(2024, 1, 29),
  );
});

test('days since a date', () => {
  const dates = [daysFromNow(0), daysFromNow(-1), daysFromNow(1), daysFromNow(2), null, 'pronto'];
  expect(dates.map(getDaysSinceDate)).toEqual([0, 1, null, -2, null, 0]);
});

test('of age on the eighteenth birthday, not the day before', () => {
  const birthday = daysFromNow(0);
  birthday.setFullYear(birthday.getFullYear() - 18);
  const dayAfter = new Date(birthday);
  dayAfter.setDate(birthday.getDate() + 1);
  expect([birthday, dayAfter].map(isOlderThan18)).toEqual([true, false]);
});

test('ranges', () => {
  expect(getRangeYearsValues(2023)).toEqual({
    from: new Date(2023, 0, 1),
    to: new Date(2023, 11, 31, 23, 59, 59),
  });
  jest.useFakeTimers({ now: new Date(2023, 4, 31, 10), doNotFake: ['setImmediate', 'nextTick'] });
  expect(getRangeMonthsValueToNow(3).from).toEqual(new Date(2023, 1, 28, 10));
  jest.useRealTimers();
  expect(areDatesEqual(new Date(2023, 1, 11), new Date(2023, 11, 1))).toBe(false);
  expect(areDatesEqual(new Date(2023, 1, 11, 1), new Date(2023, 1, 11, 23))).toBe(true);
});
