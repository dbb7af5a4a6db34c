#include "phone.h"

#include "foundation/json.h"
#include "foundation/nativebridge.h"

#include <QTcpSocket>
#include <QThreadPool>
#include <QUrl>

#include <future>

using namespace Qt::StringLiterals;

namespace {

constexpr int patience = 2000; // milliseconds

Json toJson(const QVariant &argument)
{
    if (argument.canConvert<NativeCallback>())
        return "callback";
    if (argument.canConvert<CurrentActivity>())
        return "activity";
    if (argument.canConvert<std::shared_ptr<NativeObject>>())
        return "object";
    return argument.typeId() == QMetaType::QString ? Json(argument.toString()) : Json(argument.toLongLong());
}

/// Waits for the answer, so it has a thread of its own.
Json post(const QUrl &url, const QByteArray &body)
{
    QTcpSocket socket;
    socket.connectToHost(url.host(), quint16(url.port()));
    socket.write("POST " + url.path().toUtf8() + " HTTP/1.1\r\nHost: sandbox\r\nContent-Type: application/json\r\n");
    socket.write("Content-Length: " + QByteArray::number(body.size()) + "\r\n\r\n" + body);
    QByteArray answer;
    while (socket.waitForReadyRead(patience)) {
        answer += socket.readAll();
        const auto start = answer.indexOf("\r\n\r\n");
        if (const auto json = Json::parse(answer.mid(start + 4)); start > 0 && json)
            return json;
    }
    throw std::runtime_error("The sandbox doesn't answer");
}

/// An object that a call gave back: its getters read what it holds.
class Given : public NativeObject
{
public:
    explicit Given(const Json &members) : m_members(members) { }
    QVariant call(const QString &method, const QVariantList &) override
    {
        return m_members[method.at(3).toLower() + method.mid(4)].toVariant();
    }

private:
    const Json m_members;
};

QVariant toVariant(const Json &result)
{
    return result.isObject() ? QVariant::fromValue<std::shared_ptr<NativeObject>>(std::make_shared<Given>(result))
                             : result.toVariant();
}

class Remote : public NativeObject
{
public:
    explicit Remote(const QString &address) : m_address(address) { }

    QVariant call(const QString &method, const QVariantList &arguments) override
    {
        static QThreadPool calls; // one after the other, in their order
        calls.setMaxThreadCount(1);
        QList<Json> all;
        NativeCallback callback;
        for (const auto &argument : arguments) {
            all += toJson(argument);
            if (argument.canConvert<NativeCallback>())
                callback = argument.value<NativeCallback>();
        }
        const auto exchange = [url = QUrl(m_address + u'/' + method),
                               body = Json::object({{"args", Json::array(all)}}).toJson(), callback] {
            const auto result = post(url, body)["result"];
            if (callback)
                callback(u"onSuccess"_s, result.toVariant());
            return result;
        };
        const auto task = std::make_shared<std::packaged_task<Json()>>(exchange);
        calls.start([task] { (*task)(); });
        const bool gives = !callback && (method.startsWith(u"get"_s) || method == u"registerUser"_s);
        return gives ? toVariant(task->get_future().get()) : QVariant();
    }

private:
    const QString m_address;
};

} // namespace

void installPhone(const QString &sandboxUrl)
{
    NativeObject::setFactory([sandboxUrl](const QString &className) {
        return std::make_shared<Remote>(sandboxUrl + u"/native/"_s + className);
    });
}
