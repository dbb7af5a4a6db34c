#include "offerdata.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;

QCoro::Task<std::optional<NativeOfferResponse>> offerBySlug(App &app, QString slug)
{
    const auto answer = co_await app.get<ApiManager>().ask<Json>(
        {.path = "shop/v2/urlByOfferSlug", .force = true, .at = "payload"}, {{"offerSlug", slug}});
    if (!answer)
        co_return std::nullopt;
    const auto offer = Records::read<NativeOfferResponse>(withDecodedTexts(answer.value), u"offer by slug"_s);
    co_return offer.pricePoints.isEmpty() ? std::nullopt : std::optional(offer);
}

static QString decoded(const QString &text)
{
    static const QRegularExpression escape(uR"(\\(u[0-9a-fA-F]{4}|[nrt"'/\\]))"_s);
    QString plain;
    qsizetype done = 0;
    for (const auto &match : escape.globalMatch(text)) {
        const auto code = match.capturedView(1);
        const auto control = QStringView(u"nrt").indexOf(code);
        plain += QStringView(text).sliced(done, match.capturedStart() - done);
        plain += code.size() > 1 ? QChar(code.sliced(1).toUShort(nullptr, 16))
            : control >= 0       ? QChar(u"\n\r\t"[control])
                                 : code.front();
        done = match.capturedEnd();
    }
    return plain + text.sliced(done);
}

Json withDecodedTexts(const Json &json)
{
    if (!json.toJson().contains(R"(\\)"))
        return json;
    if (json.isText())
        return decoded(json.toText());
    if (json.isArray()) {
        QList<Json> elements;
        for (const auto &element : json)
            elements += withDecodedTexts(element);
        return Json::array(elements);
    }
    QList<Json::Member> members;
    for (const auto &[name, value] : json.members())
        members.emplaceBack(name.toUtf8(), withDecodedTexts(value));
    return Json::object(members);
}
