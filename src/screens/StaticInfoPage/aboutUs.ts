import { infoDocument } from '@/components/InfoTexts/infoDocument';

const description =
  'Vendemos calzado, ropa y joyería de moda por catálogo, en tiendas y en línea, en todo México.';

const head = `<meta name="description" content="${description}">
<meta property="og:type" content="website">
<meta property="og:title" content="Corvessa">
<meta property="og:description" content="${description}">
<meta property="og:locale" content="es_MX">
<meta property="og:site_name" content="Corvessa">
<link rel="icon" href="favicon.ico">
<link rel="manifest" href="manifest.json">`;

export const html = () =>
  infoDocument({
    title: 'Corvessa',
    head,
    content: `<article>
<h1>Moda para ti, negocio para quien la vende</h1>
<p class="lead">Somos Corvessa, una empresa mexicana que vende calzado, ropa y joyería de moda por
catálogo. Nos encuentras en nuestras tiendas, en línea y, sobre todo, en manos de miles de socias
que llevan nuestros catálogos a su familia, a sus vecinas y a sus amistades.</p>

<h2>Qué hacemos</h2>
<p>Cada temporada elegimos lo que se va a usar: tenis, botas, zapatillas, vestidos, mezclilla, ropa
para niñas y niños, bolsas y accesorios. Trabajamos con marcas reconocidas y con fabricantes de todo
el país, cuidamos la calidad de cada par y de cada prenda, y lo ponemos todo a un precio que se
puede pagar.</p>

<h2>Dos maneras de ser parte</h2>
<h3>Como clienta o cliente</h3>
<p>Compra en la app, en nuestra página o en tienda. Recibe en tu casa o recoge donde te quede más
cerca, y paga como prefieras: con tarjeta, en efectivo o por transferencia.</p>
<h3>Como socia o socio</h3>
<p>Compra a precio de socia, decide cuánto quieres ganar y vende a tu ritmo. No necesitas local ni
inventario: con tu teléfono armas tus catálogos, llevas tus pedidos y atiendes a tus clientes.</p>

<h2>Lo que nos mueve</h2>
<ul>
<li><b>Cercanía.</b> Detrás de cada pedido hay una persona que confió en otra. Respondemos por las
dos.</li>
<li><b>Honestidad.</b> El precio que ves es el que pagas, y si algo no te quedó, te ayudamos a
cambiarlo.</li>
<li><b>Oportunidad.</b> Vender Corvessa es para todas las personas que quieren un ingreso propio,
con estudios o sin ellos, con mucho tiempo o con poco.</li>
</ul>

<h2>Crece con nosotras</h2>
<p>Capacitamos gratis a nuestras socias, celebramos sus logros y abrimos camino para que su negocio
crezca. Si ya compras con nosotras, gracias. Si apenas nos conoces, bienvenida: pásale, esta es tu
casa.</p>
</article>`,
  });
