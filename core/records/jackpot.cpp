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
