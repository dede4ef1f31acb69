import { WEB_SHOP_URL, WEB_URL } from '@/config/buildSettings';
import { COMPANY, contactMail } from './company';
import { infoDocument } from './infoDocument';

export const html = () =>
  infoDocument({
    title: 'Aviso de Privacidad',
    content: `<article>
<p>${COMPANY.legalName} (en adelante, “Corvessa”), con domicilio en ${COMPANY.address}, es
responsable del uso y la protección de tus datos personales, conforme a la Ley Federal de Protección
de Datos Personales en Posesión de los Particulares (en adelante, “la Ley”).</p>
<p>Tratamos tus datos bajo los principios de licitud, consentimiento, información, calidad,
finalidad, lealtad, proporcionalidad y responsabilidad que la Ley establece.</p>

<h2>Qué datos recabamos y para qué</h2>
<p>Según el trato que tengas con Corvessa, podemos pedirte:</p>
<ul>
<li><b>Datos de identidad y estado civil:</b> nombre completo, fecha y lugar de nacimiento,
nacionalidad, estado civil, firma e identificación oficial.</li>
<li><b>Datos fiscales:</b> RFC, CURP, régimen y domicilio fiscal.</li>
<li><b>Datos de domicilio y contacto:</b> dirección, teléfono fijo y celular, y correo
electrónico.</li>
<li><b>Datos de tus tarjetas:</b> los necesarios para cobrar una compra. La institución que procesa
el pago los recibe directamente; Corvessa no los conserva.</li>
</ul>
<p>Los usamos para cumplir con nuestras obligaciones fiscales, abrir y mantener la cuenta con la que
compras, entregarte los productos y servicios que pides, hacer encuestas de opinión y evaluar a
quienes buscan trabajar con nosotros.</p>
<p>Cuando envías tus datos desde la app o desde nuestra página, viajan por una conexión cifrada, de
modo que nadie pueda leerlos en el camino.</p>

<p><b>Cookies y web beacons</b></p>
<p>Las cookies son pequeños archivos que una página guarda en tu equipo. Nos sirven para reconocerte
cuando regresas, conservar lo que pusiste en tu bolsa y saber qué secciones se visitan más. Puedes
borrarlas o bloquearlas desde las opciones de privacidad de tu navegador; la página seguirá
funcionando, aunque tendrás que identificarte de nuevo. Algunas cookies son de terceros, como los
servicios de medición y de publicidad, y se rigen por los avisos de privacidad de esas
empresas.</p>
<p>Los web beacons son imágenes invisibles dentro de una página o de un correo. Con ellas sabemos si
un mensaje se abrió y qué contenido interesa. No las usamos para conocer tu identidad.</p>

<h2>Con quién compartimos tus datos</h2>
<p>Compartimos solo lo indispensable con las empresas que nos ayudan a atenderte: mensajerías,
instituciones de pago, proveedores de tecnología y de atención a clientes, y empresas de nuestro
mismo grupo. Si no manifiestas tu oposición, entenderemos que nos das tu consentimiento para
ello.</p>
<p>Fuera de esos casos no transferimos tus datos sin tu consentimiento, salvo las excepciones que
prevé la Ley. Cuando se trate de datos financieros o patrimoniales, te pediremos tu consentimiento
expreso.</p>
<p>Puedes ejercer tus derechos u oponerte a una transferencia en cualquier momento escribiendo a
${contactMail}. Publicaremos los cambios a este aviso en
<a href="${WEB_SHOP_URL}">${WEB_URL}</a>.</p>

<h2>Sobre los datos que te pedimos</h2>
<ol>
<li>Para comprar te pedimos tu nombre, tu domicilio, tus datos de contacto y la forma en que
pagarás.</li>
<li>Si solicitas empleo te pedimos, además, tu historial académico y laboral y tus referencias.</li>
<li>Usamos los datos solo para los fines que describe este aviso y durante el tiempo que esos fines
lo exijan.</li>
<li>Podemos compartirlos con las empresas de nuestro grupo corporativo, que aplican estas mismas
reglas.</li>
<li>Los entregaremos a las autoridades competentes cuando lo ordenen conforme a la ley.</li>
<li>Las personas que los manejan están obligadas a guardar confidencialidad, incluso después de
terminar su relación con Corvessa.</li>
<li>Podemos verificar que los datos sean ciertos, por ejemplo, con una llamada a los teléfonos que
nos diste.</li>
</ol>

<h2>Tus derechos</h2>
<p>Conforme a la Ley, tienes derecho de acceso, rectificación, cancelación y oposición (derechos
ARCO) sobre tus datos personales desde el 6 de enero de 2012. Para ejercerlos, acude al área de
Recursos Humanos en ${COMPANY.address}, o escribe a ${contactMail}.</p>
<ul>
<li><b>Acceso:</b> saber qué datos tuyos tenemos y para qué los usamos.</li>
<li><b>Rectificación:</b> pedir que corrijamos los que estén equivocados, incompletos o
desactualizados.</li>
<li><b>Cancelación:</b> pedir que los eliminemos de nuestros registros cuando ya no sean
necesarios.</li>
<li><b>Oposición:</b> pedir que dejemos de usarlos para fines específicos.</li>
</ul>

<h2>Cómo presentar una solicitud</h2>
<ol>
<li>Puedes presentarla tú, como titular de los datos, o tu representante legal.</li>
<li>Envíala a ${contactMail} o entrégala en persona en el domicilio que aparece al inicio de este
aviso.</li>
<li>La solicitud debe contener:
<ol>
<li>tu nombre y un domicilio o correo electrónico para responderte;</li>
<li>una copia de tu identificación oficial o, en su caso, el documento que acredite a tu
representante;</li>
<li>la descripción clara de los datos a los que se refiere;</li>
<li>el derecho que quieres ejercer;</li>
<li>cualquier documento que nos ayude a localizar tus datos y, si pides una corrección, el que la
sustente.</li>
</ol></li>
<li>Si falta algo, te lo pediremos dentro de los 5 días hábiles siguientes. Si no lo recibimos en 10
días hábiles, la solicitud se dará por no presentada.</li>
<li>Te responderemos en un máximo de 20 días hábiles. Si tu solicitud procede, la haremos efectiva
dentro de los 15 días hábiles posteriores a la respuesta. Cada plazo puede ampliarse una sola vez,
por un periodo igual, cuando el caso lo justifique.</li>
<li>El acceso a tus datos se da con copias simples o con documentos electrónicos, a tu
elección.</li>
<li>El acceso es gratuito una vez al año. A partir de la segunda solicitud en doce meses, puede
tener un costo de hasta tres veces la Unidad de Medida y Actualización vigente, además del envío y
las copias.</li>
<li>El personal que atiende estas solicitudes te ayudará a llenarla si lo necesitas.</li>
<li>Podemos negar una solicitud cuando:
<ol>
<li>quien la presenta no es titular de los datos ni lo representa;</li>
<li>no tengamos datos de esa persona;</li>
<li>se afecten los derechos de alguien más;</li>
<li>una ley o la resolución de una autoridad lo impida;</li>
<li>la corrección, la cancelación o la oposición ya se haya realizado.</li>
</ol></li>
<li>Si la negamos, te explicaremos el motivo por el mismo medio en que la recibimos y dentro de los
plazos anteriores, con las pruebas que correspondan.</li>
</ol>

<h2>Uso de medios electrónicos</h2>
<p>Son medios electrónicos la app, nuestra página, el correo, los mensajes de texto, las llamadas
telefónicas y cualquier otra tecnología que nos permita comunicarnos contigo.</p>
<p>Al usarlos aceptas recibir por ellos avisos sobre tu cuenta, tus pedidos y este documento. El PIN
o código de un solo uso que te enviamos sustituye tu firma autógrafa y tiene los mismos efectos.
También podemos pedírtelo para que autorices una consulta ante las sociedades de información
crediticia.</p>

<h2>Cómo revocar tu consentimiento</h2>
<ol>
<li>Escríbenos un correo a la dirección de contacto de este aviso e indica que revocas tu
consentimiento.</li>
<li>Adjunta una copia de tu identificación oficial y, en su caso, de la de tu representante con el
documento que lo acredita.</li>
<li>Te responderemos en un máximo de 15 días hábiles.</li>
<li>El trámite es gratuito.</li>
</ol>

<h2>Para terminar</h2>
<p>Si consideras que tu derecho a la protección de datos fue vulnerado, puedes acudir a la Secretaría
Anticorrupción y Buen Gobierno (www.gob.mx/buengobierno).</p>
<p>Puedes consultar este aviso en la app, en nuestra página y en todas nuestras tiendas. Al darnos
tus datos declaras que lo leíste y que estás de acuerdo con él.</p>
<p class="small">Última actualización: 1 de octubre de 2026.</p>
</article>`,
  });
