#pragma once

#include "scope.h"

#include <QVariant>

/// An object in the part of the app that is written for the phone's own system. Its methods are called by name.
class NativeObject
{
public:
    /// Makes an object of a class; nullptr where there is no such part, which makes every call give nothing.
    using Factory = std::function<std::shared_ptr<NativeObject>(const QString &className)>;
    static void setFactory(Factory factory);

    virtual ~NativeObject() = default;
    /// Texts, numbers, a NativeCallback, another NativeObject or the CurrentActivity. Throws what the other side
    /// throws.
    virtual QVariant call(const QString &method, const QVariantList &arguments) = 0;
};

/// Stands for the screen that the system knows the app by.
struct CurrentActivity {
};
/// Called with the method and the value that the other side gives to an object of ours, on any thread.
using NativeCallback = std::function<void(const QString &method, const QVariant &value)>;

Q_DECLARE_METATYPE(std::shared_ptr<NativeObject>)
Q_DECLARE_METATYPE(CurrentActivity)
Q_DECLARE_METATYPE(NativeCallback)

/// One such object as its callers know it. A call that fails there is logged and gives nothing here.
class NativeBridge
{
protected:
    explicit NativeBridge(const char *className);
    QVariant call(const char *method, const QVariantList &arguments = {}) const;
    static QVariant call(const std::shared_ptr<NativeObject> &object, const char *method,
                         const QVariantList &arguments = {});

private:
    std::shared_ptr<NativeObject> m_object;
};

/// What the support reads beside the player's messages.
struct SupportChatUserData {
    Q_GADGET
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(QString username MEMBER username)
    Q_PROPERTY(QString email MEMBER email)
    Q_PROPERTY(QString scoreId MEMBER scoreId)
    Q_PROPERTY(QString created MEMBER created)
    Q_PROPERTY(QString languageCode MEMBER languageCode)
    Q_PROPERTY(QString appBundleId MEMBER appBundleId)
    Q_PROPERTY(QString kavuBackendRestoreId MEMBER kavuBackendRestoreId)
    Q_PROPERTY(QString gender MEMBER gender)
    Q_PROPERTY(QString level MEMBER level)
    Q_PROPERTY(QString casino MEMBER casino)
    Q_PROPERTY(QString registered MEMBER registered)
    Q_PROPERTY(QString walletSize MEMBER walletSize)
    Q_PROPERTY(QString averagePayment MEMBER averagePayment)
    Q_PROPERTY(QString age MEMBER age)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(QString jackpotJoker MEMBER jackpotJoker)
public:
    QString userId, username, email, scoreId, created, languageCode, appBundleId, kavuBackendRestoreId, gender, level,
        casino, registered, walletSize, averagePayment, age, status, jackpotJoker;
    bool operator==(const SupportChatUserData &) const = default;
};

class SupportChatBridge : NativeBridge
{
public:
    struct RegistrationData {
        bool hasRegistrationDataChanged = false;
        QString restoreId;
    };

    SupportChatBridge() : NativeBridge("SupportChat") { }

    void init(const QString &appId, const QString &appKey, const QString &domain);
    std::optional<RegistrationData> registerUser(const SupportChatUserData &user);
    void show();
    /// None when the other side doesn't know.
    QCoro::Task<std::optional<int>> unreadMessageCount(Scope &scope);
};

class NativeLibraryBridge : NativeBridge
{
public:
    NativeLibraryBridge() : NativeBridge("NativeLibrary") { }

    /// The app's own folder on the device.
    QString internalDataPath() const { return call("getInternalDataPath").toString(); }
    /// As an earlier generation of the app knew the device.
    QString deviceId(const QString &bundleId) const { return call("getDeviceId", {bundleId}).toString(); }
};

class NativeTargetStore : NativeBridge
{
public:
    NativeTargetStore() : NativeBridge("TargetStore") { }

    /// The store that the build is made for, such as "playstore" or "amazon".
    QString get() const { return call("get", {QVariant::fromValue(CurrentActivity())}).toString(); }
};

class PerformanceNativeBridge : NativeBridge
{
public:
    enum class HttpMethod { Get, Post, Delete, Put };

    PerformanceNativeBridge() : NativeBridge("Performance") { }

    void startTrace(const QString &id) { call("startTrace", {id}); }
    void stopTrace(const QString &id) { call("stopTrace", {id}); }
    void startMetric(const QString &id, const QString &url, HttpMethod method);
    void stopMetric(const QString &id) { call("stopMetric", {id}); }
    void setRequestPayloadSize(const QString &id, qint64 bytes) { call("setRequestPayloadSize", {id, bytes}); }
    void setResponsePayloadSize(const QString &id, qint64 bytes) { call("setResponsePayloadSize", {id, bytes}); }
    void setHttpResponseCode(const QString &id, int code) { call("setHttpResponseCode", {id, code}); }
    void setContentType(const QString &id, const QString &type) { call("setContentType", {id, type}); }
};
