export interface SwitchProps {
  /** Its name for screen readers. */
  label?: string;
  value: boolean;
  onChange: (value: boolean) => void;
}
