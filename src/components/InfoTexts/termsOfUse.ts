import { INCIDENTS_TABLE_URL } from '@/config/buildSettings';
import { SECURE_DELIVERY_PRICE, STANDARD_DELIVERY_PRICE } from '@/config/constants';
import { Delivery } from '@/config/delivery';
import { COMPANY, contactMail } from './company';
import { infoDocument, toHtml } from './infoDocument';
import {
  cancelling,
  exchangeNotes,
  exchangePeriods,
  guidePrices,
  helpCentre,
  largeOrders,
  parcelRules,
  returnsCentre,
  sendingBack,
  warrantyRules,
  warrantyRulesFrom,
} from './returnRules';
import { newerWarrantyStores, warrantyStores } from './warrantyStores';

const useOfTheShop = `
<h1>Condiciones de uso para socias de canales digitales</h1>

<h2>Aceptación</h2>
<p>Estas condiciones son un contrato entre tú y ${COMPANY.legalName} (“Corvessa”). Al comprar en la
app o en nuestra página, o al abrir una cuenta en ellas, las aceptas. Si no estás de acuerdo con
alguna, no uses estos servicios.</p>

<h2>Licencia de uso</h2>
<ol>
<li>Te damos permiso de usar la app y la página para consultar productos, comprar y llevar tu negocio
como socia. Este permiso es personal, no exclusivo y puede terminar en cualquier momento.</li>
<li>Puedes compartir los catálogos, las fotos y los enlaces que la app te ofrece para vender.</li>
<li>No puedes copiar, modificar ni revender el contenido para otros fines, ni extraerlo con programas
automáticos.</li>
</ol>

<h2>Reglas de uso</h2>
<ol>
<li>Da información verdadera y mantenla actualizada.</li>
<li>Cuida tu contraseña. Lo que se haga con tu cuenta se considera hecho por ti.</li>
<li>No uses la cuenta de otra persona ni prestes la tuya.</li>
<li>No intentes dañar, saturar o burlar la seguridad de nuestros sistemas.</li>
<li>No publiques ni envíes contenido ofensivo, falso o que viole derechos de otras personas.</li>
</ol>

<h2>Formularios</h2>
<p>Los datos que escribes en nuestros formularios deben ser tuyos, o de alguien que te autorizó a
darlos. Los usamos para atender lo que pides.</p>

<h2>Propiedad intelectual</h2>
<p>Las marcas, los diseños, las fotografías y los textos pertenecen a Corvessa o a quienes nos dieron
permiso de usarlos. Si crees que algo viola tus derechos, escribe a ${contactMail} con la
descripción de la obra, el lugar donde la viste y tus datos de contacto.</p>

<h2>Material publicitario</h2>
<p>Las fotos muestran los productos lo mejor posible; el tono puede variar un poco según tu pantalla.
Las promociones valen durante su vigencia o hasta agotar existencias.</p>

<h2>Sin garantías sobre el servicio</h2>
<ol>
<li>Trabajamos para que la app y la página estén siempre disponibles, pero puede haber interrupciones
por mantenimiento o por causas ajenas a nosotros.</li>
<li>No garantizamos que estén libres de errores ni que funcionen en todos los equipos.</li>
<li>Los enlaces a páginas de terceros se ofrecen para tu comodidad; no respondemos por su
contenido.</li>
</ol>
<p>Esto no limita la garantía de los productos que compras ni tus derechos como consumidora.</p>

<h2>Límites de responsabilidad</h2>
<ol>
<li>Hasta donde la ley lo permite, nuestra responsabilidad por un pedido se limita a lo que pagaste por
él.</li>
<li>No respondemos por ganancias que esperabas obtener ni por daños indirectos.</li>
<li>No respondemos por retrasos debidos a caso fortuito o fuerza mayor.</li>
</ol>

<h2>Ventas a menores de edad</h2>
<p>Para abrir una cuenta o comprar debes tener 18 años cumplidos. Si eres menor, pide a tu madre, a tu
padre o a quien te cuida que compre por ti.</p>

<h2>Cambios al servicio y al contrato</h2>
<p>Podemos cambiar la app, la página y estas condiciones. Publicaremos aquí la versión nueva, que se
aplica a los pedidos que hagas después.</p>

<h2>Condiciones adicionales</h2>
<p>Algunos servicios, como el crédito, las suscripciones o los concursos, tienen reglas propias. Las
conocerás antes de contratarlos y, si difieren de estas, valen las del servicio.</p>

<h2>Indemnización</h2>
<ol>
<li>Si un tercero nos reclama por el uso que hiciste de la app o de la página en contra de estas
condiciones, cubrirás los gastos y daños que eso cause.</li>
<li>Te avisaremos de la reclamación y podrás participar en la defensa.</li>
</ol>

<h2>Terminación</h2>
<ol>
<li>Puedes cerrar tu cuenta cuando quieras, por medio de nuestro centro de ayuda.</li>
<li>Podemos suspender o cerrar una cuenta que se use en contra de estas condiciones.</li>
<li>Los pedidos pagados antes del cierre se entregan o se reembolsan.</li>
</ol>

<h2>Subsistencia</h2>
<p>Lo dicho sobre propiedad intelectual, responsabilidad e indemnización sigue vigente después de que
termine este contrato.</p>

<h2>Sin renuncia</h2>
<p>Si en alguna ocasión no exigimos el cumplimiento de una condición, eso no significa que renunciemos
a hacerlo más adelante.</p>

<h2>Ley y tribunales</h2>
<p>Este contrato se rige por las leyes de los Estados Unidos Mexicanos. La Procuraduría Federal del
Consumidor puede atender tus quejas; para todo lo demás son competentes los tribunales de la Ciudad
de México.</p>

<h2>Pedidos</h2>
<ol>
<li>Para hacer un pedido necesitas una cuenta activa.</li>
<li>Los precios dependen del tipo de cuenta: de socia o de cliente.</li>
<li>Recibes los productos por mensajería en la dirección que indicas, o los recoges en una
tienda.</li>
<li>Tienes 3 días para realizar el pago. Después, el pedido se cancela y los productos vuelven a
estar a la venta.</li>
<li>Si no podemos surtir el pedido completo, te enviamos lo que haya y te devolvemos la diferencia como
saldo a favor.</li>
</ol>

<h2>Formas de pago</h2>
<ul>
<li><b>Tarjeta de crédito, débito o prepago:</b> pagas en la página de la institución que procesa el
cobro.</li>
<li><b>Efectivo:</b> te damos una referencia para pagar en tiendas de conveniencia y farmacias.</li>
</ul>

<h2>Aclaración de pagos</h2>
<p>Si ya pagaste y después de 48 horas tu pedido sigue pendiente, o si ves un cargo que no reconoces,
escribe a ${contactMail} con estos datos:</p>
<ol>
<li>tu número de pedido;</li>
<li>la fecha y el monto del pago;</li>
<li>una foto o captura del comprobante.</li>
</ol>
<p>Nunca nos envíes el número completo de tu tarjeta ni su código de seguridad. Si pagaste dos veces, o
cuando el pedido ya estaba cancelado, te devolvemos el importe.</p>`;

const shipping = () => `
<h2>Envíos</h2>
<p>El costo de envío es de ${STANDARD_DELIVERY_PRICE} pesos, o de $${SECURE_DELIVERY_PRICE} si quieres
envío y devolución de tu pedido. Ambos precios valen para toda la República Mexicana, ${largeOrders}</p>
<p>Cuando tu pedido sale, ves el número de guía de la mensajería en “Mis pedidos”. Tu pedido llega en
${toHtml(Delivery.DEFAULT_DELIVERY_ESTIMATE)}, y en 5 a 10 días hábiles en el resto del país.</p>
<p>Con tu número de guía también puedes seguir el paquete en la página de la mensajería.</p>
<p>En zonas que la mensajería considera de alto riesgo, o donde no hay entrega a domicilio, tu paquete
espera en su oficina más cercana. Tienes 7 días naturales para recogerlo con una identificación
oficial.</p>
<p>Un pedido se considera entregado cuando lo recibe cualquier persona en el domicilio que indicaste, o
cuando lo recoges en la oficina de la mensajería.</p>
<h3>Revisa tu paquete al recibirlo</h3>
<p>Si está abierto o dañado, no lo aceptes; si ya lo recibiste, escribe a ${contactMail} dentro de
las 24 horas siguientes con estas fotos:</p>
<ul>
<li>el paquete por todos sus lados;</li>
<li>la guía pegada en el paquete;</li>
<li>el producto dañado.</li>
</ul>
<p>Si falta algo, repórtalo en un plazo de un día con:</p>
<ul>
<li>tu número de pedido;</li>
<li>la lista de lo que recibiste y de lo que falta;</li>
<li>una foto del contenido y otra de la etiqueta de peso.</li>
</ul>
<p>La mensajería intenta entregar hasta tres veces. Si no encuentra a nadie, el pedido regresa a
nuestro almacén; puedes pedir que lo enviemos de nuevo pagando otro envío, o que lo cancelemos y
dejemos el valor de los productos como saldo a favor.</p>

<h2>Cancelaciones</h2>
<p>Puedes cancelar sin costo un pedido que todavía no pagas: basta con no pagarlo en el plazo
indicado.</p>
<h3>Cancelación de un pedido pagado</h3>
${cancelling}
<h3>Formas de pago rechazadas</h3>
<p>Si tu banco rechaza el cargo, el pedido no se procesa. Intenta con otra forma de pago o llama a tu
banco para saber el motivo. No aceptamos cheques ni tarjetas a nombre de alguien que no autorizó la
compra.</p>
<h3>Atención de incidencias</h3>
<p>Esta tabla muestra a quién acudir y en cuánto tiempo se resuelve cada caso.</p>
<p><img src="${INCIDENTS_TABLE_URL}" alt="Tabla de incidencias: motivo, a quién acudir y plazo de respuesta"></p>`;

const exchanges = () => `
<h2>Cambios</h2>
${guidePrices()}
${sendingBack}
${returnsCentre}
<h3>Cómo enviar tu paquete</h3>
${parcelRules}

<h3>Cambios de tickets con 1 a 10 artículos</h3>
<ol>
<li>De 1 a 3 artículos: puedes cambiarlos todos sin cargo.</li>
<li>De 4 a 6 artículos: 3 cambios sin cargo; cada uno de los demás cuesta $15.</li>
<li>De 7 a 10 artículos: 4 cambios sin cargo; cada uno de los demás cuesta $15.</li>
</ol>
<h3>Cambios de tickets con 11 artículos o más</h3>
<ul>
<li>Hasta 30 % de los artículos: sin cargo.</li>
<li>Más de 30 % y hasta 50 %: $15 por artículo.</li>
<li>Más de 50 %: no es posible cambiarlos.</li>
</ul>
<p>Cuando el porcentaje no da un número entero, se redondea: desde .5 hacia arriba, y por debajo de .5
hacia abajo.</p>
<p class="note"><b>Ejemplo 1.</b> En un ticket de 15 artículos, 30 % son 4.5: puedes cambiar 5 sin
cargo. 50 % son 7.5: puedes cambiar hasta 8, y los últimos 3 cuestan $15 cada uno.</p>
<p class="note"><b>Ejemplo 2.</b> En un ticket de 24 artículos, 30 % son 7.2: puedes cambiar 7 sin
cargo. 50 % son 12: puedes cambiar hasta 12, y los últimos 5 cuestan $15 cada uno.</p>

<h3>Plazos de cambio</h3>
${exchangePeriods}
<h3>Notas de cambio</h3>
${exchangeNotes}

<h2>Devoluciones por defecto o por producto equivocado</h2>
<ol>
<li>Escribe a nuestro ${helpCentre} con tu número de pedido, tu ticket y fotos del producto, de su
etiqueta y del defecto.</li>
<li>Te daremos un número de caso y, si procede, una guía de devolución de cortesía.</li>
<li>Envía el producto en su propia caja. Si llega sin ella, se descuentan $20 de tu nota de cambio.</li>
<li>Nuestra área de calidad lo revisa en un plazo de 5 a 7 días hábiles y te informa el resultado.</li>
</ol>
<p>Estas son las garantías por tipo de producto:</p>
${warrantyRulesFrom(5)}

<h2>Privacidad</h2>
<p>Tratamos tus datos personales como lo explica nuestro Aviso de Privacidad.</p>`;

type Store = (typeof warrantyStores)[number];
const details = ({ city, address, phones, hours }: Store) =>
  `${city}<br>${address}<br>Tel. ${phones}<br>${hours}`;

const inStores = () => `
<h1>Políticas para socias tradicionales en tiendas</h1>

<h2>Condiciones generales</h2>
<p>Estas políticas se aplican a las socias y los socios que compran en nuestras tiendas. Están a la
vista en cada una de ellas.</p>
<h2>Aceptación</h2>
<p>Al afiliarte o al comprar a precio de socia aceptas estas políticas.</p>

<h2>Afiliación y vigencia</h2>
<p>Te afilias al comprar un paquete de catálogos en cualquiera de nuestras tiendas, en la app, en
nuestra página o con una socia que te invite.</p>
<p>Para recibir tu credencial física, presenta en tienda una identificación oficial y un
comprobante de domicilio.</p>
<p>Con tu credencial, física o digital, compras a precio de socia. Tu afiliación dura hasta
la fecha de vigencia que ves en ella. Para conservarla, compra al menos una vez cada seis meses y,
además, renuévala antes de esa fecha: comprar no la renueva. Si ya terminó, la recuperas al comprar de
nuevo el paquete de catálogos vigente.</p>

<h2>Compras en tienda</h2>
<ul>
<li>Cuida los productos que te pruebas y déjalos en su lugar.</li>
<li>Guarda mochilas y bolsas grandes en paquetería. El personal puede pedirte revisar tu bolsa al
salir.</li>
<li>Respeta las filas y el turno de las demás personas.</li>
<li>Sigue los señalamientos de seguridad y las indicaciones de protección civil.</li>
<li>Puedes pagar en efectivo, con tarjeta de débito o crédito, con tu saldo, con notas de cambio o con
tu línea de crédito.</li>
<li>Puedes asegurar tu mercancía contra robo y accidentes en el camino a tu casa. Es opcional y se paga
en caja.</li>
<li>Muestra tu ticket en la salida; el personal revisa que coincida con lo que llevas.</li>
<li>Si entras con productos comprados en otro lugar, regístralos en la entrada.</li>
</ul>
<h3>Cambios en tienda</h3>
<p>Lleva el producto sin uso, con sus etiquetas y en su caja, junto con tu ticket, al área de
cambios.</p>
${exchangePeriods}
<h3>Notas de cambio</h3>
${exchangeNotes}
<h3>Cuánto puedes cambiar</h3>
<p>Puedes cambiar hasta 30 % de los artículos de un ticket sin cargo, y hasta 50 % con un cargo de $15
por cada artículo adicional.</p>

<h2>Devoluciones por defecto</h2>
<p>Presenta el producto y tu ticket en una de las tiendas de la lista. Nuestra área de calidad lo revisa
y, si el defecto es de fabricación, te lo cambiamos por uno igual o por una nota de cambio.</p>
<h3>Garantía por tipo de producto</h3>
${warrantyRules()}

<h2>Tiendas que atienden garantías</h2>
${warrantyStores.map((store) => `<p><b>${store.name}</b><br>${details(store)}</p>`).join('\n')}
${newerWarrantyStores.map((store) => `<h3>${store.name}</h3><p>${details(store)}</p>`).join('\n')}

<h2>Facturación</h2>
<ol>
<li>Pide tu factura en caja o en nuestro portal de facturación, con los datos de tu ticket.</li>
<li>Tienes hasta el último día del mes de tu compra para solicitarla.</li>
<li>Necesitas tu RFC, nombre o razón social, régimen fiscal, código postal y uso del CFDI, tal como
aparecen en tu constancia de situación fiscal.</li>
<li>Revisa los datos antes de confirmar; una factura emitida solo se corrige dentro del mismo mes.</li>
</ol>

<h2>Cambios a estas políticas</h2>
<ol>
<li>Corvessa puede modificar estas políticas.</li>
<li>Los cambios se publican en la app, en nuestra página y en las tiendas.</li>
<li>A cada compra se aplica la versión vigente el día en que se hizo.</li>
</ol>

<h2>Condiciones adicionales</h2>
<p>Las promociones, los concursos y el crédito tienen sus propias bases, que puedes consultar en
tienda.</p>
<h2>Privacidad</h2>
<p>Tratamos tus datos personales como lo explica nuestro Aviso de Privacidad.</p>
<p class="small">Última actualización: octubre de 2026.</p>`;

/** Built when it is read: the app asks for the delivery estimate only while it starts. */
export const html = () =>
  infoDocument({
    title: 'Condiciones de uso',
    content: `<article>${useOfTheShop}${shipping()}${exchanges()}${inStores()}</article>`,
  });
