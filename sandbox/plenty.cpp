#include "plenty.h"

#include <QRegularExpression>

#include <cmath>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr int times = 3;
/// A list that is so long already shows how it looks with many rows.
constexpr qsizetype many = 30;

/// How many there may be where the backend sets a limit; as many as there are where the number means something.
qsizetype lengthOf(const QString &list, qsizetype length)
{
    static const QHash<QString, qsizetype> limits{{u"bookchapters"_s, 8}, {u"chapters"_s, 8}, {u"details"_s, 7},
                                                  {u"extras"_s, 6},       {u"rewards"_s, 7},  {u"stickers"_s, 12}};
    // Fields of a wheel, stages of a game, days of a season: more would be another game, or parts that don't fit.
    static const QSet<QString> fixed{
        u"_lobbyteaser"_s,
        u"_rotationteaser"_s,
        u"allfields"_s,
        u"boosters"_s,
        u"cards"_s,
        u"categories"_s,
        u"chapternodes"_s,
        u"connections"_s,
        u"cosmetics"_s,
        u"cosmeticsactive"_s,
        u"currencies"_s,
        u"defaultdroprates"_s,
        u"divisions"_s,
        u"drawprizes"_s,
        u"events"_s,
        u"finalrewards"_s,
        u"getallgames"_s,
        u"goldendroprates"_s,
        u"items"_s,
        u"jackpots"_s,
        u"loyaltydata"_s,
        u"newcards"_s,
        u"pluspassshopitems"_s,
        u"rankingstatus"_s,
        u"rewardgroups"_s,
        u"rods"_s,
        u"stageconfigs"_s,
        u"stages"_s,
        u"steps"_s,
        u"tasks"_s,
        u"thresholds"_s,
        u"worldchapters"_s,
    };
    if (length == 0 || length >= many || fixed.contains(list))
        return length;
    return qMax(length, limits.value(list, length * times));
}

bool isReadable(const QString &name, const QString &text)
{
    static const QRegularExpression member(u"name|title|text|headline|body|description|info|message|label|^..$|^$"_s,
                                           QRegularExpression::CaseInsensitiveOption);
    static const QRegularExpression code(uR"([<>{}|/@=#_\\]|^\d*$|^[a-z\d.-]*$|^\w+[a-z][A-Z]\w*$)"_s);
    return name != u"id"_s && name.contains(member) && !text.contains(code);
}

/// A name has at most twenty letters: so many fit when a player or a club chooses one.
QString longer(const QString &text, bool isName)
{
    const auto words = text.split(u' ');
    QString more;
    for (const auto &word : words) {
        if (more.size() * 2 < text.size() && !word.isEmpty() && !word.front().isDigit())
            more += u' ' + word;
    }
    if (isName)
        return (words.size() == 1 ? text + text.toLower().left(text.size() / 2 + 1) : text + more)
            .left(qMax(20, text.size()))
            .trimmed();
    return text + more;
}

/// More for what is more, so that prices, goals and places keep their order.
qint64 higher(qint64 amount, int digits)
{
    if (amount < 10'000)
        return amount;
    const double share = qMin(.99, std::log10(double(amount)) / 16);
    return qint64(std::pow(10, digits - 1) * (1 + 8 * share)) + amount % 99'991;
}

/// "4 000 000"
QString grouped(qint64 amount)
{
    auto text = QString::number(amount);
    for (auto place = text.size() - 3; place > 0; place -= 3)
        text.insert(place, u' ');
    return text;
}

bool isMoment(const QString &name, qint64 value)
{
    static const QRegularExpression member(
        u"time|date|expire|until|start|end|created|sent|read|next|offset|interval|"
        u"delete|duration|lifetime|^id$|id$|port|level|"
        "version|seed|revision|cent|price|diff|at$|number|checksum|round|day|^progress$"_s,
        QRegularExpression::CaseInsensitiveOption);
    const bool looksSo
        = (value > 1'500'000'000 && value < 2'200'000'000) || (value > 1'500'000'000'000 && value < 2'200'000'000'000);
    return looksSo || name.contains(member);
}

bool isChips(const QString &name, const Json &owner)
{
    static const QRegularExpression member(u"chips|jackpot|win|bet|balance"_s,
                                           QRegularExpression::CaseInsensitiveOption);
    const auto kind = owner["type"].toText() + owner["currency"].toText() + owner["rewardType"].toText();
    return name.contains(member) || kind.contains(u"chips"_s, Qt::CaseInsensitive);
}

Json value(const Json &value, const QString &name, const Json &owner);

/// The copy of an element, whose ids and places go on where the list ends.
Json copyOf(const Json &element, const QList<Json> &list, int round)
{
    static const QSet<QString> ids{u"id"_s,  u"_id"_s,    u"slug"_s,          u"userid"_s,
                                   u"key"_s, u"cartid"_s, u"shoppingcartid"_s};
    if (!element.isObject())
        return element;
    const auto number = qint64(list.size());
    const auto mark = u"~%1"_s.arg(round + 1);
    Members members;
    for (const auto &[name, own] : element.members()) {
        const auto first = list.first()[name], second = list.value(1)[name], last = list.last()[name];
        const bool counts = own.type() == Json::Type::Integer && second.toInteger() == first.toInteger() + 1
            && last.toInteger() == first.toInteger() + number - 1;
        auto copy = own;
        if (counts)
            copy = own.toInteger() + number * round;
        else if (name == u"role") // a club has one leader
            copy = 1;
        else if (ids.contains(name.toLower()) && own.isText() && !own.isEmpty())
            copy = own.toText() + mark;
        else if (ids.contains(name.toLower()) && own.isNumber())
            copy = own.toInteger() + 1'000'000 * round;
        members.emplaceBack(name.toUtf8(), copy);
    }
    return Json::object(members);
}

Json longList(const Json &list, const QString &name, const Json &owner)
{
    QList<Json> elements;
    for (const auto &element : list)
        elements += value(element, name, owner);
    const auto own = elements;
    const bool hasObjects = !own.isEmpty() && own.first().isObject();
    const auto length = hasObjects ? lengthOf(name.toLower(), own.size()) : own.size();
    while (elements.size() < length)
        elements += copyOf(own[elements.size() % own.size()], own, int(elements.size() / own.size()));
    return Json::array(elements);
}

Json value(const Json &value, const QString &name, const Json &owner)
{
    if (value.isArray())
        return longList(value, name, owner);
    if (value.isObject()) {
        Members members;
        for (const auto &[member, own] : value.members())
            members.emplaceBack(member.toUtf8(), Backend::value(own, member, value));
        return Json::object(members);
    }
    static const QRegularExpression whole(u"^\\d{5,}$"_s), amounts(u"\\d{6,}"_s), written(u"^\\d{1,3}( \\d{3})+$"_s);
    const bool isNumber = value.type() == Json::Type::Integer || (value.isText() && value.toText().contains(whole));
    if (isNumber) {
        const auto amount = value.toInteger();
        const auto high = isMoment(name, amount) ? amount : higher(amount, isChips(name, owner) ? 13 : 9);
        return value.isText() ? Json(QString::number(high)) : Json(high);
    }
    if (value.isText() && value.toText().contains(written))
        return Json(grouped(higher(value.toText().remove(u' ').toLongLong(), 13)));
    if (!value.isText() || !isReadable(name, value.toText()))
        return value;
    const bool isName
        = name.contains(u"username"_s, Qt::CaseInsensitive) || owner["avatarUrl"] || owner["avatar"] || owner["logo"];
    auto text = longer(value.toText(), isName);
    if (const auto match = amounts.match(text); match.hasMatch() && !isName)
        text.replace(match.capturedStart(), match.capturedLength(),
                     QString::number(higher(match.captured().toLongLong(), 13)));
    return text;
}

/// One of each kind, as a backend may write it: with an amount, a factor and data, or without.
const QList<Json> &kindsOfRewards()
{
    static const auto kinds = [] {
        const auto all = Json::parse(R"([
            {"type": "freespins", "amount": "10", "data": "targetValue=moon-owl|variant=spins|betAmount=50000"},
            {"type": "sticker-pack", "amount": "1", "subType": "tier-4", "multiplier": "2"},
            {"type": "paymentBox", "subType": "3"},
            {"type": "xp-booster", "amount": "1", "multiplier": "7", "spins": 80},
            {"type": "goldenslot", "amount": "3", "subType": "moon-owl"},
            {"type": "cosmeticItem", "slug": "hat-top"},
            {"type": "paymentbonus", "amount": "1", "multiplier": "3"},
            {"type": "jackpotJoker", "amount": "25"},
            {"type": "sticker-pack", "amount": "2", "subType": "galaxy", "multiplier": "2"},
            {"type": "avatar", "data": "/dist/avatars/3.png"},
            {"type": "jackpotSpinBooster", "amount": "50", "subType": "3"},
            {"type": "inventory", "inventoryItem": "match-three-card", "amount": "3"},
            {"type": "journey4pluskeysstorage", "amount": "20"},
            {"type": "freespins", "amount": "25", "data": "targetValue=gone-game|variant=special-spins|betAmount=1000"},
            {"type": "booster-pack", "amount": "2"},
            {"type": "paymentbonus50"},
            {"type": "fortunas-wheel-token", "amount": "1", "subType": "r5"},
            {"type": "loyaltypoints", "amount": "1274"},
            {"type": "InventoryPersonalJackpotSpinBooster", "amount": "20", "multiplier": "10"},
            {"type": "currency", "currency": "gems", "amount": "50"},
            {"type": "journey4pluskeyproduction", "amount": "48"},
            {"type": "dailyBonusCalendarBooster", "amount": "5", "multiplier": "2"},
            {"type": "dbcmysterybox"},
            {"type": "ticket", "amount": "4", "subType": "r7"},
            {"type": "pluscalendar2chest"},
            {"type": "leaguepoints", "amount": "1274"},
            {"type": "a-kind-that-came-later", "amount": "2"}
        ])");
        QList<Json> kinds;
        for (const auto &kind : all)
            kinds += kind;
        return kinds;
    }();
    return kinds;
}

/// Of all that a backend sends, only a reward says what it is and no more than this.
bool isReward(const Json &record)
{
    static const QSet<QString> known{u"amount"_s, u"amounttext"_s, u"currency"_s,      u"data"_s,    u"duration"_s,
                                     u"extra"_s,  u"lifetime"_s,   u"inventoryitem"_s, u"meta"_s,    u"path"_s,
                                     u"slug"_s,   u"multiplier"_s, u"spins"_s,         u"subtype"_s, u"theme"_s,
                                     u"type"_s,   u"value"_s};
    static const QRegularExpression kinds(
        u"^(chips|(jackpot)?joker|gems?|freespins|special-spins|cosmetic.*|avatar|"
        u"goldenslot|inventory.*|sticker-pack|symbolsboosterpack|.*booster|"
        u"paymentbo.*|fortunas-wheel-.*|loyaltypoints|leaguepoints|journey4plus.*)$"_s,
        QRegularExpression::CaseInsensitiveOption);
    if (!record["type"].toText().contains(kinds))
        return false;
    for (const auto &[name, own] : record.members()) {
        if (!known.contains(name.toLower()))
            return false;
    }
    return true;
}

/// The same reward in the same place is always told as the same other one, for the client may compare what it hears
/// twice.
Json withAllKinds(const Json &value, qsizetype place = 0)
{
    if (isReward(value)) {
        const auto &kinds = kindsOfRewards();
        return kinds[(qChecksum(value.toJson()) + place) % kinds.size()];
    }
    if (value.isArray()) {
        QList<Json> elements;
        for (const auto &element : value)
            elements += withAllKinds(element, elements.size());
        return Json::array(elements);
    }
    if (!value.isObject())
        return value;
    // Chips alone lie in a club's vault and are shared by who buys them, and a shop of keys sells keys.
    static const QSet<QString> ofOneKind{u"vault"_s, u"plusKeyShopItems"_s};
    const bool isShared = value["slug"].toText().startsWith(u"purchase-");
    Members members;
    for (const auto &[name, own] : value.members())
        members.emplaceBack(name.toUtf8(), isShared || ofOneKind.contains(name) ? own : withAllKinds(own));
    return Json::object(members);
}

} // namespace

Json Plenty::of(const Json &content, const QString &place)
{
    // The addresses of the house, and the titles by which games are looked for
    static const QSet<QString> plain{u"init"_s, u"games/getAllGames"_s};
    if (plain.contains(place))
        return content;
    const auto much = value(content, {}, {});
    return place.startsWith(u"daily-login-bonus/"_s) ? much : withAllKinds(much); // whose days pay chips alone
}

Request Plenty::asKnown(Request request)
{
    static const QRegularExpression mark(u"~\\d+"_s);
    request.path.remove(mark);
    if (request.body.contains('~'))
        request.body = QString::fromUtf8(request.body).remove(mark).toUtf8();
    return request;
}

} // namespace Backend
