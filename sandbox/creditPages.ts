/*
 * Builds the credit application as one HTML string that carries its own styles and script. The
 * browser checks the required fields and digit patterns first; then the script sends the named
 * fields as JSON, with string values, by POST to the very address that the page was loaded from,
 * so that route must answer both methods. The consent box has no name and therefore isn't sent; it
 * only holds the form back until it is ticked. The button is disabled while the request runs,
 * which prevents a second one. A failed connection and a refusal end in the same alert, with the
 * answer's message if it has one, and success replaces the whole form.
 */
import { pageFont } from './pageFont';

/**
 * Put into the page's style element as it stands. The alert paragraph is hidden by :empty until
 * the script writes into it, so not even a space may stand between its tags. Text inputs are
 * styled through :not([type=checkbox]) because their full width and height would otherwise reach
 * the consent box too.
 */
const style = `${pageFont}
  
  * { box-sizing: border-box }
  body { font: 16px/1.45 Roboto, system-ui, sans-serif; margin: 0; color: #342f32; background: #fff }
  header { padding: 28px 20px 32px; background: #17872d; color: #fff }
  header p { margin: 0; opacity: .9 }
  main { max-width: 480px; margin: 0 auto; padding: 20px }
  h1 { font-size: 24px; line-height: 1.25; margin: 0 0 8px }
  ul { margin: 0 0 20px; padding-left: 20px } li { margin-bottom: 6px }
  label { display: block; font-weight: 600; margin-bottom: 16px }
  input:not([type=checkbox]) { display: block; width: 100%; min-height: 52px; margin-top: 6px; padding: 0 14px; font: inherit; font-weight: 400;
    border: 1px solid #b1b3b5; border-radius: 8px }
  .consent { display: flex; gap: 12px; font-weight: 400 } .consent input { width: 22px; height: 22px; flex: none; accent-color: #17872d }
  button { width: 100%; min-height: 52px; font: inherit; font-weight: 700; color: #fff; background: #17872d; border: 0; border-radius: 8px }
  button:disabled { opacity: .5 }
  [role=alert]:empty { display: none } [role=alert] { color: #b71c12 }`;

/** Where members apply for a credit line. */
export const creditRegistrationPage = () => `<!doctype html>
<html lang="es-MX"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>Solicita tu crédito</title><style>${style}</style></head><body>
<header><h1>Compra hoy y paga en quincenas</h1><p>Solicita tu línea de crédito en dos minutos.</p></header>
<main><ul><li>Sin anualidad el primer semestre.</li><li>Respuesta en 48 horas.</li><li>Paga en tiendas, farmacias o tu banco.</li></ul>
<form><label>Número de socia<input name="id_socio" inputmode="numeric" pattern="[0-9]+" required></label>
<label>Ingreso mensual<input name="ingreso" inputmode="numeric" pattern="[0-9]+" placeholder="8000" required></label>
<label class="consent"><input type="checkbox" required>Autorizo que consulten mi historial crediticio.</label>
<p role="alert"></p><button>Enviar solicitud</button></form></main>
<script type="module">
  const form = document.querySelector('form');
  form.addEventListener('submit', async (event) => {
    event.preventDefault();
    const button = form.querySelector('button');
    button.disabled = true;
    const answer = await fetch(location.href, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(Object.fromEntries(new FormData(form))),
    }).catch(() => null);
    button.disabled = false;
    if (!answer?.ok) {
      const refusal = await answer?.json().catch(() => null);
      form.querySelector('[role=alert]').textContent = refusal?.message ?? 'No pudimos enviar tu solicitud. Inténtalo de nuevo.';
      return;
    }
    form.outerHTML = '<h1>Recibimos tu solicitud</h1><p>Te avisaremos en un plazo de 48 horas.</p>';
  });
</script></body></html>`;
