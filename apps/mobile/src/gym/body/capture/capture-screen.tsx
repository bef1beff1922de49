/*
 * Decides which page of the body scan shows and hands the camera down to the run. Without a camera
 * module there is only a page to close; otherwise the permission picks between an empty page, a
 * request, a pointer to Settings and the run itself. Once usePoseRun reaches its review step, the
 * review page replaces the camera's picture, and a retake brings the picture back.
 */
import type { ScanPose } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { cameraModule } from '@/native/camera';
import { openAppSettings } from '@/native/links';
import { THIS_DEVICE } from '@/native/this-device';
import { Btn, FullView } from '@/ui';

import { useScoreCheckin } from '../check-in/use-score-checkin';
import { DARK } from './dark';
import { GatePage } from './gate-page';
import { picksFrom, runPoses } from './pose-run';
import { ReviewPage } from './review-page';
import { RunView } from './run-view';
import { usePoseRun } from './use-pose-run';

type Camera = NonNullable<ReturnType<typeof cameraModule>>;

/** Takes a check-in's photos by itself while the user turns in front of the phone. */
export function CaptureScreen() {
  // The function itself is passed as the initializer, so its result is kept from the first render
  // and the permission hook below keeps coming from the same module.
  const [camera] = useState(cameraModule);
  if (camera) return <CameraGate camera={camera} />;
  return (
    <GatePage
      closes
      title="Body scan needs your phone's camera"
      text="Open Brovik on your iPhone to take a scan."
    />
  );
}

function CameraGate({ camera }: { camera: Camera }) {
  const { flex } = useLocalSearchParams<{ flex?: string }>();
  // Read from the route once. The photo effect in usePoseRun depends on this array, so a new one
  // on each render would start that effect again in the middle of a shot.
  const [poses] = useState(() => runPoses(picksFrom(flex)));
  const [permission, ask] = camera.useCameraPermissions();
  // Until the permission is known, an empty dark page avoids flashing a request at someone who has
  // already agreed.
  if (!permission) return <View style={styles.page} />;
  if (permission.granted) return <PoseRun camera={camera} poses={poses} />;
  return permission.canAskAgain ? (
    <GatePage
      title="Your scan uses the camera"
      text={`Photos from four sides give each muscle a development score. Private check-ins stay private. Your photos are kept only on ${THIS_DEVICE} unless you share a check-in with photos.`}
      foot="iOS asks you next."
      footer={<Btn label="Continue" onPress={() => void ask()} />}
    />
  ) : (
    <GatePage
      closes
      title="The camera is off for Brovik"
      text="Turn it on in Settings to take your scan."
      footer={<Btn kind="secondary" label="Open Settings" onPress={openAppSettings} />}
    />
  );
}

function PoseRun({ camera: { CameraView }, poses }: { camera: Camera; poses: readonly ScanPose[] }) {
  const { camera, step, pause, retake } = usePoseRun(poses);
  const checkin = useScoreCheckin();
  const { clear } = checkin;
  // New photos may well score where the last ones did not.
  const photos = step.is === 'review' ? step.photos : undefined;
  // Outside the review photos is undefined, so this runs when a run ends and again after a retake,
  // but not on renders that keep the same photos.
  useEffect(() => {
    if (photos) clear();
  }, [photos]);

  if (step.is === 'review')
    return <ReviewPage poses={poses} photos={step.photos} checkin={checkin} onRetake={retake} />;
  return (
    <FullView name="Body scan" style={styles.page}>
      <StatusBar style="light" />
      <CameraView ref={camera} facing="front" mirror style={StyleSheet.absoluteFill} />
      <RunView step={step} poses={poses} onPause={pause} />
    </FullView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: DARK } });
