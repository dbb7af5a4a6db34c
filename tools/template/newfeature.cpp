#include "newfeature.h"

#include "framework/features/settle.h"

using namespace Qt::StringLiterals;

void NewFeature::openMainScene(const QStringList &)
{
    scenes().showPopupScene(u"newfeature/scenes/gift"_s);
}

QList<Teaser> NewFeature::teasers() const
{
    return {{.type = Teaser::Type::Feature, .view = u"newfeature/tile"_s}};
}

QCoro::Task<Outcome> NewFeature::collectGift()
{
    const auto rewards = m_state.rewards;
    const auto answered = co_await act(m_state, {"new-feature/collect"});
    co_return co_await settle(answered, [this] { return reload(); }, [this] { return m_state.collected; }, rewards);
}
