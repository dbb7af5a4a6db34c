#include "artdownload.h"

#include "app/app.h"
#include "assets/content/packagestore.h"

#include <QPointer>

using namespace Qt::StringLiterals;

void ArtDownload::componentComplete()
{
    m_store = App::of(qmlEngine(this)).find<PackageStore>();
    if (!m_store)
        return;
    connect(&m_store->job(), &DownloadJob::progressed, this, &ArtDownload::follow);
    follow();
    if (m_addresses.isEmpty())
        return;
    m_loading = true;
    Q_EMIT changed();
    const auto fetch = [](QPointer<ArtDownload> self) -> QCoro::Task<> {
        const bool there = co_await self->m_store->preload(self->m_addresses, false);
        if (!self)
            co_return;
        self->m_failed = !there;
        self->m_loading = false;
        Q_EMIT self->changed();
    };
    start(fetch(this), "teasersystem");
}

void ArtDownload::follow()
{
    const auto &job = m_store->job();
    if (job.isDone() || job.totalBytes() <= 0) {
        m_progressPercent.clear();
        m_progressText.clear();
        Q_EMIT progressed();
        return;
    }
    const auto megabytes = [](qint64 bytes) { return QString::number(double(bytes) / 1e6, 'f', 2); };
    m_progress = qMin(1.0, qreal(job.receivedBytes()) / qreal(job.totalBytes()));
    m_progressPercent = u"%1%"_s.arg(qRound(m_progress * 100));
    m_progressText = u"%1 / %2 MB"_s.arg(megabytes(job.receivedBytes()), megabytes(job.totalBytes()));
    Q_EMIT progressed();
}
