import { contactMail } from '@/components/InfoTexts/company';
import { infoDocument } from '@/components/InfoTexts/infoDocument';
import { ACADEMY_VIDEO_URL, cloudinaryUrl } from '@/config/buildSettings';

const logo = `${cloudinaryUrl}w_450,h_450/image/upload/static/academia-corvessa/logo.png`;

export const html = () =>
  infoDocument({
    title: 'Academia Corvessa',
    rules: `
  .logo { width: 180px; margin: 0 auto 8px }
  .video { width: 100%; height: auto; aspect-ratio: 0.95 / 0.56; margin: 24px auto 0; border-radius: 12px }`,
    content: `<article>
<h1>Academia Corvessa</h1>
<img class="logo" src="${logo}" alt="Logotipo de Academia Corvessa">
<h2>Aprende a ganar con Academia Corvessa</h2>
<p class="lead">Capacitación gratuita para socias que quieren ganar dinero desde su casa.</p>
<p>No importa si nunca has vendido o si ya tienes clientas de años: aquí encuentras ideas que se
aplican el mismo día, contadas por socias que viven de su negocio.</p>
<p>Tú eliges cuándo y dónde estudiar. Solo necesitas tu teléfono.</p>

<h3>Nuevo: diplomado en negocios y ventas, en solo dos horas</h3>
<ul>
<li>Tu negocio en números: cuánto inviertes, cuánto ganas y cuánto ahorras.</li>
<li>Conoce a tus clientas y lo que cada una busca.</li>
<li>Cómo presentar el catálogo y recomendar la talla correcta.</li>
<li>Vende por mensajes y redes sociales sin aburrir a nadie.</li>
<li>Cobra a tiempo y ofrece pagos semanales con orden.</li>
<li>Atención que hace que regresen, y que te recomienden.</li>
</ul>
<p>Al terminar recibes una constancia. Además, cada mes hay talleres en vivo de moda, fotografía con el
celular, finanzas personales y más.</p>

<h3>¿Qué necesitas para entrar?</h3>
<ul>
<li>Ser socia Corvessa con afiliación activa.</li>
<li>Tener tu número de socia a la mano.</li>
<li>Contar con un teléfono o una computadora con internet.</li>
</ul>
<p><b>¡Inscríbete y haz crecer tu negocio! Pide informes a ${contactMail}.</b></p>
<iframe class="video" src="${ACADEMY_VIDEO_URL}" frameborder="0" title="Video de Academia Corvessa" allow="accelerometer; autoplay; clipboard-write; encrypted-media; gyroscope; picture-in-picture; fullscreen"></iframe>
</article>`,
  });
