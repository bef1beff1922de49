import { lazy, Suspense, useState } from 'react';
import { Modal } from 'react-native';

import { useHealthAsk } from './health-ask';

const HealthExplainer = lazy(() => import('./health-explainer'));

const stay = () => {};

/** Draws the open Health ask over the whole app. Only "Continue" takes it away. */
export function HealthAskHost() {
  const ask = useHealthAsk();
  // It stays drawn while it slides out.
  const [last, setLast] = useState(ask);
  if (ask && ask !== last) setLast(ask);
  return (
    <Modal visible={ask !== null} animationType="slide" onRequestClose={stay}>
      <Suspense>{last && <HealthExplainer ask={last} answered={ask === null} />}</Suspense>
    </Modal>
  );
}
