#pragma once

#include "viewpage.h"

/// Holds pages of which one is active, and the way back through those that were.
class ViewHistory : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    /// The name of the page to begin with. Without one it begins empty.
    Q_PROPERTY(QString initialActiveView MEMBER m_initialActiveView NOTIFY initialActiveViewChanged)
    Q_PROPERTY(ViewPage *activeView READ activeView NOTIFY activeViewChanged)

public:
    using QQuickItem::QQuickItem;

    ViewPage *activeView() const;
    Q_INVOKABLE ViewPage *getView(const QString &name) const;
    Q_INVOKABLE void activateViewByName(const QString &name, bool instant = false);
    /// False when there is nowhere to go back to.
    Q_INVOKABLE bool activatePreviousView();
    /// The way back ends at the page that is active now.
    Q_INVOKABLE void clearViewHistory();
    Q_INVOKABLE void deactivateAllActiveViews(bool instant = false);

Q_SIGNALS:
    void initialActiveViewChanged();
    void activeViewChanged();
    void subViewActivated(ViewPage *view);

protected:
    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData &data) override;

private:
    QList<ViewPage *> views() const;
    void follow(ViewPage *view);
    void forget(QQuickItem *view);
    void takeOver(ViewPage *view, bool instant);

    QString m_initialActiveView;
    QList<QQuickItem *> m_history; // pages, the active one last
};
