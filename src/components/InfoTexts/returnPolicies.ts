import { contactMail } from './company';
import { infoDocument } from './infoDocument';
import {
  cancelling,
  exchangeNotes,
  exchangePeriods,
  guidePrices,
  noExchange,
  parcelRules,
  returnsCentre,
  sendingBack,
  warrantyRules,
} from './returnRules';

export const html = () =>
  infoDocument({
    title: 'Política de Devoluciones',
    content: `<article>
<h1>Cambios y devoluciones</h1>
<p class="lead">Si algo no te quedó, te ayudamos a cambiarlo. Aquí te contamos cómo y en qué
plazos.</p>

<h2>Cambios por la contingencia</h2>
<h3>¿Dónde puedo cambiar lo que compré si mi tienda estuvo cerrada por el coronavirus?</h3>
<p>En cualquiera de nuestras tiendas abiertas, dentro del plazo de cambio de tu producto. Solo lleva
tu ticket o tu número de pedido.</p>
<h3>¿Y si el plazo terminó mientras las tiendas estaban cerradas?</h3>
<p>Lo ampliamos: tienes 30 días naturales, a partir de que tu tienda volvió a abrir, para hacer el
cambio.</p>

<h2>¿Cómo cancelo un pedido que ya pagué?</h2>
${cancelling}

<h2>¿Cómo devuelvo un pedido?</h2>
${guidePrices()}
${sendingBack}
${returnsCentre}
<p>Si la mensajería no puede entregar en el centro de devoluciones, comunícate con nosotros antes de
que el paquete regrese a tu domicilio; te diremos adónde dirigirlo.</p>
<p>¿Prefieres no enviar nada? Haz tu cambio en el área de cambios de cualquiera de nuestras tiendas.
También podemos pasar por tu paquete de lunes a viernes: agenda la recolección al menos un día hábil
antes.</p>

<h2>¿Cómo preparo mi paquete?</h2>
${parcelRules}
<p>Si eres socia y devuelves productos de tus clientes, tú respondes por el paquete hasta que la
mensajería lo recibe. Ante una pérdida o un daño en el camino, levanta el reporte con la mensajería
y compártenos el folio. Si en tu zona no hay recolección, lleva el paquete a la oficina de
mensajería más cercana.</p>

<h2>¿Qué productos no tienen cambio?</h2>
${noExchange}

<h2>¿Qué es una nota de cambio?</h2>
${exchangeNotes}

<h2>¿Cuánto tiempo tengo para hacer un cambio?</h2>
${exchangePeriods}

<h2>¿Cuánto tarda mi devolución?</h2>
<p>Cuando tu paquete llega al centro de devoluciones, lo revisamos en un plazo de 5 a 7 días hábiles.
Después verás tu nota de cambio.</p>

<h2>¿Dónde veo cómo va mi devolución?</h2>
<p>Tu nota de cambio aparece en cuanto está lista para usarse: en tu cuenta, en nuestra página.</p>

<h2>¿Qué necesito para hacer válida la garantía por defecto?</h2>
<p>Repórtalo a más tardar 5 días después de notar el defecto, y dentro del plazo de garantía de tu
producto, a ${contactMail} o con una persona asesora en
tienda. Incluye tu ticket o número de pedido y fotos del defecto. No compres una guía de devolución: si
procede, te damos una de cortesía.</p>
<p>Nuestra área de calidad revisa el producto. Si el defecto es de fabricación, te lo cambiamos por
uno igual o por una nota de cambio. La garantía no cubre el desgaste normal, el mal uso ni los
accidentes. Estos son los plazos:</p>
${warrantyRules()}
</article>`,
  });
