import type { FinavelPaymentReference } from '@/domain/credit';

type Code = string | number;

interface ReferenceTexts {
  BBVAFirstPart: string;
  BBVAReference?: Code;
  BBVASecondPart: string;
  BBVAConvenio?: Code;
  datalogicTextWithoutCode: string;
  datalogicReference?: Code;
  tiendaTextWithoutCode: string;
  tiendaReference?: Code;
}

/** The text before and after a code. Where the code isn't in it, all of it comes before. */
const cutAt = (text: string, code?: Code): [before: string, after: string] => {
  const at = code == null || code === '' ? -1 : text.indexOf(String(code));
  return at < 0 ? [text, ''] : [text.slice(0, at), text.slice(at + String(code).length)];
};

/** The ways to pay a promise, their explanations cut where a code stands, so that it can be tapped. */
export const useGetReferenceTexts = (reference?: FinavelPaymentReference): ReferenceTexts => {
  const { bbva, datalogic, tienda } = reference?.referencias ?? {};
  const [BBVAFirstPart, rest] = cutAt(bbva?.texto?.[0] ?? '', bbva?.referencia);
  // Whatever repeats the reference isn't shown again.
  const [untilRepeated] = cutAt(rest, bbva?.referencia);
  return {
    BBVAFirstPart,
    BBVAReference: bbva?.referencia,
    BBVASecondPart: cutAt(untilRepeated, bbva?.convenio)[0],
    BBVAConvenio: bbva?.convenio,
    datalogicTextWithoutCode: cutAt(datalogic?.texto?.[0] ?? '', datalogic?.referencia)[0],
    datalogicReference: datalogic?.referencia,
    tiendaTextWithoutCode: cutAt(tienda?.texto?.[0] ?? '', tienda?.referencia)[0],
    tiendaReference: tienda?.referencia,
  };
};
