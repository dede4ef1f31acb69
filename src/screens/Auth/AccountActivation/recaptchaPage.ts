import { RECAPTCHA_SITE_KEY, recaptchaScriptUrl } from '@/config/buildSettings';

/** What the page tells the app. */
export const PASSED = 'recaptcha passed';
export const FAILED = 'recaptcha failed';

const settings = JSON.stringify({ sitekey: RECAPTCHA_SITE_KEY });

/** Draws the bot check, which has no page of its own. */
export const recaptchaPage = `<!doctype html>
<html lang="es">
<head>
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <style>
    html, body { height: 100%; margin: 0 }
    body { display: flex; align-items: center; justify-content: center }
  </style>
</head>
<body>
  <div id="check"></div>
  <script>
    const tell = (news) => parent.postMessage(news, '*');
    function showCheck() {
      grecaptcha.enterprise.render('check', {
        ...${settings},
        callback: () => tell('${PASSED}'),
        'error-callback': () => tell('${FAILED}'),
      });
    }
  </script>
  <script async src="${recaptchaScriptUrl}?render=explicit&onload=showCheck&hl=es"
    onerror="tell('${FAILED}')"></script>
</body>
</html>`;
