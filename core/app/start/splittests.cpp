#include "splittests.h"

#include "foundation/log.h"
#include "foundation/preferences.h"

using namespace Qt::StringLiterals;

namespace {

constexpr auto openSlot = "directly-open-slot"_L1;

/// A slot opens by itself once in the life of an installation.
bool isFirstTimeEver()
{
    const auto key = u"st-directly-open-slot"_s;
    const bool first = !Preferences::hasKey(key);
    if (first)
        Preferences::set(key, QString());
    return first;
}

} // namespace

void SplitTests::set(const Json &tests)
{
    m_tests.clear();
    m_opensSlot.reset();
    for (const auto &[name, group] : tests.members()) {
        if (name == openSlot || name == u"lobby-layout-test"_s)
            m_tests[name] = {name, group.toText()};
        else
            Log::warning(u"Split test %1 not configured"_s.arg(name));
    }
}

std::optional<SplitTest> SplitTests::get(const QString &name)
{
    const auto found = m_tests.constFind(name);
    if (found == m_tests.cend()) {
        Log::warning(u"Requested split test %1 not found"_s.arg(name));
        return {};
    }
    auto test = *found;
    if (name == openSlot) {
        if (!m_opensSlot)
            m_opensSlot = isFirstTimeEver();
        test.active = *m_opensSlot;
    }
    return test;
}
