#include "supportdesk.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "app/session/accountapi.h"
#include "app/start/config.h"
#include "app/start/remoteconfig.h"
#include "features/account/notices/weblayer.h"
#include "foundation/log.h"
#include "framework/features/settle.h"
#include "framework/scenes/scenesmanager.h"

#include <QCoreApplication>
#include <QHostAddress>

using namespace Qt::StringLiterals;

static const auto deletionPopup = u"support/scenes/deleteaccount"_s;

SupportDesk::SupportDesk(App &app) : m_app(app)
{
    const auto &user = app.get<UserData>();
    connect(&user, &UserData::updated, this, &SupportDesk::changed);
    auto &scenes = app.get<ScenesManager>();
    connect(&user, &UserData::deletionPending, this, [&scenes] { // with each heartbeat
        scenes.queuePopupScene(deletionPopup, Occasion::Intro, {{u"revisit"_s, true}});
    });
    connect(&user, &UserData::updated, this, [this, &scenes] {
        if (!isDeletionPlanned())
            scenes.dropQueued(deletionPopup); // he keeps it, and has said so elsewhere
    });
}

DeletionStep SupportDesk::stepOf(const QVariantMap &parameter, bool justScheduled)
{
    const auto keep = u"delete_account.cancel_del_btn"_s;
    if (justScheduled)
        return {.textKeys = {u"delete_account.delete_confirm"_s},
                .buttonKey = u"delete_account.close_app"_s,
                .quits = true};
    if (parameter.contains(u"revisit"_s))
        return {.textKeys = {u"delete_account.see_you"_s, u"delete_account.delete_reset"_s}, .buttonKey = keep};
    if (parameter.contains(u"revoke"_s))
        return {.textKeys = {u"delete_account.delete_time"_s}, .buttonKey = keep};
    return {
        .textKeys = {u"delete_account.really_delete"_s}, .buttonKey = u"delete_account.delete_btn"_s, .deletes = true};
}

QDateTime SupportDesk::purgeDate() const
{
    return m_app.get<UserData>().purgeDate();
}

QString SupportDesk::gracePeriod() const
{
    return Format::formatted(m_app.get<RemoteConfig>().userDeleteTime().count());
}

void SupportDesk::take(const DeletionStep &step)
{
    if (step.quits)
        QCoreApplication::quit();
    else if (step.deletes)
        m_deleting->run(&SupportDesk::deleteAccount, this);
    else
        m_revoking->run(&SupportDesk::revokeDeletion, this);
}

QCoro::Task<Outcome> SupportDesk::deleteAccount()
{
    const auto reply = co_await AccountApi::deleteAccount(m_app);
    const auto end
        = co_await settle(reply, [this] { return reloadPlayer(m_app); }, [this] { return isDeletionPlanned(); });
    if (isDone(end))
        Log::print(u"Account deletion scheduled."_s, "nob");
    co_return end;
}

QCoro::Task<Outcome> SupportDesk::revokeDeletion()
{
    const auto reply = co_await AccountApi::cancelDeleteAccount(m_app);
    const auto end
        = co_await settle(reply, [this] { return reloadPlayer(m_app); }, [this] { return !isDeletionPlanned(); });
    if (isDone(end))
        Log::print(u"Account deletion revoked."_s, "nob");
    co_return end;
}

QCoro::Task<Outcome> SupportDesk::deliver(int rating, QString text)
{
    if (text.isEmpty())
        co_return true;
    const QString feedback = u"[%1]: %2"_s.arg(rating > 0 ? QString::number(rating) : QString(), text);
    co_return co_await m_app.get<ApiManager>().send({"feedback"}, {{"feedback", feedback}, {"origin", "ratebox"}});
}

void SupportDesk::openHelpPage()
{
    const auto &config = m_app.get<Config>();
    const QUrl backend(config.apiUrl()); // a backend on this device serves the web site, too
    const auto site = QHostAddress(backend.host()).isLoopback() ? backend : QUrl(config.websiteUrl());
    m_app.get<WebLayer>().triggerWebOffer(site.resolved(QUrl(u"/help"_s)).toString());
}
