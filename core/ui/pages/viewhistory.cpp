#include "viewhistory.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

QList<ViewPage *> ViewHistory::views() const
{
    QList<ViewPage *> views;
    for (auto *item : childItems()) {
        if (auto *view = qobject_cast<ViewPage *>(item))
            views += view;
    }
    return views;
}

ViewPage *ViewHistory::activeView() const
{
    const auto all = views();
    const auto active = std::ranges::find_if(all, &ViewPage::isActive);
    return active == all.end() ? nullptr : *active;
}

ViewPage *ViewHistory::getView(const QString &name) const
{
    const auto all = views();
    const auto named = std::ranges::find_if(
        all, [&](const ViewPage *view) { return view->name().compare(name, Qt::CaseInsensitive) == 0; });
    return named == all.end() ? nullptr : *named;
}

void ViewHistory::activateViewByName(const QString &name, bool instant)
{
    if (auto *view = getView(name))
        view->activate(instant);
    else
        Log::error(u"The SwitchViewController \"%1\" doesn't exist under this SwitchViewManager!"_s.arg(name));
}

bool ViewHistory::activatePreviousView()
{
    if (m_history.size() < 2)
        return false;
    m_history.removeLast();
    static_cast<ViewPage *>(m_history.last())->activate();
    return true;
}

void ViewHistory::clearViewHistory()
{
    m_history.clear();
    if (auto *view = activeView())
        m_history += view;
}

void ViewHistory::deactivateAllActiveViews(bool instant)
{
    for (auto *view : views())
        view->deactivate(instant);
}

void ViewHistory::componentComplete()
{
    QQuickItem::componentComplete();
    if (!m_initialActiveView.isEmpty() && !activeView())
        activateViewByName(m_initialActiveView);
}

void ViewHistory::itemChange(ItemChange change, const ItemChangeData &data)
{
    QQuickItem::itemChange(change, data);
    if (change == ItemChildRemovedChange)
        forget(data.item);
    else if (change == ItemChildAddedChange) {
        if (auto *view = qobject_cast<ViewPage *>(data.item))
            follow(view);
    }
}

void ViewHistory::follow(ViewPage *view)
{
    connect(view, &ViewPage::activeChanged, this, &ViewHistory::activeViewChanged);
    connect(view, &ViewPage::activated, this, [this, view](bool instant) { takeOver(view, instant); });
}

void ViewHistory::forget(QQuickItem *view)
{
    if (!qobject_cast<ViewPage *>(view) && !m_history.contains(view))
        return;
    view->disconnect(this);
    m_history.removeAll(view);
    m_history.erase(std::ranges::unique(m_history).begin(), m_history.end());
    Q_EMIT activeViewChanged();
}

/// However a page came to be active, the others make room.
void ViewHistory::takeOver(ViewPage *view, bool instant)
{
    if (m_history.isEmpty() || m_history.last() != view)
        m_history += view;
    for (auto *other : views()) {
        if (other != view)
            other->deactivate(instant);
    }
    Q_EMIT subViewActivated(view);
}
