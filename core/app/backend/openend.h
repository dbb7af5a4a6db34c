#pragma once

#include <QCoroTask>

#include <functional>
#include <memory>

class ApiManager;

/// How something ended whose answer was lost. While nobody could look how things stand, the next tap isn't sent but
/// looks first: what is paid isn't paid again.
class OpenEnd
{
public:
    /// Reads how things stand; false when that can't be had.
    using Look = std::function<QCoro::Task<bool>()>;

    explicit OpenEnd(ApiManager &api) : m_api(api) { }

    bool isOpen() const { return m_isOpen; }
    /// Where nothing can be had, it looks again by itself, with growing pauses. So the look holds nothing that has gone
    /// by then.
    static QCoro::Task<bool> look(std::shared_ptr<OpenEnd> end, Look look);

private:
    static QCoro::Task<> lookAgain(std::shared_ptr<OpenEnd> end, Look look);

    ApiManager &m_api;
    bool m_isOpen = false;
    int m_inVain = 0; // looks while others were answered: the line isn't to blame
};
