export interface DatePickerModalProps {
  isVisible: boolean;
  /** Called when an iPhone's sheet is closed; there the wheels tell of every turn before. */
  handleClose: () => void;
  /** The chosen date; none when she closes the dialog without choosing. */
  onChange: (event: { type: string }, date?: Date) => void;
  /** Where the wheels start; today without it. */
  value?: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  title?: string;
}
