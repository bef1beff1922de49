import { lazy, Suspense, useState } from 'react';
import { Modal } from 'react-native';

import { useLocationAsk } from './location-ask';

const LocationExplainer = lazy(() => import('./location-explainer'));

const stay = () => {};

/** Draws the open location ask over the whole app. Only the user's answer takes it away. */
export function LocationAskHost() {
  const ask = useLocationAsk();
  // It stays drawn while it slides out.
  const [last, setLast] = useState(ask);
  if (ask && ask !== last) setLast(ask);
  return (
    <Modal visible={ask !== null} animationType="slide" onRequestClose={stay}>
      <Suspense>{last && <LocationExplainer ask={last} />}</Suspense>
    </Modal>
  );
}
