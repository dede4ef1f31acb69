interface Faq {
  question: string;
  answer: string;
}

const AFTER_THE_END = '¿Qué pasa cuando vence mi suscripción?';

const singleCharge: Faq = {
  question: '¿Cómo se cobra cada catálogo?',
  answer: 'Haces un solo pago por cada catálogo que elijas, con el método de pago que prefieras.',
};

const noEnd: Faq = {
  question: AFTER_THE_END,
  answer: 'Las suscripciones individuales no tienen fecha de vencimiento.',
};

export const FAQs_AllInclusive: Faq[] = [
  {
    question: '¿Cómo funciona el plan todo incluido?',
    answer:
      'Antes de pagar eliges cuánto dura: 3, 6 o 9 meses. Durante ese tiempo tienes todos los catálogos digitales y todas las funciones para personalizarlos.',
  },
  {
    question: '¿Cómo se cobra el plan?',
    answer:
      'Pagas con el método que prefieras. 15 días antes de que termine te recordamos que puedes pagar la renovación.',
  },
  {
    question: AFTER_THE_END,
    answer:
      'Tus catálogos digitales personalizados quedan cerrados hasta que renueves. Los catálogos sin precios los puedes seguir usando.',
  },
];

export const FAQs_IndividualPlus: Faq[] = [
  {
    question: '¿Cómo funciona la suscripción individual plus?',
    answer:
      'Eliges los catálogos que quieres personalizar y tienes para ellos todas las funciones, sin límite de tiempo.',
  },
  singleCharge,
  noEnd,
];

export const FAQs_IndividualBasica: Faq[] = [
  {
    question: '¿Cómo funciona la suscripción individual básica?',
    answer:
      'Eliges los catálogos que quieres personalizar y puedes cambiar sus precios, sin límite de tiempo. Las demás funciones no están incluidas.',
  },
  singleCharge,
  noEnd,
];
