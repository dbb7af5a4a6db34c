#include "sandbox/server.h"

#include <QUrl>

using namespace Qt::StringLiterals;

namespace Backend::LoginPart {

constexpr auto partnerPage = R"(<!doctype html>
<meta charset="utf-8"><title>Pavex account</title>
<style>
  html { font: 4vh Georgia, serif; color: #1d2b2a; background: #eef2ef; }
  body { margin: 0; }
  header { height: 16vh; line-height: 16vh; background: #fff; border-bottom: 1px solid #c8d2cd; text-align: center;
           font-size: 1.6rem; letter-spacing: .25em; color: #0b6b5d; }
  main { position: absolute; top: 22vh; left: 50%; width: 100vh; height: 70vh; margin-left: -50vh; background: #fff;
         border: 1px solid #c8d2cd; }
  h1, p, a { position: absolute; left: 7vh; right: 7vh; margin: 0; }
  h1 { top: 5vh; font-size: 1.3rem; font-weight: normal; }
  p { top: 14vh; line-height: 1.4; color: #4a5a58; }
  a { height: 13vh; line-height: 13vh; border: 1px solid #0b6b5d; text-align: center; text-decoration: none; }
  #allow { top: 34vh; background: #0b6b5d; color: #fff; }
  #deny { top: 50vh; color: #0b6b5d; }
</style>
<header>PAVEX</header>
<main>
  <h1>Welcome back, Mira</h1>
  <p>The casino would like to know that it is you. It learns your name and your e-mail address, never your password.</p>
  <a id="allow" href="{answer}&amp;access_token=Pavex-Mira">Sign in as Mira</a>
  <a id="deny" href="{answer}&amp;error=access_denied">Deny</a>
</main>)";

Reply authorize(const Request &request)
{
    const auto value = [&](const QString &name) { return request.query.queryItemValue(name, QUrl::FullyDecoded); };
    const auto redirect = value(u"redirect_uri"_s);
    if (value(u"client_id"_s).size() != 32 || !redirect.startsWith(u"https://"_s))
        return {.body = "<h1>This app isn't registered with us</h1>", .status = 400};
    const auto answer = redirect.toHtmlEscaped().toUtf8() + "#state=" + QUrl::toPercentEncoding(value(u"state"_s));
    return {QByteArray(partnerPage).replace("{answer}", answer)};
}

} // namespace Backend::LoginPart

/// The partner's sign-in page. Its token signs in at "sso/pavex", like those of the other companies.
void Backend::Features::login(Server &server)
{
    server.page("oauth/authorize", LoginPart::authorize);
}
