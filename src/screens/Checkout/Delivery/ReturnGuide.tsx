import { Checkbox } from '@/components/kit/Checkbox/Checkbox';

interface ReturnGuideProps {
  isChosen: boolean;
  disabled: boolean;
  onChange: (isChosen: boolean) => void;
}

/** With it she can send back what doesn't fit. */
export const ReturnGuide = ({ isChosen, ...checkbox }: ReturnGuideProps) => (
  <Checkbox {...checkbox} checked={isChosen}>
    Sumar guía de devolución por $30
  </Checkbox>
);
