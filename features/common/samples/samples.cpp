#include "samples.h"

#include "framework/features/featurelist.h"

using namespace Qt::StringLiterals;

namespace {

using enum Teaser::Type;

struct SampleKind {
    QString name;
    QList<Teaser::Type> types;
    bool hasNews = false;
};
const SampleKind sampleKinds[] = {
    {u"piggy"_s, {Feature, Bar}},
    {u"gems"_s, {Feature, Bar}},
    {u"race"_s, {Feature, Bar, Lobby, Rotation, Tab, Game}},
    {u"dig"_s, {Feature, Rotation, Tab, Game}},
    {u"club"_s, {Feature, Bar, TabRight}},
    {u"gift"_s, {Feature, Bar}, true},
    {u"wheel"_s, {Feature, Bar, Big}},
    {u"mail"_s, {Feature, Bar}},
};

template <size_t number>
class Sample : public BaseEvent
{
public:
    explicit Sample(App &app) : BaseEvent(app, u"sample-"_s + kind().name) { }

    void openMainScene(const QStringList &) override
    {
        m_seen = true;
        setDirty();
        scenes().showOverlayScene(u"gallery/scenes/world"_s);
    }

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == name(); }
    bool hasUserNotification() const override { return kind().hasNews && !m_seen; }
    QList<Teaser> teasers() const override
    {
        const auto wishes = config().outputData;
        QList<Teaser> all;
        for (const auto type : kind().types) {
            const auto copies = type == Feature ? wishes["booths"].toInteger(1) : type != Big || wishes["big"].toBool();
            for (int copy = 0; copy < copies; ++copy) {
                all += {.type = type,
                        .view = type == Game ? u"samples/panel"_s : u"samples/tile"_s,
                        .priority = copy == 0 ? -1 : 100 + copy,
                        .parameters
                        = {{u"kind"_s, kind().name}, {u"copy"_s, copy}, {u"slow"_s, wishes["slow"].toBool()}}};
            }
        }
        return all;
    }

private:
    static const SampleKind &kind() { return sampleKinds[number]; }

    bool m_seen = false;
};

} // namespace

Samples::Samples(App &app)
{
    [&app]<size_t... numbers>(std::index_sequence<numbers...>) {
        (app.get<FeatureList>().add<Sample<numbers>>(), ...);
    }(std::make_index_sequence<std::size(sampleKinds)>());
}
