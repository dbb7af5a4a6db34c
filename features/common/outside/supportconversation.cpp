#include "supportconversation.h"

#include "app/player/datamanager.h"

void SupportConversation::componentComplete()
{
    const auto read = [this] { start(exchange("support-chat/read"), "support"); };
    m_looking.setSingleShot(true);
    m_looking.setInterval(1500);
    connect(&m_looking, &QTimer::timeout, this, read);
    read();
}

void SupportConversation::write(const QString &text)
{
    start(exchange("support-chat/write", text), "support");
}

QCoro::Task<> SupportConversation::exchange(const char *path, QString text)
{
    auto &app = App::of(qmlEngine(this));
    const auto heartbeat = app.get<DataManager>().currentHeartbeat();
    if (!heartbeat || !heartbeat->json["standsInForSupport"].toBool()) { // any other backend doesn't know these paths
        if (!text.isEmpty())
            Q_EMIT notSent(text);
        co_return;
    }
    const auto answer = co_await m_scope.wait(app.get<ApiManager>().ask<QList<SupportLine>>(
        {.path = path, .force = true, .inBackground = true}, {{"text", text.isEmpty() ? Json() : Json(text)}}));
    m_looking.start();
    if (!answer && !text.isEmpty())
        Q_EMIT notSent(text);
    if (answer && answer->size() > m_lines.size()) { // it only grows, in whatever order the answers come
        m_lines = *answer;
        Q_EMIT changed();
    }
}
