import { AlarmNative } from '@/native/alarm-native';
import { T } from '@/ui';

/** Stands beside an alarm's time where no alarm can ring. */
export const PhoneAlone = () =>
  AlarmNative.isSupported() ? null : (
    <T v="cap" muted center>
      The alarm rings in the installed Brovik app on your iPhone, not here.
    </T>
  );
