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

/**
 * The text before and after a code, which may be written in groups: "1234 5678". Where it isn't in the
 * text, all of that comes before.
 */
const cutAt = (text: string, code?: Code): [before: string, after: string] => {
  if (code == null || code === '') return [text, ''];
  const signs = [...String(code)].map((sign) => sign.replace(/\W/, '\\$&'));
  const found = new RegExp(signs.join('[\\s-]*')).exec(text);
  return found
    ? [text.slice(0, found.index), text.slice(found.index + found[0].length)]
    : [text, ''];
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
