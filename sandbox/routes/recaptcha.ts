import type { Routes } from '../sandbox';

/** What the bot check's script offers to a page: it draws a box to tick into a place of the page. */
const script = `
window.grecaptcha = {
  enterprise: {
    render: (place, { sitekey, callback, 'error-callback': fail }) => {
      if (!sitekey) return fail();
      const box = document.createElement('label');
      box.style = 'display:flex;align-items:center;gap:12px;width:300px;height:74px;padding:0 12px;' +
        'box-sizing:border-box;border:1px solid #d3d3d3;border-radius:3px;background:#f9f9f9;' +
        'font:14px Roboto,system-ui,sans-serif';
      box.innerHTML = '<input type="checkbox" style="width:28px;height:28px"> No soy un robot';
      box.firstChild.onchange = () => setTimeout(() => callback('sandbox-token'), 400);
      document.getElementById(place).append(box);
      return 0;
    },
  },
};
const { searchParams } = new URL(document.currentScript.src);
window[searchParams.get('onload')]?.();
`;

export const recaptchaRoutes: Routes = ({ server }) => {
  server.get('/recaptcha/enterprise.js', (_request, reply) =>
    reply.type('text/javascript; charset=utf-8').send(script),
  );
};
