import { Redirect } from 'expo-router';
import { lazy, Suspense } from 'react';

// Development builds only: a production build leaves the import out.
const Gallery = __DEV__ ? lazy(() => import('@/gallery/gallery')) : () => <Redirect href="/" />;

export default function GalleryRoute() {
  return (
    <Suspense>
      <Gallery />
    </Suspense>
  );
}
