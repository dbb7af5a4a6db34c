#include "foundation/localstorage.h"
#include "ownbackend.h"
#include "sandbox/phone.h"
#include "sandbox/sandbox.h"
#include "sandbox/server.h"

#include <QLoggingCategory>

#include <cstdio>
#include <cstdlib>

using namespace Qt::StringLiterals;

namespace {

class OwnSandbox : public OwnBackend
{
public:
    explicit OwnSandbox(const QStringList &switches)
    {
        m_sandbox.start();
        // Asking waits for the backend, so who turns nothing doesn't.
        if (const auto mistake = switches.isEmpty() ? QString() : m_sandbox.turnAtStart(switches); !mistake.isEmpty()) {
            std::fputs(qPrintable(mistake + u'\n'), stderr);
            std::_Exit(1); // other threads are loading fonts
        }
        const QLoggingCategory category("sandbox"); // which is shown whatever else the log shows
        qCInfo(category, "The sandbox and its switches are at %s", qPrintable(url()));
        installPhone(url());
    }

    QString url() const override { return m_sandbox.url(); }
    bool deliverPushes() override { return m_sandbox.deliverPushes(); }
    void listLinksWithoutFeature(const QStringList &rows) override
    {
        m_sandbox.run([&rows](Backend::Server &server) {
            if (rows.isEmpty() || server.switches.find("links.open-ends"))
                return;
            server.switches.beginPart({});
            server.switches.choice("links.open-ends", "Rows whose feature the client lacks", rows);
        });
    }

private:
    Sandbox m_sandbox{{.folder = LocalStorage::root() + u"/Sandbox"_s}};
};

} // namespace

std::unique_ptr<OwnBackend> OwnBackend::start(const QStringList &switches)
{
    return std::make_unique<OwnSandbox>(switches);
}
