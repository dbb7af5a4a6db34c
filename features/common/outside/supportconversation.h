#pragma once

#include "app/backend/api.h"

#include <QQmlParserStatus>
#include <QTimer>

struct SupportLine {
    Q_GADGET
    QML_VALUE_TYPE(supportLine)
    Q_PROPERTY(QString text MEMBER text)
    Q_PROPERTY(bool own MEMBER own)
public:
    QString text; // of the support: the key of a text
    bool own = false;
    bool operator==(const SupportLine &) const = default;
};

/// All that the player and the support have said, for as long as the chat is open. The sandbox keeps it, as the
/// support's own service would.
class SupportConversation : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(QList<SupportLine> lines MEMBER m_lines NOTIFY changed)

public:
    using QObject::QObject;

    Q_INVOKABLE void write(const QString &text);

Q_SIGNALS:
    void changed();
    void notSent(const QString &text);

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    QCoro::Task<> exchange(const char *path, QString text = {});

    QList<SupportLine> m_lines;
    QTimer m_looking;
    Scope m_scope;
};
