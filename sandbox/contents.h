#pragma once

#include "otherhand.h"

#include <atomic>

namespace Backend {

/// What the client is told first at a start: the remote settings, and the files there are with their versions.
class Contents
{
public:
    explicit Contents(const OtherHand &hand) : m_hand(hand) { }

    /// A remote setting by its place in the tree, "features/derby/priority".
    void set(const Name &path, const Json &value);
    const Json &settings() const { return m_settings; }

    /// The client keeps only files that have a version. Each edition has pictures of its own.
    class FileList
    {
    public:
        const QString edition;
        const QByteArray revision;

        /// Below "app_production/".
        void add(QByteArrayView path, QByteArrayView version);
        QByteArray toJson() const { return '{' + m_lines + '}'; }

    private:
        friend class Contents;
        FileList(const QString &edition, int revision, const OtherHand &hand)
            : edition(edition), revision(QByteArray::number(revision)), m_hand(hand)
        {
        }
        const OtherHand &m_hand;
        QByteArray m_lines;
    };
    void addFiles(std::function<void(FileList &)> add) { m_files += std::move(add); }
    /// May be called on any thread.
    FileList files(const QString &edition) const;
    QString checksum(const QString &edition) const;

    /// Goes up when something new is published.
    std::atomic<int> revision = 1;

private:
    const OtherHand &m_hand;
    Json m_settings;
    QList<std::function<void(FileList &)>> m_files;
};

} // namespace Backend
