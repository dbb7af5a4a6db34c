#include "dlcbundle.h"

#include "app/app.h"
#include "assets/content/dlcmanager.h"

void DlcBundle::setAddress(const QString &address)
{
    if (m_address == address)
        return;
    m_address = address;
    m_failed = false;
    Q_EMIT addressChanged();
    hold({});
    if (address.isEmpty())
        return;
    // The latest address wins, whichever bundle arrives last.
    const auto load = [](DlcManager &bundles, QPointer<DlcBundle> self, QString address) -> QCoro::Task<> {
        const auto bundle = co_await bundles.load(address);
        if (!self || self->m_address != address)
            co_return;
        self->m_failed = !bundle;
        self->hold(bundle);
        if (self->m_failed)
            Q_EMIT self->changed();
    };
    start(load(App::of(qmlEngine(this)).get<DlcManager>(), this, address), "dlc-manager");
}

void DlcBundle::hold(BundleLease bundle)
{
    if (m_bundle == bundle)
        return;
    m_bundle = std::move(bundle);
    m_contents = m_bundle ? m_bundle->description().toVariant().toMap() : QVariantMap();
    for (auto entry = m_contents.begin(); entry != m_contents.end(); ++entry) {
        if (const auto url = m_bundle->url(entry.key()); !url.isEmpty())
            *entry = url;
    }
    Q_EMIT changed();
}
