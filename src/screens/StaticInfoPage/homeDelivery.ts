import { infoDocument } from '@/components/InfoTexts/infoDocument';
import { largeOrders } from '@/components/InfoTexts/returnRules';
import { CHAT_BOT_NUMBER, cloudinaryUrl } from '@/config/buildSettings';
import { STANDARD_DELIVERY_PRICE } from '@/config/constants';
import { CLIENT_SERVICE_URL } from '@/config/links';

/** What each picture shows, in the order of the page. */
const pictures = [
  'Pestaña Vender con la opción Mis clientes',
  'Lista de clientes con el botón Agregar cliente',
  'Formulario con los datos del cliente',
  'Formulario con la dirección del cliente',
  'Opción Entrega a domicilio de mi cliente',
  'Cliente elegido para recibir el pedido',
  'Menú de la cuenta en la página',
  'Sección Ventas de la cuenta',
  'Lista de clientes en la página',
  'Botón Agregar cliente en la página',
  'Datos del cliente en la página',
  'Cliente guardado en la página',
  'Botón Agregar dirección en la página',
  'Dirección del cliente en la página',
  'Opción Enviar a mi cliente en la página',
  'Pago del pedido en la página',
];

const base = `${cloudinaryUrl}w_330,h_600/image/upload/static/envio-domicilio-cliente`;

/** Pictures side by side; more than fit are reached by swiping. */
const screenshots = (first: number, last: number) =>
  `<div class="shots">${pictures
    .slice(first - 1, last)
    .map((text, at) => {
      const number = first + at;
      return `<img src="${base}/${number}.png" width="165" height="300" loading="lazy" alt="Imagen ${number}: ${text}">`;
    })
    .join('')}</div>`;

export const html = () =>
  infoDocument({
    title: 'Envío a domicilio',
    rules: `
  .shots { display: flex; gap: 12px; margin: 12px 0 20px; padding-bottom: 4px; overflow-x: auto }
  .shots img { flex: none; width: 165px; max-width: 46%; height: auto; aspect-ratio: 330 / 600;
    border-radius: 12px; border: 1px solid #e3e4e6; background: #f5f5f5 }`,
    content: `<article>
<h1>Envío a domicilio a tu cliente</h1>
<p class="lead">Ahora puedes mandar los pedidos directo a casa de tus clientes. Tú vendes, nosotros
entregamos.</p>
<p>Te explicamos cómo funciona, paso a paso.</p>

<h2>Desde la app</h2>
<ol>
<li>Inicia sesión con tu número de socia.</li>
<li>Entra a la pestaña “Vender” y abre “Mis clientes”.
${screenshots(1, 2)}</li>
<li>Toca “Agregar cliente”, escribe sus datos y continúa.
${screenshots(3, 4)}</li>
<li>Pon los productos en tu bolsa y haz el pedido.</li>
<li>Al elegir la entrega, marca “Entrega a domicilio de mi cliente”. Escribe los datos de un cliente
nuevo o elige uno de tu lista.</li>
<li>Paga, ¡y listo!
${screenshots(5, 6)}</li>
</ol>

<h2>Desde la página</h2>
<ol>
<li>Inicia sesión con tu número de socia.</li>
<li>Abre tu cuenta, entra a “Ventas” y luego a “Mis clientes”.
${screenshots(7, 9)}</li>
<li>Agrega a tu cliente y después su dirección.
${screenshots(10, 14)}</li>
<li>Pon los productos en tu bolsa y haz el pedido.</li>
<li>Al elegir la entrega, marca “Enviar a mi cliente”.
${screenshots(15, 16)}</li>
<li>Paga, ¡y listo!</li>
</ol>

<h2>Preguntas frecuentes</h2>
<p>Esto es lo que más nos preguntan las socias.</p>
<ul class="plain">
<li><b>¿Cuánto cuesta?</b><br>$${STANDARD_DELIVERY_PRICE} ${largeOrders}</li>
<li><b>¿Cuánto tarda?</b><br>Depende del código postal de tu cliente. Antes de pagar verás la fecha
estimada.</li>
<li><b>¿Puedo guardar más de una dirección por cliente?</b><br>Sí. Abre a tu cliente en “Mis clientes”
y toca “Agregar dirección”.</li>
<li><b>¿Y si hay que cambiar o devolver algo?</b><br>Tienes dos opciones:
<ul>
<li>Llévalo al área de cambios de cualquiera de nuestras tiendas.</li>
<li>Envíalo por mensajería desde la página:
<ol>
<li>Inicia sesión y abre “Mis devoluciones”.</li>
<li>Compra una guía de devolución.</li>
<li>Descarga el formulario y llénalo.</li>
<li>Pon los productos en su caja, con sus etiquetas.</li>
<li>Mete el formulario en el paquete y ciérralo bien.</li>
<li>Pega la guía por fuera.</li>
<li>Entrega el paquete en la mensajería o agenda una recolección.</li>
<li>Sigue tu devolución en “Mi saldo”.</li>
</ol></li>
</ul></li>
</ul>

<h2>¿Necesitas ayuda?</h2>
<ul>
<li><a href="${CLIENT_SERVICE_URL}">Centro de ayuda</a></li>
<li><a href="${CLIENT_SERVICE_URL}/requests/new">Enviar una solicitud</a></li>
<li>Chat por WhatsApp: ${CHAT_BOT_NUMBER}</li>
</ul>
<p><b>¡Gracias por hacer crecer tu negocio con Corvessa!</b></p>
</article>`,
  });
