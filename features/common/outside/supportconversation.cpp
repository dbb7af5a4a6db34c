#include "supportconversation.h"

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
    auto &api = App::of(qmlEngine(this)).get<ApiManager>();
    const auto answer = co_await m_scope.wait(api.ask<QList<SupportLine>>(
        {.path = path, .force = true, .inBackground = true}, {{"text", text.isEmpty() ? Json() : Json(text)}}));
    m_looking.start();
    if (!answer && !text.isEmpty())
        Q_EMIT notSent(text);
    if (answer && answer->size() > m_lines.size()) { // it only grows, in whatever order the answers come
        m_lines = *answer;
        Q_EMIT changed();
    }
}
