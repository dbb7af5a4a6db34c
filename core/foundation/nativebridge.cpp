#include "nativebridge.h"

#include "log.h"

#include <QCoreApplication>
#include <QMetaProperty>

using namespace Qt::StringLiterals;

static NativeObject::Factory &factory()
{
    static NativeObject::Factory factory;
    return factory;
}

void NativeObject::setFactory(Factory create)
{
    factory() = std::move(create);
}

NativeBridge::NativeBridge(const char *className)
    : m_object(factory() ? factory()(QString::fromLatin1(className)) : nullptr)
{
}

QVariant NativeBridge::call(const char *method, const QVariantList &arguments) const
{
    return call(m_object, method, arguments);
}

QVariant NativeBridge::call(const std::shared_ptr<NativeObject> &object, const char *method,
                            const QVariantList &arguments)
{
    if (!object)
        return {};
    try {
        return object->call(QString::fromLatin1(method), arguments);
    } catch (const std::exception &error) {
        Log::error(u"The phone's own part failed in %1: %2"_s.arg(QString::fromLatin1(method),
                                                                  QString::fromUtf8(error.what())));
        return {};
    }
}

void SupportChatBridge::init(const QString &appId, const QString &appKey, const QString &domain)
{
    call("init", {appId, appKey, domain});
}

std::optional<SupportChatBridge::RegistrationData> SupportChatBridge::registerUser(const SupportChatUserData &user)
{
    const auto data = factory() ? factory()(u"SupportChatUserData"_s) : nullptr;
    const auto &properties = SupportChatUserData::staticMetaObject;
    for (int i = 0; i < properties.propertyCount(); ++i) {
        QByteArray setter = "set" + QByteArray(properties.property(i).name());
        setter[3] = char(std::toupper(setter[3]));
        call(data, setter, {properties.property(i).readOnGadget(&user)});
    }
    const auto answer = call("registerUser", {QVariant::fromValue(data)}).value<std::shared_ptr<NativeObject>>();
    if (!answer)
        return {};
    return RegistrationData{call(answer, "getHasRestoreIdChanged").toBool(), call(answer, "getRestoreId").toString()};
}

void SupportChatBridge::show()
{
    call("show");
}

QCoro::Task<std::optional<int>> SupportChatBridge::unreadMessageCount(Scope &scope)
{
    const Later<std::optional<int>> count(scope);
    const auto tell = [count](std::optional<int> told) {
        QMetaObject::invokeMethod(qApp, [count, told] { count.set(told); }, Qt::QueuedConnection);
    };
    // Who drops the callback without a word doesn't know either.
    auto answer = [tell, dropped = std::shared_ptr<void>(nullptr, [tell](void *) { tell({}); })](
                      const QString &method, const QVariant &value) {
        tell(method == u"onSuccess" ? std::optional(value.toInt()) : std::nullopt);
    };
    call("getUnreadMessageCount", {QVariant::fromValue(NativeCallback(std::move(answer)))});
    co_return co_await count;
}

void PerformanceNativeBridge::startMetric(const QString &id, const QString &url, HttpMethod method)
{
    static const QString names[] = {u"GET"_s, u"POST"_s, u"DELETE"_s, u"PUT"_s};
    call("startMetric", {id, url, names[int(method)]});
}
