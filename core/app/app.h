#pragma once

#include "foundation/scope.h"

#include <QObject>
#include <QQmlEngine>

#include <typeindex>

/// One run of the client: its services and features, found by their type. A reload ends it and starts another.
///
/// Whoever needs the others gets the App in the constructor and takes from it what exists by then, so the order in
/// which a run is put together is the order of their needs. They are deleted in the opposite order, after the scope
/// has ended everything that waits.
class App : public QObject
{
    Q_OBJECT
public:
    App() = default;
    ~App() override;

    /// Creates Service(*this, arguments...), or Service(arguments...) when it knows no App.
    template <class Service, class... Arguments>
    Service &add(Arguments &&...arguments)
    {
        return addAs<Service, Service>(std::forward<Arguments>(arguments)...);
    }
    /// The same for an interface and the class that serves it here.
    template <class Interface, class Service, class... Arguments>
    Service &addAs(Arguments &&...arguments)
    {
        std::shared_ptr<Service> service;
        if constexpr (std::constructible_from<Service, App &, Arguments...>)
            service = std::make_shared<Service>(*this, std::forward<Arguments>(arguments)...);
        else
            service = std::make_shared<Service>(std::forward<Arguments>(arguments)...);
        auto &reference = *service;
        m_services.push_back({typeid(Interface), std::static_pointer_cast<Interface>(std::move(service))});
        return reference;
    }

    /// For what outlives the run, such as the services of the device.
    template <class Service>
    void lend(Service &service)
    {
        m_services.push_back({typeid(Service), std::shared_ptr<Service>(std::shared_ptr<void>(), &service)});
    }

    template <class Service>
    Service *find() const
    {
        for (const auto &[type, service] : m_services) {
            if (type == typeid(Service))
                return static_cast<Service *>(service.get());
        }
        return nullptr;
    }
    template <class Service>
    Service &get() const
    {
        auto *service = find<Service>();
        if (!service)
            qFatal("%s is needed before it is there", typeid(Service).name());
        return *service;
    }

    Scope &scope() { return m_scope; }

    /// Ends this run and starts a new one, from the event loop. The first reason counts.
    void reload(const QString &reason);
    bool isReloading() const { return m_reloading; }

    /// The run that a QML engine belongs to.
    static App &of(const QQmlEngine *engine);
    void serve(QQmlEngine *engine);

Q_SIGNALS:
    void reloadRequested(const QString &reason);

private:
    struct Entry {
        std::type_index type;
        std::shared_ptr<void> service;
    };
    Scope m_scope;
    std::vector<Entry> m_services;
    bool m_reloading = false;
};

/// Stands in a service's class body behind Q_OBJECT: QML then finds the run's own object under the name of the class.
#define APP_SINGLETON(Class) QML_ELEMENT APP_OBJECT(Class)

/// The same behind a QML_NAMED_ELEMENT.
#define APP_OBJECT(Class)                                                                                              \
    QML_SINGLETON                                                                                                      \
public:                                                                                                                \
    static Class *create(QQmlEngine *engine, QJSEngine *)                                                              \
    {                                                                                                                  \
        auto &object = App::of(engine).get<Class>();                                                                   \
        QJSEngine::setObjectOwnership(&object, QJSEngine::CppOwnership);                                               \
        return &object;                                                                                                \
    }                                                                                                                  \
                                                                                                                       \
private:
