#include "jackpot.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

Jackpot::JackpotType Jackpot::kind() const
{
    using enum JackpotType;
    struct Kind {
        QStringView type;
        QStringView style; // any, when empty
        JackpotType kind;
    };
    static constexpr Kind kinds[] = {{u"internal", u"highroller", HighrollerJackpot},
                                     {u"internal", u"mega-jackpot", MegaJackpot},
                                     {u"internal", {}, Jackpot},
                                     {u"joker", {}, JokerJackpot},
                                     {u"club-jackpot", {}, ClubJackpot},
                                     {u"jumbo", {}, JumboJackpot}};
    for (const auto &known : kinds) {
        if (known.type == type && (known.style.isEmpty() || known.style == style))
            return known.kind;
    }
    Log::warning(u"The Jackpot for %1 has no matching Jackpot Style! Returning default Jackpot."_s.arg(slug));
    return Jackpot;
}

QString Jackpot::picture() const
{
    switch (kind()) {
    case JackpotType::JokerJackpot:
        return u"icons/joker"_s;
    case JackpotType::ClubJackpot:
        return u"icons/club"_s;
    case JackpotType::MegaJackpot:
        return u"icons/crown"_s;
    case JackpotType::JumboJackpot:
        return u"icons/gem"_s;
    case JackpotType::Jackpot:
    case JackpotType::HighrollerJackpot:
        break;
    }
    return {};
}
