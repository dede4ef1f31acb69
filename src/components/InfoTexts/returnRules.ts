import { SECURE_DELIVERY_PRICE, STANDARD_DELIVERY_PRICE } from '@/config/constants';
import { CLIENT_SERVICE_URL } from '@/config/links';
import { COMPANY } from './company';

// What several of the texts say.

/** What a delivery's price includes. */
export const largeOrders = 'hasta 10 piezas. Cada pieza adicional cuesta $8.';

export const guidePrices =
  () => `<p>El costo del envío de tu pedido más una guía de devolución es de
$${SECURE_DELIVERY_PRICE}. Si solo necesitas la guía de devolución, su precio es de
$${STANDARD_DELIVERY_PRICE} para toda la República Mexicana y puedes comprarla en la app, en “Mis
devoluciones”, dentro de tu perfil.</p>`;

export const helpCentre = `<a href="${CLIENT_SERVICE_URL}">centro de ayuda</a>`;

/** Of an order that is paid. */
export const cancelling = `<p>Solicita la cancelación en nuestro ${helpCentre} antes de que el pedido salga del almacén. El monto
se refleja como saldo a favor en tu cuenta, para futuras compras. Si ya salió, recíbelo y devuélvelo
como se explica más abajo.</p>`;

export const sendingBack = `<ul>
<li>Tienes 30 días naturales, a partir de que recibes tu pedido, para enviarnos lo que quieres
devolver.</li>
<li>La guía que compras es válida durante 15 días naturales.</li>
<li>El servicio de devolución no es reembolsable.</li>
<li>Usa una guía por cada pedido. No mezcles productos de pedidos distintos en un mismo paquete.</li>
</ul>`;

export const returnsCentre = `<p>También puedes enviar tu paquete con la mensajería que prefieras, por
tu cuenta, a esta dirección:</p>
<p class="note">${COMPANY.returnsCentre}</p>`;

export const parcelRules = `<p>El paquete no debe pasar de estas medidas:</p>
<ul>
<li>25 cm de alto</li>
<li>25 cm de ancho</li>
<li>25 cm de fondo</li>
<li>5 kg de peso bruto</li>
</ul>
<p>Imprime el formulario de devolución, llénalo y ponlo dentro del paquete. Ciérralo con cinta
adhesiva por todos lados, pega la guía en la cara más grande y guarda tu comprobante: con el número
de guía puedes seguir el envío en la página de la mensajería.</p>`;

export const exchangePeriods = `<ul>
<li><b>Calzado, bolsas y accesorios:</b> 30 días naturales sin cargo.</li>
<li><b>Ropa:</b> 30 días naturales sin cargo, con etiquetas y sin uso.</li>
<li><b>Joyería, relojes y lentes:</b> 30 días naturales sin cargo, en su estuche original.</li>
<li><b>Del día 31 al 60:</b> el cambio de calzado, ropa, bolsas y accesorios tiene un cargo de 10 %
sobre el precio que pagaste.</li>
<li><b>Después de 60 días</b> ya no es posible hacer cambios.</li>
</ul>`;

export const exchangeNotes = `<p>Es un saldo a tu favor por el valor de lo que devolviste. Puedes
usarlo en cualquier tienda o en nuestra página, en una o en varias compras. Es válido durante 6 meses
a partir de su emisión y no se cambia por efectivo.</p>`;

export const noExchange = `<ul>
<li>Ropa interior, trajes de baño, medias y calcetines.</li>
<li>Piezas para perforaciones.</li>
<li>Cosméticos, perfumes y productos de cuidado personal abiertos.</li>
<li>Catálogos impresos, catálogos digitales y suscripciones.</li>
<li>Productos usados, lavados, sin etiquetas o sin su caja original.</li>
<li>Productos marcados como venta final.</li>
</ul>`;

const warranties = [
  ['Calzado', '90 días por suelas despegadas, costuras abiertas o herrajes rotos.'],
  ['Ropa', '90 días por costuras, cierres o botones defectuosos y por tela que se decolora.'],
  ['Bolsas, mochilas y maletas', '90 días por cierres, asas, ruedas o costuras.'],
  ['Cinturones, carteras y accesorios', '90 días por hebillas, broches o costuras.'],
  ['Joyería y bisutería', '90 días por broches o piedras que se desprenden.'],
  ['Relojes', '12 meses en la maquinaria. No cubre correa, cristal ni pila.'],
  ['Lentes', '90 días por bisagras o tornillos.'],
  ['Blancos y artículos para el hogar', '90 días por costuras o por defectos del material.'],
  ['Electrónica', 'La que indique el fabricante en su póliza, con un mínimo de 90 días.'],
  ['Juguetes', '90 días por piezas faltantes o mecanismos que no funcionan.'],
  ['Cosméticos y cuidado personal', '90 días si llegan dañados, caducados o sin sello.'],
];

const items = (rows: string[][]) =>
  rows.map(([family, rule]) => `<li><b>${family}:</b> ${rule}</li>`).join('\n');

/** The last two families stand under a heading of their own, and go on counting. */
export const warrantyRules = () => `<ol>${items(warranties.slice(0, 9))}</ol>
<p>Además, para los productos que se compran por temporada o que se aplican sobre la piel:</p>
<ol start="10">${items(warranties.slice(9))}</ol>`;

/** For a text whose own numbering comes first. */
export const warrantyRulesFrom = (start: number) =>
  `<ol start="${start}">${items(warranties)}</ol>`;
