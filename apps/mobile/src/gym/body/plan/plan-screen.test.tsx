/*
 * Shows the plan screen for a program that was made from a check-in, then takes that check-in out
 * of the scan store and looks at the days chip again.
 */
import { planFromScan } from '@brovik/shared';
import { act, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { useGymData } from '@/gym/data';

import { plainLayout, renderRoutes } from '../../../../test/routes';
import { useScans } from '../scan-store';
import { PlanScreen } from './plan-screen';

test('a followed plan offers other days only as long as its check-in is there', async () => {
  const scan = { id: 's1', date: '2026-03-02', muscles: {} } as never;
  const { days, targets, options } = planFromScan(scan);
  const madeFrom = { scanId: 's1', date: '2026-03-02' };
  const program = { programId: 'custom' as const, startedOn: '2026-03-02', weeks: 8, customDays: days };
  useGymData.setState({ loaded: true, program: { ...program, madeFrom, targets, planOptions: options } });
  useScans.setState({ loaded: true, scans: [scan] });
  renderRoutes({ './_layout.tsx': plainLayout, './gym/plan.tsx': { default: PlanScreen } }, '/gym/plan');
  expect(await screen.findByRole('button', { name: '4 days ▾' })).toBeTruthy();

  // The program keeps its madeFrom, so the plan itself stays on screen. Without a scan the chip
  // gets neither the arrow nor an onPress, so its text no longer sits in a button.
  act(() => useScans.setState({ scans: [] }));
  expect(screen.getByText('4 days').closest('button')).toBeNull();
});
