#include "mailboxcommands.h"

#include "foundation/log.h"
#include "framework/features/featurelist.h"
#include "framework/features/offers.h"
#include "framework/features/teaseractions.h"
#include "framework/games/gamesmanager.h"

#include <QDesktopServices>

using namespace Qt::StringLiterals;

/// The row with that name, else the first one that takes all slugs with its name in them.
static Json::Members::Entry mailboxRow(const QString &slug)
{
    Json::Members::Entry partly;
    for (const auto &row : FeatureSettings::links()["mailbox"].members()) {
        if (row.name == slug)
            return row;
        if (!partly.value && row.value["kind"] == Json("calendar") && slug.contains(row.name))
            partly = row;
    }
    return partly;
}

bool isOutsideLink(const QUrl &url)
{
    static const QStringList local{u"file"_s, u"qrc"_s, u"data"_s, u"javascript"_s};
    const auto scheme = url.scheme();
    if (!url.isValid() || scheme.size() < 2 || local.contains(scheme)) // one letter is a drive
        return false;
    return !scheme.startsWith(u"http") || !url.host().isEmpty();
}

MailboxCommands::MailboxCommands(App &app) : m_app(app)
{
    m_actions[u"no_action"_s] = [](const Json &) { Log::print(u"Default Action does nothing..."_s); };
    m_actions[u"open-external-link"_s] = [](const Json &parameters) {
        const auto address = parameters["url"].toText().trimmed();
        if (const QUrl url(address); isOutsideLink(url))
            QDesktopServices::openUrl(url);
        else if (!address.isEmpty())
            Log::warning(u"The link of a message was ignored: it is no outside address"_s, "eventsystem");
    };
    m_actions[u"start_last_game"_s] = [this](const Json &) {
        closeMailbox();
        m_app.get<GamesManager>().playLastGame();
    };
    m_actions[u"start_game"_s] = [this](const Json &parameters) {
        if (const auto slug = parameters["slug"].toText(); !slug.isEmpty()) {
            closeMailbox();
            m_app.get<GamesManager>().playGame(slug);
        }
    };
    m_actions[u"trigger-offer"_s] = [this](const Json &parameters) {
        if (const auto slug = parameters["slug"].toText(); !slug.isEmpty()) {
            closeMailbox();
            m_app.get<OfferManager>().trigger(
                {.slug = slug, .force = true, .wanted = true, .zone = u"mailbox"_s, .action = u"click"_s});
        }
    };
    m_actions[u"open-feature-or-event"_s] = [this](const Json &parameters) { openFeatureOrEvent(parameters); };
}

void MailboxCommands::run(const QString &name, const Json &parameters) const
{
    const bool known = m_actions.contains(name);
    if (!known)
        Log::warning(u"Teaser action (%1) not defined, binding to default action"_s.arg(name), "eventsystem");
    m_actions.value(known ? name : u"no_action"_s)(parameters);
}

void MailboxCommands::openFeatureOrEvent(const Json &parameters) const
{
    const auto slug = parameters["slug"].toText();
    const auto category = parameters["category"].toText();
    const auto row = mailboxRow(slug);
    const auto kind = row.value["kind"].toText();
    const auto feature = row.value["feature"].toText();
    const auto open = [&](const QStringList &words) {
        const auto &features = m_app.get<FeatureList>();
        closeMailbox();
        if (!features.explainClosed(feature))
            features.open(feature, words);
    };
    if (kind == u"open")
        open({});
    else if (kind == u"category")
        open({category});
    else if (kind == u"calendar")
        open({slug, parameters["theme"].toText(), category});
    else if (kind == u"event game")
        startLastGameWithEvent(feature);
    else if (kind == u"last game")
        run(u"start_last_game"_s, {});
}

void MailboxCommands::startLastGameWithEvent(const QString &feature) const
{
    if (!m_app.get<FeatureList>().find(feature))
        return;
    closeMailbox();
    m_app.get<TeaserActions>().run(u"start_last_game_with_event"_s, {feature});
}

void MailboxCommands::closeMailbox() const
{
    m_app.get<ScenesManager>().closeCurrentPopupScene();
}

QStringList linksWithoutFeature(const App &app)
{
    QStringList rows;
    for (const auto &table : FeatureSettings::links().members()) {
        for (const auto &[name, target] : table.value.members()) {
            const auto feature = (target.isArray()        ? target.at(0)
                                      : target.isObject() ? target["feature"]
                                                          : target)
                                     .toText();
            if (!feature.isEmpty() && !app.get<FeatureList>().find(feature))
                rows += name + u": "_s + feature;
        }
    }
    return rows;
}
