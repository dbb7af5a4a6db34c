#pragma once

#include <QObject>
#include <QtQml/qqml.h>

class PackageStore;

/// Fetches art that comes in packages, and tells how far all downloads are.
class ArtDownload : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    /// Read once, when it is made.
    Q_PROPERTY(QStringList addresses MEMBER m_addresses NOTIFY changed)
    Q_PROPERTY(bool loading MEMBER m_loading NOTIFY changed)
    Q_PROPERTY(bool failed MEMBER m_failed NOTIFY changed)
    /// From 0 to 1, as "25%", and as "2.50 / 10.00 MB". The texts are empty while nothing is downloaded.
    Q_PROPERTY(qreal progress MEMBER m_progress NOTIFY progressed)
    Q_PROPERTY(QString progressPercent MEMBER m_progressPercent NOTIFY progressed)
    Q_PROPERTY(QString progressText MEMBER m_progressText NOTIFY progressed)

public:
    using QObject::QObject;

Q_SIGNALS:
    void changed();
    void progressed();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    void follow();

    PackageStore *m_store = nullptr;
    QStringList m_addresses;
    bool m_loading = false;
    bool m_failed = false;
    qreal m_progress = 0;
    QString m_progressPercent;
    QString m_progressText;
};
